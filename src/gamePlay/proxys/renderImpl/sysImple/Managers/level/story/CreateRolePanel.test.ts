import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { PfApi } from '#src/pf/PfApi';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { SoundCtrl } from '../../sound/SoundCtrl';
import { CreateRolePanel } from './CreateRolePanel';
import { tellOpeningStory } from './openingStory';
import type { StoryView } from './StorySumPanel';

class Bar extends ManagerBase {}

const bench = new ScreenBench({ soundCtrl: SoundCtrl, funEntranceManager: Bar });
const hideBar = vi.spyOn(SysRef.funEntranceManager, 'hideMe');
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const createAvatar = vi.fn();
const panel = CreateRolePanel.getMe();

let names = 0;

beforeAll(() => {
  bench.files['ui/baseUI/sbtn_tiaoguo.png'] = '';
  Object.assign(BRYRender.bryLogin, { createAvatar });
  vi.spyOn(BRYRender.resourceLoader, 'handleLogicCommand').mockImplementation((_, query) => {
    Object.assign(query as object, { szName: `侠${++names}` });
  });
});

beforeEach(() => {
  message.mockClear();
  createAvatar.mockClear();
});

test('the opening leads over two pages to the creation of the role', async () => {
  tellOpeningStory();
  for (const name of ['juqing', 'juqing2']) {
    const skip = () => (ManagerBase.getOpenedUI(name) as StoryView | null)?.btnSkip;
    await bench.until(() => skip()?.visible === true);
    bench.tap(skip()!);
  }
  await bench.until(() => panel.isOpen);
  expect(hideBar.mock.calls).toEqual([[SysRef.stageField, true]]);
  panel.closeMe();
  expect(hideBar).toHaveBeenLastCalledWith(SysRef.stageField, false);
  bench.run(500);
  expect(BRYRender.myFloat.numChildren).toBe(0);
  panel.openMe();
  bench.run(300);
});

test('another sex brings another name, unless the player has written one', () => {
  const { btnMale, btnFemale, btnDice, inputName } = panel.view;
  const chosen = () => [btnMale.selected, btnFemale.selected, inputName.text];
  names = 0;
  bench.tap(btnMale);
  bench.tap(btnFemale);
  expect(chosen()).toEqual([false, true, '侠1']);
  inputName.edit('李白');
  bench.tap(btnMale);
  expect(chosen()).toEqual([true, false, '李白']);
  bench.tap(btnDice);
  bench.tap(btnFemale);
  expect(chosen()).toEqual([false, true, '侠3']);
  panel.replaceName();
  inputName.edit('杜甫');
  panel.replaceName();
  expect(chosen()).toEqual([false, true, '杜甫']);
  expect(names).toBe(4);
});

test.each<[string, string | null, string | null]>([
  ['', null, '名字不能为空'],
  ['一二三四五', null, null],
  ['一二三四五六', '角色名超过最大长度', '角色名过长'],
  ['iiiiiiiiiiiiiiiiiiiiiiiiiiiiiii', '角色名超过最大长度', '角色名过长'],
])('the name "%s" is answered by "%s" and "%s"', (name, onTyping, onConfirm) => {
  const { inputName, btnConfirm } = panel.view;
  inputName.text = 'x';
  inputName.edit(name);
  bench.tap(btnConfirm);
  expect(message.mock.calls.flat()).toEqual([onTyping, onConfirm].filter(Boolean));
  expect(createAvatar).toHaveBeenCalledTimes(onConfirm ? 0 : 1);
  expect(inputName.text).toBe(name);
});

test('no role is asked for with a name that is not allowed', () => {
  const { inputName, btnConfirm, btnMale } = panel.view;
  bench.tap(btnMale);
  inputName.edit('杜甫');
  const check = vi.spyOn(PfApi.getMe(), 'checkContentSensitive');
  check.mockImplementationOnce((_, callBack) => callBack(true));
  bench.tap(btnConfirm);
  expect(message).toHaveBeenCalledExactlyOnceWith('名称中含有敏感词');
  bench.tap(btnConfirm);
  expect(createAvatar.mock.calls).toEqual([[{ sex: 1, roleName: '杜甫' }]]);
});
