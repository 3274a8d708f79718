import { custom, image, list } from '#engine';
import { redDot } from './frames';
import { skins } from './skins';

const tabCell = custom(
  'ActTabCell',
  { width: 116, height: 116, input: 'on' },
  {
    icon: custom('EditorImg', { x: 2, y: 2, width: 112, height: 112, unloadedIcon: false }),
    selectBox: image({ ...skins.selected, width: 116, height: 116, visible: false }),
    dot: redDot({ x: 104, y: 14 }),
  },
);

/** A tab for each event. */
export const eventTabList = list({
  x: 36,
  y: 72,
  width: 678,
  height: 122,
  spaceX: 6,
  horizontal: true,
  selectEnable: true,
  cell: tabCell,
});
