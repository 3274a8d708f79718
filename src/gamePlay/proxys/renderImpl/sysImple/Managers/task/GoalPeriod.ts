import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { DailyTaskInfo } from './DailyTaskTpl';
import { type GoalEntry, noProgress, waits } from './TaskEntry';
import type { TaskRwdInfo } from './TaskRwdTpl';

/** A box that points open. */
export interface RwdBoxEntry {
  row: TaskRwdInfo;
  canGet: boolean;
  got: boolean;
}

/** The goals of a day or a week, and the boxes that their points open. */
export class GoalPeriod {
  points = 0;
  private prizes = 0;

  /** By their types; of several with the same type the last one counts. */
  private readonly goals: Map<number, GoalEntry>;

  /** The types of all rows, by their numbers. */
  private readonly types: Map<number, number>;

  /** `firstBit` is that of the first box among the boxes taken. */
  constructor(
    rows: readonly DailyTaskInfo[],
    private readonly boxRows: readonly TaskRwdInfo[],
    private readonly firstBit: number,
  ) {
    this.goals = new Map(rows.map((row) => [row.type, { kind: 'goal', row, ...noProgress }]));
    this.types = new Map(rows.map(({ index, type }) => [index, type]));
  }

  get entries(): GoalEntry[] {
    return [...this.goals.values()];
  }

  get boxes(): RwdBoxEntry[] {
    return this.boxRows.map((row, index) => ({
      row,
      canGet: this.points >= row.liveless,
      got: BitTools.getBit(this.prizes, this.firstBit + index) === 1,
    }));
  }

  get hasReward(): boolean {
    return [...this.entries, ...this.boxes].some(waits);
  }

  clear(): void {
    for (const entry of this.goals.values()) Object.assign(entry, noProgress);
  }

  take({ point, prize, infos, log }: netData.stSyncDayTargetData): void {
    this.points = point;
    this.prizes = prize;
    for (const { nIndex, nVal } of infos) {
      const goal = this.goals.get(nIndex);
      if (goal) Object.assign(goal, { progress: nVal, canGet: nVal >= goal.row.cnt4Cpl });
    }
    const taken = log.map((index) => this.types.get(index));
    for (const goal of this.goals.values()) goal.got = taken.includes(goal.row.type);
  }
}
