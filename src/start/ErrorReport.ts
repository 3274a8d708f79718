import { page } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { SimAPI } from '#src/simAPI/SimAPI';
import { wellFormed } from '#src/simAPI/wellFormed';
import { GameArgs } from '#src/vemo/tools/GameArgs';

const lineStyle = `position: fixed; inset: auto 0 0 0; z-index: 999; padding: 6px 12px;
  overflow: hidden; text-overflow: ellipsis; white-space: nowrap; cursor: pointer; user-select: none;
  background: rgb(58 16 13 / 85%); color: #fbefd2; font: 14px SIMKAI, sans-serif`;

/** A run that has brought so many different errors brings no news. */
const most = 100;

/**
 * What becomes of the errors that nobody caught: each goes to the server when the boot settings
 * name an address for them, otherwise into a line at the foot of the page. An error that comes
 * back, perhaps in every frame, from elsewhere or with other numbers, counts once.
 */
export class ErrorReport {
  private readonly known = new Set<string>();
  private line: HTMLElement | null = null;

  install(): void {
    page.catchErrors((error) => this.report(error));
  }

  report(error: unknown): void {
    try {
      const { message, stack } = textsOf(error);
      if (this.isKnown(message, stack)) return;
      const url = GameArgs.errorLogURL;
      if (url) this.send(url, `${message}\n${stack || message}`);
      else this.show(message);
    } catch {
      // Whoever reports an error must not get another one for it.
    }
  }

  private isKnown(message: string, stack: string): boolean {
    const place = stack.split('\n').find((line) => /:\d+:\d+\)?$/.test(line)) ?? '';
    const key = message.replace(/\d+/g, '0') + place;
    if (this.known.has(key) || this.known.size >= most) return true;
    this.known.add(key);
    return false;
  }

  private send(url: string, text: string): void {
    const info = encodeURIComponent(wellFormed(`${LoginInfo.loginRole}--->${text}`));
    SimAPI.sendURLRequest(`${url}?errorInfo=${info}`, null, 'text');
  }

  /** Only the latest error stands there; a click takes it away. */
  private show(message: string): void {
    if (!page.window) return;
    this.line ??= this.makeLine();
    this.line.textContent = message;
    document.body.append(this.line);
  }

  private makeLine(): HTMLElement {
    const line = document.createElement('div');
    line.style.cssText = lineStyle;
    line.onclick = () => line.remove();
    return line;
  }
}

function textsOf(error: unknown): { message: string; stack: string } {
  if (!(error instanceof Error)) return { message: String(error), stack: '' };
  return { message: String(error.message), stack: String(error.stack ?? '') };
}
