import { expect, test } from 'vitest';
import type { Fighter, KnownSkill } from './battle/Fighter';
import { hero } from './battle/fighters';
import { makeRecord } from './battle/makeRecord';
import { rowsOf } from './tables';

const templates = rowsOf('mydb_cardobj_tbl');

const seeds = Array.from({ length: 20 }, (_, seed) => seed);

/** How somebody fares against one like himself: any difference can be seen. */
function battlesOf(fighter: Fighter): string[] {
  const right = { fighters: [hero(fighter.id, fighter.level, 0)] };
  return seeds.map((seed) => {
    const record = makeRecord({ instance: 3001, left: { fighters: [fighter] }, right, seed });
    return JSON.stringify(record.rounds);
  });
}

test('every level of a unique skill is felt by every hero', () => {
  const best = [...templates].filter(([, row]) => row.星级 === '6');
  const vain = best.flatMap(([id, { 英雄名称: name }]) => {
    const battles = (learnt: KnownSkill[]) => battlesOf(hero(id, 60, 0, { learnt })).join();
    return [...rowsOf('mydb_juexue_tbl').values()].flatMap((row) => {
      const skill = Number(row.技能ID);
      const level = Number(row.技能等级);
      const before = level > 1 ? [{ id: skill, level: level - 1 }] : [];
      const isVain = battles(before) === battles([{ id: skill, level }]);
      return isVain ? [`${name} ${skill}.${level}`] : [];
    });
  });
  expect(vain).toEqual([]);
});

test('whoever lacks a skin is led to the shop that has it', () => {
  const items = rowsOf('mydb_item_base_tbl_utf8');
  const sold = new Set([
    ...[...rowsOf('mydb_ShopMall_tbl').values()].map(
      (row) => items.get(Number(row.物品))!.激活时装,
    ),
    ...[...rowsOf('mydb_shizhuangShop_tbl').values()].map((row) => row.时装id),
  ]);
  const lost = [...rowsOf('mydb_fashion_tbl').values()].filter(
    (row) => row.皮肤类型 !== '0' || !sold.has(row.索引),
  );
  expect(lost.map((row) => row.皮肤名称)).toEqual([]);
});
