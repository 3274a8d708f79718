import { guarded } from '../core/errors';

const shadeStyle = `position: fixed; inset: 0; z-index: 1000; display: flex; align-items: center;
  justify-content: center; background: rgb(0 0 0 / 55%); font: 18px SIMKAI, serif`;
const boxStyle = `box-sizing: border-box; width: min(84vw, 440px); max-height: 80vh; overflow: auto;
  padding: 24px 24px 20px; border: 2px solid #9a7440; border-radius: 10px; background: #f3e6c8;
  color: #3f2a1e; text-align: center; box-shadow: 0 8px 30px rgb(0 0 0 / 50%)`;
const textStyle = 'margin: 0 0 20px; white-space: pre-wrap; overflow-wrap: anywhere';
const buttonStyle = `padding: 8px 36px; border: 1px solid #6b2b1c; border-radius: 6px;
  background: #a3402a; color: #fff2d8; font: inherit; cursor: pointer`;

interface ShownText {
  shade: HTMLElement;
  /** What is to run when the player has closed it. */
  waiting: (() => void)[];
}

/**
 * A message over the whole page that waits for the player but stops nothing else. A text that is
 * already shown is not shown a second time.
 */
export class AlertBox {
  private readonly shown = new Map<string, ShownText>();

  show(text: string, closed?: () => void): void {
    if (!this.shown.has(text)) this.open(text);
    if (closed) this.shown.get(text)?.waiting.push(closed);
  }

  /** Takes away what is not true any more; nobody is told. */
  withdraw(text: string): void {
    this.shown.get(text)?.shade.remove();
    this.shown.delete(text);
  }

  private open(text: string): void {
    const shade = make('div', shadeStyle);
    this.shown.set(text, { shade, waiting: [] });
    const box = make('div', boxStyle);
    const button = make('button', buttonStyle, '确 定');
    button.onclick = () => this.close(text);
    box.append(make('p', textStyle, text), button);
    shade.append(box);
    document.body.append(shade);
    button.focus();
  }

  private close(text: string): void {
    const { waiting } = this.shown.get(text)!;
    this.withdraw(text);
    for (const run of waiting) guarded(run);
  }
}

function make(tag: string, style: string, text = ''): HTMLElement {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.textContent = text;
  return element;
}
