/*
 * Runs a trial of successive waves in which wounds carry over. A run goes from begin through
 * offerBuffs, choose and enter; the end of the fight calls settle, which moves the run on or ends
 * it, and takeRewards then pays what the day has earned. Three states are kept apart: the run, the
 * figures of the day, and the best wave with its claimed prizes, which outlasts both. Loans of
 * heroes belong to the day, and the entry in adventures gives the shared team code the wounds and
 * the hired hero.
 */
import { enemiesOf } from '../battle/instances';
import { fight } from '../battle/makeRecord';
import { readValues, type Values } from '../battle/values';
import { Wounds } from '../battle/Wounds';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import {
  adventurePartyOf,
  adventures,
  type Member,
  membersOf,
  sendAdventureTeam,
} from '../players/adventureTeams';
import { fights, sendFight, tellEnd, unlessFighting } from '../players/fights';
import { barracks, heroesOf } from '../players/heroes';
import { rewardPlace } from '../players/letters';
import { fighterOf } from '../players/parties';
import {
  findPlayer,
  idOf,
  nameOf,
  personOf,
  powerOf,
  rankedBy,
  shownHero,
} from '../players/people';
import { Resident } from '../players/Resident';
import { rankings } from '../players/rankings';
import { listOf, relation } from '../players/relations';
import { type Goods, give, giveAndShow, sumOf } from '../players/rewards';
import { giveSpoils } from '../players/spoils';
import { powerOf as heroPower } from '../players/strength';
import { sendUntaken } from '../players/untaken';
import type { Draft } from '../protocol/Draft';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily, weekly } from '../time/periods';

const kind = 0;
const ranking = 4;

/** Results of what is asked of the trial, all under "13.3". */
const result = {
  noTeam: 2,
  cleared: 4,
  stillFighting: 5,
  noBuff: 6,
  wrongBuff: 10,
  chosen: 11,
  chosenBefore: 12,
  notReached: 14,
  taken: 15,
};

/** How a wave can end. */
const ending = { over: 0, next: 4, buff: 5, otherDay: 6 };

const lending = { unknown: 1, limit: 2, hired: 5, notLent: 6, tooStrong: 7 };

/** A buff helps for so many waves. */
const buffStep = 5;
/** Each day begins so many waves below the best one. */
const stepBack = 8;

const waves = rowsOf('mydb_wujinshilian_tbl');
/** By the last place of each. */
const bands = [...rowsOf('mydb_wujinshilianjiangli_tbl')];
const statuses = rowsOf('endlessBuffs');

const lendingPrize = '701004_50|701001_5000';

interface Run {
  /** The day on which it began. */
  day: number;
  /**
   * The wave to be fought next; settle raises it after a win.
   */
  wave: number;
  /** The buffs on offer, and the one that helps. */
  offer: netData.stBaseItemInfo[];
  buff: netData.stBaseItemInfo | null;
  /** The wave before which it was chosen. */
  buffAt: number;
  wounds: Wounds;
}

/**
 * A resident's best comes from power: 9000 gives 10, capped at the number of waves. Other players
 * begin with 0.
 */
const bests = new PlayerState((player) => ({
  best: player instanceof Resident ? Math.min(waves.size, Math.floor(powerOf(player) / 900)) : 0,
  claimed: [] as number[],
}));

/**
 * The start is fixed when the state of the day is made: a best of 20 gives 12, a best of 5 gives
 * 1. It must not move with the best during the day, because the buff waves are counted from it.
 */
const days = new PeriodState(daily, (player) => ({
  start: Math.max(1, bests.of(player).best - stepBack),
  top: 0,
  /** Up to this wave the rewards were given. */
  given: 0,
  lent: null as Member | null,
  hired: null as Member | null,
}));

const runs = new PlayerState<{ run: Run | null }>(() => ({ run: null }));

const bestOf = (player: Player) => bests.of(player).best;

function sendState(player: Player): void {
  const { start, top, given, lent } = days.of(player);
  const first = rankedBy(player.server, bestOf).slice(0, 3);
  // Players without a wave drop out of the names but keep a 0 in rankIndex. They rank last, so the
  // lists agree from the front.
  const people = first.filter((one) => bestOf(one) > 0).map(personOf);
  player.send('13.4', 'stSyncEndlessfightData', {
    dailyBeginIndex: start,
    dailyTopIndex: top,
    TopIndex: bestOf(player),
    dailySupport: lent !== null,
    rankName: people.map(({ name }) => name),
    rankIndex: first.map(bestOf),
    rankSex: people.map(({ sex }) => sex),
    firstdoneprize: bests.of(player).claimed,
    rankHeadId: people.map(({ head }) => head),
    rankBodyId: people.map(({ body }) => body),
    dailyprizeindex: given,
  });
}

// ---- the run

/** A new run, with everybody whole. */
function begin(player: Player): void {
  const { start } = days.of(player);
  const run = {
    day: daily.number,
    wave: start,
    offer: [],
    buff: null,
    buffAt: 0,
    wounds: new Wounds(),
  };
  // An unfinished run is replaced. The new one is stored before the team is sent, because the
  // entry in adventures looks up the wounds there.
  runs.of(player).run = run;
  sendAdventureTeam(player, kind);
  sendHired(player);
}

function sendHired(player: Player): void {
  const { hired } = days.of(player);
  const hireHrros = hired ? [entryOf(hired)] : [];
  player.send('2.33', 'stSyncHeroList', { funcType: 1, myHeros: [], hireHrros });
}

function entryOf({ owner, hero }: Member): Draft<netData.stHerosimpleInfo> {
  const { life } = fighterOf(owner, hero, 0, {});
  return {
    hero: shownHero(owner, hero),
    hpnow: life,
    hpMax: life,
    hireOnlyId: idOf(owner),
    hireScoreVal: heroPower(owner, hero),
  };
}

function runOf(player: Player): Run {
  const { run } = runs.of(player);
  // A missing run and an empty team get the same answer.
  if (!run || membersOf(player, kind).length === 0) refuse(result.noTeam);
  return run;
}

/** The last wave up to the present one before which a buff is chosen. */
function lastBuffWave(player: Player, { wave }: Run): number {
  // From start 12, buffs are due at 12, 17 and 22: wave 16 gives 16 - 4 = 12, and wave 17 gives 17
  // itself.
  return wave - ((wave - days.of(player).start) % buffStep);
}

function offerBuffs(player: Player): void {
  const run = runOf(player);
  const row = waves.get(run.wave) ?? refuse(result.cleared);
  // An open offer is sent again unchanged, so asking twice brings no other buffs.
  if (run.offer.length === 0) {
    run.offer = [row.增益buff池1, row.增益buff池2, row.增益buff池3].map((pool, index) => {
      const buffs = pool.split('|');
      // The pick follows from the wave and the number of the pool, without chance: in pools of
      // five, wave 12 takes the entries 2, 3 and 4. An entry reads id_level.
      const [itemid = 0, itemcount = 0] =
        buffs[(run.wave + index) % buffs.length]!.split('_').map(Number);
      return { itemid, itemcount };
    });
  }
  player.send('13.5', 'stEndlessfightBuffList', { buff: run.offer, nextIndex: run.wave });
}

function choose(player: Player, { buffid }: netData.stEndlessfightChooseBuff): void {
  const run = runOf(player);
  if (run.offer.length === 0) refuse(result.chosenBefore);
  run.buff = run.offer.find(({ itemid }) => itemid === buffid) ?? refuse(result.wrongBuff);
  // The emptied offer is what lets enter pass, and buffAt tells settle when the next buff is due.
  run.offer = [];
  run.buffAt = run.wave;
  heal(player, run);
  player.result('13.3', result.chosen);
}

const strengthOf = ({ itemid, itemcount }: netData.stBaseItemInfo) =>
  statuses.get(itemid)![`等级${itemcount as 1 | 2 | 3}`]!;

/** One of the buffs gives life back instead of making stronger. */
function heal(player: Player, { buff, wounds }: Run): void {
  const share = Number(strengthOf(buff!).split('%')[0]) / 100;
  // For a buff that strengthens, the share above means nothing and is dropped here.
  if (!strengthOf(buff!).endsWith('%')) return;
  for (const { owner, hero, place } of membersOf(player, kind)) {
    const mark = { place, owner: idOf(owner), hero: hero.cardonlyid };
    const left = wounds.shareOf(mark);
    // With '30%' a hero at 0.5 goes to 0.8; a fallen one, at 0, stays fallen.
    if (left > 0) wounds.set(mark, left + share);
  }
  sendAdventureTeam(player, kind);
}

function bonusOf({ buff }: Run): Values {
  const strength = buff ? strengthOf(buff) : '0';
  // A healing buff has done its work in choose, so it adds nothing to the fight.
  return strength.endsWith('%') ? {} : readValues(strength);
}

function enter(player: Player): void {
  const run = runOf(player);
  if (run.offer.length > 0 || !run.buff) refuse(result.noBuff);
  const row = waves.get(run.wave) ?? refuse(result.cleared);
  const instance = Number(row.副本id);
  const party = adventurePartyOf(player, kind, bonusOf(run));
  const fought = fight({ instance, left: party, right: enemiesOf(instance), seed: seconds() });
  player.send('13.7', 'stEndlessfightIngData', { index: run.wave, buff: run.buff });
  sendFight(player, fought.record, (won) => {
    // The wounds are handed over as a function, so settle can leave them out when the wave does
    // not count. It runs before takeRewards, which reads the top that settle has raised.
    const thecode = settle(player, run, won, () => run.wounds.keep(fought.left));
    const spoils = giveSpoils(player, thecode === ending.over ? takeRewards(player) : '');
    const { insid } = fought.record;
    const answer = { thecode, win: won, insid, ...spoils };
    tellEnd(player, () => player.send('7.13', 'pbQueryFightResultRet', answer));
    // No goods are returned: the spoils were given above and go out with the answer.
    return null;
  });
}

/** A wave that was lost on its way is fought anew: nobody has seen how it went. */
function forgetLostWave(player: Player): void {
  const state = fights.of(player);
  const present = waves.get(runs.of(player).run?.wave ?? 0);
  // The open fight is dropped if it was not played and belongs to the wave of the present run; a
  // fight of another instance stays open. Without a row the number is NaN, which equals no
  // instance.
  const isLost = state.open?.isPlayed === false;
  if (isLost && state.open?.record.insid === Number(present?.副本id)) state.open = null;
}

const enterOnce = unlessFighting(enter, result.stillFighting);

/** Answers how the wave has ended. */
function settle(player: Player, run: Run, won: boolean, keepWounds: () => void): number {
  // A run counts for the day on which it began: a wave that ends after the change of day is
  // dropped, won or not.
  if (run.day !== daily.number) {
    runs.of(player).run = null;
    return ending.otherDay;
  }
  if (!won) return ending.over;
  keepWounds();
  const today = days.of(player);
  const own = bests.of(player);
  today.top = Math.max(today.top, run.wave);
  own.best = Math.max(own.best, run.wave);
  run.wave++;
  sendAdventureTeam(player, kind);
  sendState(player);
  // A won wave also ends the run when no other follows, so that the rewards are paid.
  if (!waves.has(run.wave)) return ending.over;
  // With start and buffAt at 12, a win in wave 16 leads to 17, where a buff is due; a win in 13
  // leads to 14, where the old one still helps.
  return run.buffAt < lastBuffWave(player, run) ? ending.buff : ending.next;
}

/** What the waves of the day have brought beyond what was given. */
function earnedBy(player: Player): Goods {
  const { start, given, top } = days.of(player);
  // Start 12, given 14 and top 17 pay for the waves 15 to 17, so a second run on the same day pays
  // no wave twice.
  const won = [...waves].filter(([wave]) => wave >= start && wave > given && wave <= top);
  return sumOf(...won.map(([, row]) => row.每日奖励));
}

/** The run is over. */
function takeRewards(player: Player): Goods {
  const today = days.of(player);
  // Summed before given is raised, or nothing would be left to pay.
  const earned = earnedBy(player);
  runs.of(player).run = null;
  today.given = Math.max(today.given, today.top);
  sendState(player);
  return earned;
}

function claim(player: Player, { index }: netData.stGetEndlessfightFirstDonePrize): void {
  const own = bests.of(player);
  const prize = waves.get(index)?.首通奖励 ?? '0';
  if (prize === '0' || own.best < index) refuse(result.notReached);
  if (own.claimed.includes(index)) refuse(result.taken);
  own.claimed.push(index);
  giveAndShow(player, prize);
  sendState(player);
}

// ---- heroes of friends

/** Friends lend one of their heroes; whoever lives here without a client always does. */
function lentBy(owner: Player): Member | null {
  if (!(owner instanceof Resident)) return days.of(owner).lent;
  // The third strongest is lent; with fewer than three heroes there is none.
  const heroes = heroesOf(owner).sort((a, b) => heroPower(owner, b) - heroPower(owner, a));
  return heroes[2] ? { owner, hero: heroes[2] } : null;
}

function recordOf({ owner, hero }: Member): Draft<netData.stDispatchAndHireSimpleData> {
  return {
    cardid: hero.cardid,
    cardonlyid: hero.cardonlyid,
    scoreVal: heroPower(owner, hero),
    szName: nameOf(owner),
    onlyId: idOf(owner),
  };
}

function sendPage(player: Player, pageId: number): void {
  const { lent, hired } = days.of(player);
  const friends = [...listOf(player, relation.friends)].flatMap((one) => lentBy(one) ?? []);
  // Page 0 lists what friends lend, other pages the player's own loan.
  const infos = pageId === 0 ? friends : [lent].filter((one) => one !== null);
  player.send('10.35', 'stReturnAllMyDispatchAndHireSimpleData', {
    pageId,
    infos: infos.map(recordOf),
    hireLog: hired ? [recordOf(hired)] : [],
  });
}

function lend(player: Player, { cardonlyId }: netData.stHeroDispatch): void {
  const today = days.of(player);
  if (today.lent) refuse(lending.limit);
  const hero = barracks.of(player).heroes.get(cardonlyId) ?? refuse(lending.unknown);
  today.lent = { owner: player, hero };
  player.send('13.14', 'stSyncSingleDispatchInfo', { pageId: 1, info: recordOf(today.lent) });
  player.result('13.13', 0);
  giveAndShow(player, lendingPrize);
}

function hire(player: Player, { onlyId, cardonlyId }: netData.stHeroHire): void {
  const today = days.of(player);
  if (today.hired) refuse(lending.hired);
  const owner = findPlayer(player.server, onlyId) ?? refuse(lending.notLent);
  const member = lentBy(owner);
  // Covers an owner who lends nobody as well as one who lends another hero than the one asked for.
  if (member?.hero.cardonlyid !== cardonlyId) refuse(lending.notLent);
  const best = Math.max(...heroesOf(player).map((hero) => heroPower(player, hero)));
  // The constant is in ten-thousandths: 12000 would allow 1.2 times the strength of the player's
  // best hero.
  const limit = (best * constantOf(172)) / 10_000;
  if (heroPower(owner, member.hero) > limit) refuse(lending.tooStrong);
  today.hired = member;
  player.send('13.14', 'stSyncSingleDispatchInfo', { pageId: 0, info: recordOf(member) });
  player.result('13.13', 0);
  if (!(owner instanceof Resident)) give(owner, '701004_20');
}

function rewardRanked(server: Sandbox): void {
  for (const [index, player] of rankedBy(server, bestOf).entries()) {
    // The index counts from 0: with bands ending at 1, 3 and 10, the third place has index 2 and
    // falls into the one ending at 3. This needs the bands in rising order.
    const row = bands.find(([last]) => index < last)?.[1];
    // The ranking goes downwards, so those after the first one without a band or a wave get
    // nothing either.
    if (!row || bestOf(player) === 0) return;
    // The table's separators become those of goods: 701002,50;701001,5 would turn into
    // 701002_50|701001_5.
    const goods = row.排名奖励.replaceAll(',', '_').replaceAll(';', '|');
    const week = { title: '无尽试炼排名奖励', contest: '上周的无尽试炼' };
    rewardPlace(player, { ...week, place: index + 1, goods });
  }
}

adventures.set(kind, {
  wounds: (player) => runs.of(player).run?.wounds ?? new Wounds(),
  hired: (player) => [days.of(player).hired].filter((one) => one !== null),
});

rankings.set(ranking, bestOf);

/** Tells of a run that was left in the middle. */
function recall(player: Player): void {
  const { run } = runs.of(player);
  // A run that has just begun, with neither buff nor offer, is not told of.
  if (!run || run.day !== daily.number || !(run.buff || run.offer.length > 0)) return;
  sendHired(player);
  // A choice is due if an offer is open or the last buff was chosen before the latest buff wave;
  // otherwise the index sent is that of the following wave.
  const chooses = run.offer.length > 0 || run.buffAt < lastBuffWave(player, run);
  player.send('13.49', 'pbSyncEndlessFightOfflineInfo', {
    curchallengeindex: run.wave,
    nextRandomBuffIndex: chooses ? run.wave : run.wave + 1,
  });
}

/** The endless trial: wave after wave with the same heroes, a buff before every fifth. */
export default new Feature()
  .onReady((player) => {
    sendState(player);
    sendAdventureTeam(player, kind);
    recall(player);
  })
  .onEnd(daily, sendUntaken('无尽试炼', earnedBy))
  .onNext(daily, ({ online }) => online.forEach(sendState))
  .onNext(weekly, rewardRanked)
  .on('13.4', 'stSyncEndlessfightData', sendState)
  .on('13.5', null, offerBuffs, '13.3')
  .on('13.6', 'stEndlessfightChooseBuff', choose, '13.3')
  .on('13.8', null, begin, '13.3')
  .on('13.9', 'stGetEndlessfightFirstDonePrize', claim, '13.3')
  .on(
    '13.10',
    null,
    (player) => {
      // Must come first: enterOnce refuses while a fight is open.
      forgetLostWave(player);
      enterOnce(player);
    },
    '13.3',
  )
  .on('10.35', 'stReturnAllMyDispatchAndHireSimpleData', (player, { pageId }) =>
    sendPage(player, pageId),
  )
  .on('13.11', 'stHeroDispatch', lend, '13.13')
  .on('13.12', 'stHeroHire', hire, '13.13');
