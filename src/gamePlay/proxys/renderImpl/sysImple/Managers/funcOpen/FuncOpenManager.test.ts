import { beforeEach, expect, test, vi } from 'vitest';
import { create } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { ManagerBase } from '../ManagerBase';
import { FuncOpenManager } from './FuncOpenManager';

const bench = new ScreenBench();
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
let data: Data;
let manager: FuncOpenManager;

fillTable(
  TplType.FUN_OPEN,
  row(1, '帮会', { level: 12 }),
  row(2, '排行榜', { days: 2 }),
  row(3, '商城', { vip: 3, level: 12 }),
  row(4, '异宝', { world: 50 }),
  { ...row(5, '邮件', {}), 开服天数: '' },
);

function row(id: number, name: string, { level = 0, days = 0, vip = 0, world = 0 }) {
  return {
    '功能ID|FuncID': id,
    '功能名称|Functionname': name,
    '开启等级|dwOpenLevel': level,
    开服天数: days,
    VIP开启等级: vip,
    世界等级: world,
  };
}

beforeEach(() => {
  data = bench.logIn({ level: 0, time: 1000 + 86_400 * 1.5 });
  data.openSrvSec = 1000;
  manager = create(FuncOpenManager);
  vi.spyOn(TplBase, 'registerTpl').mockImplementation(() => {}); // by the first one
  message.mockClear();
});

function rise(level: number): void {
  data.wealth.sv(WealthType.LEVEL, level);
  bench.call('masterLevelChange');
}

test('nothing is available before the first level', () => {
  expect([1, 999].map((id) => manager.sysAvailable(id))).toEqual([false, false]);
  bench.call('masterBaseAttriChange', { dwLevel: 12 });
  expect([1, 999].map((id) => manager.sysAvailable(id))).toEqual([true, true]);
});

test('every feature looks at its entrance again when a new level, VIP level or day may have opened it', () => {
  const seen = new Set<boolean>();
  class Feature extends ManagerBase {
    protected override checkTip(): void {
      seen.add(manager.sysAvailable(2));
    }
  }
  create(Feature);
  const looks = (change: () => void) => {
    seen.clear();
    change();
    return [...seen];
  };
  expect(looks(() => bench.call('masterBaseAttriChange', { dwLevel: 12 }))).toEqual([false]);
  expect(looks(() => rise(12))).toEqual([]);
  expect(looks(() => rise(13))).toEqual([false]);
  data.mainRole.sv('feature', { btVipLev: 1, Feature: {} });
  expect(looks(() => bench.call('vipLevChange'))).toEqual([false]);
  expect(looks(() => bench.run(5000))).toEqual([]);
  data.openSrvSec! -= 86_400;
  expect(looks(() => bench.run(5000))).toEqual([true]);
});

test.each<
  [string, number, { level?: number; vip?: number; day?: number }, string, string, boolean]
>([
  ['a level too low', 1, { level: 11 }, '帮会12级开启', '12级开启', false],
  ['the level reached', 1, { level: 12 }, '', '', true],
  ['the last locked day', 2, { day: 2 }, '开服第3天开启', '开服第3天开启', false],
  ['the first open day', 2, { day: 3 }, '', '', true],
  ['no day, before the server opens', 5, { day: -1 }, '', '', true],
  ['VIP before level', 3, { level: 1, vip: 2 }, '商城vip3开启', 'vip3开启', false],
  ['VIP reached', 3, { level: 1, vip: 3 }, '商城12级开启', '12级开启', false],
  ['the world level, for windows only', 4, {}, '异宝世界等级50级开启', '', true],
])('%s', (_name, id, { level = 50, vip = 9, day = 9 }, text, label, available) => {
  data.srvSysSec = 1000 + 86_400 * (day - 0.5);
  data.mainRole.sv('feature', { btVipLev: vip, Feature: {} });
  bench.call('vipLevChange');
  rise(level);
  expect(manager.panelCanOpen(id, false)).toBe(text === '');
  expect(message).not.toHaveBeenCalled();
  manager.panelCanOpen(id);
  expect(message.mock.calls).toEqual(text === '' ? [] : [[text]]);
  expect(manager.panelOpenDesc(id)).toBe(label);
  expect(manager.sysAvailable(id)).toBe(available);
});

test('a listener hears once of a feature that opens after the start', () => {
  const opened = vi.fn();
  const open = vi.fn();
  bench.notice('baseLoadingOk');
  rise(11);
  for (let times = 0; times < 2; times++) manager.registerFunOpenListener(1, opened);
  manager.registerFunOpenListener(4, open);
  rise(12);
  expect(opened).not.toHaveBeenCalled();
  manager.checkAllSysOpenState();
  manager.checkAllSysOpenState();
  expect(opened).toHaveBeenCalledOnce();
  expect(open).not.toHaveBeenCalled();
});
