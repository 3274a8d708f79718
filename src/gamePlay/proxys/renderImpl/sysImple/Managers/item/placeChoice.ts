import type { Picture, Sprite } from '#engine';

/** Place and height of the list below what is in the place now, and without that. */
const belowCurrent = { y: 236, height: 598 };
const alone = { y: 76, height: 758 };

interface ChoiceView {
  boxEquip: Sprite;
  listBag: Sprite & { array: readonly unknown[] | null; scrollTo(index: number): void };
  imgNothing: Picture;
}

/** Lays a filled window for choosing runes or gems out, below the one that is to be replaced. */
export function placeChoice({ boxEquip, listBag, imgNothing }: ChoiceView, current: boolean): void {
  boxEquip.visible = current;
  Object.assign(listBag, current ? belowCurrent : alone);
  listBag.scrollTo(0);
  imgNothing.visible = !listBag.array?.length;
}
