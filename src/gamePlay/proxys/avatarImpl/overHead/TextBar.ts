import { Label, pool, Sprite } from '#engine';

const poolName = 'TextBar';

/** One line of text over a head; its middle stands on the zero point. */
export class TextBar extends Sprite {
  readonly text = this.addChild(pool.take(poolName, () => new Label()));

  constructor() {
    super();
    this.anchorX = 0.5;
    this.text.fontSize = 14;
    this.text.stroke = 2;
    this.changeColor('#fefffe');
  }

  changeText(text: string): void {
    this.text.text = text;
  }

  changeColor(color: string): void {
    this.text.color = color;
  }

  override destroy(children = true): void {
    if (!this.destroyed) pool.give(poolName, this.text);
    super.destroy(children);
  }
}
