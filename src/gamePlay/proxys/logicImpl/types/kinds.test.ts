import { expect, test } from 'vitest';
import { ItemTpl } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ClassType } from './ClassType';
import { CretType } from './CretType';
import { NewWealthType } from './NewWealthType';
import { PickCfgEnum } from './PickCfgEnum';
import { RewardType } from './RewardType';
import { SexType } from './SexType';
import { SysCfgEnum } from './SysCfgEnum';
import { WealthType } from './WealthType';

TplBase.registerTpl(TplType.ITEM, ItemTpl);
fillTable(TplType.ITEM, { 物品编号: 701001, 物品名称_su8: '金币' });

test.each([
  ['rewards', RewardType.toName, { 1: '未知奖励活动类型', 2: '累计登陆', 5: '每日充值' }],
  ['classes', ClassType.toName, { 0: '野蛮人', 3: '通用', 7: '未知职业' }],
  ['portraits of classes', ClassType.toPortrait, { 1: 'nvwuicon.png', 3: '', 7: '' }],
  ['sexes', SexType.toName, { 0: '女', 2: '通用', 3: '未知性别' }],
  ['round portraits', SexType.toRoundPort, { 0: 'headicon_f.png', 1: 'headicon_m.png', 2: '' }],
  ['bodies', SexType.toModelId, { 0: '100001', 1: '100000', 2: '' }],
  ['monsters', CretType.isMonster, { 999999: false, 1000000: true }],
  ['items of currencies', WealthType.getCurrencyID, { 12: 12, 21: 701017 }],
  ['items of resources', WealthType.getCurrencyIDByBaseInfo, { 1: 701001, 4: -1 }],
  ['names of resources', WealthType.getCurNameBySrvType, { 1: '金币', 4: '未处理货币' }],
  ['pictures of currencies', WealthType.getResID, { 3: '41122.png', 6: undefined }],
  ['currencies of costs', NewWealthType.getWealth, { 4: 9, 6: 999, 10: -1, 13: 20, 15: undefined }],
  ['items of costs', NewWealthType.getCurrencyId, { 1: 701001, 2: 701002, 3: 0, 4: 701003 }],
])('%s', (_, read: (type: number) => unknown, expected) => {
  const results = Object.keys(expected).map((type) => [type, read(Number(type))]);
  expect(Object.fromEntries(results)).toEqual(expected);
});

test('the first activity of a kind', () => {
  const infos = [{ type: 2 }, { type: 5, day: 1 }, { type: 5, day: 2 }];
  expect(RewardType.getInfoByType(infos, 5)).toBe(infos[1]);
  expect(RewardType.getInfoByType([], 5)).toBeUndefined();
});

test('every setting has a bit of its own', () => {
  const { EQUIP_GRADES, AUTO_SKILLS, ...named } = PickCfgEnum;
  const picks = [...Object.values(named), ...EQUIP_GRADES, ...AUTO_SKILLS].filter((bit) => bit);
  expect([EQUIP_GRADES.length, EQUIP_GRADES[0], EQUIP_GRADES[11]]).toEqual([12, 0x1000, 0x800000]);
  expect(new Set(picks).size).toBe(picks.length);
  const settings = Object.values(SysCfgEnum).sort((a, b) => a - b);
  expect(settings).toEqual(Array.from({ length: 31 }, (_, bit) => 2 ** bit));
});
