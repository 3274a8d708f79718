import type { BmpFontLabel } from '../display/BmpFontLabel';

/**
 * The classes that layouts name, as far as they have no builder of their own. The game adds its
 * classes, so that a layout knows their types without importing them.
 */
export interface ControlClasses {
  BmpFontLabel: typeof BmpFontLabel;
}
