import { type Fortune, fortuneOf } from '../shared/Fortune';

type Item = netData.pbDivineTempPackItem;

/** Where divined fortunes wait until they are taken into the bag. */
export class DivinePack {
  static readonly MAX_SIZE = 10;

  private readonly places = new Map<number, Fortune>();

  /** By their places; the number of each fortune is its place. */
  get fortunes(): Fortune[] {
    return [...this.places.values()].sort((a, b) => a.data.onlyId - b.data.onlyId);
  }

  get full(): boolean {
    return this.places.size >= DivinePack.MAX_SIZE;
  }

  at(pos: number): Fortune | undefined {
    return this.places.get(pos);
  }

  fill(items: readonly Item[]): void {
    this.places.clear();
    this.put(items);
  }

  put(items: readonly Item[]): void {
    for (const { pos, baseid } of items) {
      const fortune = fortuneOf({ baseId: baseid, level: 1, expVal: 0, onlyId: pos, cellIndex: 0 });
      if (fortune) this.places.set(pos, fortune);
    }
  }

  take(items: readonly Item[]): void {
    for (const { pos } of items) this.places.delete(pos);
  }
}
