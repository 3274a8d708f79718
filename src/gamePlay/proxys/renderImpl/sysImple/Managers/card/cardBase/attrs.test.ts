import { expect, test } from 'vitest';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import { CardBagManager } from '../CardBagManager';
import { CardFrameManager } from '../CardFrameManager';
import { CardFormatManager } from '../format/CardFormatManager';
import { Card } from './Card';
import type { HeroTpl } from './CardRecord';
import { CardTool } from './CardTool';

const bench = new ScreenBench({
  cardFrame: CardFrameManager,
  cardBagManager: CardBagManager,
  cardFormatManager: CardFormatManager,
});
bench.logIn();
fillTable(TplType.CARD_ATTR, { 英雄标识: 7, 成长属性: '1_100|2_10' });
fillTable(TplType.CARD, {
  英雄ID: 700,
  英雄标识: 7,
  星级: 5,
  职业: 1,
  升星次数: 0,
  基础属性: '1_1000|2_50',
  升星系数: '1_100000|2_100000',
});
fillTable(TplType.MONSTER, { 怪物ID: 1000001, 等级: 9, 星级: 2, 怪物属性: '1_1000|6_1000' });
fillTable(TplType.CARD_STAR, { 英雄ID: 700, 挂接升星任务: '1|2|3' });
fillTable(
  TplType.CARD_STAR_TASK,
  { 任务ID: 1, 任务属性: '2_10000' },
  { 任务ID: 2, 任务属性: '2_70000' },
  { 任务ID: 3, 任务属性: '2_20000|8_500' },
);

const base = { sign: 7, attrs: '1_1000|2_50', starFixed: '', starUp: 0 } as HeroTpl;

/** Rounded values by attribute. */
const valuesOf = (attrs: readonly { type: number; value: number }[]) =>
  Object.fromEntries(attrs.map(({ type, value }) => [type, Math.round(value * 1000) / 1000]));

// A tier raises growth by 3 % and adds 200 life, 20 attack, 10 defence and 2 speed; a star adds 500
// life, 50 attack, 25 defence and 4 speed.
test.each<[string, object, Partial<HeroTpl>, object]>([
  ['grows with the level', { lev: 10 }, {}, { 1: 2000, 2: 150, 3: 0, 8: 0 }],
  ['grows more at a tier', { lev: 10, insqua: 2 }, {}, { 1: 2460.9, 2: 196.09, 3: 20, 8: 4 }],
  ['and with stars', { lev: 10 }, { starUp: 2 }, { 1: 3000, 2: 250, 3: 50, 8: 8 }],
  [
    'by the factors that it has, and by no others',
    { lev: 10 },
    { starFixed: '2_150000.5|3_900000' },
    { 1: 2000, 2: 200.001, 3: 0, 8: 0 },
  ],
  ['not without growth', { lev: 10 }, { sign: 8 }, { 1: 1000, 2: 50, 3: 0, 8: 0 }],
])('a hero %s', (_name, record, tpl, expected) => {
  expect(valuesOf(CardTool.getBaseAttr(record, { ...base, ...tpl }))).toEqual(expected);
});

test('the tasks that are done raise the factors of an owned hero', () => {
  bench.notice('3.45', { cards: [{ cardid: 700, cardonlyid: 5, lev: 10, task: 0b101 }] });
  expect(valuesOf(SysRef.cardBagManager.getExtraAttrs(5))).toEqual({ 2: 30_000, 8: 500 });
  expect(valuesOf(CardTool.getCard(5)!.Attrs)).toEqual({ 1: 2000, 2: 180 });
});

test('power is computed once until a feature says that it has changed, or until its time is over', () => {
  let bonus = 100;
  let asked = 0;
  const provide = () => {
    asked++;
    CardTool.attrsEndAt(1010);
    return [{ type: AttrType.ATK, value: bonus }];
  };
  CardTool.bindBounsAttrByID(provide, null);
  bench.notice('3.45', {
    cards: [5, 6].map((cardonlyid) => ({ cardid: 700, cardonlyid, lev: 1 })),
  });
  const [one, other] = SysRef.cardBagManager.Cards;
  const copy = new Card(one!.Data);
  const first = copy.Cp;
  expect([one!.Cp, other!.Cp, other!.Cp, asked]).toEqual([first, first, first, 2]);
  bonus = 200;
  CardTool.attrsChanged(5);
  expect([one!.Cp - first, copy.Cp - first, other!.Cp - first, asked]).toEqual([200, 200, 0, 3]);
  CardTool.attrsChanged();
  expect([other!.Cp - first, asked]).toEqual([200, 4]);
  bench.run(11_000);
  expect([one!.Cp - first, asked]).toEqual([200, 5]);
});

test('heroes are counted with and without those in line-ups', () => {
  const ids = [5, 6, 7];
  bench.notice('3.45', { cards: ids.map((cardonlyid) => ({ cardid: 700, cardonlyid, lev: 1 })) });
  bench.notice('7.1', { teams: [{ infos: [{ cardonlyid: 5 }] }] });
  expect([700, 701].map((id) => CardTool.getNumByCard(id))).toEqual([2, 0]);
  const byStar = [CardTool.getNumByCamp(5), CardTool.getNumByCamp(5, -1, true)];
  expect([...byStar, CardTool.getNumByCamp(4)]).toEqual([3, 2, 0]);
});

test('heroes that nobody knows are weak, not fatal', () => {
  const stranger = new Card({ cardid: 700, cardonlyid: 99, lev: 10 });
  stranger.playerOnlyID = 12345;
  expect(valuesOf(stranger.Attrs)).toEqual({ 1: 2000, 2: 150 });
  const unknown = new Card({ cardid: 999, cardonlyid: 98, lev: 10 });
  expect([unknown.Name.split(' ')[0], unknown.Star, unknown.Cp]).toEqual(['', 0, 0]);
});

test('monsters are as strong as their rows say', () => {
  const [card, monster] = [CardTool.genCard(1000001, 50), CardTool.getNewCard(1000001, true)];
  expect([card.Level, card.Insqua, valuesOf(card.Attrs)]).toEqual([9, 2, { 1: 1100 }]);
  expect(valuesOf(monster.Attrs)).toEqual({ 1: 1000, 6: 1000 });
});
