/*
 * Draws the platform of one screen and adds its sign buttons, whose labels and colours are given
 * here.
 */
import { picture } from '../Picture';
import { down, round } from '../paint';
import { signButtons } from '../ui/home';

const [cinnabar, amber, jade] = ['#b8382a', '#c98a2e', '#3f8f6a'];

/** What stands on the screen of the endless trial. */
export function pictures() {
  // The dark ellipse lies 12 lower than the bright one and shows beneath it as the platform's
  // thickness, down to y 116 of 120.
  return [
    picture(
      'stage.png',
      400,
      120,
      `<ellipse cx="200" cy="66" rx="196" ry="50" fill="${down('#4a3a6a', '#1c1430')}"/>` +
        `<ellipse cx="200" cy="54" rx="186" ry="44" fill="${round('#f0d8ff', '#8a6ac0 60%', '#4a3a78')}" stroke="#d8a347" stroke-width="4"/>`,
    ),
    ...signButtons({
      btnRank: ['podium', cinnabar, '排行'],
      btnRwd: ['open-treasure-chest', amber, '奖励'],
      btnSupport: ['three-friends', jade, '助阵'],
    }),
  ];
}
