import { readValues } from '../battle/values';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { clans } from './clans';
import { battleBonuses, ownerBonuses, skillBonuses } from './strength';

type Row = gameTables.mydb_guildskill_tbl;

/** What a player has learnt for the heroes of a job. */
export interface JobSkills {
  /** Nodes that are lit. */
  nodes: number;
  /** Levels by the order of the talents; the last one is the skill. */
  talents: number[];
  /** How often nodes and talents were reset. */
  resets: [nodes: number, talents: number];
}

const jobCount = 4;
export const skillOrder = 5;

/** The nodes of a job, and the levels of its talents. */
export const kinds = { nodes: 0, talents: 1 } as const;

const rows = new Map(
  [...rowsOf('mydb_guildskill_tbl').values()].map((row) => {
    const isNode = Number(row.类型) === kinds.nodes;
    return [keyOf(row.类型, row.职业, row.顺序, isNode ? 0 : row.等级), row];
  }),
);

const heroes = rowsOf('mydb_cardobj_tbl');

function keyOf(...parts: (string | number)[]): string {
  return parts.join('_');
}

/** Nodes that "rich" accounts begin with: one line lacks only its last. */
const firstNodes = [59, 36, 30, 32];

export const clanSkills = new PlayerState<JobSkills[]>(({ kind }) =>
  Array.from({ length: jobCount }, (_, job) => ({
    nodes: kind === 'rich' ? firstNodes[job]! : 0,
    talents: new Array<number>(skillOrder).fill(0),
    resets: [0, 0],
  })),
);

export function nodeRow(job: number, order: number): Row | undefined {
  return rows.get(keyOf(kinds.nodes, job, order, 0));
}

export function talentRow(job: number, order: number, level: number): Row | undefined {
  return rows.get(keyOf(kinds.talents, job, order, level));
}

/** The rows of all talents that have a level. */
export function talentsOf(player: Player, job: number): Row[] {
  const { talents } = clanSkills.of(player)[job]!;
  return talents.flatMap((level, index): Row[] => {
    const row = level > 0 && talentRow(job, index + 1, level);
    return row ? [row] : [];
  });
}

function jobOf(cardid: number): number {
  return Number(heroes.get(cardid)?.职业);
}

ownerBonuses.push((player, { cardid }) => {
  const job = jobOf(cardid);
  const row = nodeRow(job, clanSkills.of(player)[job]?.nodes ?? 0);
  return row && clans.of(player) ? [readValues(row.技能效果)] : [];
});

battleBonuses.push((player, { cardid }) =>
  clans.of(player) ? talentsOf(player, jobOf(cardid)).map((row) => readValues(row.技能效果)) : [],
);

skillBonuses.push((player, { cardid }) => {
  const row = clans.of(player) && talentsOf(player, jobOf(cardid)).at(-1);
  const [id = 0, level = 0] = row ? row.可使用技能.split('_').map(Number) : [];
  return id ? [{ id, level }] : [];
});
