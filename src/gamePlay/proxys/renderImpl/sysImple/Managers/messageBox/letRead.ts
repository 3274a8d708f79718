import { type Button, timer } from '#engine';

/** Nobody reads a question about money in less time. */
const readingTime = 500;

/** A button takes taps only when what it confirms could be read. */
export function letRead(button: Button): void {
  button.input = 'off';
  timer.once(readingTime, button, wake);
}

function wake(this: Button): void {
  this.input = 'auto';
}
