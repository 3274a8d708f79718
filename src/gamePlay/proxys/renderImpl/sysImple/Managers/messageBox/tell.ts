import { MessageBox } from './MessageBox';

/** Tells the player something in a box with one button, whose tap runs `then`. */
export function tell(text: string, then: (() => void) | null = null): void {
  MessageBox.showMsg(text, then, { noCancel: true });
}
