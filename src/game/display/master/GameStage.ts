/*
 * Builds the twelve layers on the stage and switches them by a named state. `setState` ignores a
 * repeated state, keeps a new one and lets `updateState` set what is visible and whether the
 * layers are locked. Visibility and input are separate: a lock leaves the picture as it is, and
 * every known state that is not a lock unlocks again. The debug layer holds the version label and,
 * once toggled, the console.
 */
import { type KeyInfo, Label, type Sprite, type Stage } from '#engine';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { Framework } from '#src/vemo/framework/Framework';
import { DebugConsole } from './DebugConsole';
import { GameStageState } from './GameStageState';
import { GameUIType } from './GameUIType';
import { LayerProxy } from './LayerProxy';
import { UILayer } from './UILayer';

const keyC = 67;

/** The layers of the screen, and the state that decides which of them show and take input. */
export class GameStage {
  private readonly map = new LayerProxy();
  private readonly module = new LayerProxy();
  private readonly sky = new LayerProxy();
  private readonly main = new UILayer();
  private readonly float = new UILayer();
  private readonly tips = new UILayer();
  private readonly mainMask = new LayerProxy();
  private readonly boot = new UILayer();
  private readonly maploader = new LayerProxy();
  private readonly preloader = new LayerProxy();
  private readonly alert = new UILayer();
  private readonly debug = new LayerProxy();

  /**
   * Must come after `debug`: fields are set in the order in which they are written, and the
   * console takes that layer at once.
   */
  private readonly console = new DebugConsole(this.debug);
  /**
   * Null only until the constructor sets the first state, which therefore differs from it and is
   * carried out.
   */
  private state: string | null = null;

  constructor(private readonly stage: Stage) {
    // The layers must be on the stage in their order before anything else; the first state then
    // hides all that the loading screen does not need.
    this.addLayers();
    this.showVersion();
    this.setState(GameStageState.PRELOADING);
    stage.on('keyDown', this, this.onKeyDown);
  }

  getState(): string | null {
    return this.state;
  }

  /** The present state again changes nothing, whatever others did to the layers meanwhile. */
  setState(state: string): void {
    // Without this, a repeated `normal` would unlock all layers and so undo an `input` that a
    // screen has turned off for itself.
    if (state === this.state) return;
    // An unknown state is kept too. After it, the state that was there before counts as new and is
    // carried out again.
    this.state = state;
    this.updateState(state);
  }

  getStage(): Stage {
    return this.stage;
  }

  /** The home screen's background. */
  getMap(): Sprite {
    return this.map;
  }

  getModule(): Sprite {
    return this.module;
  }

  getSky(): Sprite {
    return this.sky;
  }

  /** Screens that stay under the panels. */
  getMain(): Sprite {
    return this.main;
  }

  /** Ordinary panels. */
  getFloat(): Sprite {
    return this.float;
  }

  /** Small windows above the panels. */
  getTips(): Sprite {
    return this.tips;
  }

  getMainMask(): Sprite {
    return this.mainMask;
  }

  /** The login screens. */
  getBoot(): Sprite {
    return this.boot;
  }

  getMaploader(): Sprite {
    return this.maploader;
  }

  /** The loading screen. */
  getPreloader(): Sprite {
    return this.preloader;
  }

  /** Floating messages and dialogs that stay on top. */
  getAlert(): Sprite {
    return this.alert;
  }

  getDebug(): Sprite {
    return this.debug;
  }

  /** The layer of a mount name; most layers have none. */
  getUIPoint(type: string): Sprite | null {
    // The sky, float, tips, mask and debug layers have no case here, so callers get them by their
    // getters only.
    switch (type) {
      case GameUIType.MAP:
        return this.map;
      case GameUIType.MAIN:
        return this.main;
      case GameUIType.MODULE:
        return this.module;
      case GameUIType.MAPLOADER:
        return this.maploader;
      case GameUIType.PRELOADER:
        return this.preloader;
      case GameUIType.ALERT:
        return this.alert;
      case GameUIType.BOOT:
        return this.boot;
      default:
        return null;
    }
  }

  lockAll(): void {
    for (const layer of this.lockable) this.lockDisplay(layer);
  }

  unlockAll(): void {
    for (const layer of this.lockable) this.unlockDisplay(layer);
  }

  lockDisplay(layer: Sprite): void {
    layer.input = 'off';
  }

  unlockDisplay(layer: Sprite): void {
    // The value from before the lock is not remembered: a layer that was `off` for another reason
    // becomes `auto` as well.
    layer.input = 'auto';
  }

  toggleShowDebugTxt(): void {
    this.console.toggle();
  }

  debugInfo(info: unknown): void {
    this.console.append(info);
  }

  private get lockable(): Sprite[] {
    // The sky, the mask, the preloader and the debug layer are left out, so their input stays as
    // it is during a lock.
    const { map, module, main, float, tips, boot, maploader, alert } = this;
    return [map, module, main, float, tips, boot, maploader, alert];
  }

  private updateState(state: string): void {
    // Cases that break go on to `unlockAll` at the end; those that return leave the input as they
    // have set or found it.
    switch (state) {
      case GameStageState.PRELOADING:
        this.showOnly(this.preloader);
        this.boot.visible = false;
        break;
      case GameStageState.LOGIN:
        // Without arguments all seven layers of `showOnly` are hidden. The boot layer is not among
        // them and is switched on its own.
        this.showOnly();
        this.boot.visible = true;
        break;
      case GameStageState.MAPLOADING:
        // The boot layer keeps its visibility here and in `NORMAL`: coming from `LOGIN`, it still
        // shows along with the new layers until `PRELOADING` hides it.
        this.showOnly(this.maploader);
        break;
      case GameStageState.NORMAL:
        this.showOnly(this.map, this.module, this.main, this.float, this.tips);
        break;
      // Changes no visibility; it only ends a lock.
      case GameStageState.ALERT:
        break;
      case GameStageState.LOCK:
      case GameStageState.LOCK_ALERT:
        this.lockAll();
        // Going on to the end would undo the lock at once.
        return;
      default:
        // An unknown name neither shows, hides nor unlocks anything, so a lock from before lasts.
        return;
    }
    this.unlockAll();
  }

  /** Of the layers that every change of screens decides on. */
  private showOnly(...shown: Sprite[]): void {
    const { map, module, main, float, tips, maploader, preloader } = this;
    for (const layer of [map, module, main, float, tips, maploader, preloader]) {
      // Layers that are not named are hidden, so a new state needs no knowledge of the last one. A
      // layer outside the list would be ignored even if it were passed.
      layer.visible = shown.includes(layer);
    }
  }

  /** From the lowest layer to the topmost one. */
  private addLayers(): void {
    const { map, module, sky, main, float, tips } = this;
    const { mainMask, boot, maploader, preloader, alert, debug } = this;
    // Each child is added above those before it, so the order of these two lists decides what
    // covers what.
    for (const layer of [map, module, sky, main, float, tips]) this.stage.addChild(layer);
    for (const layer of [mainMask, boot, maploader, preloader, alert, debug]) {
      this.stage.addChild(layer);
    }
  }

  private showVersion(): void {
    const version = new Label();
    // Small enough for the corner beside the player's portrait.
    version.fontSize = 12;
    version.color = '#ffffff';
    version.text = `v${HttpTestValue.clientVer}`;
    // Becomes the first child of the debug layer, below the console's label, which is added when
    // it is toggled.
    this.debug.addChild(version);
  }

  private onKeyDown({ keyCode, ctrlKey }: KeyInfo): void {
    // The same keys open and close the console. Outside debug mode they do nothing.
    if (keyCode === keyC && ctrlKey && Framework.getInstance().isDebug) this.toggleShowDebugTxt();
  }
}
