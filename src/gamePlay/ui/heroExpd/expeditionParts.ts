import { bar, box, custom, image, type Label, label, list, type Props, rich } from '#engine';
import type { HExpdBuffCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/heroExpd/HExpdBuffCell';
import type { HeroInsGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/heroExpd/HeroInsGrid';
import { heroIconParts } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

export const expeditionPath = (name: string) => `ui/yuanzheng/${name}`;

/** A hero or a foe with what is left of its life. */
export const hurtHero = (place: Props<HeroInsGrid> = {}) =>
  custom(
    'HeroInsGrid',
    { width: 106, height: 128, ...place },
    {
      boxHero: custom('CardGrid', { width: 106, height: 106 }, heroIconParts()),
      imgHP: image(
        { ...skins.barBack, x: 3, y: 109, width: 100, height: 17 },
        { progHP: bar({ ...skins.barJade, x: 3, y: 3, width: 94, height: 11 }) },
      ),
      imgDead: image({ skin: expeditionPath('dead.png'), x: 13, y: 32, input: 'off' }),
      imgHired: image({ skin: expeditionPath('hired.png'), x: 62, y: -2, input: 'off' }),
    },
  );

/** From which level heroes take part. */
export const ruleNote = (place: Props<Label>) =>
  label({ align: 'right', fontSize: fontSize.normal, color: textColor.onPaperSoft, ...place });

/** The heroes of the expedition, five in a row. */
export const hurtHeroes = (y: number, height: number) =>
  list({ x: 52, y, width: 606, height, columns: 5, spaceX: 18, spaceY: 12, cell: hurtHero() });

/** A buff, as a row or as a card that can be chosen. */
export const buffCell = (place: Props<HExpdBuffCell> = {}) =>
  custom(
    'HExpdBuffCell',
    { width: 620, height: 128, input: 'on', ...place },
    {
      imgRow: image({ ...skins.row, width: 620, height: 126 }),
      imgQua: image({ x: 14, y: 10, width: 106, height: 106 }),
      imgIcon: image({ x: 29, y: 25, width: 76, height: 76 }),
      imgTarget: image({ x: 88, y: 80, width: 40, height: 40 }),
      labName: label({ x: 142, y: 24, fontSize: fontSize.large, color: textColor.onPaperTitle }),
      labDesc: rich({ x: 142, y: 66, width: 450, style: { fontSize: fontSize.normal } }),
      selectBox: image({
        ...skins.selected,
        x: -2,
        y: -2,
        width: 624,
        height: 130,
        visible: false,
      }),
    },
  );

/** Says that the stage is not the next one. */
export const farNote = (y: number, width: number) =>
  label({ y, width, align: 'center', text: '尚未到达此处', color: textColor.onPaperSoft });

/** The ground of a window's list. */
export const listGround = (y: number, width: number, height: number) =>
  box({ y, width, height }, { imgList: image({ ...skins.row, x: 34, width: width - 68, height }) });
