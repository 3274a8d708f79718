import { MapActType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/MapActType';
import { rowsOf } from '../tables';
import { Battle, type Party } from './Battle';
import { withCampBonus } from './campBonus';
import { Dice } from './Dice';
import type { Fighter } from './Fighter';
import type { Unit } from './Unit';

/** One side of a battle. */
export interface Side extends Party {
  name?: string;
  sex?: number;
  level?: number;
  /** Portrait. */
  head?: number;
  border?: number;
  score?: number;
  /** Whose side it is. */
  player?: number;
}

export interface BattlePlan {
  /** A row of the battle instances. */
  instance: number;
  left: Side;
  right: Side;
  /** The same plan with the same seed gives the same battle. */
  seed?: number;
}

interface Fought {
  record: netData.pbFightResult;
  left: Fighter[];
  right: Fighter[];
}

const instances = rowsOf('mydb_fightins_tbl');
const skinSlot = 3;

/** In the arena a sign tells after so many rounds that the damage rises. */
const calmRounds = 10;

export function mostRounds(instance: number): number {
  const row = instances.get(instance);
  if (!row) throw new Error(`No battle instance ${instance}`);
  return Number(row.最大回合);
}

function isArena(instance: number): boolean {
  return Number(instances.get(instance)?.活动地图类型) === MapActType.ARENA;
}

/** Fights a battle and answers its record, as a client gets it. */
export function makeRecord(plan: BattlePlan): netData.pbFightResult {
  return fight(plan).record;
}

/** The same with both sides as the battle has left them, for wounds that stay. */
export function fight({ instance, left, right, seed = 1 }: BattlePlan): Fought {
  const battle = new Battle(
    withCampBonus(left),
    withCampBonus(right),
    new Dice(seed),
    isArena(instance) ? calmRounds : Number.POSITIVE_INFINITY,
  );
  const limit = mostRounds(instance);
  const rounds: netData.pbSingleRound[] = [];
  while (rounds.length < limit && !battle.isOver) rounds.push(battle.playRound(rounds.length + 1));
  const record = {
    win: battle.isOver && battle.standing(true).length > 0,
    carobjs: battle.beginning.map(describe),
    insid: instance,
    rounds,
    targetname: right.name ?? '',
    targetsex: right.sex ?? 0,
    attackername: left.name ?? '',
    lHeadId: left.head ?? 0,
    rHeadId: right.head ?? 0,
    backobjs: battle.waiting.map(describe),
    lbackheadid: 0,
    rbackheadid: 0,
    leftcamps: [],
    rightcamps: [],
    leftlevel: left.level ?? 0,
    rightlevel: right.level ?? 0,
    leftfightscore: left.score ?? 0,
    rightfightscore: right.score ?? 0,
    leftracerank: 0,
    rightracerank: 0,
    leftonlyid: left.player ?? 0,
    rightonlyid: right.player ?? 0,
    championleagueperiod: 0,
    haverobotormonster: right.player ? 0 : 1,
    leftheadframeid: left.border ?? 0,
    rightheadframeid: right.border ?? 0,
  };
  return { record, left: remains(battle, true), right: remains(battle, false) };
}

/** Relics and reserves have no wounds. */
function remains({ beginning }: Battle, left: boolean): Fighter[] {
  const units = beginning.filter((unit) => unit.left === left && !unit.isRelic);
  return units.map(({ fighter, life }) => ({ ...fighter, health: life / fighter.life }));
}

function describe({ id, left, fighter, firstLife }: Unit): netData.pbCardObjOnMap {
  const feature = [fighter.model, 0, 0, 0, 0];
  feature[skinSlot] = fighter.skin;
  return {
    cardid: fighter.id,
    cardlev: fighter.level,
    isplayerteam: left,
    nowhp: firstLife,
    maxhp: fighter.life,
    cardpos: fighter.place,
    tmpid: id,
    feature,
  };
}
