/*
 * Maps item ids to the goods they give on use: a fixed string of id_count pairs joined by '|', or
 * a function that reckons them from the player's present hunt.
 */
import type { Player } from '../Player';
import { earn, goldIn } from './hunts';
import { type Goods, inGold } from './rewards';

const hour = 3600;

/** What items of the bag give when they are used: what is in them, or what they do. */
export const itemContents: {
  readonly [item: number]: Goods | ((player: Player) => Goods) | undefined;
} = {
  202001: '701001_8000|201002_1|204002_2|301203_40',
  202002: '701001_20000|101002_1|204002_5',
  202003: '701001_1200',
  202004: '201001_5|203002_10',
  202005: '203006_5|203008_5|204002_1',
  202007: '701001_600',
  202008: (player) => inGold(goldIn(player, 8 * 60)),
  // Here the time is in seconds, not minutes as for goldIn, and earn also moves the hunt's tick
  // count on.
  207012: (player) => earn(player, 2 * hour),
  201001: '701003_100',
  201002: '701003_500',
  201003: '701003_2000',
  201004: '701009_20',
  201005: '701009_20',
  201006: '701009_60',
  201011: '701009_20',
  201012: '701009_20',
  201013: '701009_20',
  201014: '701009_40',
  201015: '701009_25',
  201016: '701009_40',
  201017: '701009_25',
  201018: '701009_60',
  201019: '701009_80',
  201020: '701009_90',
};
