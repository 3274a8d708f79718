import {
  create,
  type events,
  guarded,
  loader,
  nativeShell,
  type SpriteEvents,
  timer,
  type View,
} from '#engine';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { Ape } from './Ape';
import { Gears } from './Gears';
import { groundOf } from './groundOf';

export type ViewType<V extends View = View> = new () => V;

/** Milliseconds for which a view whose atlas is there waits for its ground. */
const groundPatience = 5000;

/**
 * Holds one view. Being shown makes it load the view's atlas and its ground, with turning gears in the
 * middle of the stage; then it makes the view, leaves the stage and reports 'loaded' with itself. Later it
 * brings the ground back in the same way.
 */
export class UIApe<V extends View = View> extends Ape {
  declare readonly [events]: SpriteEvents & { loaded: UIApe<V> };

  private _view: V | null = null;
  private _uiLoading = false;

  /** There is one only while something is being loaded. */
  private _progress: Gears | null = null;

  private readonly groundTask = LoaderTask.getTask('uiAtlasClip');
  private readonly ground: string;
  private hadGround = false;

  constructor(
    private readonly _uiClass: ViewType<V>,
    uiAtlas = '',
  ) {
    super('uiAtlas', uiAtlas);
    this.ground = groundOf(_uiClass);
  }

  get view(): V | null {
    return this._view;
  }

  get uiLoading(): boolean {
    return this._uiLoading;
  }

  /** Whether the view's ground was given back, as happens some time after it has left the stage. */
  get hasLostGround(): boolean {
    return this.hadGround && !loader.get(this.ground);
  }

  override checkLoadRes(): void {
    if (!this.stage || this._uiLoading || (this._view && !this.hasLostGround)) return;
    const lacksGround = this.ground !== '' && !loader.get(this.ground);
    if (this._resID === '' && !lacksGround) {
      this.resLoaded();
      return;
    }
    this._uiLoading = true;
    // What others have loaded comes with the next frame.
    const isHeld = loader.get(ResLoader.getFullResUrl('uiAtlas', this._resID));
    if (lacksGround || !isHeld) this.showProgress();
    void this.loadParts(lacksGround);
  }

  /** Without its ground the controls of a screen would stand over the town. */
  private async loadParts(lacksGround: boolean): Promise<void> {
    const ground = lacksGround && this.loadGround();
    if (this._resID !== '') await this.loadAtlas();
    if (ground) await Promise.race([ground, this.losePatience()]);
    this.resLoaded();
  }

  private loadGround(): Promise<void> {
    return new Promise((come) => this.groundTask.runByUrl(this.ground, () => come(), this));
  }

  private loadAtlas(): Promise<void> {
    return new Promise((come) =>
      this._task.run(this._resID, () => come(), this, null, this.uiProgress),
    );
  }

  private losePatience(): Promise<void> {
    return new Promise((lose) => timer.once(groundPatience, this, lose));
  }

  /** The atlas of a view is kept. */
  override checkClearRef(): void {}

  /** Makes the view, also when its atlas could not be loaded. */
  override resLoaded(): void {
    const view = this._view ?? create(this._uiClass);
    if (this._uiLoading) {
      // To open a window takes as long as to make it: the browser may draw in between.
      setTimeout(() => guarded(() => this.hand(view)));
    } else {
      this.hand(view);
    }
  }

  private hand(view: V): void {
    this._uiLoading = false;
    this.hadGround = loader.get(this.ground) !== null;
    timer.clearAll(this);
    this._progress?.destroy();
    this._progress = null;
    this._view = view;
    this.removeSelf();
    this.event('loaded', this);
    // By now the view itself needs it, if it has opened.
    this.groundTask.clearRefOnceByUrl(this, this.ground);
  }

  uiProgress(p: number): void {
    if (this._progress) {
      this._progress.labProgress.text = `全力加载UI中...${Math.floor(p * 100)}%`;
    }
  }

  private showProgress(): void {
    const progress = create(Gears);
    this._progress = this.addChild(progress);
    const { x, y } = this.parent!.fromStage(this.stage!.width / 2, this.stage!.height / 2);
    this.pos(x, y);
    if (!nativeShell.inside) return;
    // Most loads of the app end before anybody needs to see the gears.
    progress.visible = false;
    timer.once(1000, this, this.revealProgress);
  }

  private revealProgress(): void {
    if (this._progress) this._progress.visible = true;
  }
}
