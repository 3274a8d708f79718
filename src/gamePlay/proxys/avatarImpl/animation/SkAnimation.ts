import {
  combatTimer,
  type events,
  Skeleton,
  type SkeletonEvents,
  type SkeletonTemplate,
  type Sprite,
  timer,
} from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { Logger } from '#src/vemo/tools/log/Logger';
import { SkTplRef } from './resPack/SkTplRef';

/**
 * A skeleton that is known by the number of its file and holds its template only while it is on
 * the stage.
 *
 * Events: 'motionComplete' whenever the player has stopped, 'loaded' when a template shows.
 */
export abstract class SkAnimation extends Skeleton {
  declare readonly [events]: SkeletonEvents & { motionComplete: undefined };

  /** Wanted milliseconds of one cycle from the next start of a motion on; 0 for the file's own. */
  circleT = 0;

  protected tplRef: SkTplRef | null = null;

  private id = '';
  private motionName = 'idle';
  private looping = true;
  private motionPlayed = false;
  /** When the present motion was asked for; 0 before the first. */
  private motionStart = 0;

  constructor() {
    super();
    this.on('display', this, this.choosePace).on('display', this, this.checkLater);
    this.on('undisplay', this, this.checkLater);
    this.on('stopped', this, this.playerStopped);
  }

  abstract get url(): string;

  get resID(): string {
    return this.id;
  }

  set resID(value: string | number) {
    const id = String(value);
    if (id === this.id) return;
    this.releaseTpl();
    this.id = id;
    this.motionPlayed = false;
    if (this.stage) this.checkTpl();
  }

  get motion(): string {
    return this.motionName;
  }

  get loop(): boolean {
    return this.looping;
  }

  get curFrameT(): number {
    return this.clipTime;
  }

  get maxFrameT(): number {
    return this.clipLength;
  }

  /** The present motion with the present flag goes on as it is. */
  changeMotion(motion: string, loop: boolean): void {
    if (motion === this.motionName && loop === this.looping) return;
    this.motionPlayed = false;
    this.motionName = motion;
    this.looping = loop;
    this.motionStart = timer.now;
    this.motionChanged();
    this.checkPlayMotion();
  }

  /** The file's own length of a motion; 0 for one that it lacks, and before it is there. */
  getMotionOrigT(motion: string): number {
    return this.findClip(motion)?.length ?? 0;
  }

  override destroy(destroyChildren = true): void {
    super.destroy(destroyChildren);
    this.releaseTpl();
  }

  /** Gives the template back; what is put on the stage again takes it anew. */
  dispose(): void {
    this.releaseTpl();
  }

  /** Shows a template that has come. */
  protected resLoaded(template: SkeletonTemplate): void {
    this.init(template);
    this.checkPlayMotion();
  }

  /** Runs when another motion is wanted, before it starts. */
  protected motionChanged(): void {}

  /** Runs when the motion cannot be played: it, or the whole file, does not exist. */
  protected motionMissing(): void {}

  protected playerStopped(): void {
    this.event('motionComplete');
  }

  /** Windows lie over a battle, and do not share its speed or its pause. */
  private choosePace(): void {
    this.timer = isInWindow(this) ? timer : combatTimer;
  }

  /** In the next frame, because what is only moved leaves the stage and comes back at once. */
  private checkLater(): void {
    timer.frameOnce(1, this, this.checkTpl);
  }

  private checkTpl(): void {
    if (this.id === '') return;
    if (!this.stage) this.releaseTpl();
    else this.tplRef ??= SkTplRef.refTpl(this, this.url, this.loadFinish);
  }

  private releaseTpl(): void {
    if (!this.tplRef) return;
    this.tplRef = null;
    SkTplRef.releaseTpl(this, this.url);
  }

  private loadFinish(template: SkeletonTemplate | null, url: string): void {
    // It may be late: another file is wanted by now, or none.
    if (url !== this.tplRef?.resName) return;
    if (!template) {
      this.tplRef = null;
      this.motionMissing();
      return;
    }
    this.resLoaded(template);
    this.event('loaded', { target: this });
  }

  private findClip(motion: string) {
    const { tplRef } = this;
    return tplRef?.parsed ? tplRef.template.animations.find(({ name }) => name === motion) : null;
  }

  private checkPlayMotion(): void {
    const { motionName, looping } = this;
    if (this.motionPlayed || motionName === '') return;
    if (!this.tplRef || this.template !== this.tplRef.template) return;
    this.motionPlayed = true;
    const clip = this.findClip(motionName);
    if (!clip) {
      Logger.getMe().error(`动作不存在-》${this.id}---${motionName}`, this);
      this.motionMissing();
      return;
    }
    const rate = this.circleT ? clip.length / this.circleT : 1;
    // A motion that plays once begins as if its file had been there when it was asked for.
    const passed = looping || this.motionStart === 0 ? 0 : timer.now - this.motionStart;
    this.playbackRate(rate);
    this.play(motionName, looping, passed * rate);
  }
}

function isInWindow(node: Sprite): boolean {
  const { myFloat, myTips, myAlert } = BRYRender;
  for (let one: Sprite | null = node; one; one = one.parent) {
    if (one === myFloat || one === myTips || one === myAlert) return true;
  }
  return false;
}
