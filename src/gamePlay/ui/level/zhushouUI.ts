import { box, image, rich, view } from '#engine';
import { skins } from '../kit/skins';

/** The assistant, with her words beside her and what she said before below them. */
export class zhushouUI extends view(
  'zhushou',
  {
    imgGround: image({ ...skins.dark, x: 20, width: 710, height: 460, input: 'on' }),
    boxModel: box({ x: 140, y: 440, scaleX: 1.5, scaleY: 1.5 }),
    boxInfo: box(
      { x: 262, y: 24, width: 440, height: 412 },
      {
        boxPastWords: box({ width: 440 }),
        boxCurWords: box(
          { y: 8, width: 440 },
          {
            imgCurWords: image({ ...skins.paper, width: 440 }),
            labCurWords: rich({ x: 24, y: 20, width: 392, style: { color: '#55322f' } }),
          },
        ),
      },
    ),
  },
  { width: 750, height: 460, centerX: 0, bottom: 150 },
) {}
