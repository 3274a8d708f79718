import { relief } from '../icons';
import { picture } from '../Picture';
import { materials } from '../theme';

const seal = (face: string) => `<circle cx="38" cy="44" r="9" fill="${face}"/>`;

/** The pictures of the mail: letters that wait, and letters that were read. */
export function pictures() {
  return [
    picture(
      'weidu.png',
      76,
      76,
      relief('envelope', 4, 4, 68, '#e8c27a') + seal(materials.cinnabar),
    ),
    picture('yidu.png', 76, 76, relief('scroll-unfurled', 4, 4, 68, '#b9a98a')),
  ];
}
