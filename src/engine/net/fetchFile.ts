import { network } from './network';
import { Patience } from './Patience';
import { unlessStalled } from './unlessStalled';

/** A file that fails so often while others come is one that cannot be had. */
const mostAlone = 4;

/** What is answered in the place of a server that is just being started. */
const unavailable = [502, 503, 504];

/** What a server has said no to: asking again would bring nothing else. */
class Refusal extends Error {}

export interface FileOptions {
  signal?: AbortSignal;
  cache?: RequestCache;
  /** Gets each pause between two attempts. */
  resting?: (pause: Promise<void>) => void;
}

/** How many answers of servers have come, to whatever was asked. */
let answers = 0;

/**
 * Brings a file that the client needs, whole. While no server answers it asks again, with growing
 * pauses, and at once when the browser is online again; also where a connection has died without a word.
 * It fails with what a server refuses.
 */
export async function fetchFile<R>(
  url: string,
  read: (response: Response) => Promise<R>,
  { signal, cache, resting }: FileOptions = {},
): Promise<R> {
  const patience = new Patience();
  let seen = answers;
  let alone = 0;
  for (;;) {
    try {
      return await unlessStalled(async (attempt, watched) => {
        const response = await network.fetch(url, { signal: attempt, cache });
        if (!unavailable.includes(response.status)) answers++;
        checkStatus(response);
        return read(watched(response));
      }, signal);
    } catch (error) {
      if (answers > seen) alone++;
      if (error instanceof Refusal || signal?.aborted || alone === mostAlone) throw error;
    }
    seen = answers;
    const rest = patience.rest();
    resting?.(rest);
    await rest;
  }
}

/** A server that is just being started fails too, but the file may still be there. */
function checkStatus({ ok, status }: Response): void {
  if (ok) return;
  const reason = `HTTP status ${status}`;
  throw status < 500 ? new Refusal(reason) : new Error(reason);
}
