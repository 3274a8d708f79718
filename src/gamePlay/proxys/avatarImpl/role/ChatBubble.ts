/*
 * A speech bubble that fits its height to the text, pops up from its middle and destroys itself
 * after the reading time.
 */
import { Label, Sprite, timer, tweener } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';

const bubbleWidth = 229;

/** How long the last words can be read. */
const readTime = 3000;

/** What a role of the map says. */
export class ChatBubble extends Sprite {
  private readonly ground = this.addChild(new IconApe('bg_qipao.png', true, false));
  private readonly words = this.addChild(new Label());

  constructor() {
    super();
    this.input = 'off';
    this.ground.sizeGrid = '19,23,31,71,0';
    this.words.width = bubbleWidth;
    this.words.wordWrap = true;
    this.words.color = HTMLColor.NORMAL_WHITE;
    this.words.padding = '10,14,0,12';
  }

  /** `headHeight` is that of the speaker. */
  say(text: string, headHeight: number): void {
    this.words.text = text;
    // Read after the text is set, with the wrap width from the constructor; a text 40 high makes a
    // bubble of 65.
    const height = this.words.textHeight + 25;
    this.size(bubbleWidth, height);
    this.ground.size(bubbleWidth, height);
    this.pivotX = bubbleWidth / 2;
    this.pivotY = height / 2;
    // Half the height is taken off because the pivot is in the middle, so the lower edge stays at
    // 150 - `headHeight` for any length of text.
    this.pos(0, 150 - headHeight - height / 2).scale(0).alpha = 0.5;
    tweener.to(this, { scaleX: 1, scaleY: 1, alpha: 1 }, 200, { replace: true });
    timer.once(readTime, this, this.destroy);
  }
}
