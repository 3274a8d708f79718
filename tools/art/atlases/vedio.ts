/*
 * Builds small signs in relief and adds two seals of its own to those of fightSeals.
 */
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { fightSeals, seal } from '../ui/results';

/** Signs of the hall of battle videos. */
export function pictures(): Picture[] {
  return [
    sign('img_replay.png', 'film-strip', '#8c6a45'),
    sign('img_like.png', 'thumb-up', '#c8452f'),
    sign('img_share.png', 'share', '#3f8f6a'),
    ...fightSeals(),
    seal('img_attack.png', '攻', '#b8402c'),
    seal('img_defend.png', '守', '#3f6f8a'),
  ];
}

/**
 * A sign of 30 with a margin of 3 all round.
 */
const sign = (name: string, glyph: string, color: string) =>
  picture(name, 36, 36, relief(glyph, 3, 3, 30, color));
