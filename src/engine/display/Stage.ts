import { PointerInput } from '../input/PointerInput';
import { Sprite } from './Sprite';

export const designWidth = 750;
export const designHeight = 1334;

/**
 * The root of the displayed tree.
 *
 * Events: 'resize', 'focus', 'blur', 'visibility', 'keyDown' and 'keyUp' with a `KeyInfo`, and
 * every pointer event that travels up to it.
 */
export class Stage extends Sprite {
  readonly pointer: PointerInput;

  constructor() {
    super();
    this.name = 'stage';
    this.stage = this;
    this.pointer = new PointerInput(this);
    this.resizeTo(designWidth, designHeight);
  }
}

export const stage = new Stage();
