import { clock, combatTimer, HttpRequest, page, type Timer } from '#engine';
import { SortOpts } from './SortOpts';

/** Small services of the platform that every layer uses. */
export class SimAPI {
  /** Battles set its scale: everything that follows their speed and pauses is timed on it. */
  static readonly combatTimer: Timer = combatTimer;

  static setTimeout<A extends unknown[]>(
    closure: (...args: A) => void,
    delay: number,
    ...args: A
  ): number {
    return Number(globalThis.setTimeout(closure, delay, ...args));
  }

  static clearTimeout(id: number): void {
    globalThis.clearTimeout(id);
  }

  static setInterval<A extends unknown[]>(
    closure: (...args: A) => void,
    delay: number,
    ...args: A
  ): number {
    return Number(globalThis.setInterval(closure, delay, ...args));
  }

  static clearInterval(id: number): void {
    globalThis.clearInterval(id);
  }

  /**
   * Sends one request. With "get" the members of `args` become the query, so that the address
   * always ends in "?" or "&"; with any other method `args` is the body.
   */
  static sendURLRequest(
    url: string,
    args: Readonly<Record<string, unknown>> | string | null = null,
    responseType = 'json',
    callBack?: (answer: never) => void,
    error?: (message: string) => void,
    method = 'get',
  ): void {
    const request = new HttpRequest();
    if (callBack) request.on('complete', null, callBack);
    if (error) request.on('error', null, error);
    const type = responseType === 'json' ? 'json' : 'text';
    if (method === 'get')
      request.send(`${url}${url.includes('?') ? '&' : '?'}${queryOf(args)}`, { type });
    else request.send(url, { method: 'POST', body: args as string, type });
  }

  /** The engine's time in milliseconds. */
  static getTimer(): number {
    return clock.now;
  }

  /** Sorts records in place by one of their fields. */
  static sortOn<T extends object>(records: T[], field: keyof T, options: number): void {
    const sign = options & SortOpts.DESCENDING ? -1 : 1;
    const compare = options & SortOpts.NUMERIC ? compareNumbers : compareTexts;
    records.sort((a, b) => sign * compare(a[field], b[field]));
  }

  static navigateToURL(url: string): void {
    page.openUrl(url);
  }
}

function queryOf(args: Readonly<Record<string, unknown>> | string | null): string {
  return Object.entries(args ?? {})
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}&`)
    .join('');
}

function compareNumbers(a: unknown, b: unknown): number {
  return Number(a) - Number(b);
}

function compareTexts(a: unknown, b: unknown): number {
  const left = String(a);
  const right = String(b);
  return left === right ? 0 : left < right ? -1 : 1;
}
