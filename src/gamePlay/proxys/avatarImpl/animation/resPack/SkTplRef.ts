import { guarded, loader, SkeletonTemplate, timer } from '#engine';
import { ResRef } from '#src/game/bry/render/sysTools/utils/ResRef';

type Handler<U> = (this: U, template: SkeletonTemplate) => void;

/** One skeleton template for all who show it; it outlives its last user by a while. */
export class SkTplRef extends ResRef {
  private static readonly refs = new Map<string, SkTplRef>();

  readonly template: SkeletonTemplate;

  /** What to call when the template is there, and what when it cannot be loaded. */
  private waiting: [complete: () => void, fail: () => void][] = [];
  private isParsed = false;
  private isFailed = false;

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

  get loadError(): boolean {
    return this.isFailed;
  }

  /**
   * Adds a user. One of the two operations of the user runs in a later frame: the first with the
   * template, the second when it cannot be loaded.
   */
  static refTpl<U extends object>(
    user: U,
    url: string,
    handler: Handler<U>,
    failed: (this: U) => void = nothing,
  ): SkTplRef {
    const ref = SkTplRef.refs.get(url) ?? new SkTplRef(url);
    SkTplRef.refs.set(url, ref);
    if (ref.parsed) timer.frameOnce(1, user, handler, [ref.template]);
    else if (ref.loadError) timer.frameOnce(1, user, failed);
    else ref.waiting.push([() => handler.call(user, ref.template), () => failed.call(user)]);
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
    while (this.waiting.length > 0) guarded(this.waiting.pop()![0]);
  }

  private fail(): void {
    this.isFailed = true;
    while (this.waiting.length > 0) guarded(this.waiting.pop()![1]);
  }
}

function nothing(): void {}
