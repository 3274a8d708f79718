import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { shadow } from '../paint';
import { palette } from '../theme';

/** Signs of the hall of battle videos. */
export function pictures(): Picture[] {
  return [
    sign('img_replay.png', 'film-strip', '#8c6a45'),
    sign('img_like.png', 'thumb-up', '#c8452f'),
    sign('img_share.png', 'share', '#3f8f6a'),
    seal('img_sheng.png', '胜', palette.cinnabar),
    seal('img_bai.png', '败', '#6d6a66'),
    seal('img_attack.png', '攻', '#b8402c'),
    seal('img_defend.png', '守', '#3f6f8a'),
  ];
}

const sign = (name: string, glyph: string, color: string) =>
  picture(name, 36, 36, relief(glyph, 3, 3, 30, color));

function seal(name: string, text: string, color: string): Picture {
  const ring = `<circle cx="26" cy="26" r="22" fill="${color}" stroke="${palette.cream}" stroke-width="2.5" filter="${shadow(1.5, 1.5, palette.nightDeep, 0.5)}"/>`;
  return picture(name, 52, 52, ring + lettering(text, 26, 37, { size: 30, flat: true, width: 0 }));
}
