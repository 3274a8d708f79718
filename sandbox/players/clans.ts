import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';
import { Resident } from './Resident';
import { residents } from './residents';
import { roleOf } from './roles';

export const jobs = { member: 0, second: 1, master: 2 } as const;

export interface Member {
  job: number;
  since: number;
}

export interface Clan {
  id: number;
  name: string;
  notice: string;
  level: number;
  funds: number;
  everEarned: number;
  founded: number;
  /** Applicants must be admitted. */
  approval: boolean;
  /** What joining takes. */
  leastLevel: number;
  leastPower: number;
  members: Map<Player, Member>;
  /** When they have applied. */
  applicants: Map<Player, number>;
}

const day = 86_400;
const levels = rowsOf('mydb_clanlevel_tbl');

/** Where the players' own neighbours are, and all accounts that begin with a clan. */
const firstId = 7;
const neighbours = 5;

/** Name, level, and what joining takes. */
const founded: readonly [string, number, level: number, power: number, approval: boolean][] = [
  ['望川客', 5, 1, 0, true],
  ['听雨阁', 8, 60, 100_000, true],
  ['青云会', 7, 40, 50_000, true],
  ['长风渡', 6, 12, 5000, false],
  ['醉花阴', 5, 1, 0, false],
  ['铁血堂', 5, 30, 20_000, false],
  ['山海盟', 4, 20, 0, true],
  ['拾光居', 3, 1, 0, true],
  ['北辰宗', 3, 12, 0, false],
  ['烟波楼', 2, 1, 5000, true],
  ['破晓营', 1, 1, 0, false],
  ['逍遥谷', 1, 1, 0, false],
];

const declaration = '一人行快，众人行远。每日捐献，首领必打；江湖路远，常回家喝茶。';

export const allClans = new ServerState<Map<number, Clan>>((server) => {
  const all = founded.map(([name, level, leastLevel, leastPower, approval], index) => {
    const clan = newClan(firstId + index, name, declaration);
    const funds = Math.round(Number(levels.get(level + 1)?.升级所需行会资金 ?? 0) * 0.6);
    const everEarned = funds * 3;
    return { ...clan, level, funds, everEarned, leastLevel, leastPower, approval };
  });
  for (const [index, resident] of residents.of(server).entries()) {
    const clan = all[homeOf(index)];
    clan?.members.set(resident, newMember());
  }
  for (const clan of all) appoint(clan);
  const waiting = residents.of(server).filter((_, index) => homeOf(index) < 0);
  for (const one of waiting.slice(0, 3)) all[0]!.applicants.set(one, seconds() - 3600);
  return new Map(all.map((clan) => [clan.id, clan]));
});

/** Every tenth resident has no clan. */
function homeOf(index: number): number {
  if (index < neighbours) return 0;
  return index % 10 === 9 ? -1 : (index * 7) % founded.length;
}

/** The strongest ones lead. */
function appoint({ members }: Clan): void {
  const ranked = [...members].sort(([a], [b]) => roleOf(b).nLevel! - roleOf(a).nLevel!);
  ranked.forEach(([, member], index) => {
    member.job = [jobs.master, jobs.second][index] ?? jobs.member;
  });
}

export function newClan(id: number, name: string, notice: string): Clan {
  return {
    id,
    name,
    notice,
    level: 1,
    funds: 0,
    everEarned: 0,
    founded: seconds() - day,
    approval: false,
    leastLevel: 1,
    leastPower: 0,
    members: new Map(),
    applicants: new Map(),
  };
}

/** Those of the beginning have been there for a while. */
function newMember(): Member {
  return { job: jobs.member, since: seconds() - day };
}

/** What players have left, and all that they have ever earned, for whatever clan. It stays when they leave one. */
export const contributions = new PlayerState((player) => {
  if (player instanceof Resident) return { left: 0, earned: (player.id * 370) % 4000 };
  const first = player.kind === 'rich' ? 20_000 : 0;
  return { left: first, earned: first };
});

export function changeContribution(player: Player, points: number): void {
  const contribution = contributions.of(player);
  contribution.left += points;
  contribution.earned += Math.max(points, 0);
}

/** The clan that somebody belongs to, null for none. */
export const clans = new PlayerState<Clan | null>((player) => {
  const all = allClans.of(player.server);
  const known = [...all.values()].find(({ members }) => members.has(player));
  if (known || player instanceof Resident) return known ?? null;
  if (['new', 'alone'].includes(player.kind)) return null;
  const clan = all.get(firstId);
  if (!clan) return null;
  clan.members.set(player, newMember());
  if (player.kind === 'rich' && masterOf(clan) instanceof Resident) lead(clan, player);
  return clan;
});

/** What members have done for the clan today. */
export const clanDays = new PeriodState(daily, () => ({ gifts: 0, ofGold: 0, contributed: 0 }));

/** Run when somebody has joined or left. */
export const clanListeners: ((player: Player) => void)[] = [];

export function membersWith({ members }: Clan, job: number): Player[] {
  return [...members].filter(([, member]) => member.job === job).map(([player]) => player);
}

export function masterOf(clan: Clan): Player {
  return membersWith(clan, jobs.master)[0]!;
}

export function mostMembers({ level, members }: Clan): number {
  return Math.max(Number(levels.get(level)!.行会人数上限), members.size);
}

/** Whoever has led until then is a member like the others. */
export function lead(clan: Clan, player: Player): void {
  for (const master of membersWith(clan, jobs.master)) clan.members.get(master)!.job = jobs.member;
  clan.members.get(player)!.job = jobs.master;
}

export function join(player: Player, clan: Clan, job: number = jobs.member): void {
  clan.members.set(player, { ...newMember(), since: seconds(), job });
  clans.set(player, clan);
  for (const other of allClans.of(player.server).values()) other.applicants.delete(player);
  for (const listener of clanListeners) listener(player);
}

/** A clan without its master is led by the next one; without anybody it is gone. */
export function part(player: Player, clan: Clan): void {
  const wasMaster = clan.members.get(player)?.job === jobs.master;
  clan.members.delete(player);
  clans.set(player, null);
  for (const listener of clanListeners) listener(player);
  const [next] = [...membersWith(clan, jobs.second), ...clan.members.keys()];
  if (!next) allClans.of(player.server).delete(clan.id);
  else if (wasMaster) lead(clan, next);
}

/** Members and their clan earn the same; full funds raise the level. */
export function contribute(player: Player, clan: Clan, points: number): void {
  changeContribution(player, points);
  clanDays.of(player).contributed += points;
  clan.funds += points;
  clan.everEarned += points;
  const price = Number(levels.get(clan.level + 1)?.升级所需行会资金 ?? Number.POSITIVE_INFINITY);
  if (clan.funds < price) return;
  clan.funds -= price;
  clan.level++;
}

/** Those of the clan who have a client. */
export function onlineOf(server: Sandbox, clan: Clan): Player[] {
  return server.online.filter((player) => clan.members.has(player));
}
