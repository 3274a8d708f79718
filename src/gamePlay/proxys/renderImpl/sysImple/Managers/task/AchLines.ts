import { SysRef } from '../../SysRef';
import type { AchInfo } from './AchTpl';
import { type AchEntry, noProgress, waits } from './TaskEntry';

/** The achievements. Each line shows one after the other. */
export class AchLines {
  private readonly entries = new Map<number, AchEntry>();
  private readonly lines: AchEntry[][];

  constructor(rows: readonly AchInfo[]) {
    const lines = new Map<number, AchEntry[]>();
    for (const row of [...rows].sort((a, b) => a.index - b.index)) {
      const entry: AchEntry = { kind: 'achievement', row, ...noProgress };
      this.entries.set(row.index, entry);
      lines.set(row.showType, [...(lines.get(row.showType) ?? []), entry]);
    }
    this.lines = [...lines.values()];
  }

  /** The present one of each line; the last one stays when all are done. */
  get shown(): AchEntry[] {
    const present = this.lines.map((line) => line.find(({ got }) => !got) ?? line.at(-1)!);
    return present.filter(isOpen);
  }

  get hasReward(): boolean {
    return this.lines.some((line) =>
      line.some((entry, place) => {
        const next = entry.row.order === 1 || !!line[place - 1]?.got;
        return next && waits(entry) && isOpen(entry);
      }),
    );
  }

  take(infos: readonly netData.D_A_stDBInfo[]): void {
    for (const { nIndex, nVal, nLog } of infos) {
      const entry = this.entries.get(nIndex);
      if (!entry) continue;
      const canGet = nVal >= entry.row.cnt4Cpl;
      Object.assign(entry, { progress: nVal, canGet, got: nLog !== 0 });
    }
  }
}

/** Achievements of features that the player cannot enter yet are hidden. */
function isOpen({ row }: AchEntry): boolean {
  return !row.funID || SysRef.funcopenManager.sysAvailable(row.funID);
}
