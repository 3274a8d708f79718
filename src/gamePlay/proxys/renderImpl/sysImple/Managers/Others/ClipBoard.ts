import { clipboard } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';

/** Copies texts for other programs and tells the player. */
export class ClipBoard {
  private static me: ClipBoard | null = null;

  private text = '';

  static getMe(): ClipBoard {
    ClipBoard.me ??= new ClipBoard();
    return ClipBoard.me;
  }

  /** What was copied last. */
  get Text(): string {
    return this.text;
  }

  /** Call it inside the player's tap: browsers ask for that. */
  async copy(str: string): Promise<void> {
    this.text = str;
    const copied = await clipboard.write(str);
    SendMsgTools.message(copied ? '已复制' : '浏览器无法适配，复制失败');
  }
}
