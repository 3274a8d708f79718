/*
 * Builds the sign buttons of one screen together with its stars, a chest and two banners. The
 * stars, and likewise the banners, come in pairs that share one shape and differ only in name and
 * colour, so a change in star or banner alters both of a pair.
 */
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { palette } from '../theme';
import { signButtons, signColors } from '../ui/home';

const { cinnabar, jade, sky, violet, amber } = signColors;

/** The ways through the war of the clans, its stars, boxes and champions. */
export function pictures(): Picture[] {
  return [
    ...signButtons({
      btnBFRwd: ['locked-chest', amber, '宝箱'],
      btnTopList: ['trophy', cinnabar, '冠军'],
      btnTopRwd: ['jewel-crown', violet, '大奖'],
      btnRankList: ['podium', sky, '排行'],
      btnSeasonRwd: ['medal', jade, '段位'],
    }),
    star('img_star1.png', '#f0b53c'),
    star('img_star2.png', '#6a5a4c'),
    picture('img_box.png', 110, 104, relief('locked-chest', 6, 2, 98, '#d8963a')),
    banner('img_mine.png', '#2f6f9a'),
    banner('img_foe.png', '#a8322a'),
  ];
}

/**
 * The sign is 34 wide with 2 free on either side of the 38.
 */
const star = (name: string, color: string) =>
  picture(name, 38, 38, relief('round-star', 2, 1, 34, color));

/** The cloth on which a clan's name stands. */
function banner(name: string, color: string): Picture {
  // A rectangle down to y 74 whose lower edge runs to a point at (150, 96), the middle of the
  // width.
  const shape = 'M4 4H296V74L150 96L4 74Z';
  return picture(
    name,
    300,
    100,
    `<g filter="${shadow(2, 2, palette.nightDeep, 0.5)}"><path d="${shape}" fill="${down(color, palette.nightDeep)}" stroke="${palette.bronze}" stroke-width="3"/></g>`,
  );
}
