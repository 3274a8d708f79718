import { page } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { SimAPI } from '#src/simAPI/SimAPI';
import { GameArgs } from '#src/vemo/tools/GameArgs';

const lineStyle = `position: fixed; inset: auto 0 0 0; z-index: 999; padding: 6px 12px;
  overflow: hidden; text-overflow: ellipsis; white-space: nowrap; cursor: pointer;
  background: rgb(58 16 13 / 85%); color: #fbefd2; font: 14px SIMKAI, sans-serif`;

/**
 * What becomes of the errors that nobody caught: each goes to the server when the boot settings
 * name an address for them, otherwise into a line at the foot of the page. An error that comes
 * back, perhaps in every frame, counts once.
 */
export class ErrorReport {
  private readonly known = new Set<string>();
  private line: HTMLElement | null = null;

  install(): void {
    page.catchErrors((error) => this.report(error));
  }

  report(error: unknown): void {
    const { message, stack } =
      error instanceof Error ? error : { message: String(error), stack: '' };
    const text = `${message}\n${stack || error}`;
    if (this.known.has(text)) return;
    this.known.add(text);
    const url = GameArgs.errorLogURL;
    if (url) this.send(url, text);
    else this.show(message);
  }

  private send(url: string, text: string): void {
    const info = encodeURIComponent(`${LoginInfo.loginRole}--->${text}`);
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
