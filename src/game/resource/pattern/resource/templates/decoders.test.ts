/*
 * Checks the table decoders on rows written by hand, without a file or the parser. The helper sets
 * the column names in the static store and calls getCustome directly, so only the step from texts
 * to records runs.
 */
import { expect, test } from 'vitest';
import { EffectConfigTpl } from './EffectConfigTpl';
import { EquipTpl } from './EquipTpl';
import { ExpTpl } from './ExpTpl';
import { firstRecordsOf, int, recordsOf, text } from './fields';
import { GamePlayTpl } from './GamePlayTpl';
import { ItemTpl } from './ItemTpl';
import { MonsterTpl } from './MonsterTpl';
import { TplBase as Base, type TplBase } from './TplBase';

/** Decodes rows that are given as values by column name; all must have the same columns. */
function decode<T extends TplBase>(
  type: new (name: string) => T,
  ...rows: Record<string, string>[]
) {
  // Column numbers are remembered under this name and not renewed by setting the columns, so calls
  // with one decoder must also keep the column order.
  const name = `mydb_${type.name}_test`;
  Base.sessions[name] = Object.keys(rows[0]!);
  return new type(name).getCustome(rows.map(Object.values)) as ReturnType<T['getCustome']>;
}

test('cells become texts, numbers and lists', () => {
  const item = decode(ItemTpl, {
    物品编号: '7',
    物品名称_su8: '青钢剑_旧_x',
    等级需求: '',
    限时时间: '1.5天',
    红点提示等级: '1_20',
    卡片id: '12a',
    使用按钮显示文字: '',
    阵营: '',
  })[7]!;
  expect(item).toMatchObject({ name: '青钢剑', reqLev: 0, expireTime: 1.5, cardCamp: -1 });
  expect(item).toMatchObject({
    redDotLev: [1, 20],
    cardID: 12,
    pic: '12a',
    icon: undefined,
    useStr: '0',
  });

  const equips = decode(
    EquipTpl,
    { 物品编号: '1', 属性: '1_100|2_50|1_20.5', 神器大图: '' },
    { 物品编号: '2', 属性: '0', 神器大图: 'a' },
  );
  // The map adds up whole numbers, 100 + 20 = 120 for attribute 1, while the list keeps both
  // entries and the 20.5.
  expect(equips[1]).toMatchObject({ attrDic: { 1: 120, 2: 50 }, bigIcon: '.png' });
  expect(equips[1]!.attrArr).toEqual([
    { type: 1, value: 100 },
    { type: 2, value: 50 },
    { type: 1, value: 20.5 },
  ]);
  expect(equips[2]).toMatchObject({ attrDic: {}, attrArr: [], bigIcon: 'a.png' });

  // Splitting an empty text leaves one empty piece, not an empty list.
  expect(decode(ExpTpl, { 索引: '1', 功能预告: '' })[1]!.funs).toEqual(['']);
  const constant = { '编号(必填，顺序)|id': '3', '值(必填)|value': '0.25', '说明|des': '1_2' };
  expect(decode(GamePlayTpl, constant)[3]).toEqual({ id: 3, value: 0.25, desc: '1_2' });
  expect(decode(GamePlayTpl, { ...constant, '值(必填)|value': '' })[3]!.value).toBe(0);
});

// Only the empty cell means none; '0' must survive as a value.
test.each([
  ['', '', -1, -1],
  ['0', '0', 0, 0],
])('a monster of camp "%s" and job "%s"', (阵营, 职业, camp, job) => {
  const cells = { 怪物ID: '9', 怪物名称: '山贼', 阵营, 职业 };
  expect(decode(MonsterTpl, cells)[9]).toMatchObject({ camp, job });
});

test('the rows of an effect gather by motion', () => {
  const row = (motion: string, cycle: string) => ({
    特效编号: '9',
    特效子名称: motion,
    周期: cycle,
  });
  const effect = decode(
    EffectConfigTpl,
    row('texiao', '1'),
    row('end', '2'),
    row('texiao', '3'),
  )[9]!;
  // The third row replaces the first under the same key, so texiao keeps its leading place but has
  // the cycle 3.
  expect(Object.keys(effect)).toEqual(['texiao', 'end']);
  expect(effect.texiao).toMatchObject({ id: 9, cycleTime: 3 });
});

const fields = { id: int('编号'), name: text('名称') };

class Later extends recordsOf(fields) {}
class First extends firstRecordsOf(fields) {}

// The second decoder goes through the rows backwards, so 'old' is written last and stays.
test.each([
  [Later, 'new'],
  [First, 'old'],
])('of rows with one id a %o keeps the %s one', (decoder, name) => {
  const rows = ['old', 'new'].map((one) => ({ 编号: '5', 名称: one }));
  expect(decode(decoder, ...rows)[5]).toEqual({ id: 5, name });
});
