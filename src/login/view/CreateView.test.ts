import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { create } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { buildSettings } from '#src/pf/buildSettings';
import { PfApi } from '#src/pf/PfApi';
import { ScreenBench } from '#tests/ScreenBench';
import { LoginEvent } from '../events/LoginEvent';
import { CreateView } from './CreateView';

const bench = new ScreenBench();
bench.layers.setState('login');
const told: unknown[] = [];
vi.spyOn(SendMsgTools, 'message').mockImplementation((text) => void told.push(text));

let view: CreateView;

beforeEach(() => {
  told.length = 0;
  view = create(CreateView);
  const tell = ({ type, data }: LoginEvent) => told.push(type, data);
  view.on(LoginEvent.CREATE_ROLE, null, tell).on(LoginEvent.GET_RANDOM_NAME, null, tell);
  bench.layers.getBoot().addChild(view);
});

afterEach(() => {
  view.dispose();
  view.destroy();
});

test.each([
  ['一二三四五', '一二三四五'],
  ['一二三四五六', '一二三四五'],
  ['abcdefghijk', 'abcdefghij'],
  ['a一二三四五', 'a一二三四'],
])('of the typed name %s stays %s', (typed, kept) => {
  told.length = 0;
  view.inputName.edit(typed);
  expect(view.inputName.text).toBe(kept);
  expect(told).toEqual(typed === kept ? [] : ['角色名已达最大长度']);
});

test('only a change of the sex brings another name', () => {
  const [, first] = told as [string, { sex: number }];
  const { btnMale, btnFemale } = view;
  const own = first.sex === 1 ? btnMale : btnFemale;
  const other = first.sex === 1 ? btnFemale : btnMale;
  expect([own.gray, other.gray]).toEqual([false, true]);
  told.length = 0;
  bench.tap(own);
  expect(told).toEqual([]);
  bench.tap(other);
  expect(told).toEqual([LoginEvent.GET_RANDOM_NAME, { sex: 1 - first.sex, self: true }]);
  expect([own.gray, other.gray]).toEqual([true, false]);
});

test('the role is asked for with the name in the field', () => {
  bench.tap(view.btnMale);
  told.length = 0;
  bench.tap(view.btnEnterGame);
  view.setRoleName('x·云中君9');
  bench.tap(view.btnEnterGame);
  const role = { sex: 1, roleName: '云中君' };
  expect(told).toEqual(['用户名过长', LoginEvent.CREATE_ROLE, role]);
});

test.each([
  ['from the dice', '云中君', true],
  ["of the player's own", '李白', false],
])('a name %s that somebody has is replaced: %s', (_from, name, replaced) => {
  view.setRoleName('云中君');
  view.inputName.edit(name);
  told.length = 0;
  view.replaceName();
  expect(told.includes(LoginEvent.GET_RANDOM_NAME)).toBe(replaced);
});

test('a publisher who checks slowly lets no other name through', () => {
  let approve!: (sensitive: boolean) => void;
  vi.spyOn(PfApi.getMe(), 'checkContentSensitive').mockImplementationOnce((_name, answer) => {
    approve = answer;
  });
  view.setRoleName('云中君');
  bench.tap(view.btnEnterGame);
  view.setRoleName('东皇');
  approve(false);
  expect(told.at(-1)).toMatchObject({ roleName: '云中君' });
});

test('a build can have the role made without the player', () => {
  buildSettings.autoCreateRole = true;
  bench.tap(view.btnMale);
  bench.tapAt(view.imgTitle);
  view.setRoleName('云中君');
  expect(view.labAutoEnterCD.text).toBe('25秒后将自动创建角色进入游戏');
});
