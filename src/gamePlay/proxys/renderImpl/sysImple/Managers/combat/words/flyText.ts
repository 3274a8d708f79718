/*
 * Maps a kind of hit and a signed change of hit points to a text and the bitmap font for it.
 * Block, dice and dodge have fixed words whatever the change, while the other kinds put the number
 * into the text. Several of these give an empty text for a change of 0.
 */
import { DmgType } from '../type/DmgType';

export interface FlyText {
  text: string;
  /** A bitmap font. */
  font: string;
}

const heal = 'num_zhiliao';
const hurt = 'num_shanghai';
const poison = 'num_zhongdu';
const block = 'num_gedang';
const luck = 'num_shane';
const dodge = 'num_shanbi';
const critical = 'num_baoji';

export const flyFonts = [heal, hurt, poison, block, luck, dodge, critical];

/** What flies up from a unit for a kind of hit and the change of its hit points. */
export function flyText(kind: number, change: number, prefix = ''): FlyText {
  switch (kind) {
    case DmgType.BLOCK:
      return { font: block, text: '格挡' };
    case DmgType.DICE_GOOD:
      return { font: luck, text: '幸运' };
    case DmgType.DICE_BAD:
      return { font: luck, text: '厄运' };
    case DmgType.DODGE:
      return { font: dodge, text: '闪避' };
    case DmgType.RELIVE:
      return { font: heal, text: `神佑 ${change}` };
    case DmgType.KEEP_ALIVE:
      return { font: heal, text: `保命 ${change}` };
    case DmgType.CRIT:
      return { font: critical, text: change ? `暴${change}` : '' };
    case DmgType.CRIT_HEAL:
      return { font: heal, text: change > 0 ? `暴${change}` : '' };
    case DmgType.BUFF:
    case DmgType.REFLECT:
      // The sign picks the font, and the prefix goes before the number: "A " and -30 give "A -30"
      // in the poison font.
      return { font: change > 0 ? heal : poison, text: change ? prefix + change : '' };
    default:
      return { font: change > 0 ? heal : hurt, text: change ? String(change) : '' };
  }
}
