import { setErrorSink } from '../core/errors';
import { network } from '../net/network';
import { AlertBox } from './AlertBox';

/** The hosting page. Without one (in Node.js) the address is empty and nothing is shown. */
export class PageFacade {
  /** Tests put a record of their own in its place. */
  window: Window | null = typeof window === 'undefined' ? null : window;

  private readonly alerts = new AlertBox();
  private hiddenFrame: HTMLIFrameElement | null = null;

  get address(): string {
    return this.window?.location.href ?? '';
  }

  /** The query part of the address with its leading "?", or an empty text. */
  get query(): string {
    return this.window?.location.search ?? '';
  }

  /** The address of the picture that the page shows before the program does; null without one. */
  get picture(): string | null {
    const link = this.window?.document.querySelector<HTMLLinkElement>('link[as=image]');
    return link?.href ?? null;
  }

  /** Whether the browser knows that there is no network. */
  get isOffline(): boolean {
    return this.window?.navigator.onLine === false;
  }

  /** Whether the server has another program for this page by now: files of this one may be gone. */
  async isOutdated(): Promise<boolean> {
    if (!this.window) return false;
    try {
      const latest = await network.fetch(this.address, { cache: 'no-store' });
      if (!latest.ok) return false;
      const own = programOf(this.window.document);
      const parser = new DOMParser();
      const named = programOf(parser.parseFromString(await latest.text(), 'text/html'));
      return named.some((script) => !own.includes(script));
    } catch {
      return false;
    }
  }

  reload(): void {
    this.window?.location.reload();
  }

  /** Opens another page; addresses other than http and https are ignored. */
  openUrl(url: string): void {
    if (isWeb(url)) this.window?.open(url, '_blank', 'noopener');
  }

  /** The same in a small window of its own: in the middle of the screen, or all over it. */
  openWindow(url: string, title: string, size: { width: number; height: number } | null): void {
    if (!this.window || !isWeb(url)) return;
    const { width, height } = size ?? this.window.screen;
    const left = (this.window.screen.width - width) / 2;
    const top = (this.window.screen.height - height) / 2;
    const place = `popup,noopener,width=${width},height=${height},left=${left},top=${top}`;
    this.window.open(url, title, place);
  }

  /** Loads another page out of sight; there is one place for all of them. */
  loadHidden(url: string): void {
    if (!this.window || !isWeb(url)) return;
    const { document } = this.window;
    this.hiddenFrame ??= document.body.appendChild(
      Object.assign(document.createElement('iframe'), { name: 'tmp_frame', hidden: true }),
    );
    this.hiddenFrame.src = url;
  }

  /** Only a parent page of the given origin receives the message. */
  postToParent(message: unknown, origin: string): void {
    this.window?.parent.postMessage(message, origin);
  }

  /** Shows a message; the client runs on while it stands. */
  alert(text: string, closed?: () => void): void {
    if (typeof document === 'undefined') console.error(text);
    else this.alerts.show(text, closed);
  }

  /** Takes a message away that is not true any more. */
  withdrawAlert(text: string): void {
    this.alerts.withdraw(text);
  }

  /** Hands every exception that nobody caught to one function, beside the console. */
  catchErrors(handler: (error: unknown) => void): void {
    setErrorSink((error) => {
      console.error(error);
      handler(error);
    });
    this.window?.addEventListener('error', ({ error }) => error && handler(error));
    this.window?.addEventListener('unhandledrejection', ({ reason }) => reason && handler(reason));
  }
}

function programOf(document: Document): (string | null)[] {
  const scripts = document.querySelectorAll('script[type=module][src]');
  return Array.from(scripts, (script) => script.getAttribute('src'));
}

const isWeb = (url: string) => /^https?:\/\//i.test(url);

export const page = new PageFacade();
