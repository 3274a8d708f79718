/** Kinds of combining. */
export class CombineType {
  static readonly JEWEL = 0;
}
