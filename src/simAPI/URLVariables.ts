import { page } from '#engine';
import { wellFormed } from './wellFormed';

/** The values of a query text, as fields under their names. */
export class URLVariables {
  [name: string]: string | undefined;

  /** The text has no leading "?"; of a value with "=" in it only the first piece counts. */
  constructor(text: string) {
    for (const pair of text.split('&')) {
      const [name, value = ''] = pair.split('=');
      if (name) this[name] = decode(value);
    }
  }

  /** The raw value of the first pair of that name in the page's own query. */
  static getQueryString(name: string): string {
    const pairs = page.query.replace('?', '').split('&');
    const pair = pairs.map((one) => one.split('=')).find(([key]) => key === name);
    return pair?.[1] ?? '';
  }
}

/** Gives one character for each coded byte: signatures are made over exactly this form. */
function decode(text: string): string {
  const decoded = text.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide: string, byte: string) =>
    String.fromCharCode(Number.parseInt(wide ?? byte, 16)),
  );
  return wellFormed(decoded);
}
