import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { GemStarInfo } from './GemStarTpl';
import type { GemInfo } from './GemTpl';

export const starsPerStage = 3;

/** The bits of the stars that a stage has given, and that of its first reward. */
const starBits = [0, 1, 2];
const rewardBit = 31;

/** How far the player has come in the gem dungeon, as the server tells it. */
export class GemProgress {
  private readonly done = new Map<number, number>();

  /** A bit for each chapter whose reward is taken, of 64. */
  private chapterLog = 0n;

  dailyTaken = false;
  victories = 0;

  /** The rewards for stars that are taken, by their stars. */
  taken: readonly number[] = [];

  take(info: netData.pbGemInsInfo): void {
    this.dailyTaken = info.dailyprizegetlog !== 0;
    this.victories = info.firstdoneusecount;
    this.chapterLog = BigInt(info.chapterprizegetlog);
    this.taken = info.starsprizegetlog;
    for (const { insindex, doneinfo } of info.leveldoneinfos) this.done.set(insindex, doneinfo);
  }

  // ---- stages ----

  isWon({ index }: GemInfo): boolean {
    return this.done.has(index);
  }

  hasStar({ index }: GemInfo, star: number): boolean {
    return BitTools.getBit(this.done.get(index) ?? 0, star) !== 0;
  }

  hasReward({ index }: GemInfo): boolean {
    return BitTools.getBit(this.done.get(index) ?? 0, rewardBit) !== 0;
  }

  starsOf({ index }: GemInfo): number {
    return starsIn(this.done.get(index));
  }

  /** Those of stages that the tables lack count too. */
  get stars(): number {
    return [...this.done.values()].reduce((sum, info) => sum + starsIn(info), 0);
  }

  // ---- chapters ----

  /** The highest chapter that the player may enter. */
  get furthest(): number {
    const reached = stages().filter((stage) => this.isWon(stage));
    const highest = Math.max(1, ...reached.map(({ chapter }) => chapter));
    const last = stagesOf(highest).at(-1);
    const goesOn = !!last && this.isWon(last) && stagesOf(highest + 1).length > 0;
    return goesOn ? highest + 1 : highest;
  }

  isPerfect(chapter: number): boolean {
    const all = stagesOf(chapter);
    return all.length > 0 && all.every((stage) => this.starsOf(stage) === starsPerStage);
  }

  hasChapterReward(chapter: number): boolean {
    return ((this.chapterLog >> BigInt(chapter)) & 1n) === 1n;
  }

  takeChapterReward(chapter: number): void {
    this.chapterLog |= 1n << BigInt(chapter);
  }

  /** Whether the reward of some chapter waits. */
  get chapterWaits(): boolean {
    return TplTable.getTbl(TplType.GEM_CHAPTER)
      .getTplUnits()
      .some(({ chapter }) => this.isPerfect(chapter) && !this.hasChapterReward(chapter));
  }

  // ---- rewards for stars ----

  /** The first group with something left to take, else the last one. */
  get steps(): GemStarInfo[] {
    const all = TplTable.getTbl(TplType.GEM_STAR).getTplUnits();
    const group = (all.find(({ index }) => !this.taken.includes(index)) ?? all.at(-1))?.lev;
    return all.filter(({ lev }) => lev === group);
  }

  stateOf({ index }: GemStarInfo): 'taken' | 'ready' | 'open' {
    if (this.taken.includes(index)) return 'taken';
    return this.stars >= index ? 'ready' : 'open';
  }

  get starsWait(): boolean {
    return this.steps.some((step) => this.stateOf(step) === 'ready');
  }
}

function starsIn(info = 0): number {
  return starBits.filter((star) => BitTools.getBit(info, star)).length;
}

function stages(): GemInfo[] {
  return TplTable.getTbl(TplType.GEM).getTplUnits();
}

/** In the order in which they are played. */
export function stagesOf(chapter: number): GemInfo[] {
  return TplTable.getTbl(TplType.GEM).getTplUnits({ chapter });
}
