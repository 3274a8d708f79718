import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { ModelDyeType } from '../../publics/ModelDyeType';
import { SkAnimation } from '../SkAnimation';

/** One part of a doll. Its id may end in "-" and the number of a dye. */
export class DollUnit extends SkAnimation {
  /** The slot that it fills. */
  unitName = '';

  /** Its ranks among the parts, one for each direction. */
  zIndices: readonly number[] = [];

  private dye = 0;
  private halted = false;

  override get url(): string {
    return ResLoader.getFullResUrl('avatar', this.resID, `${this.resID}.sk`);
  }

  override get resID(): string {
    return super.resID;
  }

  override set resID(value: string | number) {
    const [id = '', dye] = String(value).split('-');
    super.resID = id;
    this.dyeType = Number(dye ?? 0);
  }

  get dyeType(): number {
    return this.dye;
  }

  set dyeType(value: number) {
    if (value === this.dye) return;
    this.dye = value;
    const filter = value === 0 ? null : ModelDyeType.getColorFilter(value);
    this.filters = filter && [filter];
  }

  getZIndex(dir: number): number {
    return this.zIndices[dir] ?? 0;
  }

  /** 0 looks to the right, 1 to the left. */
  changeDir(dir: number): void {
    this.scaleX = dir === 1 ? -1 : 1;
  }

  /** Stands still, and so does every motion that repeats; those that play once still play. */
  halt(): void {
    this.halted = true;
    this.pause();
  }

  override resume(): void {
    this.halted = false;
    super.resume();
  }

  override play(animation: string | number, loop: boolean, start?: number, rate?: number): boolean {
    const played = super.play(animation, loop, start, rate);
    if (this.halted && loop) this.pause();
    return played;
  }
}
