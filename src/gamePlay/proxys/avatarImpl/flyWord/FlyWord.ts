import { BmpFontLabel, pool, Sprite } from '#engine';

const poolName = 'FlyWord';
const labelWidth = 100;

/** A number or mark that shows for a moment over a role. Whoever makes one adds it to a layer. */
export abstract class FlyWord extends Sprite {
  /** The words in flight. */
  private static readonly fwList = new Set<FlyWord>();

  private readonly text = this.addChild(pool.take(poolName, () => new BmpFontLabel()));

  constructor(text: string, font: string) {
    super();
    this.text.font = font;
    this.text.width = labelWidth;
    this.text.align = 'center';
    this.text.x = -labelWidth / 2;
    this.text.text = text;
    FlyWord.fwList.add(this);
  }

  static clearAll(): void {
    for (const word of FlyWord.fwList) word.dispose();
  }

  dispose(): void {
    this.destroy();
  }

  override destroy(children = true): void {
    if (!this.destroyed) pool.give(poolName, this.text);
    FlyWord.fwList.delete(this);
    super.destroy(children);
  }
}
