import { create, HBox, RichLabel } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

/** Between the mark and the text. */
const gap = 11;

/** A line of rich text behind a mark; made by code, not by layouts. */
export class HeadedDescSec extends HBox {
  readonly text = new RichLabel();
  private readonly head: IconApe | null;

  constructor(
    content: string,
    headImage = 'star.png',
    textWidth = 450,
    private readonly lineHeight = 30,
  ) {
    super();
    this.text.width = textWidth;
    this.text.style = { lineHeight };
    this.text.innerHTML = content;
    this.head = headImage ? create(IconApe, headImage, true) : null;
  }

  override setUp(): void {
    super.setUp();
    this.space = gap;
    if (this.head) this.addChild(this.head).on('loaded', this, this.placeHead);
    this.addChild(this.text);
  }

  /** In the middle of the first line. */
  private placeHead(): void {
    this.head!.y = (this.lineHeight - this.head!.height) / 2;
  }
}
