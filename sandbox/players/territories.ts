import { AdvFmtType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/AdvFmtType';
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { Dice } from '../battle/Dice';
import { enemiesOf } from '../battle/instances';
import { fight, type Side } from '../battle/makeRecord';
import { Wounds } from '../battle/Wounds';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { adventures, adventureTeams, partyIn, type Team } from './adventureTeams';
import { sendLetter } from './letters';
import { fighting, lineUps, unitsOf } from './lineUps';
import { hasOpened } from './openings';
import { idOf, powerOf } from './people';
import { Resident } from './Resident';
import { leaveListeners } from './removeHeroes';
import { residents } from './residents';
import { coinsOf, type Goods, goodsOf, sumOf, timesOf } from './rewards';

// The areas have cells, which count from 1. Whoever holds one leaves heroes there, and it earns.

/** A row of the table of cells. */
export type Cell = gameTables.mydb_SeizeTerritory_tbl;

/** What earns for its holder: a cell, or the home of a level. */
type Estate = Cell | gameTables.mydb_MyTerritory_tbl;

/** Somebody's hold on a cell. */
export interface Holding {
  cell: Cell;
  holder: Player;
  /** The second from which it earns. */
  since: number;
  team: Team;
  wounds: Wounds;
}

interface Territory {
  level: number;
  /** The second from which the own territory earns, and for how many settlements the player was paid before. */
  since: number;
  paid: number;
  /** Until then nobody takes the player's cells. */
  safe: number;
  /** Challenges left, and the second in which the last one came back; 0 when none is missing. */
  challenges: number;
  regained: number;
}

/** The defence among the line-ups of adventures. */
export const defence = AdvFmtType.DOMAIN;

const minute = 60;
const hour = 60 * minute;

/** Of what a cell has earned whoever takes it gets a third, and now and then what was found. */
const spoils = 3;
const luck = 0.5;

const secondsPerChallenge = constantOf(219);
const mostChallenges = constantOf(220);

export const cells = [...rowsOf('mydb_SeizeTerritory_tbl').values()];
export const levels = rowsOf('mydb_MyTerritory_tbl');
export const areas = rowsOf('mydb_Territory_tbl');

export const territories = new PlayerState<Territory>((player) => ({
  level: player.kind === 'rich' ? 10 : 1,
  since: seconds() - (player.kind === 'new' ? 0 : 3 * hour),
  paid: 0,
  safe: 0,
  challenges: mostChallenges,
  regained: 0,
}));

export const hasTerritory = (player: Player) => hasOpened(player, FunID.DOMAIN);

/** All cells that somebody holds. Residents have about half of them from the beginning. */
const worlds = new ServerState<Map<Cell, Holding>>((server) => {
  const held = new Map<Cell, Holding>();
  const free = new Set(residents.of(server).filter(hasTerritory));
  for (const cell of cells) {
    const dice = new Dice(Number(cell.领地编号));
    const holder = dice.chance(0.55) ? likeliest(free, cell) : undefined;
    if (!holder) continue;
    free.delete(holder);
    held.set(cell, settle(holder, cell, seconds() - Math.round(dice.between(0.2, 14) * hour)));
    if (dice.chance(0.25)) territories.of(holder).safe = seconds() + 3 * hour;
  }
  return held;
});

/** Whoever is about as strong as the guards. */
function likeliest(candidates: Iterable<Resident>, cell: Cell): Resident | undefined {
  const power = Number(cell.怪物战力);
  const distance = (one: Resident) => Math.abs(powerOf(one) - power);
  return [...candidates].sort((a, b) => distance(a) - distance(b))[0];
}

function settle(holder: Player, cell: Cell, since: number): Holding {
  return { cell, holder, since, team: adventureTeam(holder), wounds: new Wounds() };
}

/** Residents send those who fight for them in the adventure. */
function adventureTeam(player: Player): Team {
  const type = fighting(player, CardFormatType.HUNT);
  const units = unitsOf(player, type).map(([place, hero]) => {
    return [place, { owner: idOf(player), hero }] as const;
  });
  return { units: new Map(units), relic: lineUps.of(player)[type]!.relic };
}

// ---- who holds what ----

export function cellAt(area: number, pos: number): Cell | undefined {
  return cells.find((cell) => Number(cell.领域编号) === area && Number(cell.领地位置) === pos);
}

export function holdingOf(server: Sandbox, cell: Cell): Holding | undefined {
  return worlds.of(server).get(cell);
}

export function holdingsIn(server: Sandbox, area: number): Holding[] {
  return [...worlds.of(server).values()].filter(({ cell }) => Number(cell.领域编号) === area);
}

export function holdingsOf(player: Player): Holding[] {
  return [...worlds.of(player.server).values()].filter(({ holder }) => holder === player);
}

/** The ids of the heroes that hold cells for the player. */
export function defendersOf(player: Player): number[] {
  return holdingsOf(player).flatMap(({ team }) => [...team.units.values()].map(({ hero }) => hero));
}

export function leave({ cell, holder }: Holding): void {
  worlds.of(holder.server).delete(cell);
}

// ---- earnings ----

/** Every minute something is earned, until the time of the row is full. */
export function settlementsOf(row: Estate, since: number): number {
  const time = Math.min(seconds() - since, Number(row.挂机时间上限));
  return Math.max(0, Math.floor(time / minute));
}

/** What has been found in so many settlements; parts of an item wait for the rest of it, `before` or after. */
export function findsOf(row: Estate, settlements: number, before = 0): Goods {
  const finds = row.期望挂机道具奖励.split('|').map((find) => {
    const [item = 0, count = 0, rate = 0] = find.split('_').map(Number);
    const until = (all: number) => Math.floor((all * count * rate) / 10_000);
    return [item, until(before + settlements) - until(before)] as const;
  });
  return finds.flatMap(([item, count]) => (count > 0 ? `${item}_${count}` : [])).join('|');
}

export function resourcesOf(row: Estate, settlements: number): Goods {
  const earned = coinsOf('前端资源结算' in row ? row.前端资源结算 : row.挂机资源结算);
  return settlements > 0 ? timesOf(earned, settlements) : '';
}

/** All that a cell holds for its holder. */
export function earningsOf({ cell, since }: Holding): Goods {
  const settlements = settlementsOf(cell, since);
  return sumOf(resourcesOf(cell, settlements), findsOf(cell, settlements));
}

/** What whoever takes the cell gets, and what is left to the loser. */
function divide(holding: Holding, dice: Dice): { taken: Goods; left: Goods } {
  const settlements = settlementsOf(holding.cell, holding.since);
  const finds = findsOf(holding.cell, settlements);
  const resources = goodsOf(resourcesOf(holding.cell, settlements));
  const part = (share: (count: number) => number) =>
    resources.map(({ itemid, itemcount }) => `${itemid}_${share(itemcount)}`).join('|');
  const third = (count: number) => Math.floor(count / spoils);
  const isLucky = dice.chance(luck);
  return {
    taken: sumOf(part(third), isLucky ? finds : ''),
    left: sumOf(
      part((count) => count - third(count)),
      isLucky ? '' : finds,
    ),
  };
}

// ---- challenges ----

/** Challenges come back one by one; answers how many there are now. */
export function challengesOf(player: Player): number {
  const territory = territories.of(player);
  while (
    territory.challenges < mostChallenges &&
    seconds() >= territory.regained + secondsPerChallenge
  ) {
    territory.challenges++;
    territory.regained += secondsPerChallenge;
  }
  if (territory.challenges >= mostChallenges) territory.regained = 0;
  return territory.challenges;
}

export function useChallenge(player: Player): void {
  const territory = territories.of(player);
  if (territory.challenges === mostChallenges) territory.regained = seconds();
  territory.challenges--;
}

function guardsOf(cell: Cell): Side {
  return {
    name: cell.怪物名称,
    score: Number(cell.怪物战力),
    ...enemiesOf(Number(cell.副本编号)),
  };
}

const battles = new ServerState(() => ({ count: 0 }));

/** Fights for a cell; whoever wins holds it with what is left of his team. */
export function fightFor(
  attacker: Player,
  cell: Cell,
  team: Team,
): { record: netData.pbFightResult; taken: Goods } {
  const { server } = attacker;
  const held = holdingOf(server, cell);
  const seed = seconds() + battles.of(server).count++;
  const { record, left, right } = fight({
    instance: Number(cell.副本编号),
    left: partyIn(attacker, team),
    right: held ? held.wounds.of(partyIn(held.holder, held.team)) : guardsOf(cell),
    seed,
  });
  if (!record.win) {
    held?.wounds.keep(right);
    return { record, taken: '' };
  }
  const wounds = new Wounds();
  wounds.keep(left);
  const shares = held && divide(held, new Dice(seed));
  worlds.of(server).set(cell, { cell, holder: attacker, since: seconds(), team, wounds });
  if (held) tellLost(held, shares!.left);
  return { record, taken: shares?.taken ?? '' };
}

/** Run when a player's cells have changed without his doing. */
export const lossListeners: ((player: Player) => void)[] = [];

function tellLost({ cell, holder }: Holding, goods: Goods, reason = '已被他人攻占'): void {
  if (holder instanceof Resident) return;
  const rest = goods ? '，余下的收益随信附上，请查收' : '';
  const text = `你的领地{c:c0522d ${cell.领地名称}}${reason}${rest}。`;
  sendLetter(holder, { title: '领地失守', text, goods });
  for (const listener of lossListeners) listener(holder);
}

/** Somebody without a cell of his own attacks one of the player's; `strong` sends the strongest. */
export function raid(player: Player, strong = false): boolean {
  const [target] = territories.of(player).safe > seconds() ? [] : holdingsOf(player);
  if (!target) return false;
  const holders = new Set([...worlds.of(player.server).values()].map(({ holder }) => holder));
  const free = residents.of(player.server).filter((one) => !holders.has(one) && hasTerritory(one));
  const raider = strong
    ? free.sort((a, b) => powerOf(b) - powerOf(a))[0]
    : likeliest(free, target.cell);
  if (!raider) return false;
  return fightFor(raider, target.cell, adventureTeam(raider)).record.win;
}

/** Residents whose cells are full go home, and others come to the same area. */
export function moveResidents(server: Sandbox): void {
  const world = worlds.of(server);
  for (const holding of [...world.values()]) {
    const isFull = seconds() - holding.since > 2 * Number(holding.cell.挂机时间上限);
    if (!isFull || !(holding.holder instanceof Resident)) continue;
    leave(holding);
    const holders = new Set([...world.values()].map(({ holder }) => holder));
    const free = residents.of(server).filter((one) => !holders.has(one) && hasTerritory(one));
    const { 领域编号: area } = holding.cell;
    const empty = cells.filter((cell) => cell.领域编号 === area && !world.has(cell));
    const [cell] = new Dice(seconds()).pick(empty, 1);
    const next = cell && likeliest(free, cell);
    if (next) world.set(cell, settle(next, cell, seconds()));
  }
}

adventures.set(defence, {
  wounds: () => new Wounds(),
  isBusy: (player, { cardonlyid }) => defendersOf(player).includes(cardonlyid),
});

/** Heroes who are given away leave their posts; a cell without any is free again. */
leaveListeners.push((player, heroes) => {
  const gone = new Set(heroes.map(({ cardonlyid }) => cardonlyid));
  for (const holding of holdingsOf(player)) {
    const { units } = holding.team;
    for (const [place, { hero }] of units) if (gone.has(hero)) units.delete(place);
    if (units.size > 0) continue;
    leave(holding);
    tellLost(holding, earningsOf(holding), '已无人驻守');
  }
});

/** The line-up that the player has put together for the next challenge. */
export function nextTeam(player: Player): Team {
  const { units, relic } = adventureTeams.of(player).get(defence) ?? { units: [], relic: 0 };
  return { units: new Map(units), relic };
}
