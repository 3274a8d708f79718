import { AdvFmtType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/AdvFmtType';
import { HExpdStageType as Kind } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/heroExpd/HExpdStageType';
import { floors } from '#tools/tables/computed/expedition';
import { Dice } from '../battle/Dice';
import { enemiesOf } from '../battle/instances';
import { Wounds } from '../battle/Wounds';
import type { Player } from '../Player';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { PeriodState } from '../time/PeriodState';
import { day } from '../time/zone';
import { adventures, adventureTeams, type Member, sendAdventureTeam } from './adventureTeams';
import { heroesOf } from './heroes';
import { hunts } from './hunts';
import { fighterOf } from './parties';
import { idOf, shownHero } from './people';
import { powerOf } from './strength';

export const team = AdvFmtType.HERO_EXPEDITION;

/** Everything begins anew on Mondays and Thursdays. */
export const journeys = new Cycle([3 * day, 4 * day]);

export interface Stage {
  kind: number;
  /** 0 untouched, 1 begun, 2 done. */
  state: number;
  /** The stage of the adventure whose foes wait there. */
  foes: number;
}

/** A stage by its level, from 1 on, and its position there. */
export interface Spot {
  level: number;
  pos: number;
}

interface Goods {
  id: number;
  row: number;
  sold: boolean;
}

interface Expedition {
  floor: number;
  levels: Stage[][];
  at: Spot;
  /** What has been begun there must be brought to an end. */
  begun: Spot | null;
  own: Wounds;
  theirs: Map<string, Wounds>;
  /** Ids of the buffs that the player has, and of those on offer. */
  buffs: number[];
  offer: number[];
  goods: Goods[];
  /** Who waits in the tavern that the player has looked into, and who has joined. */
  guests: Member[];
  hired: Member[];
}

/** The constant that says from which level heroes join. */
const leastLevel = constantOf(144);

/** The levels of a floor from the first one on; the stages of each are shuffled. */
const plan = [
  [Kind.START],
  [Kind.MOB, Kind.MOB],
  [Kind.MOB, Kind.FUNTAIN, Kind.ELITE],
  [Kind.TAVERN, Kind.MOB],
  [Kind.ELITE, Kind.SHOP, Kind.MOB],
  [Kind.REVIVE, Kind.TREASURE],
  [Kind.BOSS],
];

const monsters = rowsOf('mydb_monster_tbl');
const adventure = 1000;
const firstFoes = 8;
const lastStage = 100;

export const expeditions = new PeriodState<Expedition>(journeys, (player) => {
  adventureTeams.of(player).delete(team);
  return {
    floor: 1,
    levels: levelsOf(player, 1),
    at: { level: 1, pos: 0 },
    begun: null,
    own: new Wounds(),
    theirs: new Map(),
    buffs: [],
    offer: [],
    goods: [],
    guests: [],
    hired: [],
  };
});

adventures.set(team, {
  wounds: (player) => expeditions.of(player).own,
  hired: (player) => expeditions.of(player).hired,
  leastLevel,
});

/** Foes follow how far the player is in the adventure, and grow from level to level. */
function levelsOf(player: Player, floor: number): Stage[][] {
  const dice = new Dice(idOf(player) + seconds() + floor);
  const reached = Math.max(firstFoes, hunts.of(player).finished);
  const last = floor < floors ? Kind.PORTAL : Kind.TREASURE;
  return [...plan, [last]].map((kinds, level) =>
    dice.pick(kinds, kinds.length).map((kind) => {
      const share = 0.35 + 0.17 * floor + 0.02 * level + (kind > Kind.MOB ? 0.05 : 0);
      const foes = Math.min(lastStage, Math.max(1, Math.round(reached * share)));
      return { kind, state: kind === Kind.START ? 2 : 0, foes };
    }),
  );
}

export function enterFloor(player: Player, floor: number): void {
  const trip = expeditions.of(player);
  trip.floor = floor;
  trip.levels = levelsOf(player, floor);
  trip.at = { level: 1, pos: 0 };
  trip.theirs.clear();
}

export const foesOf = ({ foes }: Stage) => enemiesOf(adventure + foes).fighters;

export const powerOfFoes = (stage: Stage) =>
  foesOf(stage).reduce((sum, { id }) => sum + Number(monsters.get(id)!.展示战力), 0);

/** The wounds of those who wait on a stage. */
export function woundsOf({ theirs }: Expedition, { level, pos }: Spot): Wounds {
  const key = `${level}_${pos}`;
  const wounds = theirs.get(key) ?? new Wounds();
  theirs.set(key, wounds);
  return wounds;
}

/** The row of the expedition table for a level. */
export const rowAt = ({ floor }: Expedition, level: number) => 100 * floor + level;

/** All who can be sent: the player's own heroes, and those who are hired. */
export function comradesOf(player: Player): Member[] {
  const own = heroesOf(player).filter(({ lev }) => lev >= leastLevel);
  return [...own.map((hero) => ({ owner: player, hero })), ...expeditions.of(player).hired];
}

export const markOf = ({ owner, hero }: Member) => {
  return { place: 0, owner: idOf(owner), hero: hero.cardonlyid };
};

function sendHeroes(player: Player): void {
  const { own } = expeditions.of(player);
  const entries = comradesOf(player).map((member) => {
    const hpMax = fighterOf(member.owner, member.hero, 0, {}).life;
    const isOwn = member.owner === player;
    return {
      hero: shownHero(member.owner, member.hero),
      hpnow: Math.ceil(hpMax * own.shareOf(markOf(member))),
      hpMax,
      hireOnlyId: isOwn ? 0 : idOf(member.owner),
      hireScoreVal: isOwn ? 0 : powerOf(member.owner, member.hero),
    };
  });
  player.send('2.33', 'stSyncHeroList', {
    funcType: 0,
    myHeros: entries.filter(({ hireOnlyId, hpnow, hpMax }) => !hireOnlyId && hpnow < hpMax),
    hireHrros: entries.filter(({ hireOnlyId }) => hireOnlyId),
  });
}

export function sendBuffs(player: Player): void {
  const { buffs, offer, begun } = expeditions.of(player);
  player.send('2.40', 'stSyncExpeditionRareItem', {
    allItems: buffs,
    waitGetItems: offer,
    subId: begun?.level ?? 0,
    pos: begun?.pos ?? 0,
  });
}

/** The whole state; what has been chosen leaves the other stages of its level behind. */
export function sendExpedition(player: Player): void {
  const trip = expeditions.of(player);
  sendHeroes(player);
  sendBuffs(player);
  sendAdventureTeam(player, team);
  player.send('2.29', 'stSyncExpeditionData', {
    nIndex: trip.floor,
    nSubID: trip.at.level,
    nSecVal: journeys.ends - seconds(),
    nID: rowAt(trip, trip.at.level),
    Layers: trip.levels.map((stages) => ({
      info: stages.map((stage) => ({
        nType: stage.kind,
        nParm: Kind.isFight(stage.kind) ? powerOfFoes(stage) : 0,
        nState: stage.state,
      })),
    })),
  });
}
