import { expect, test, vi } from 'vitest';
import { network } from '#engine';
import { ErrorReport } from './ErrorReport';

test('an error that comes back in every frame is reported once', () => {
  const fetch = vi.spyOn(network, 'fetch').mockResolvedValue(new Response(''));
  globalThis.gameArgs = { dataHost: 'http://h/', errorLogPath: 'log.php' };
  const report = new ErrorReport();
  const fail = () => report.report(new TypeError('坏了 & more'));
  for (let frame = 0; frame < 3; frame++) fail();
  report.report('another');
  const addresses = fetch.mock.calls.map(([url]) => decodeURIComponent(url));
  expect(addresses).toHaveLength(2);
  expect(addresses[0]).toMatch(
    /^http:\/\/h\/log\.php\?errorInfo=玩家未起名--->坏了 & more\n.*at fail/s,
  );
});
