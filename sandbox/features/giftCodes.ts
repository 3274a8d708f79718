/*
 * Redeems a code for its goods, once for each code and once for each kind of gift. What a player
 * has used is remembered by code, and the kinds are looked up again from there. Success and
 * refusals go back through the same answer.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { type Goods, giveAndShow } from '../players/rewards';
import { level, wealthOf } from '../players/wealth';
import { refuse, telling } from '../Refusal';

const success = 0;
const unknown = 1;
const usedBefore = 2;
const lowLevel = 6;
const oneOfItsKind = 8;

interface Gift {
  goods: Goods;
  /** A player can have one gift of each kind. */
  kind: string;
  /**
   * Left out when the gift is for everybody.
   */
  level?: number;
}

const codes = new Map<string, Gift>([
  ['WANGCHUAN', { kind: 'welcome', goods: '701002_100|204003_2|701001_50000' }],
  ['TEAHOUSE', { kind: 'welcome', goods: '701002_100|203001_20' }],
  ['MOONCAKE', { kind: 'autumn', goods: '201017_5|204002_3' }],
  ['SWORD60', { kind: 'masters', level: 60, goods: '203009_50|204003_5' }],
]);

/** The codes that each player has redeemed. */
const redeemed = new PlayerState(() => new Set<string>());

const answer = (player: Player, m_ucResult: number) =>
  player.send('23.2', 'stCheckActiveCodeReply', { m_ucResult });

function redeem(player: Player, code: string): void {
  // The code must match exactly, capitals included.
  const gift = codes.get(code) ?? refuse(unknown);
  const used = redeemed.of(player);
  if (used.has(code)) refuse(usedBefore);
  // Someone who used WANGCHUAN cannot use TEAHOUSE, as both are of the kind welcome. A code that
  // was redeemed must stay in the list, or this lookup fails.
  if ([...used].some((one) => codes.get(one)!.kind === gift.kind)) refuse(oneOfItsKind);
  if (wealthOf(player, level) < (gift.level ?? 0)) refuse(lowLevel);
  // Only a request that passed every check uses up the code, so a player below the level can try
  // again later.
  used.add(code);
  answer(player, success);
  giveAndShow(player, gift.goods);
}

/** Gifts for codes that players have from elsewhere. */
export default new Feature().on(
  '23.1',
  'stCheckActiveCodeRequest',
  telling((player, { m_ucCode }) => redeem(player, m_ucCode), answer),
);
