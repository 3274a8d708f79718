import { rowsOf } from '../tables';
import { Battle, type Party } from './Battle';
import { withCampBonus } from './campBonus';
import { Dice } from './Dice';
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

const instances = rowsOf('mydb_fightins_tbl');
const skinSlot = 3;

export function mostRounds(instance: number): number {
  const row = instances.get(instance);
  if (!row) throw new Error(`No battle instance ${instance}`);
  return Number(row.最大回合);
}

/** Fights a battle and answers its record, as a client gets it. */
export function makeRecord({ instance, left, right, seed = 1 }: BattlePlan): netData.pbFightResult {
  const battle = new Battle(withCampBonus(left), withCampBonus(right), new Dice(seed));
  const limit = mostRounds(instance);
  const rounds: netData.pbSingleRound[] = [];
  while (rounds.length < limit && !battle.isOver) rounds.push(battle.playRound(rounds.length + 1));
  return {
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
}

function describe({ id, left, fighter }: Unit): netData.pbCardObjOnMap {
  const feature = [fighter.model, 0, 0, 0, 0];
  feature[skinSlot] = fighter.skin;
  return {
    cardid: fighter.id,
    cardlev: fighter.level,
    isplayerteam: left,
    nowhp: fighter.life,
    maxhp: fighter.life,
    cardpos: fighter.place,
    tmpid: id,
    feature,
  };
}
