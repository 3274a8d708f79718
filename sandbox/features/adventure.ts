/*
 * Answers what a player does on his adventure. A message 7.14 names an operation by number;
 * `operate` runs it, hands out the goods it returns and answers with 7.15 and then the new state,
 * 7.16, while a refusal becomes a 7.15 with its code. A challenge differs: it sends a battle and
 * returns nothing, and the stage moves on in the function that runs when the battle has ended. The
 * operations share the player's hunt, where `finished` is below `stage` as long as the boss of the
 * stage is still to be beaten, and his counts of quick battles.
 */
import { SPType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/recharge/SPMall/SPType';
import { enemiesOf, withHelpers } from '../battle/instances';
import { makeRecord } from '../battle/makeRecord';
import { coinsFound } from '../events/coins';
import { eventBonus } from '../events/taskEvents';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { did, reached } from '../players/deeds';
import { sendFight, unlessFighting } from '../players/fights';
import { earn, hunts, moveOn, quickBattles, stageOf, timeOf } from '../players/hunts';
import { mallPrivilegeOf } from '../players/mallPrivileges';
import { partyOf } from '../players/parties';
import { privilegeOf } from '../players/privileges';
import { type Goods, giveAndShow, inIngots, pay, sumOf } from '../players/rewards';
import { giveSpoils, packed } from '../players/spoils';
import { level, wealthOf } from '../players/wealth';
import { Refusal, refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { daily } from '../time/periods';

/** Results of operations. */
const noTimes = 1;
const tooPoor = 2;
const noPrize = 3;
const passed = 4;
const tooEarly = 5;
const tooWeak = 6;
const stillFighting = 10;
const tooFewStages = 11;
const alreadyGot = 12;
const unknown = 15;

const hour = 60 * 60;
const quickTime = 2 * hour;
/**
 * Purchases without a row of their own cost what this row says.
 */
const lastPrice = 6;
const quickPrivilege = 7;

const stages = rowsOf('mydb_maoxianfuben_tbl');
const prices = rowsOf('mydb_shuzhibianhua_tbl');
const stepRewards = rowsOf('mydb_maoxianjieduanjiangli_tbl');
const gifts = rowsOf('mydb_maoxianxinshoujiangli_tbl');
const previews = rowsOf('mydb_eleprize_tbl');

/** The operations by their numbers; each can refuse, and those without a battle answer goods. */
const operations: readonly (((player: Player, param: number) => Hunted | undefined) | undefined)[] =
  [
    takeEarnings,
    huntQuickly,
    unlessFighting(challenge, stillFighting),
    undefined,
    takeStepReward,
    takeGift,
  ];

/**
 * What an operation leaves to `operate` to hand out and to tell.
 */
interface Hunted {
  goods: Goods;
  /** Seconds that are paid. */
  time?: number;
}

function sendState(player: Player): void {
  const hunt = hunts.of(player);
  const { free, paid } = quickBattles.of(player);
  player.send('7.16', 'pbAdventureInfo', {
    curroundindex: hunt.stage,
    finishedroundindex: hunt.finished,
    quickdaytimes: free,
    quickdaytimesbuy: paid,
    starttick: hunt.since,
    elitetick: hunt.bossFrom,
    stepprize: hunt.steps,
    newplayerprize: hunt.gifts,
  });
}

/**
 * The one place where goods are given out and refusals are told, so an operation just returns or
 * refuses. It has to refuse before it changes anything, because nothing is rolled back here.
 */
function operate(player: Player, opttype: number, param: number): void {
  try {
    // An empty place in the list, such as 3, and a number beyond its end are both refused with 15.
    const operation = operations[opttype] ?? refuse(unknown);
    const hunted = operation(player, param);
    // The answer to a challenge is the battle.
    if (!hunted) return;
    const { items, res, expdetail } = giveSpoils(player, packed(player, hunted.goods));
    const { time: totaltime = 0 } = hunted;
    const answer = { opttype, totaltime, expdetail, items: [...res, ...items] };
    player.send('7.15', 'pbAdventureOptRet', answer);
    sendState(player);
  } catch (error) {
    // Other errors are faults of the program and go on to the caller.
    if (!(error instanceof Refusal)) throw error;
    player.send('7.15', 'pbAdventureOptRet', { opttype, thecode: error.code });
  }
}

/**
 * Pays for the time since the last payment. The time is read once, so that experience, goods and
 * coins are worked out for the same span.
 */
function takeEarnings(player: Player): Hunted {
  const time = timeOf(player);
  const goods = sumOf(earn(player, time), coinsFound(player, time));
  if (!goods) refuse(noPrize);
  // Moved after the check for goods: whoever is refused keeps the time he has hunted so far.
  // Without this line the same hours could be paid again.
  hunts.of(player).since = seconds();
  did(player, 'earnings');
  return { goods, time };
}

/**
 * Uses up the free battles first and then sells more. Both kinds pay for two hours, 7,200 seconds,
 * and leave the start of the ordinary hunt as it is.
 */
function huntQuickly(player: Player): Hunted {
  const had = quickBattles.of(player);
  if (had.free < constantOf(20) + mallPrivilegeOf(player, SPType.QUICK_TIME)) had.free++;
  else {
    const more =
      mallPrivilegeOf(player, SPType.QUICK_FIGHT_PAY_TIME) + eventBonus(player, 'quickHunts');
    // The limit is checked before paying, so a battle that cannot be had costs nothing.
    if (had.paid >= constantOf(149) + privilegeOf(player, quickPrivilege) + more) refuse(noTimes);
    // Rows count from 1: with none bought yet, `paid` is 0 and row 1 has the price.
    const price = prices.get(had.paid + 1) ?? prices.get(lastPrice)!;
    // `pay` refuses whoever has too little, and the purchase below is then not counted.
    pay(player, inIngots(Number(price.快速战斗次数购买价格)), tooPoor);
    had.paid++;
  }
  did(player, 'quickHunts');
  const goods = sumOf(earn(player, quickTime), coinsFound(player, quickTime));
  return { goods, time: quickTime };
}

/** Whoever has passed a stage has fought its boss, also before anybody counted. */
function countStages(player: Player): void {
  const { finished } = hunts.of(player);
  reached(player, 'stages', finished);
  reached(player, 'bossFights', finished);
}

/**
 * Checks whether the boss may be fought, works out the whole battle and sends it. Its return value
 * stays undefined, which tells `operate` to answer nothing more.
 */
function challenge(player: Player): undefined {
  const hunt = hunts.of(player);
  const stage = stageOf(player);
  // With stage 8 and 7 finished the boss is still to be fought; with 8 finished there is none left
  // at this stage.
  if (hunt.finished >= hunt.stage) refuse(passed);
  if (seconds() < hunt.bossFrom) refuse(tooEarly);
  if (wealthOf(player, level) < Number(stage.开启挑战所需等级)) refuse(tooWeak);
  did(player, 'bossFights');
  const instance = Number(stage.副本编号);
  const left = withHelpers(partyOf(player), instance, wealthOf(player, level));
  // The outcome is settled here, before the client shows anything; the function below learns it
  // when the battle is over.
  const record = makeRecord({ instance, left, right: enemiesOf(instance), seed: seconds() });
  sendFight(player, record, (won) => {
    if (!won) {
      did(player, 'lostStages');
      return '';
    }
    // First the hunt moves on, since both the state and the counted deeds are read from it.
    moveOn(player);
    sendState(player);
    countStages(player);
    // `stage` was read before the hunt moved on, so this is the preview for the stage just beaten.
    return previews.get(Number(stage.通关奖励索引))!.奖励预览;
  });
}

/**
 * Rewards for steps and gifts for beginners follow the same rules; they differ in the table and in
 * the list that remembers what was taken.
 */
function takeStepReward(player: Player, id: number): Hunted {
  return takeOnce(player, stepRewards.get(id), id, hunts.of(player).steps);
}

function takeGift(player: Player, id: number): Hunted {
  return takeOnce(player, gifts.get(id), id, hunts.of(player).gifts);
}

/**
 * Gives a reward once, when enough stages are passed. `taken` must be the list kept in the
 * player's hunt and not a copy, because the id is added to it here.
 */
function takeOnce(
  player: Player,
  row: gameTables.mydb_maoxianjieduanjiangli_tbl | undefined,
  id: number,
  taken: number[],
): Hunted {
  if (!row) refuse(unknown);
  if (taken.includes(id)) refuse(alreadyGot);
  if (hunts.of(player).finished < Number(row.需求关卡数)) refuse(tooFewStages);
  taken.push(id);
  giveAndShow(player, row.奖励);
  // The reward has been given and shown above. Empty goods keep `operate` from giving it twice,
  // while the answer and the state still go out.
  return { goods: '' };
}

/**
 * Spares a tester the way: `/hunt?username=new&stage=9` has the stages before it passed, and
 * `&hours=3` is how long the party has hunted.
 */
function jump({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  const hunt = hunts.of(player);
  const stage = Number(query.get('stage') ?? hunt.stage);
  const hours = Number(query.get('hours') ?? 0);
  // Text that is no number becomes NaN, which is no stage either.
  if (!stages.has(stage)) return 'There is no such stage.';
  // The boss of the stage is next and can be fought at once. The start goes back by the hours: 3
  // of them are 10,800 seconds, added to the time already hunted.
  Object.assign(hunt, {
    stage,
    finished: stage - 1,
    bossFrom: 0,
    since: hunt.since - hours * hour,
  });
  countStages(player);
  sendState(player);
  return `Hunts at stage ${stage}.`;
}

/** The adventure: hunting, its rewards, and the bosses of the stages. */
export default new Feature()
  .onReady((player) => {
    countStages(player);
    sendState(player);
  })
  .onNext(daily, ({ online }) => online.forEach(sendState))
  .on('7.14', 'pbQueryAdventureOpt', (player, { opttype, param }) =>
    operate(player, opttype, param),
  )
  .onWeb('/hunt', jump);
