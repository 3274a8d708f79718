/*
 * Draws fortunes for a player into a small pack, from which they are later moved to the player's
 * fates. A request names its act: divine fills a free place and may bring on the next diviner,
 * getLuck calls a higher one for a price, and take empties places. Diviner, pack and dice stay
 * with the player, while the free divination and the count of calls belong to the day. Success and
 * refusal both go out through answer, which reads the diviner from the state, so the acts change
 * the state before they answer.
 */
import { DivineAct } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/fate/divine/DivineAct';
import { PrivilegeType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/PrivilegeType';
import { Dice } from '../battle/Dice';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { addFates, fateRoomOf, qualityOf } from '../players/fates';
import { privilegeOf } from '../players/privileges';
import { coinsOf, pay } from '../players/rewards';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

/** Results. */
const risen = 0;
const divined = 1;
const lucky = 2;
const packFull = 3;
const tooPoor = 4;
const noDiviner = 5;
const unknown = 7;
const noRoom = 8;
const taken = 9;
const noLuckLeft = 11;
const hereAlready = 13;

/** Places in the pack. */
const places = 10;

/**
 * The order of the rows matters: a diviner's number is the index here, in chancesToRise and in
 * chances.
 */
const diviners = [...rowsOf('mydb_zhanbujuese_tbl').values()];
const fortunes = [...rowsOf('mydb_item_base_tbl_utf8')].filter(([, row]) => {
  return row.道具类型说明 === '运势';
});

/** How likely the next diviner comes after each one; after the last one all begins anew. */
const chancesToRise = [0.6, 0.5, 0.45, 0.4, 0];

/** How likely what each diviner finds is no better than each quality, from green to red. */
const chances = [
  [0.7, 0.97, 1],
  [0.5, 0.9, 1],
  [0.2, 0.7, 0.96, 1],
  [0, 0.4, 0.83, 0.98, 1],
  [0, 0, 0.55, 0.92, 1],
];

interface Divination {
  diviner: number;
  /** Fortunes by their places. */
  pack: Map<number, number>;
  dice: Dice;
}

const states = new PlayerState<Divination>(({ kind }) => ({
  diviner: 0,
  pack: new Map(
    kind === 'rich'
      ? [
          [0, 600104],
          [1, 600205],
          [3, 600001],
        ]
      : [],
  ),
  dice: new Dice(11),
}));

const days = new PeriodState(daily, () => ({ free: true, luck: 0 }));

type Answer = (player: Player, request: netData.pbDivineOpt) => void;

function divine(player: Player): void {
  const state = states.of(player);
  const { pack, dice, diviner } = state;
  // The lowest free place is used: with 0, 1 and 3 filled the next fortune goes to 2. A full pack
  // refuses before money or the free divination is spent.
  const pos = Array.from({ length: places }, (_, place) => place).find((one) => !pack.has(one));
  if (pos === undefined) refuse(packFull);
  const today = days.of(player);
  if (!today.free) pay(player, coinsOf(diviners[diviner]!.占卜花费), tooPoor);
  today.free = false;
  const baseid = draw(dice, diviner);
  pack.set(pos, baseid);
  // Rolled after the draw, so the fortune still comes from the present diviner. The last diviner
  // has a chance of 0, which keeps the number within the tables.
  const rises = dice.chance(chancesToRise[diviner]!);
  state.diviner = rises ? diviner + 1 : 0;
  answer(player, rises ? risen : divined, DivineAct.DIVINE, [{ pos, baseid }]);
}

/** A fortune of the quality that falls, dust among them. */
function draw(dice: Dice, diviner: number): number {
  const lot = dice.next();
  // The index of the first limit above the lot is the quality: for the first diviner a lot of 0.8
  // passes 0.7, stops at 0.97 and gives 1. A limit of 0, as the fourth diviner has for quality 0,
  // rules that quality out.
  const quality = chances[diviner]!.findIndex((limit) => lot < limit);
  const [[id]] = dice.pick(
    fortunes.filter(([one]) => qualityOf(one) === quality),
    1,
  ) as [(typeof fortunes)[number]];
  return id;
}

/** Calls the diviner who has a price for it. */
function getLuck(player: Player, { param }: netData.pbDivineOpt): void {
  const price = diviners[param]?.开运花费 ?? '0';
  if (price === '0') refuse(noDiviner);
  // Luck leads upwards: with diviner 2 present, calling 1 or 2 is refused.
  if (states.of(player).diviner >= param) refuse(hereAlready);
  const today = days.of(player);
  if (today.luck >= privilegeOf(player, PrivilegeType.DIVINE)) refuse(noLuckLeft);
  // Paid before the count and the diviner change, so a refused payment uses up no call.
  pay(player, coinsOf(price), tooPoor);
  today.luck++;
  states.of(player).diviner = param;
  answer(player, lucky, DivineAct.GET_LUCK);
  // The free divination of the day is still there.
  sendPack(player);
}

function take(player: Player, { itempos }: netData.pbDivineOpt): void {
  const { pack } = states.of(player);
  // Repeated and empty places drop out: asking for 3, 3 and 7 with only 3 filled leaves 3. Room is
  // then checked for the whole lot, so nothing is moved unless all of it fits.
  const found = [...new Set(itempos)].filter((pos) => pack.has(pos));
  if (found.length === 0) refuse(unknown);
  if (found.length > fateRoomOf(player)) refuse(noRoom);
  const items = found.map((pos) => ({ pos, baseid: pack.get(pos)! }));
  for (const { pos, baseid } of items) {
    pack.delete(pos);
    addFates(player, baseid, 1);
  }
  answer(player, taken, DivineAct.GET_BACK, items);
}

function answer(
  player: Player,
  errcode: number,
  opttype: number,
  items: netData.pbDivineTempPackItem[] = [],
): void {
  const curdivineindex = states.of(player).diviner;
  player.send('3.66', 'pbDivineOptRet', { errcode, opttype, curdivineindex, items });
}

const acts: Record<number, Answer> = {
  [DivineAct.DIVINE]: divine,
  [DivineAct.GET_LUCK]: getLuck,
  [DivineAct.GET_BACK]: take,
};

const refuseAll: Answer = () => refuse(unknown);

/**
 * The field free is sent negated: it is true once the free divination of the day is used.
 */
function sendPack(player: Player): void {
  const { diviner, pack } = states.of(player);
  const { free, luck } = days.of(player);
  player.send('3.67', 'pbDivineTempPack', {
    curdivineindex: diviner,
    items: [...pack].map(([pos, baseid]) => ({ pos, baseid })),
    ntimestoday: luck,
    free: !free,
  });
}

/** Divination, where fortunes come from. */
export default new Feature()
  .onReady(sendPack)
  .onNext(daily, ({ online }) => online.forEach(sendPack))
  .on('3.65', 'pbDivineOpt', (player, request) => {
    const { opttype } = request;
    telling(acts[opttype] ?? refuseAll, (to, code) => answer(to, code, opttype))(player, request);
  });
