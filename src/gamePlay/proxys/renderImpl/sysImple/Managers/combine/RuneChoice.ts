import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Rune } from '../Rune/shared/Rune';
import type { RuneComInfo } from './RuneComTpl';

/** The runes that are to be forged: up to five of one quality, in the order in which they came. */
export class RuneChoice {
  static readonly MAX_CNT = 5;
  static readonly MIN_CNT = 2;

  readonly runes: Rune[] = [];

  /** What so many runes of a quality are forged into, at which price. */
  static recipeOf(quality: number, cnt: number): RuneComInfo | undefined {
    return TplTable.getTbl(TplType.FRUIT_COMP).getTplUnits({ quality, cnt })[0];
  }

  /** Only some qualities can be forged. */
  static canForge({ tpl }: Rune): boolean {
    return RuneChoice.recipeOf(tpl.quality, RuneChoice.MIN_CNT) !== undefined;
  }

  /** -1 while none is chosen. */
  get quality(): number {
    return this.runes[0]?.tpl.quality ?? -1;
  }

  /** There is none for a single rune. */
  get recipe(): RuneComInfo | undefined {
    return RuneChoice.recipeOf(this.quality, this.runes.length);
  }

  has(onlyid: number): boolean {
    return this.runes.some((rune) => rune.onlyid === onlyid);
  }

  /** Takes a rune in or out; answers why it cannot come in. */
  toggle(rune: Rune): string {
    const at = this.runes.findIndex(({ onlyid }) => onlyid === rune.onlyid);
    if (at >= 0) this.runes.splice(at, 1);
    else if (this.runes.length >= RuneChoice.MAX_CNT) return `最多${RuneChoice.MAX_CNT}个`;
    else if (this.runes.length > 0 && rune.tpl.quality !== this.quality) return '只能选择同品质';
    else this.runes.push(rune);
    return '';
  }

  /** Takes so many of the lowest quality that has enough; answers whether there is one. */
  fill(bag: readonly Rune[], count: number): boolean {
    this.clear();
    const offered = bag.filter(RuneChoice.canForge);
    const qualities = [...new Set(offered.map(({ tpl }) => tpl.quality))].sort((a, b) => a - b);
    for (const quality of qualities) {
      const found = offered.filter(({ tpl }) => tpl.quality === quality).slice(0, count);
      if (found.length < count) continue;
      this.runes.push(...found);
      return true;
    }
    return false;
  }

  clear(): void {
    this.runes.length = 0;
  }
}
