import { create, type View } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIApe, type ViewType } from '#src/game/bry/render/sysTools/comp/UIApe';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';

type ViewHandler = (view: View) => void;

/**
 * Loads the view of a screen when it is first needed. Screens of the same view class share one
 * loader, unless `single` is false.
 */
export class ViewHolder<V extends View> {
  private static readonly shared = new Map<ViewType, UIApe>();

  /** What runs when the first view of a class has loaded. */
  private static readonly firstHandlers = new Map<ViewType, ViewHandler[]>();

  /** There from the first opening of the screen on. */
  uiLoader: UIApe<V> | null = null;

  constructor(
    readonly uiClass: ViewType<V> | null,
    private readonly uiAtlas: string,
    private readonly single: boolean,
  ) {}

  static sharedLoader<V extends View>(uiClass: ViewType<V> | null): UIApe<V> | null {
    return uiClass && ((ViewHolder.shared.get(uiClass) as UIApe<V> | undefined) ?? null);
  }

  get view(): V | null {
    return this.uiLoader?.view ?? null;
  }

  /** Whether the view can be shown at once. */
  get isReady(): boolean {
    return this.view !== null && !this.uiLoader!.hasLostGround;
  }

  /** Runs the handler with the first shared view of the class, whoever opens it. */
  onFirstView(handler: (view: V) => void): void {
    if (!this.single || !this.uiClass) return;
    const handlers = ViewHolder.firstHandlers.get(this.uiClass) ?? [];
    ViewHolder.firstHandlers.set(this.uiClass, handlers);
    handlers.push(handler as ViewHandler);
  }

  /** Runs `ready` once, as soon as there is the view: now if another screen has loaded it. */
  load(ready: () => void): void {
    if (this.uiLoader || !this.uiClass) return;
    const loader = this.findLoader(this.uiClass);
    this.uiLoader = loader;
    if (loader.view) {
      ready();
      return;
    }
    loader.once('loaded', this, () => {
      this.prepare(loader.view!);
      ready();
    });
    if (!loader.parent) BRYRender.myTips.addChild(loader);
  }

  /** Runs the method once the ground of the view is there again. */
  bringGround<C>(caller: C, then: (this: C) => void): void {
    const loader = this.uiLoader!.once('loaded', caller, then);
    BRYRender.myTips.addChild(loader);
  }

  /** For a closed window that is never opened again: nothing of its view stays behind. */
  discard(): void {
    BRYRender.myStage.off('resize', this, this.fitHeight);
    UIStage.getInstance().forget(this.view!);
    this.view!.destroy();
  }

  private findLoader(uiClass: ViewType<V>): UIApe<V> {
    const shared = this.single && ViewHolder.sharedLoader(uiClass);
    if (shared) return shared;
    const made = create(UIApe<V>, uiClass, this.uiAtlas);
    if (this.single) ViewHolder.shared.set(uiClass, made);
    return made;
  }

  private prepare(view: V): void {
    // A view with a full-height background is as high as the stage.
    if (view.childByName('imgAdptBg')) {
      this.fitHeight();
      BRYRender.myStage.on('resize', this, this.fitHeight);
    }
    const handlers = ViewHolder.firstHandlers.get(this.uiClass!) ?? [];
    ViewHolder.firstHandlers.delete(this.uiClass!);
    for (const handler of handlers) handler(view);
  }

  private fitHeight(): void {
    const { height } = BRYRender.myStage;
    this.view!.height = height;
    this.view!.childByName('imgAdptBg')!.height = height;
  }
}
