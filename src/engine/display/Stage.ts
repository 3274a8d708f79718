import type { events } from '../core/Dispatcher';
import type { KeyInfo } from '../input/KeyInfo';
import { PointerInput } from '../input/PointerInput';
import { canDraw } from './canDraw';
import { Screen, type ScreenOptions } from './Screen';
import { Sprite, type SpriteEvents } from './Sprite';
import { fontsChanged } from './text/fontsChanged';

export const designWidth = 750;
export const designHeight = 1334;

export interface StageEvents extends SpriteEvents {
  keyDown: KeyInfo;
  keyUp: KeyInfo;
  focus: undefined;
  blur: undefined;
  visibility: undefined;
}

/**
 * The root of the displayed tree.
 *
 * Events: 'resize', 'focus', 'blur', 'visibility', 'keyDown' and 'keyUp' with a `KeyInfo`, and
 * every pointer event that travels up to it.
 */
export class Stage extends Sprite {
  declare readonly [events]: StageEvents;

  readonly pointer: PointerInput;

  /** Whether the page is hidden; frames then go on coarsely. */
  hidden = canDraw && document.hidden;

  /** Switches the drawing off and nothing else. */
  rendering = true;

  /** The stage in the page; none until it is started, and without a page. */
  screen: Screen | null = null;

  #screenMode: 'none' | 'vertical' = 'none';
  #alignX: 'left' | 'center' | 'right' = 'center';
  #alignY: 'top' | 'middle' | 'bottom' = 'top';

  constructor() {
    super();
    this.name = 'stage';
    this.stage = this;
    this.pointer = new PointerInput(this);
    this.resizeTo(designWidth, designHeight);
  }

  /** Starts the renderer, the frames and the player's input in a page element. */
  async start(parent: HTMLElement, options: ScreenOptions = {}): Promise<void> {
    const screen = new Screen(this, parent, options);
    await screen.start();
    this.screen = screen;
  }

  /**
   * Takes the size that shows the whole design area in a window: one side keeps the design size, the
   * other grows. Gives the window's pixels for one of the stage.
   */
  fit(width: number, height: number): number {
    const scale = Math.min(width / designWidth, height / designHeight);
    this.resizeTo(width / scale, height / scale);
    return scale;
  }

  /** 'vertical' turns the picture on a phone that lies on its side. */
  get screenMode(): 'none' | 'vertical' {
    return this.#screenMode;
  }

  set screenMode(value: 'none' | 'vertical') {
    this.#screenMode = value;
    this.screen?.fit();
  }

  /** Where the picture stands while it is not as large as the window. */
  get alignX(): 'left' | 'center' | 'right' {
    return this.#alignX;
  }

  set alignX(value: 'left' | 'center' | 'right') {
    this.#alignX = value;
    this.screen?.fit();
  }

  get alignY(): 'top' | 'middle' | 'bottom' {
    return this.#alignY;
  }

  set alignY(value: 'top' | 'middle' | 'bottom') {
    this.#alignY = value;
    this.screen?.fit();
  }

  fontsChanged(): void {
    fontsChanged(this);
  }
}

export const stage = new Stage();
