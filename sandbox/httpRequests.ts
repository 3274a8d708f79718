import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { hostname } from 'node:os';

/** No client posts more than a fraction of it. */
const longestBody = 1 << 16;

/**
 * Whether a request names this machine as it is named here. Any page in the internet can give its own
 * name this machine's address; under that name it could read all that the server answers.
 */
export function isForHere({ headers: { host = '' } }: IncomingMessage): boolean {
  const name = host.replace(/:\d+$/, '').replace(/^\[(.*)\]$/, '$1');
  return isIP(name) !== 0 || ['localhost', hostname().toLowerCase()].includes(name.toLowerCase());
}

/** What browsers say of requests by the page itself, and by whoever types an address. */
const own = ['same-origin', 'none'];

/** Any page in the browser can ask this machine for something; only clients without a page name none. */
export function isOwnPage({ headers }: IncomingMessage): boolean {
  const { origin, host, 'sec-fetch-site': site } = headers;
  const isOwn = origin === undefined || origin === `http://${host}`;
  return isOwn && (site === undefined || own.includes(String(site)));
}

/** The file that is asked for, without the slash in front. */
export function fileOf({ url = '' }: IncomingMessage): string {
  const path = url.replace(/\?.*/s, '').replace(/^\/+/, '');
  try {
    return decodeURIComponent(path);
  } catch {
    // No file has such a name.
    return path;
  }
}

/** What a JSON body says. One that is no object, or that lacks one of these texts, cannot be read. */
export function fieldsOf<T extends object>(body: string, ...texts: (keyof T)[]): T {
  const fields = JSON.parse(body) as T | null;
  const isWhole =
    fields instanceof Object && texts.every((name) => typeof fields[name] === 'string');
  if (!isWhole) throw new SyntaxError('This body lacks what was to be in it');
  return fields;
}

/** Null for one that is too long. */
export async function bodyOf(request: IncomingMessage): Promise<string | null> {
  const parts: Buffer[] = [];
  let length = 0;
  // The connection stays, for the answer.
  for await (const part of request.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    length += part.length;
    if (length > longestBody) return null;
    parts.push(part);
  }
  return Buffer.concat(parts).toString();
}
