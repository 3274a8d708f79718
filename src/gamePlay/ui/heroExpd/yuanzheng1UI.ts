import { box, view } from '#engine';
import { emptyNote, inMiddle, windowFrame } from '../kit/frames';
import { hurtHeroes, listGround } from './expeditionParts';

const size = { width: 710, height: 900 } as const;

/** The heroes of the expedition. */
export class yuanzheng1UI extends view(
  'yuanzheng1',
  {
    boxWindow: box(size, {
      ...windowFrame('远征英雄', size.width, size.height),
      boxList: listGround(76, size.width, 784),
      listHeros: hurtHeroes(92, 754),
      imgNull: emptyNote({ y: 300 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
