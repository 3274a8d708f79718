import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { CardJob } from '../../card/type/CardJob';
import type { ClanSkillInfo } from './ClanSkillTpl';

/** The two lines of a job, as messages and the table number them. */
export const SkillLine = { NODES: 0, TALENTS: 1 } as const;

/** What stands for the skill among the talents. */
export const skillOrder = 5;

export const talentOrders = [1, 2, 3, 4] as const;

type Synced = netData.stSyncClanGuildskill;

const keyOf = (job: number, order: number, level: number) => `${job}_${order}_${level}`;

/** What the player has learnt in the clan, with the rows of the table. */
export class ClanSkills {
  private readonly nodes = new Map<string, ClanSkillInfo>();
  private readonly talents = new Map<string, ClanSkillInfo>();
  private orders: readonly number[] = [];
  private readonly levels = new Map<string, number>();
  private resets: Record<number, readonly number[]> = {};

  arrange(rows: readonly ClanSkillInfo[]): void {
    for (const row of rows) {
      if (row.acton === SkillLine.NODES) this.nodes.set(keyOf(row.type, row.order, 0), row);
      else this.talents.set(keyOf(row.type, row.order, row.lev), row);
    }
  }

  sync(info: Synced): void {
    this.orders = info.normalskillorders;
    this.levels.clear();
    for (const { jobtype, skillid, level } of info.pvpskillinfos) {
      this.levels.set(keyOf(jobtype, skillid, 0), level);
    }
    this.resets = {
      [SkillLine.NODES]: info.normalskillresetcount,
      [SkillLine.TALENTS]: info.pvpskillresetcount,
    };
  }

  wasReset(line: number, job: number): boolean {
    return (this.resets[line]?.[job] ?? 0) > 0;
  }

  // ---- nodes ----

  /** How many nodes are lit. */
  orderOf(job: number): number {
    return this.orders[job] ?? 0;
  }

  /** The last node that is lit, or one further on. */
  node(job: number, further = 0): ClanSkillInfo | undefined {
    return this.nodes.get(keyOf(job, this.orderOf(job) + further, 0));
  }

  /** The icons of the six nodes of every tier. */
  iconsOf(job: number): string[] {
    return this.nodes.get(keyOf(job, 1, 0))?.pic.split('|') ?? [];
  }

  attrsOf(job: number): AttrEntry[] {
    return (this.node(job)?.attrs ?? []).map((attr) => ({ ...attr }));
  }

  // ---- talents ----

  levelOf(job: number, order: number): number {
    return this.levels.get(keyOf(job, order, 0)) ?? 0;
  }

  /** A talent at its level, or some levels further on. */
  talent(job: number, order: number, further = 0): ClanSkillInfo | undefined {
    return this.talents.get(keyOf(job, order, this.levelOf(job, order) + further));
  }

  /** The skill; one that is not learnt yet is shown as it begins. */
  skill(job: number): ClanSkillInfo | undefined {
    return this.talent(job, skillOrder) ?? this.talent(job, skillOrder, 1);
  }

  /** All talents and the skill, as far as they have a level. */
  learnt(job: number): ClanSkillInfo[] {
    return [...talentOrders, skillOrder].flatMap((order) => {
      const row = this.levelOf(job, order) > 0 && this.talent(job, order);
      return row ? [row] : [];
    });
  }

  /** The sum of the talents' levels, and the most that it can be. */
  talentSum(job: number): [now: number, most: number] {
    const rows = [...this.talents.values()].filter(({ type }) => type === job);
    const highest = (order: number) =>
      Math.max(0, ...rows.filter((row) => row.order === order).map(({ lev }) => lev));
    const sum = (level: (order: number) => number) =>
      talentOrders.reduce((all, order) => all + level(order), 0);
    return [sum((order) => this.levelOf(job, order)), sum(highest)];
  }
}

/** Jobs in the order of their tabs. */
export const tabJobs: readonly number[] = [CardJob.WAR, CardJob.SOR, CardJob.TANK, CardJob.PRIEST];
