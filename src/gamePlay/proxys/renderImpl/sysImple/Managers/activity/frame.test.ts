import { beforeEach, describe, expect, test, vi } from 'vitest';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ActivityManager } from './ActivityManager';
import { LimitManager } from './limit/LimitManager';
import type { ActivityMainInfo } from './tpl/ActivityMainTpl';

const setBtnState = vi.fn();

class Entrances extends ManagerBase {
  setBtnState = setBtnState;
}

const bench = new ScreenBench({
  actEntranceManager: Entrances,
  limitManager: LimitManager,
  activityMan: ActivityManager,
});

const event = (mainID: number, kind: number, row: Partial<ActivityMainInfo> = {}) => ({
  '主条目|mainId': mainID,
  '活动类型|ntype': 2,
  nActivityType: kind,
  '排序条目|sortId': row.rankID ?? mainID,
  主标签: row.hook ?? '',
  前端用开启等级: row.openLev ?? '',
  '页签资源|strBtnPath': 'tab.png',
});

fillTable(
  TplType.ACT_MAIN,
  event(1, 50, { rankID: 3 }),
  event(2, 50, { rankID: 2 }),
  event(3, 60, { rankID: 1 }),
  event(4, 70, { openLev: 30 }),
  event(5, 80, { hook: 3 }),
  event(6, 3, { hook: 8 }),
  event(7, 2),
  event(8, 2), // another run of the same event
);

const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

type Shown = [subid: number, isopen?: number, hasdot?: number];

const tell = (...shown: Shown[]) => {
  const infos = shown.map(([subid, isopen = 1, hasdot = 0]) => ({ subid, isopen, hasdot }));
  bench.notice('28.20', { mainid: 2, infos });
};

const { limitManager } = SysRef;

const tabs = () =>
  limitManager.view.listTab.array!.map((tab) => `${tab!.tpl.mainID}${tab!.dot ? '*' : ''}`);

const selected = () => {
  const { array, selectedIndex } = limitManager.view.listTab;
  return array![selectedIndex]?.tpl.mainID;
};

const page = (kind: number) => {
  const one = { openMe: vi.fn(() => true), closeMe: vi.fn() };
  limitManager.register(2, kind, one);
  return one;
};

const dot = () => RDBinder.tipType(RDType.LIMIT);

test('before it was opened once, the entrance is there with a dot', () => {
  bench.logIn({ level: 29 });
  bench.notice('baseLoadingOk');
  expect(setBtnState.mock.lastCall).toEqual([7, true, limitManager]);
  bench.notice('28.4', { infos: [{ mainid: 2 }] });
  expect([dot(), setBtnState.mock.lastCall?.[1]]).toEqual([true, true]);
  bench.notice('28.4', { infos: [{ mainid: 4, reddot: 1 }] });
  expect([dot(), setBtnState.mock.lastCall?.[1]]).toEqual([true, false]);
});

describe('the open window', () => {
  beforeEach(async () => {
    message.mockClear();
    limitManager.closeMe();
    bench.sent.length = 0;
    await bench.open(limitManager);
  });

  test('has a tab for each kind of open event that the player may see', () => {
    const cases: [Shown[], string[]][] = [
      [
        [[3], [2]],
        ['3', '2'],
      ],
      [
        [
          [1, 0, 0],
          [2, 1, 1],
        ],
        ['2*'],
      ], // together they are open and have a dot
      [[[4], [5], [9], [2]], ['2']], // for a higher level, of another event, unknown
      [[], []],
    ];
    for (const [shown, expected] of cases) {
      tell(...shown);
      expect(tabs()).toEqual(expected);
      expect(dot()).toBe(expected.some((tab) => tab.endsWith('*')));
    }
    tell([1, 0], [2]);
    expect(limitManager.getSubID(2, 50)).toBe(1);
    expect([limitManager.getSubID(2, 60), limitManager.getSubTip(2, 50)]).toEqual([-1, -1]);
  });

  test('opens the page of the selected tab, and keeps to it while others come and go', () => {
    const [first, second] = [page(60), page(50)];
    tell([2]);
    expect(second.openMe).toHaveBeenCalledOnce();
    tell([3], [2]);
    expect([selected(), message.mock.calls]).toEqual([2, []]);
    expect(first.openMe).not.toHaveBeenCalled();
    expect(second.closeMe).not.toHaveBeenCalled();
    tell([3]);
    expect([selected(), message.mock.lastCall]).toEqual([3, ['活动已结束']]);
    expect(first.openMe).toHaveBeenCalledOnce();
    tell();
    expect(first.closeMe).toHaveBeenCalled();
    expect(limitManager.isOpen).toBe(false);
  });

  test('is opened with the tab that somebody wants', async () => {
    limitManager.closeMe();
    limitManager.openByType(2, 50);
    await bench.opened(limitManager);
    tell([3], [2]);
    expect(selected()).toBe(2);
    limitManager.openByType(2, 70);
    expect([selected(), message.mock.lastCall]).toEqual([2, ['活动未开启']]);
  });

  test('asks anew after a lost connection and when the time of an event is over', () => {
    const asked = () => bench.sent.splice(0).filter(({ code }) => code === '28.11').length;
    expect(asked()).toBe(1);
    bench.notice('2.47');
    expect(asked()).toBe(1);
    tell([2]);
    expect(tabs()).toEqual(['2']);
    limitManager.Time = 1000;
    bench.run(2000);
    expect(asked()).toBe(1);
    bench.notice('28.29');
    expect(limitManager.isOpen).toBe(false);
  });

  test('warns once that the shop for coins closes within a day', () => {
    const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(MessageBox.prototype);
    const left = (hours: number) => {
      const begintime = Math.floor(MyLogicData.data.serverNow) + (hours - 24) * 3600;
      bench.notice('28.22', { mainid: 2, subid: 6, begintime, duretime: 1 });
      return ask.mock.calls.length;
    };
    expect(left(23)).toBe(0); // no such event yet
    tell([6], [2]);
    expect(bench.sent.splice(0).at(-1)).toMatchObject({ code: '28.21', body: { subid: 6 } });
    expect([left(25), left(23), left(22)]).toEqual([0, 1, 1]);
    // It is open over the page of the coins, also after the last ones were found.
    const shop = page(3);
    for (const coins of [1, 0]) {
      tell([6], [7, coins], [2]);
      limitManager.view.listTab.selectedIndex = 0;
      ask.mock.lastCall![1]!(true);
      expect([selected(), shop.openMe.mock.calls.length]).toEqual([8 - coins, 2 - coins]);
    }
    message.mockClear();
    limitManager.openByType(2, 2);
    expect([selected(), message.mock.calls]).toEqual([8, []]);
  });

  test('counts down', () => {
    const { labTime } = limitManager.view;
    const [day, hour, minute] = [86_400_000, 3_600_000, 60_000];
    const cases = [
      [2 * day + 5 * hour, '2天05小时'],
      [5 * hour + 3 * minute, '05小时03分钟'],
      [3 * minute + 2000, '03分钟02秒'],
      [2000, '00分钟02秒'],
    ] as const;
    for (const [time, text] of cases) {
      limitManager.Time = time;
      expect([labTime.visible, labTime.text]).toEqual([true, text]);
    }
    limitManager.Time = 0;
    expect(labTime.visible).toBe(false);
  });
});
