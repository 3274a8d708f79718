/*
 * Hands out what lies behind the guards of a dream. The function take finds the place, checks that
 * its guard is gone and that it was not taken before, then runs the entry of takes for its kind.
 * Entries change the dream or the player's goods and send a result; where a condition fails they
 * refuse, which ends the request before the place is marked. The mark and sendDream come last, so
 * the client hears of a finished change.
 */
import { FRiftEventType as Spot } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftEventType';
import { FRiftTaskType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftTaskType';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { drawLot } from '../players/draws';
import { offerGoods, stall } from '../players/dreamOffers';
import { type Dream, dreams, isDead, type Place, sendDream, tasks } from '../players/dreams';
import { coinsOf, type Goods, give, giveAndShow, goodsOf, pay } from '../players/rewards';
import { refuse } from '../Refusal';

/** Results. */
const guardLives = 20;
const taken = 21;
const nothingThere = 22;
const rightAnswer = 29;
const noKey = 30;
const opened = 31;
const gotKey = 32;
const tooPoor = 33;
const played = 34;
const unknownStake = 35;
const unknownHand = 36;
const collected = 37;
const highest = 38;

const results = '9.34';
const hands = 3;
const highestBlessing = 3;

type Request = netData.stFdlGetEvents;
type Take = (player: Player, place: Place, request: Request, dream: Dream) => void;

/** What taking it does, by kinds; a refusal leaves it where it is. */
const takes: { readonly [kind: number]: Take | undefined } = {
  [Spot.PICK]: (player, { what, count }, { monsterId, nIndex }) => {
    give(player, `${what}_${count}`);
    const found = { parm1: what, parm2: monsterId, parm3: nIndex, parm4: count };
    player.result(results, collected, found);
  },
  [Spot.SHOP]: (player) => offerGoods(player, stall),
  [Spot.HEAL_POT]: (player, _place, _request, { healing }) => {
    healing.extra++;
    player.result(results, collected, { parm1: 207001, parm4: 1 });
  },
  [Spot.EXPEL_POT]: (player, _place, _request, { banishing }) => {
    banishing.extra++;
    player.result(results, collected, { parm1: 207002, parm4: 1 });
  },
  // A wrong answer is no refusal: it returns normally, so the place counts as taken and the
  // question cannot be tried again.
  [Spot.QUESTION]: (player, { what }, { parm1 }) => {
    const option = optionOf(FRiftTaskType.QUESTION, what, parm1);
    const right = option.是否正确 === '1';
    if (right) reward(player, option.奖励道具);
    player.result(results, right ? rightAnswer : 0);
  },
  [Spot.MYTH_EVENT]: (player, { what }, { parm1 }, { blessings }) => {
    const {
      选项消耗: price,
      奖励道具: goods,
      奖励buff: buff,
    } = optionOf(FRiftTaskType.MYTH_EVENT, what, parm1);
    const blessing = Number(buff);
    const level = 1 + (blessings.get(blessing) ?? 0);
    // Checked before paying: with the blessing at level 3 the next would be 4, and the player
    // keeps the price. A buff of 0 skips this check.
    if (blessing > 0 && level > highestBlessing) refuse(highest);
    pay(player, coinsOf(price), tooPoor);
    reward(player, goods);
    if (blessing > 0) blessings.set(blessing, level);
    player.result(results, 0);
  },
  [Spot.BOX]: (player, _place, _request, dream) => {
    if (dream.keys === 0) refuse(noKey);
    dream.keys--;
    // The content is drawn from the task rows of this type, with weight 1 for each.
    const chests = tasks.filter((row) => Number(row.类型) === FRiftTaskType.BOX);
    reward(player, drawLot(chests, () => 1).奖励道具);
    player.result(results, opened);
  },
  [Spot.GAME]: play,
  [Spot.KEY]: (player, _place, _request, dream) => {
    dream.keys++;
    player.result(results, gotKey);
  },
};

/** Each hand beats the next one. Stakes come back with what the result adds to them. */
function play(player: Player, _place: Place, { parm1, parm2: hand }: Request): void {
  const stakes = tasks.filter((row) => Number(row.类型) === FRiftTaskType.GAME);
  const stake = stakes.find((row) => Number(row.选项) === parm1) ?? refuse(unknownStake);
  if (hand < 0 || hand >= hands) refuse(unknownHand);
  const price = coinsOf(stake.选项消耗);
  pay(player, price, tooPoor);
  const other = Math.floor(hands * Math.random());
  const [won, lost, draw] = [0, 1, 2];
  // Hand 2 beats 0, since (2 + 1) % 3 is 0; equal hands draw, and the one case left over is lost.
  // The number is also the index of the factor in the row.
  const result = other === hand ? draw : other === (hand + 1) % hands ? won : lost;
  const factor = Number(stake.倍率.split('|')[result]);
  // The price has been paid in full, so a factor of 2 on a stake of 100 gives back 200, a gain of
  // 100.
  const back = goodsOf(price).map(({ itemid, itemcount }) => `${itemid}_${factor * itemcount}`);
  give(player, back.join('|'));
  player.result(results, played, { parm1: result, parm2: other });
}

function optionOf(type: number, question: number, option: number) {
  const found = tasks.find((row) => {
    return (
      Number(row.类型) === type && Number(row.问题编号) === question && Number(row.选项) === option
    );
  });
  return found ?? refuse(nothingThere);
}

function reward(player: Player, goods: Goods): void {
  // A '0' in the row means that there is nothing to give.
  if (goods !== '0') giveAndShow(player, goods);
}

function take(player: Player, request: Request): void {
  const dream = dreams.of(player);
  const { monsterId, nIndex } = request;
  // An unknown guard and an index past the end of his list both end here, before the guard's life
  // is looked at.
  const place = dream.places.get(monsterId)?.[nIndex] ?? refuse(nothingThere);
  if (!isDead(dream, monsterId)) refuse(guardLives);
  if (place.taken) refuse(taken);
  const act = takes[place.kind] ?? refuse(nothingThere);
  act(player, place, request, dream);
  place.taken = true;
  sendDream(player);
}

/** What the guards of the dreamland have kept: finds, questions, games and chests. */
export default new Feature().on('9.31', 'stFdlGetEvents', take, results);
