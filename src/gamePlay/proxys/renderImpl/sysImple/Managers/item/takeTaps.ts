import type { PointerInfo, Sprite } from '#engine';

/** What has a deed of its own, and whether there is something to do now. */
const takers = new WeakMap<Sprite, () => boolean>();

/**
 * A tap on the control does something, wherever it falls: icons of items in it leave it alone. While
 * `wants` says no, they tell about their items as everywhere else.
 */
export function takeTaps(
  control: Sprite,
  act: (tap: PointerInfo) => void,
  wants: () => boolean = () => true,
): void {
  takers.set(control, wants);
  control.on('click', control, (tap: PointerInfo) => {
    if (wants()) act(tap);
  });
}

/** Whether something around an icon waits for this tap. */
export function isTaken({ chain }: PointerInfo): boolean {
  return chain.some((node) => takers.get(node)?.());
}
