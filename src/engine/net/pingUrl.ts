import { network } from './network';

/** Calls an address once, past all caches; what comes of it does not matter. */
export async function pingUrl(url: string): Promise<void> {
  try {
    await network.fetch(url, { cache: 'no-store', mode: 'no-cors' });
  } catch {
    // Nobody waits for the answer.
  }
}
