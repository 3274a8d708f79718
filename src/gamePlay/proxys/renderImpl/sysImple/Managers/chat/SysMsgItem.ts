/*
 * Draws a chat line of the game itself, with a picture below the words and a height that follows
 * them.
 */
import type { Picture, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ChatItem } from './ChatItem';
import type { ChatLine } from './ChatLine';

/** Room behind the words, and between two lines. */
const gap = 15;

/** What the game itself says. */
export class SysMsgItem extends Cell<ChatLine, { imgLine: Picture; msg: RichLabel }> {
  override built(): void {
    super.built();
    this.controls.msg.on('link', null, ChatItem.linkClick);
  }

  protected override showRecord(line: ChatLine): void {
    const { imgLine, msg } = this.controls;
    msg.innerHTML = line.szChatMsg;
    // Measured after the text is set: y 10 and content 40 put the picture at 65, the height at 80.
    const end = msg.y + msg.contentHeight + gap;
    imgLine.y = end;
    this.height = end + gap;
  }
}
