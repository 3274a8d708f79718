/*
 * Gives a login gift and a paid offer for each row of the table, both open once the player's count
 * of login days has reached the row's day. The gifts are set in freePacks and the offers in sales,
 * under the same id, when the module loads. What was taken or bought is kept for each player in
 * gifts, and from there it reaches the lists built by quotaPacks and roleValues.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { loginDays } from '../players/loginDays';
import { freePacks, quotaPacks, sendQuotaPacks } from '../players/quotaPacks';
import { giveAndShow } from '../players/rewards';
import { roleValues } from '../players/roleValues';
import { sales } from '../players/sales';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

/** Results of claims; there is none for a day that has not come. */
const other = 0;
const takenBefore = 5;

const rows = [...rowsOf('mydb_QiTianHaoLi_tbl').values()];
const dayOf = (row: (typeof rows)[number]) => Number(row.累计登录天数);
/**
 * One bit for each day, at the place of its number: day 3 gives 1 << 3, which is 8. An account
 * that took everything has all of these bits in its log.
 */
const allGifts = rows.reduce((bits, row) => bits | (1 << dayOf(row)), 0);

/** Accounts that have these days before them; all others took their gifts long ago. */
const beginners = ['new', 'week'];

const gifts = new PlayerState(({ kind }) => ({
  log: beginners.includes(kind) ? 0 : allGifts,
  lastTime: 0,
  bought: new Set<number>(),
}));

function takeGift(player: Player, row: (typeof rows)[number]) {
  const state = gifts.of(player);
  const bit = 1 << dayOf(row);
  if (state.log & bit) refuse(takenBefore);
  if (loginDays(player).all < dayOf(row)) refuse(other);
  state.log |= bit;
  state.lastTime = seconds();
  giveAndShow(player, row.七天登录奖励);
  return { parm1: state.log, parm2: state.lastTime };
}

for (const row of rows) {
  const id = Number(row.充值类型id);
  freePacks.set(id, (player) => takeGift(player, row));
  sales.give({ id }, (player) => {
    const { bought } = gifts.of(player);
    // Unlike the free gift, the offer has one result for both cases, bought already and asked for
    // too early.
    if (bought.has(id) || loginDays(player).all < dayOf(row)) refuse(takenBefore);
    bought.add(id);
    giveAndShow(player, row.限时特惠奖励);
    sendQuotaPacks(player);
  });
}

quotaPacks.push((player) =>
  [...gifts.of(player).bought].map((nrechargeid) => ({ nrechargeid, ntimes: 1, ntype: 0 })),
);

roleValues.push((player) => {
  const { log, lastTime } = gifts.of(player);
  return { logindays: loginDays(player).all, sevenpresentlog: log, getprizetime: lastTime };
});

/** Gifts for the first seven days, and an offer for each of them. */
export default new Feature().onNext(daily, ({ online }) => online.forEach(loginDays));
