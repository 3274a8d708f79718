/** One cell of a path search. */
export class Node {
  /** Cost of the way from the start, and the least that the rest can cost. */
  G = 0;
  H = 100_000;

  constructor(
    readonly coordX: number,
    readonly coordY: number,
    /** The number of the cell. */
    readonly index: number,
    readonly parent: Node | null,
  ) {}

  get F(): number {
    return this.G + this.H;
  }
}
