/*
 * Takes a message from the pool, sets its base colour, fills its rich label with the markup and
 * then fits the message to that label, so a reused one shows its new content.
 */
import { pool, RichLabel } from '#engine';
import { HTMLColor } from '../HTMLColor';
import { SysMsg } from './SysMsg';

const poolName = 'sysMsgHtml';

/** A floating message in several colours. */
export class SysMsgHtml extends SysMsg {
  private readonly label = this.addChild(new RichLabel());

  static take(markup: string, isGain = false): SysMsgHtml {
    const message = pool.take(poolName, () => new SysMsgHtml(poolName));
    message.isGain = isGain;
    message.label.style.color = HTMLColor.SYS_TIP;
    message.label.innerHTML = markup;
    message.fitTo(message.label);
    return message;
  }
}
