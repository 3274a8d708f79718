import { Sprite } from '#engine';
import { EditorImg } from './EditorImg';

/** An icon that is cut to a circle, as portraits are. */
export class RoundImg extends EditorImg {
  override setUp(): void {
    super.setUp();
    this.mask = new Sprite();
    this.on('resize', this, this.cut);
  }

  private cut(): void {
    const { width, height } = this;
    const radius = Math.min(width, height) / 2;
    this.mask!.drawing.clear().circle(width / 2, height / 2, radius, '#ffffff');
  }
}
