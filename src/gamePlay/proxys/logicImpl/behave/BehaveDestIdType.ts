/** What the target id of a behaviour names. */
export class BehaveDestIdType {
  /** The temporary id of a creature on the map. */
  static readonly TEMP = 0;

  /** A template id. */
  static readonly TEMPLATE = 1;
}
