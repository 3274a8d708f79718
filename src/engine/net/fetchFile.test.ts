/*
 * Runs `fetchFile` on fake time against a replaced `network.fetch`. Most tests list in `attempts`
 * what each request for the file meets, while `asked` counts these requests; `other.txt` is
 * answered apart from both. Time moves only when a test advances it, so minutes of pauses pass at
 * once. The count of answers inside `fetchFile` is not reset between tests; only its growth during
 * a call matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fetchFile } from './fetchFile';
import { network } from './network';

const { fetch } = network;
const read = (response: Response) => response.text();

/** What becomes of each attempt, in order; the last one stays. */
let attempts: (() => Response)[];
let asked: number;

const offline = () => {
  throw new TypeError('Failed to fetch');
};
const status = (code: number) => () => new Response('', { status: code });
/**
 * The status is 200 and the failure comes only while the body is read. Each counts as an answer,
 * so two of them stay below the four failures after which a file is given up.
 */
const torn = () =>
  new Response(new ReadableStream({ pull: (body) => body.error(new TypeError('network error')) }));

beforeEach(() => {
  vi.useFakeTimers();
  // `Patience` listens for "online" on `window`, so an event target is enough.
  vi.stubGlobal('window', new EventTarget());
  asked = 0;
  network.fetch = async (url) => {
    if (url === 'other.txt') return new Response('');
    const answer = attempts[Math.min(asked, attempts.length - 1)]!;
    asked++;
    return answer();
  };
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  network.fetch = fetch;
});

test.each([
  ['no server answers', Array(30).fill(offline)],
  ['the file breaks off', [torn, torn]],
  ['the server is being started', Array(30).fill(status(503))],
])('a file comes after all when %s for a while', async (_, failures) => {
  attempts = [...failures, () => new Response('A')];
  const file = fetchFile('a.txt', read);
  // Thirty failures need 250 + 500 + 1000 + 2000 ms and then 26 pauses of 4000 ms, about 108
  // seconds in all.
  await vi.advanceTimersByTimeAsync(600_000);
  expect(await file).toBe('A');
});

test('it is asked for with growing pauses, and at once when the browser is online again', async () => {
  attempts = [offline];
  const file = fetchFile('a.txt', read);
  await vi.advanceTimersByTimeAsync(60_000);
  // The pauses allow 19 requests in this minute: four before 3.75 seconds, then one every 4
  // seconds.
  expect(asked).toBeLessThan(25);
  attempts = [() => new Response('A')];
  // No time is advanced after this, so only the event can end the pause.
  window.dispatchEvent(new Event('online'));
  expect(await file).toBe('A');
});

test('what a server refuses is not asked for again', async () => {
  attempts = [status(404)];
  await expect(fetchFile('a.txt', read)).rejects.toThrow('404');
  expect(asked).toBe(1);
});

test('a file that fails while others come is given up', async () => {
  attempts = [offline];
  // The expectation is attached before time moves, so the rejection has a handler when it comes.
  const failed = expect(fetchFile('a.txt', read)).rejects.toThrow('Failed to fetch');
  for (let second = 0; second < 20; second++) {
    await fetchFile('other.txt', read);
    await vi.advanceTimersByTimeAsync(1000);
  }
  await failed;
});

test('a file of which nothing more comes is asked for anew; a slow one is not', async () => {
  let slowParts = 40;
  const slow = new ReadableStream<Uint8Array>({
    async pull(body) {
      await new Promise((resolve) => setTimeout(resolve, 10_000));
      // Forty parts at 10 seconds each, and 10 more to close, take 410 seconds; no gap reaches the
      // 20 seconds that count as a stall.
      if (slowParts-- > 0) body.enqueue(Uint8Array.of(65));
      else body.close();
    },
  });
  const hanging = vi.fn();
  network.fetch = (url, init) => {
    if (url === 'slow.txt') return Promise.resolve(new Response(slow));
    if (hanging.mock.calls.length === 2) return Promise.resolve(new Response('B'));
    hanging();
    // Aborting only signals; the attempt ends because this promise rejects, as that of a real
    // fetch does.
    return new Promise((_, reject) => init!.signal!.addEventListener('abort', reject));
  };
  const file = fetchFile('slow.txt', read);
  await vi.advanceTimersByTimeAsync(420_000);
  expect(await file).toBe('A'.repeat(40));
  const other = fetchFile('dead.txt', read);
  // Looks come each second and need more than 20, so an attempt ends after 21: 21 + 0.25 + 21 +
  // 0.5 = 42.75 seconds until the third.
  await vi.advanceTimersByTimeAsync(45_000);
  expect(await other).toBe('B');
});
