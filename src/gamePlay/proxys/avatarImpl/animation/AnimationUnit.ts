import { Picture } from '#engine';
import { AnimationPack } from './resPack/AnimationPack';

/** The atlas for each of the eight directions; below 0 it is drawn mirrored. */
const eight = [0, 1, 2, 3, 4, -3, -2, -1];
const two = [-1, 1, 3, 3, 3, -3, -1, -1];

/** Draws one frame of an animation for a moment and a direction. */
export class AnimationUnit extends Picture {
  /** The resource type of the atlases. */
  resType = '';

  private mainId = '';
  private motion = '';
  private pack: AnimationPack | null = null;

  constructor() {
    super();
    this.on('display', this, this.takePack);
    this.on('undisplay', this, this.dropPack);
  }

  changeMainId(mainId: string): void {
    if (mainId === this.mainId) return;
    this.mainId = mainId;
    if (this.stage) this.takePack();
  }

  changeMotion(motion: string): void {
    this.motion = motion;
  }

  /** Simple animations have atlases for two directions only. */
  updateFrame(progress: number, dir: number, sDir = true): void {
    if (!this.stage || !this.pack) return;
    const art = (sDir ? two : eight)[dir] ?? 0;
    const mirrored = art < 0;
    const frames = this.pack.getMotion(this.motion, this.resType, Math.abs(art)).frms[
      Math.abs(art)
    ];
    const index = Math.min(Math.floor(progress * (frames?.length ?? 0)), (frames?.length ?? 0) - 1);
    const frame = frames?.[index] ?? null;
    if (frame !== this.texture) this.texture = frame;
    this.scaleX = mirrored ? -1 : 1;
    this.x = mirrored ? this.pictureWidth : 0;
  }

  private takePack(): void {
    if (this.mainId !== '') this.pack = AnimationPack.getPack(this.mainId, this.pack);
  }

  private dropPack(): void {
    this.texture = null;
    AnimationPack.delPack(this.pack);
    this.pack = null;
  }
}
