/** The room of a page of the recharge window. */
export const rechargePage = { width: 698, height: 876 } as const;

/** Props of a button with more than a text on it; `x` and `y` place its middle. */
export const buyButton = {
  skin: 'ui/baseUI/sbtn_orange.png',
  anchorX: 0.5,
  anchorY: 0.5,
  width: 184,
  height: 64,
  labelSize: 26,
  labelStroke: 4,
  labelY: -3,
} as const;
