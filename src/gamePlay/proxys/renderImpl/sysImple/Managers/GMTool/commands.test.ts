import { beforeEach, expect, test, vi } from 'vitest';
import type { RichLabel } from '#engine';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import { GMPanelManager } from './GMPanelManager';

const startTool = vi.fn();
GMPanelManager.initFunc(startTool);
const bench = new ScreenBench({ gmManager: GMPanelManager });

const command = (nIndex: number) => ({ nIndex, OperatName: `c${nIndex}`, notice: `d${nIndex}` });

beforeEach(() => {
  bench.logIn();
});

async function hearOf(...indices: number[]): Promise<void> {
  bench.notice('9.8', { info: indices.map(command) });
  await bench.opened(SysRef.gmManager);
}

const follow = (target: string) => SysRef.gmManager.view.htmlContent.event('link', target);

/** The targets of the links that are shown. */
function links(): string[] {
  const { innerHTML } = SysRef.gmManager.view.htmlContent as RichLabel;
  return [...innerHTML.matchAll(/href='([^']*)'/g)].map(([, target]) => target!);
}

test('the tool of developers has been started once', () => {
  expect(startTool).toHaveBeenCalledOnce();
});

test('commands hang under the longest index that theirs begins with', async () => {
  await hearOf(122, 2, 13, 121, 12, 345);
  expect(links()).toEqual(['1:2', '1:12', '1:13', '1:345']);
  follow('1:12');
  expect(links()).toEqual(['12:121', '12:122']);
  expect(SysRef.gmManager.view.txtDesc.text).toBe('d12');
});

test('a command is sent with the text, each time anew', async () => {
  await hearOf(12, 121);
  follow('1:12');
  follow('12:121');
  SysRef.gmManager.view.inpArg.text = '金币 5';
  follow(links()[0]!);
  follow(links()[0]!);
  const sent = { code: '9.9', body: { nIndex: 121, szinput: '金币 5' } };
  expect(bench.sent).toEqual([sent, sent]);
  follow(links()[1]!);
  expect(SysRef.gmManager.view.labName.text).toBe('c12');
  bench.tap(SysRef.gmManager.view.btnBack);
  expect(SysRef.gmManager.view.labName.text).toBe('传家宝');
});

test('a list without commands shows the root, over which there is nothing', async () => {
  await hearOf();
  expect(links()).toEqual([':exe:1', ':back', ':close']);
  follow(':back');
  bench.tap(SysRef.gmManager.view.btnBack);
  expect(SysRef.gmManager.view.labName.text).toBe('传家宝');
  follow(':close');
  expect(SysRef.gmManager.isOpen).toBe(false);
});

test('names stand as they are', async () => {
  bench.notice('9.8', { info: [{ ...command(2), OperatName: '<b>&' }] });
  await bench.opened(SysRef.gmManager);
  expect(SysRef.gmManager.view.htmlContent.innerHTML).toContain('&lt;b&gt;&amp;');
});
