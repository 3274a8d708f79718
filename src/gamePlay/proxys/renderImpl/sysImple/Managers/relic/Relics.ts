import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { growthRow } from './growthRow';
import { RelicSys } from './subsys/RelicSys';

export type Relic = netData.pbSingleGodWeapon;

/** All tasks of a relic, as bits. */
const awake = 15;

export const relicCount = 5;

/** The relics of the player. */
export class Relics {
  private readonly records = new Map<number, Relic>();

  /** One that the player has done nothing for yet reads as a new one. */
  get(index: number): Relic {
    return this.records.get(index) ?? newRelic(index);
  }

  put(record: Relic): void {
    this.records.set(record.index, record);
  }

  isAwake(index: number): boolean {
    return this.get(index).task >= awake;
  }

  /** The relic that wakes up next, and how many of its tasks are done; null when all are awake. */
  get acting(): { index: number; val: number } | null {
    for (let index = 1; index <= relicCount; index++) {
      if (!this.isAwake(index)) return { index, val: BitTools.getOneNum(this.get(index).task) };
    }
    return null;
  }

  /** Whether a relic can grow by level, by skill and by refining. */
  growthOf(index: number): [level: boolean, skill: boolean, refine: boolean] {
    if (!this.records.has(index)) return [false, false, false];
    const { lev, skilllev, jllev } = this.get(index);
    const rows = [
      growthRow(TplType.RELIC_UP, index, lev),
      growthRow(TplType.RELIC_SKILL, index, skilllev),
      growthRow(TplType.RELIC_REFINE, index, jllev),
    ];
    const open = rows.map((row) => {
      if (!row) return true;
      const needed = 'relicLev' in row ? row.relicLev : 0;
      return this.isAwake(row.actPrev) && lev >= needed;
    });
    return [open[RelicSys.LEVEL]!, open[RelicSys.SKILL]!, open[RelicSys.REFINE]!];
  }
}

export function newRelic(index: number, task = 0): Relic {
  return { index, task, lev: 1, skilllev: 1, exp: 0, jllev: 0, sylev: 0 };
}

/** A relic as it begins anew: it stays awake. */
export const recast = (index: number) => newRelic(index, awake);

export function relicRow(index: number) {
  return TplTable.getTbl(TplType.RELIC).findTplInfo(index);
}
