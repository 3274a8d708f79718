import { page } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';

export type Fight = netData.pbClFightSingle;

/** What a slot of a line-up shows of a hero or a monster. */
export interface Unit {
  icon: string;
  quality: number;
  camp: number;
}

/** One of the two who fight. */
export interface Fighter {
  /** 0 for the attacker, 1 for the enemy. */
  side: number;
  /** The side that has won; 2 while nobody has. */
  win: number;
  name: string;
  lev: number;
  sex: number;
  head: number;
  border: number;
  /** Combat power. */
  cp: netData.Id;
  /** By their places. */
  team: (Unit | null)[];
}

/** Nobody has won yet. */
export const undecided = 2;

/** Both sides of a fight, the attacker first. */
export function sidesOf(fight: Fight): [Fighter, Fighter] {
  const win = fight.winside;
  const attacker = {
    side: 0,
    win,
    name: fight.attackername,
    lev: fight.attackerlevel,
    sex: fight.attackersex,
    head: fight.attackerHeadId,
    border: fight.attackerheadframe,
    ...strengthOf(fight.attackBotId, fight.attackercard, fight.attackerfightscore),
  };
  const enemy = {
    side: 1,
    win,
    name: fight.enemyname,
    lev: fight.enemylevel,
    sex: fight.enemysex,
    head: fight.enemyHeadId,
    border: fight.enemyheadframe,
    ...strengthOf(fight.enemyBotId, fight.enemycard, fight.enemyfightscore),
  };
  return [attacker, enemy];
}

/** The same with the player on the left; the attacker is there when the player is neither. */
export function sidesFromOwn(fight: Fight): [Fighter, Fighter] {
  const [attacker, enemy] = sidesOf(fight);
  return isOwn(enemy.name) && !isOwn(attacker.name) ? [enemy, attacker] : [attacker, enemy];
}

export const isOwn = (name: string): boolean => name === LoginInfo.loginRole;

/** Robots have their line-up and their power in a table. */
function strengthOf(
  robot: number,
  cards: readonly number[],
  cp: netData.Id,
): Pick<Fighter, 'team' | 'cp'> {
  const unitOf = (id: number) => (id ? QueryTools.getCretTpl(id) : null);
  if (!robot) return { cp, team: cards.map(unitOf) };
  const row = TplTable.getTbl(TplType.RACE_ROBOT).getTplInfo(robot);
  if (!row) {
    page.alert(`未找到机器人数据id${robot}`);
    return { cp, team: [] };
  }
  return { cp: row.fightscore, team: row.card.map(({ type }) => unitOf(type)) };
}
