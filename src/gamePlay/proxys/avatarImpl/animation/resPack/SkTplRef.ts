import { guarded, loader, SkeletonTemplate, timer } from '#engine';
import { ResRef } from '#src/game/bry/render/sysTools/utils/ResRef';

/** Gets the template, or nothing when the file cannot be had, and the address that was asked for. */
type Handler<U> = (this: U, template: SkeletonTemplate | null, url: string) => void;

/**
 * One skeleton template for all who show it; it outlives its last user by a while. A file that
 * could not be loaded is forgotten, so that the next one who wants it tries again.
 *
 * What plays a template often and must start quickly has its `prepare` called while there is time.
 */
export class SkTplRef extends ResRef {
  private static readonly refs = new Map<string, SkTplRef>();

  readonly template: SkeletonTemplate;

  /** The answers to those who asked before the template was there. */
  private waiting: (() => void)[] = [];
  private isParsed = false;

  constructor(url: string) {
    super(url);
    this.template = new SkeletonTemplate(url);
    this.template.on('complete', this, this.complete);
    this.template.on('error', this, this.fail);
    this.template.load();
  }

  get parsed(): boolean {
    return this.isParsed;
  }

  /** Adds a user. Every call is answered once, in a later frame. */
  static refTpl<U extends object>(user: U, url: string, handler: Handler<U>): SkTplRef {
    const ref = SkTplRef.refs.get(url) ?? new SkTplRef(url);
    SkTplRef.refs.set(url, ref);
    const answer = () => handler.call(user, ref.parsed ? ref.template : null, url);
    if (ref.parsed) timer.frameOnce(1, ref, answer);
    else ref.waiting.push(answer);
    ref.checkAddRef(user);
    return ref;
  }

  static releaseTpl(user: object, url: string): void {
    SkTplRef.refs.get(url)?.checkDelRef(user);
  }

  /** Gives back at once what only waits for its release. */
  static checkClearRes(): void {
    const due = ResRef.waiting.filter((ref): boolean => ref instanceof SkTplRef);
    ResRef.waiting = ResRef.waiting.filter((ref) => !due.includes(ref));
    for (const ref of due) ref.disposeRes();
  }

  override disposeRes(): void {
    this.template.destroy();
    SkTplRef.refs.delete(this.resName);
    loader.cancel(this.resName);
    super.disposeRes();
  }

  private complete(): void {
    this.isParsed = true;
    this.answerAll();
  }

  private fail(): void {
    SkTplRef.refs.delete(this.resName);
    ResRef.waiting = ResRef.waiting.filter((ref) => ref !== this);
    this.answerAll();
  }

  private answerAll(): void {
    while (this.waiting.length > 0) guarded(this.waiting.pop()!);
  }
}
