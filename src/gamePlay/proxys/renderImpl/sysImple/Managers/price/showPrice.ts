import type { Label, Picture } from '#engine';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { showIcon } from '../item/showIcon';
import { followOwned } from './followOwned';
import type { Price } from './Price';

export interface PriceLook {
  /** Leaves out what the player has. */
  onlyNeeded?: boolean;
  /** The colour while the player has enough, in the place of the layout's. */
  enough?: string;
  /** The colour while the player has too little. */
  lacking?: string;
  /** The text where nothing is for sale. */
  none?: string;
}

/** The colours that layouts give to the labels of prices. */
const ownColors = new WeakMap<Label, string>();

/**
 * Shows a price on the controls of a window, and follows what the player has. The text keeps the
 * colour of its layout while that is enough.
 */
export function showPrice(
  price: Price | null | undefined,
  label: Label,
  icon?: Picture,
  { onlyNeeded = false, enough, lacking = textColor.badLight, none = '' }: PriceLook = {},
): void {
  const own = ownColors.get(label) ?? label.color;
  ownColors.set(label, own);
  if (icon) showIcon(icon, price?.icon);
  followOwned(label, () => {
    label.text = (onlyNeeded ? price?.needed : price?.text) ?? none;
    label.color = price && !price.enough ? lacking : (enough ?? own);
  });
}
