import { custom, each, image, rich } from '#engine';
import { skins } from '../kit/skins';
import { dreamPath } from './dreamParts';

/** Somebody speaks: the portrait on the left, the words, under their name, beside it. Without `who` the screen
 * says who it is. */
export const speaker = <const N extends string>(words: N, width: number, who = '') => ({
  imgStage: image({ ...skins.dark, x: 32, y: 72, width: 208, height: 282 }),
  imgPort: custom('EditorImg', {
    x: 41,
    y: 80,
    width: 190,
    height: 266,
    resID: who,
    unloadedIcon: false,
  }),
  imgWords: image({
    skin: dreamPath('words.png'),
    sizeGrid: '40,40,40,60',
    x: 236,
    y: 92,
    width: width - 270,
    height: 236,
  }),
  ...each([words], () => rich({ x: 284, y: 122, width: width - 340, style: { lineHeight: 30 } })),
});
