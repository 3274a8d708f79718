import { guarded } from '../core/errors';

const shadeStyle = `position: fixed; inset: 0; z-index: 1000; display: flex; align-items: center;
  justify-content: center; background: rgb(0 0 0 / 55%); font: 18px SIMKAI, serif`;
const boxStyle = `box-sizing: border-box; width: min(84vw, 440px); max-height: 80vh; overflow: auto;
  padding: 24px 24px 20px; border: 2px solid #9a7440; border-radius: 10px; background: #f3e6c8;
  color: #3f2a1e; text-align: center; box-shadow: 0 8px 30px rgb(0 0 0 / 50%)`;
const textStyle = 'margin: 0 0 20px; white-space: pre-wrap; overflow-wrap: anywhere';
const buttonStyle = `padding: 8px 36px; border: 1px solid #6b2b1c; border-radius: 6px;
  background: #a3402a; color: #fff2d8; font: inherit; cursor: pointer`;

/**
 * A message over the whole page that waits for the player but stops nothing else. A text that is
 * already shown is not shown a second time.
 */
export class AlertBox {
  /** What is to run when the box of each shown text is closed. */
  private readonly shown = new Map<string, (() => void)[]>();

  show(text: string, closed?: () => void): void {
    const waiting = this.shown.get(text);
    if (!waiting) this.open(text);
    if (closed) this.shown.get(text)?.push(closed);
  }

  private open(text: string): void {
    this.shown.set(text, []);
    const shade = make('div', shadeStyle);
    const box = make('div', boxStyle);
    const button = make('button', buttonStyle, '确 定');
    button.onclick = () => this.close(text, shade);
    box.append(make('p', textStyle, text), button);
    shade.append(box);
    document.body.append(shade);
    button.focus();
  }

  private close(text: string, shade: HTMLElement): void {
    shade.remove();
    const closed = this.shown.get(text) ?? [];
    this.shown.delete(text);
    for (const run of closed) guarded(run);
  }
}

function make(tag: string, style: string, text = ''): HTMLElement {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.textContent = text;
  return element;
}
