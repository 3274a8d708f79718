/*
 * Checks what the decoders make of raw rows. Each test registers a decoder under a table's name,
 * fills that table with rows keyed by their column titles, and looks a record up by id.
 */
import { expect, test } from 'vitest';
import { TplBase, type TplDecoder } from '#src/game/resource/pattern/resource/templates/TplBase';
import type { TplRecords } from '#src/game/resource/pattern/resource/templates/TplRecords';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { fillTable } from '#tests/fillTable';
import { CardFeatureTpl } from '../card/tpl/CardFeatureTpl';
import { InsTpl } from './tpl/InsTpl';
import { SkillTpl } from './tpl/SkillTpl';
import { StatusTpl } from './tpl/StatusTpl';

/**
 * Ties the row type to the table's name, so that the lookups in the tests are typed. The decoder
 * is registered before the rows go in.
 */
function tableOf<N extends keyof TplRecords>(
  name: N,
  decoder: TplDecoder,
  ...rows: Record<string, string | number>[]
) {
  TplBase.registerTpl(name, decoder);
  fillTable(name, ...rows);
  return TplTable.getTbl(name);
}

test('a skill is found by id and level', () => {
  const row = (技能等级: number, 附加状态: string) => ({
    技能id: 30,
    技能名称: '天火_旧名',
    技能图标: 'fire.png',
    技能等级,
    附加状态,
    激活条件: '三阶',
  });
  const table = tableOf('mydb_skillinfo_tbl', SkillTpl, row(1, '0'), row(3, '101_2'));
  const levels = table.getTplInfo(30)!;
  // The level is the index, so rows for levels 1 and 3 give a length of 4 with gaps at 0 and 2.
  expect([levels.length, levels[0], levels[2]]).toEqual([4, undefined, undefined]);
  expect(levels[1]).toMatchObject({
    name: '天火',
    resID: 'fire.png',
    addBufInfo: [0],
    addBuffID: 0,
  });
  // "0" has no second part to split off, which gives undefined rather than level 0; "101_2" gives
  // 2.
  expect(levels[1]!.addBuffLev).toBeUndefined();
  expect(levels[3]).toMatchObject({ addBufInfo: [101, 2], addBuffID: 101, addBuffLev: 2 });
  expect(levels[3]).toMatchObject({ activeReqDesc: '三阶', alvieDesc: '三阶' });
});

test('of two rows for one level of a status the later one holds', () => {
  const row = (状态名称: string) => ({
    状态id: 101,
    状态名称,
    状态等级: 1,
    多层调用特效: '1_a,2_a',
  });
  // Both rows have id 101 and level 1 and so compete for the same index.
  const table = tableOf('mydb_status_tbl', StatusTpl, row('灼烧'), row('烈焰'));
  expect(table.getTplInfo(101)![1]).toMatchObject({ name: '烈焰', stackableEff: '1_a,2_a' });
});

test('an instance has the whole name and the name of its enemies', () => {
  const table = tableOf('mydb_fightins_tbl', InsTpl, { 副本id: 7, 副本名称: '黑风大王_第3关' });
  expect(table.getTplInfo(7)).toMatchObject({ name: '黑风大王', typeName: '黑风大王_第3关' });
});

test('a skin knows which of its hero it is', () => {
  const table = tableOf('mydb_fashion_tbl', CardFeatureTpl, { 索引: 1202002, 英雄标识: 1202 });
  expect(table.getTplInfo(1202002)!.index).toBe(2);
});
