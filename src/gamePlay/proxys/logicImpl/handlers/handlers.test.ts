import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemInfo } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import { Logger } from '#src/vemo/tools/log/Logger';
import { BagRefreshCus } from '../itemNotice/BagRefreshCus';
import { ItemUpdateCus } from '../itemNotice/ItemUpdateCus';
import type { CretAttr } from '../logicNotice/CretAttrCus';
import { CretFeatureCus } from '../logicNotice/CretFeatureCus';
import { Data } from '../materias/Data';
import { ModelRoot } from '../materias/ModelRoot';
import { CommandHandler } from './CommandHandler';
import { ItemHandler } from './ItemHandler';
import { RoleHandler } from './RoleHandler';
import { ValueHandler } from './ValueHandler';

/**
 * One map answers for every table, whatever type is asked for, so the ids of items and levels must
 * not clash: 25 is a level row, the others are items.
 */
const rows: { [id: string]: object } = {
  7: { id: 7, type: 2, cd: 5 } satisfies Partial<ItemInfo>,
  8: { id: 8, type: 2, cd: 0 } satisfies Partial<ItemInfo>,
  25: { lvlUpExp: 900 },
  30: { type: 2, reqLev: 30 } satisfies Partial<ItemInfo>,
  31: { type: 2, reqLev: 1, expireTime: 7 } satisfies Partial<ItemInfo>,
  32: { type: 1, reqLev: 1 } satisfies Partial<ItemInfo>,
};

// Vitest lifts this call above the imports. That works because `rows` is read only when a lookup
// happens, not when the factory runs. An unknown id gives null.
vi.mock('#src/game/resource/pattern/resource/templates/TplTable', () => ({
  TplTable: { getTbl: () => ({ getTplInfo: (id: number) => rows[id] ?? null }) },
}));

/**
 * Time stands still, so a cooldown of 5000 is still exactly 5000 at later checks.
 */
const now = 0;
let data: Data;
/** Names and bodies of what was told to the screens and to the avatar side. */
let calls: [string, unknown][];

beforeEach(() => {
  vi.spyOn(Logger.getMe(), 'log').mockImplementation(() => {});
  clock.source = () => now;
  data = new Data();
  ModelRoot.data = data;
  calls = [];
  // Both receivers write to one list, so the order between screen and avatar calls can be checked
  // too; the prefix tells them apart.
  const tell = (name: string, body: unknown) => calls.push([name, body]);
  BRYRender._this = { logicCommandHandler: tell } as never;
  BRYRender.bryAvatar = {
    handleLogicCommand: (name: string, body: unknown) => tell(`avatar ${name}`, body),
  } as never;
});

/**
 * Empties the list while reading it, so the next check sees only later calls.
 */
function names(): string[] {
  return calls.splice(0).map(([name]) => name);
}

function stItem(i64ItemID: number, dwBaseID: number, dwCount: number): netData.stItem {
  const place = { btLocation: 3, btTableID: 0, btIndex: 0 };
  return {
    i64ItemID,
    dwBaseID,
    dwCount,
    ...place,
    buyedtype: 0,
    btbinding: 1,
    gemstoneID: 0,
    endtime: 0,
  };
}

test('the bag through all its messages', () => {
  const items = new ItemHandler(data);
  const bag = data.bag;
  // Used cells, then the total count of base id 7, then that of base id 8.
  const state = () => [bag.usedGrid, bag.getItemCountByBaseId(7), bag.getItemCountByBaseId(8)];
  const fill = (...list: netData.stItem[]) =>
    items.handleBagInit(
      new BagRefreshCus().customizeBody({
        btPosition: 3,
        btOpenCount: 50,
        dwSortCD: 0,
        items: list,
      }),
    );
  const update = (item: netData.stItem) =>
    items.handleItemUpdate(new ItemUpdateCus().customizeBody({ btPosition: 3, item }));

  // One item is newer than the tables: it costs the others nothing.
  fill(stItem(1, 7, 3), stItem(9, 999, 1), stItem(2, 7, 4), stItem(3, 8, 1));
  // Four cells, including the one of unknown item 999; base id 7 adds up to 3 + 4 = 7.
  expect(state()).toEqual([4, 7, 1]);
  expect(names()).toEqual(['propsInitBack']);
  // Owned items carry no mark, however the server binds them.
  expect(bag.items.get(1)!.btBinding).toBeUndefined();

  // Using item 1 also cools item 2, which shares base id 7. The `cd` of 5 in its row comes out as
  // 5000.
  items.handleItemUseBack({ btErrorCode: 0, i64id: 1, nCount: 1 });
  expect(calls.splice(0)).toEqual([
    ['showCoolDown', { arr: [{ dwBaseId: 7, dwCD: 5000, bUsing: true }], type: 1 }],
    ['uiBagItemsCD', [1, 2].map((i64Id) => ({ i64Id, dwCD: 5000 }))],
  ]);
  // Row 8 has `cd` 0, so nothing is told.
  items.handleItemUseBack({ btErrorCode: 0, i64id: 3, nCount: 1 });
  expect(names()).toEqual([]);

  update(stItem(1, 7, 2));
  // The count of base id 7 falls to 2 + 4 = 6, and the replaced record keeps its cooldown.
  expect([state(), bag.items.get(1)!.dwRestCDTime]).toEqual([[4, 6, 1], 5000]);
  // The call must carry both counts, so the old record may not be overwritten in place before it
  // is told.
  expect(calls.find(([name]) => name === 'propsAddBack')![1]).toMatchObject({
    item: { dwCount: 2 },
    oldItem: { dwCount: 3 },
  });
  update(stItem(4, 8, 5));
  expect(state()).toEqual([5, 6, 6]);
  // A count of 0 removes the item: one cell less, and 6 - 2 = 4 of base id 7.
  update(stItem(1, 7, 0));
  expect(state()).toEqual([4, 4, 6]);

  calls = [];
  items.handleItemDel({ btPosition: 3, i64Id: 4 });
  // Deleting the same id twice leaves the counts alone, but the screens still get a call, with
  // base id -1 and no item.
  items.handleItemDel({ btPosition: 3, i64Id: 4 });
  expect(state()).toEqual([3, 4, 1]);
  const deleted = calls.filter(([name]) => name === 'propsDeleteBack').map(([, body]) => body);
  expect(deleted).toMatchObject([{ dwBaseId: 8 }, { dwBaseId: -1, item: null }]);

  fill(stItem(2, 7, 1));
  // A refill replaces the content, yet the cooldown of base id 7 carries over to the new record.
  expect([state(), bag.items.get(2)!.dwRestCDTime, [...bag.items.keys()]]).toEqual([
    [1, 1, 0],
    5000,
    [2],
  ]);
  // The newest comes last, whatever its id.
  update(stItem(1, 8, 1));
  expect([...bag.items.keys()]).toEqual([2, 1]);
  // An unknown item fills a cell as long as it is there, and no longer.
  update(stItem(5, 999, 1));
  update(stItem(5, 999, 2));
  // Items 2, 1 and 5 take three cells; the second update of item 5 takes no further one.
  expect(state()).toEqual([3, 1, 1]);
  fill(stItem(2, 7, 1), stItem(5, 999, 2));
  expect(state()).toEqual([2, 1, 0]);
  items.handleItemDel({ btPosition: 3, i64Id: 5 });
  expect(state()).toEqual([1, 1, 0]);
  fill();
  // An empty bag gives null for a base id, not an empty list.
  expect([state(), bag.getItemsByBaseId(7)]).toEqual([[0, 0, 0], null]);
});

test.each<[string, number, number, string[]]>([
  ['what the level allows', 30, 30, ['2.21']],
  ['what is for higher levels', 30, 29, ['很抱歉，该物品需要人物达到30级后才可使用']],
  ['what has expired', 31, 30, ['systemMessage']],
  ['equipment', 32, 30, []],
])('using %s', (_, dwBaseId, level, expected) => {
  const seen: string[] = [];
  vi.spyOn(SendMsgTools, 'message').mockImplementation((text) => seen.push(String(text)));
  BRYRender.net = { checkSendSes2Srv: (code: string) => seen.push(code) } as never;
  const items = new ItemHandler(data);
  const commands = new CommandHandler(data, items);
  const item = { i64Id: 1, dwBaseId, dwCount: 1, endtime: 500 };
  // This body already has the converted shape, so it goes to the handler without a customizer.
  items.handleBagInit({ btPosition: 3, btOpenCnt: 50, dwSortCD: 0, arItems: [item] });
  calls = [];
  data.wealth.sv(6, level);
  // The item's `endtime` of 500 has passed in every case, yet only row 31, which has an
  // `expireTime`, is expected to count as expired.
  data.srvSysSec = 1000;
  commands.handleUICommand('logicItemUseReq', { i64Id: 1 });
  // Messages and requests come before the screen calls here whatever their real order, so the
  // order between the two groups is not checked.
  expect([...seen, ...names()]).toEqual(expected);
});

function feature(body: Partial<netData.stCretFeature>): netData.stCretChangeFeature {
  const all = { btCretType: 1, dwOnlyID: 77, resfeature: [1, 2], job: 2, level: 5, ...body };
  return { dwTmpId: 10, feature: all as netData.stCretFeature };
}

test('the first look of the own role brings it into the model, later ones tell what changed', () => {
  const roles = new RoleHandler(data);
  const look = (body: Partial<netData.stCretFeature> = {}) =>
    roles.handleFeatureBack(new CretFeatureCus().customizeBody(feature(body)));
  // Matches the `dwOnlyID` that `feature` fills in, which makes these looks the own role's.
  LoginInfo.loginOnlyID = 77;
  look();
  expect(names()).toEqual(['avatarFeatureChange', 'createMaster', 'vipLevChange']);
  expect([data.classes[2], data.crets[10], data.wealth.level]).toEqual([
    data.mainRole,
    data.mainRole,
    5,
  ]);
  // An identical look still sends the feature change, which does not depend on a comparison.
  look();
  expect(names()).toEqual(['avatarFeatureChange']);
  // Only position 1 of the models differs, hence type 1 and model 3. The expected job is 2, that
  // of the previous look, although this message carries 1.
  look({ resfeature: [1, 3], ClanID: 7, job: 1 });
  expect(calls.splice(0)).toMatchObject([
    ['avatarFeatureChange', {}],
    ['avatar avatarSetGuildInfo', { guildId: 7 }],
    ['avatar changeTypeMudule', { type: 1, model: 3, job: 2 }],
    ['changeTypeMudule', { type: 1, model: 3, job: 2 }],
  ]);
});

test('the screens hear of a rise when the new level is known everywhere', () => {
  const values = new ValueHandler(data);
  // Notes the level in the model at the moment of each call, so a call made before the level was
  // stored would show up with an old value.
  const seen: [string, number][] = [];
  BRYRender._this = {
    logicCommandHandler: (name: string) => seen.push([name, data.wealth.level]),
  } as never;
  values.handleWealthChange({ type: 6, changed: 1, finalValue: 25 });
  expect(seen).toEqual([
    ['masterExpChange', 25],
    ['playerLevelChange', 25],
    ['updateBagWealth', 25],
    ['masterLevelChange', 25],
    ['playSound', 25],
  ]);
  // The 900 comes from `lvlUpExp` in row 25.
  expect([data.mainRole.level, data.wealth.maxExp]).toEqual([25, 900]);
});

test('levels that were gained while there was no connection are told after the return', () => {
  const values = new ValueHandler(data);
  const rises: unknown[] = [];
  BRYRender._this = {
    logicCommandHandler: (name: string, body: unknown) => {
      if (name === 'playerLevelChange') rises.push(body);
    },
  } as never;
  const come = (dwLevel: number) => values.handleBaseAttrChange({ dwLevel } as CretAttr);
  // The first level has nothing to be compared with, so no rise is told.
  come(20);
  values.handleWealthChange({ type: 6, changed: 1, finalValue: 21 });
  // The rise to 21 was already told by the wealth message, so the difference is 0.
  come(21);
  // 24 - 21 = 3 levels were missed and are told as one rise; the repeat below adds none.
  come(24);
  come(24);
  expect(rises).toEqual([
    { oldLv: 20, curLv: 21 },
    { oldLv: 21, curLv: 24 },
  ]);
});
