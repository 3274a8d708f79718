import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import type { Partner } from '../arena/PartnerItem';
import { FeatureTool } from '../feature/shared/FeatureTool';
import type { LadderRotInfo } from './LadderRotTpl';
import { findRobot, headOf, isRobot, nobody } from './robots';

type Entry = netData.pbSimpleRankInfo;

/** Whoever holds a place, as all screens of the ladder show him. */
export interface Climber {
  entry: Entry;
  name: string;
  lev: number;
  power: number;
  /** A picture of the icons. */
  head: string;
  /** None for a player, or for one that the table lacks. */
  robot: LadderRotInfo | null;
}

/** Somebody who can be challenged. */
export interface Rival extends Climber {
  /** The model of the figure. */
  model: string | number;
  heroes: Partner[];
}

/** What the table says of a robot counts; of one that it lacks the server knows the name. */
export function climberOf(entry: Entry): Climber {
  if (!isRobot(entry)) {
    const { name, lev, headid, sex } = entry;
    const power = Number(entry.fightscore);
    return { entry, name, lev, power, head: FeatureTool.getIcon(headid, sex), robot: null };
  }
  const robot = findRobot(entry.botid);
  return {
    entry,
    name: robot?.name ?? (entry.name || nobody),
    lev: robot?.lev ?? entry.lev,
    power: robot?.cp ?? Number(entry.fightscore),
    head: headOf(robot),
    robot,
  };
}

/** The best placed first. */
export function rivalsOf(targets: readonly netData.pbSimpleRankInfoEx[]): Rival[] {
  const rivals = targets.flatMap(({ basemsg, cards }) => (basemsg ? rivalOf(basemsg, cards) : []));
  return rivals.sort((a, b) => a.entry.rank - b.entry.rank);
}

function rivalOf(entry: Entry, cards: readonly netData.stBaseItemInfo[]): Rival {
  const climber = climberOf(entry);
  const { robot } = climber;
  const look = FeatureTool.getCosUIModelID(entry.bodyid, robot?.sex ?? entry.sex);
  const heroes = robot
    ? robot.card.flatMap(({ type }) => partnerOf(type, robot.lev))
    : cards.flatMap(({ itemid, itemcount }) => partnerOf(itemid, itemcount, entry.onlyid));
  return { ...climber, model: robot?.body || look, heroes };
}

/** Nothing for a hero that the tables lack. */
function partnerOf(id: number, lev: number, onlyId: netData.Id = 0): Partner[] {
  const tpl = QueryTools.getCretTpl(id);
  return tpl ? [{ tpl, lev, onlyId }] : [];
}
