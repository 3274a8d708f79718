import { TextBar } from './TextBar';

/** The name over a head. */
export class NameBar extends TextBar {
  /** A name is never taken away. */
  override changeText(text: string): void {
    if (text !== '') super.changeText(text);
  }
}
