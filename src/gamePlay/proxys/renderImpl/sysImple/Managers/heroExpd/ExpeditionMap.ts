import { HExpdStageType } from './HExpdStageType';

/** A stage with its place on the map. */
export interface StageRecord extends netData.stExpeditionCustomData {
  /** From 1 on. */
  lev: number;
  pos: number;
}

export const untouched = 0;
export const done = 2;

/** Fights are seen from so many levels away. */
const sight = 2;

/** The floor on which the player is, as the server tells it. */
export class ExpeditionMap {
  readonly levels: readonly StageRecord[][];
  readonly floor: number;
  readonly curLev: number;
  readonly curPos: number;

  constructor({ nIndex, nSubID, Layers }: netData.stSyncExpeditionData) {
    this.levels = Layers.map(({ info }, index) =>
      info.map((stage, pos) => ({ ...stage, pos, lev: index + 1 })),
    );
    this.floor = nIndex;
    this.curLev = nSubID;
    const own = this.levels[nSubID - 1] ?? [];
    this.curPos = own.findLastIndex(({ nType }) => nType !== HExpdStageType.ABANDONED);
  }

  stageAt(lev: number, pos: number): StageRecord | undefined {
    return this.levels[lev - 1]?.[pos];
  }

  countAt(lev: number): number {
    return this.levels[lev - 1]?.length ?? 0;
  }

  /** Whether the stage is the next one on some way of the player. */
  canMove(lev: number, pos: number): boolean {
    const count = this.countAt(lev);
    if (lev !== this.curLev + 1 || pos >= count) return false;
    return HExpdStageType.liesNext(this.curPos, this.countAt(this.curLev), pos, count);
  }

  isOwn({ lev, pos }: StageRecord): boolean {
    return lev === this.curLev && pos === this.curPos;
  }

  /** Whether a tap on the stage does something. */
  canOper({ lev, nType, nState }: StageRecord): boolean {
    return nState !== done && !(HExpdStageType.isFight(nType) && lev > this.curLev + sight);
  }

  /** Where the ways from a stage lead: so many halves of a place to the left or the right. */
  waysFrom({ lev, pos, nType }: StageRecord): number[] {
    if (nType === HExpdStageType.ABANDONED) return [];
    const [count, above] = [this.countAt(lev), this.countAt(lev + 1)];
    return (this.levels[lev] ?? [])
      .filter((next) => next.nType !== HExpdStageType.ABANDONED)
      .filter((next) => HExpdStageType.liesNext(pos, count, next.pos, above))
      .map((next) => 2 * (next.pos - pos) - (above - count));
  }
}
