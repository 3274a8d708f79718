/** Where a skill effect is drawn. */
export class LayerType {
  /** The low effect layer. */
  static readonly UNDER_MODEL = 0;

  /** Attached to the unit's model, at its feet. */
  static readonly ON_MODEL_FOOT = 1;

  /** The unit's model itself. */
  static readonly ON_MODEL_HEAD = 2;

  /** The high effect layer. */
  static readonly ABOVE_ALL = 3;
}
