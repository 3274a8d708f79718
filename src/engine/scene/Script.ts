import type { Sprite } from '../display/Sprite';
import type { PointerInfo } from '../input/PointerInfo';

/** The components of each node, in the order of adding. */
const components = new WeakMap<Sprite, Script[]>();

/** Behaviour that a layout adds to a node, whatever the node's class is. */
export class Script {
  owner!: Sprite;

  /** The first component of this class on a node. */
  static of<T extends Script>(this: new () => T, node: Sprite): T | null {
    const found = components.get(node)?.find((script) => script instanceof this);
    return (found as T | undefined) ?? null;
  }

  /** Ties the component to its node; its stored values are in place by then. */
  attach(owner: Sprite): void {
    this.owner = owner;
    const own = components.get(owner);
    if (own) own.push(this);
    else components.set(owner, [this]);
    this.onAwake();
    owner.on('display', this, this.onEnable).on('undisplay', this, this.onDisable);
    // A listener for presses makes a node take input, so only components with a hook get one.
    if (this.onClick !== Script.prototype.onClick) owner.on('click', this, this.onClick);
    if (owner.stage) this.onEnable();
  }

  /** Runs once, when the component has been added. */
  protected onAwake(): void {}

  /** Runs when the node enters the displayed tree. */
  protected onEnable(): void {}

  /** Runs when the node leaves the displayed tree. */
  protected onDisable(): void {}

  protected onClick(_info: PointerInfo): void {}
}
