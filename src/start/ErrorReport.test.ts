/*
 * Feeds errors to a fresh report and reads the requests back from a replaced network call. The
 * boot settings name a log address, so errors are sent and not shown on the page.
 */
import { expect, test, vi } from 'vitest';
import { network } from '#engine';
import { ErrorReport } from './ErrorReport';

const fetch = vi.spyOn(network, 'fetch').mockResolvedValue(new Response(''));
globalThis.gameArgs = { dataHost: 'http://h/', errorLogPath: 'log.php' };

/** The errors that reach the server. */
function sent(errors: readonly unknown[]): string[] {
  fetch.mockClear();
  // Known errors are kept in the instance, so each call has to start with a new one.
  const report = new ErrorReport();
  for (const error of errors) report.report(error);
  return fetch.mock.calls.map(([url]) => decodeURIComponent(url));
}

/** Fails under so many calls. */
function fail(depth: number): Error {
  // The error is always made at depth 0, so message and place stay the same while the stack grows
  // with the depth.
  return depth > 0 ? fail(depth - 1) : new TypeError(`坏了 & more ${depth}`);
}

test('an error that comes back is reported once, wherever it comes from', () => {
  const errors = Array.from({ length: 500 }, (_, index) => fail(index % 7));
  const addresses = sent([...errors, 'another']);
  expect(addresses).toHaveLength(2);
  expect(addresses[0]).toMatch(
    /^http:\/\/h\/log\.php\?errorInfo=玩家未起名--->坏了 & more 0\n.*at fail/s,
  );
});

// Each run of digits counts as 0, so the messages ending in 17 and 499 share one key.
test('an error that says another number each time is reported once', () => {
  const errors = Array.from({ length: 500 }, (_, index) => new Error(`数据帧长度错误：${index}`));
  expect(sent(errors)).toHaveLength(1);
});

// A lone surrogate would make `encodeURIComponent` throw, so it is replaced before sending.
// `String` throws on an object without a prototype, and the report swallows that: 0 requests.
test.each([
  ['half a character', new Error('\ud800'), 1],
  ['an object without a text', Object.create(null), 0],
  ['a symbol', Symbol('x'), 1],
])('%s as an error makes no other one', (_name, error, count) => {
  expect(sent([error])).toHaveLength(count);
});
