/*
 * Checks alerts by the elements they add to the document, and `openUrl` by a window record that
 * only counts calls.
 */
import { expect, test, vi } from 'vitest';
import { PageFacade } from './PageFacade';

test('an alert waits without blocking, shows a text once, and tells everyone that it is closed', () => {
  const page = new PageFacade();
  const closed = vi.fn();
  page.alert('断线 <b>了</b>', closed);
  page.alert('断线 <b>了</b>', closed);
  page.alert('别的');
  page.alert('旧闻', closed);
  page.withdrawAlert('旧闻');
  const buttons = [...document.querySelectorAll('button')];
  // Four alerts leave two: one text was repeated and one withdrawn.
  expect(buttons).toHaveLength(2);
  expect(document.body.textContent).toContain('断线 <b>了</b>');
  buttons[0]!.click();
  // Both callbacks of the shared text run on one click; the withdrawn alert's never does.
  expect(closed).toHaveBeenCalledTimes(2);
  buttons[1]!.click();
  expect(document.querySelector('button')).toBeNull();
});

test.each([
  ['https://example.org/pay', true],
  ['HTTP://example.org', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
])('opens %s: %s', (url, opens) => {
  const page = new PageFacade();
  const open = vi.fn();
  // Only `open` is needed, as `openUrl` uses nothing else of the window.
  page.window = { open } as unknown as Window;
  page.openUrl(url);
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0);
});
