import { expect, test } from 'vitest';
import { readRows } from './readRows';

/** What a cell gives, by kind: "1_120|2_12" are attributes, "1102_3_1" a skill of level 3. */
function giftsIn(cell: string): Map<string, number> {
  const parts = cell.split('|').map((part) => part.split('_'));
  return new Map(
    parts.map(([kind, value]) => (value ? [kind!, Number(value)] : ['', Number(kind)])),
  );
}

/** What each owner's rows give by their levels, after what the level below gives. */
function steps(table: string, owner: string, level: string, gifts: string) {
  const rows = readRows(table).sort((one, other) => Number(one[level]) - Number(other[level]));
  const last = new Map<string | undefined, string>();
  return rows.flatMap((row) => {
    const before = last.get(row[owner]);
    last.set(row[owner], row[gifts]!);
    return before === undefined ? [] : { row, before, now: row[gifts]! };
  });
}

function isWeaker(cell: string, before: string): boolean {
  const gifts = giftsIn(cell);
  return [...giftsIn(before)].some(([kind, value]) => (gifts.get(kind) ?? 0) < value);
}

/** Where players pay for each step: it brings more. */
const paid = [
  ['mydb_cardobj_tbl', '英雄标识', '星级', '升星系数'],
  ['mydb_shenqishengji_tbl', '神器ID', '神器等级', '属性'],
  ['mydb_shenqijinglian_tbl', '神器ID', '精炼等级', '伤害加成'],
  ['mydb_shenqishengyin_tbl', '神器ID', '圣印等级', '属性'],
  ['mydb_yibaoqianghua_tbl_utf8', '异宝ID', '强化等级', '基础属性'],
  ['mydb_yunshi_tbl', '运势id', '等级', '属性'],
  ['mydb_yingxiongtisheng_tbl', '', '等级', '属性'],
  ['mydb_xingshujiacheng_tbl', '', '星数', '加成比例'],
] as const;

/** Where a step may bring something else. */
const others = [
  ['mydb_cardobj_tbl', '英雄标识', '星级', '挂接技能'],
  ['mydb_cardobj_tbl', '英雄标识', '星级', '基础属性'],
  ['mydb_guildhuoyue_tbl', '', '活跃等级', '属性'],
] as const;

test.each([...paid, ...others])(
  'in %s no %s loses by a higher %s what its %s gives',
  (table, owner, level, gifts) => {
    const weaker = steps(table, owner, level, gifts).filter(({ now, before }) =>
      isWeaker(now, before),
    );
    expect(weaker.map(({ row }) => Object.values(row)[0])).toEqual([]);
  },
);

test.each(paid)(
  'in %s each step of a %s to a higher %s brings more %s',
  (table, owner, level, gifts) => {
    const vain = steps(table, owner, level, gifts).filter(
      ({ now, before }) => !isWeaker(before, now),
    );
    expect(vain.map(({ row }) => Object.values(row)[0])).toEqual([]);
  },
);

test('tasks of a star add only levels that heroes can reach', () => {
  const levels = readRows('mydb_yingxiongshengji_tbl');
  const tasks = new Map(readRows('mydb_shengxingrenwu_tbl').map((row) => [row.任务ID, row]));
  const stars = new Map(
    readRows('mydb_cardobj_tbl').map((row) => [Object.values(row)[0], row.星级]),
  );
  const wrong = readRows('mydb_yingxiongshengxing_tbl').filter((row) => {
    const added = row.挂接升星任务.split('|').map((id) => Number(tasks.get(id)?.英雄等级上限 ?? 0));
    const next = Number(stars.get(row.英雄ID)) + 1;
    const open = levels.filter(
      (one) => one.是否挂接任务 === '1' && Number(one.升级所需星级) === next,
    );
    return added.reduce((sum, count) => sum + count, 0) > open.length;
  });
  expect(wrong.map((row) => row.英雄ID)).toEqual([]);
});
