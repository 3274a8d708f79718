import { Picture } from '#engine';
import type { LoaderArgs } from '#src/game/resource/loader/impl/LoaderArgs';
import { LoaderTask, type TaskType } from '#src/game/resource/loader/LoaderTask';
import { AbstractTracker } from '#src/vemo/tools/AbstractTracker';

/**
 * A picture that is loaded while it is shown on the stage, and given up when it is taken off.
 * Subclasses say what happens with the loaded resource.
 */
export abstract class Ape extends Picture {
  protected _task: LoaderTask;

  constructor(
    private _resType: TaskType,
    protected _resID = '',
    protected _resClip = '',
  ) {
    super();
    AbstractTracker.abstract(this, Ape);
    this._task = LoaderTask.getTask(_resType);
    this.on('display', this, this.checkLoadRes).on('undisplay', this, this.checkClearRef);
  }

  get resType(): TaskType {
    return this._resType;
  }

  /** The present picture stays. */
  set resType(value: TaskType) {
    if (value === this._resType) return;
    this.clearRef();
    this._resType = value;
    this._task = LoaderTask.getTask(value);
  }

  get resID(): string {
    return this._resID;
  }

  get resClip(): string {
    return this._resClip;
  }

  checkLoadRes(): void {
    if (this.stage) this._task.run(this._resID, this.resLoaded, this, this._resClip, null, true);
  }

  checkClearRef(): void {
    if (!this.stage) this.clearRef();
  }

  resLoaded(_result: unknown, args: LoaderArgs): void {
    this.event('loaded', args);
  }

  protected clearRef(): void {
    this._task.clearRefOnce(this, this._resID, this._resClip);
  }
}
