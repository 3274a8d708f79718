/*
 * Checks through a spy on `console.log` which levels the logger lets through, and that printed
 * properties leave out the login values. Both tests share the spy and the one logger, so each sets
 * the level and clears the recorded calls before it writes.
 */
import { expect, test, vi } from 'vitest';
import { create } from '#engine';
import { Framework } from '../../framework/Framework';
import { Logger } from './Logger';

const print = vi.spyOn(console, 'log').mockImplementation(() => {});

test.each([
  ['ALL', 'DEBUG INFO WARN ERROR FATAL'],
  ['WARN', 'WARN'],
  ['off', ''],
  ['OFF', ''],
])('with the level %s the log writes "%s"', (level, written) => {
  const logger = Logger.getMe();
  logger.level = level;
  print.mockClear();
  for (const write of ['debug', 'info', 'warn', 'error', 'fatal'] as const) logger[write]('line');
  // `log` passes "[", the time, "]" and then the level, so index 3 is the level.
  expect(print.mock.calls.map((items) => items[3]).join(' ')).toBe(written);
});

test("the page's login values are not written to the log", () => {
  Logger.getMe().level = 'ALL';
  print.mockClear();
  const framework = create(Framework);
  framework.setProperties({ urlVal: '?account=t1&sign=secret', res: './' }, 'system.');
  framework.setProperty('system.urlVal', '?account=t1&sign=secret');
  framework.printProperties();
  const written = print.mock.calls.flat().join('\n');
  expect(written).toContain('system.urlVal');
  expect(written).toContain('./');
  expect(written).not.toContain('secret');
});
