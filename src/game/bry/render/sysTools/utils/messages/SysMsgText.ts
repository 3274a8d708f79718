/*
 * Takes a message from a pool of its own, overwrites the text and colour left from its last use,
 * and then fits it to the label.
 */
import { Label, pool } from '#engine';
import { SysMsg } from './SysMsg';

const poolName = 'sysMsgText';

/** A floating message in one colour. */
export class SysMsgText extends SysMsg {
  private readonly label = this.addChild(new Label());

  static take(text: string, color: string): SysMsgText {
    const message = pool.take(poolName, () => new SysMsgText(poolName));
    message.label.text = text;
    message.label.color = color;
    message.fitTo(message.label);
    return message;
  }
}
