import { afterAll, expect, test } from 'vitest';
import { readRows } from '#tools/tables/readRows';
import type { Fighter } from './battle/Fighter';
import { hero } from './battle/fighters';
import { makeRecord } from './battle/makeRecord';
import { bags } from './players/bags';
import { heroesOf } from './players/heroes';
import { itemContents } from './players/itemContents';
import { give } from './players/rewards';
import { sales } from './players/sales';
import { signOf, skinRows, skins } from './players/skins';
import { powerOf } from './players/strength';
import { startSandbox } from './startSandbox';
import { rowsOf } from './tables';
import { Guest } from './testing/Guest';

const sandbox = await startSandbox({ client: false });
afterAll(() => sandbox.close());

const templates = rowsOf('mydb_cardobj_tbl');

const best = [...templates].filter(([, row]) => row.星级 === '6').map(([id]) => id);
const seeds = [1, 2, 3, 4, 5, 6];

/** One against one, as often as there are seeds. */
function battlesOf(fighter: Fighter, foe: number): string {
  const right = { fighters: [hero(foe, fighter.level, 0)] };
  const records = seeds.map((seed) =>
    makeRecord({ instance: 3001, left: { fighters: [fighter] }, right, seed }),
  );
  return JSON.stringify(records.map(({ rounds }) => rounds));
}

/** Whether the level of a skill changes anything for a hero in battles, first against one like him. */
function isFelt(id: number, level: number, one: number): boolean {
  const before = level > 1 ? [{ id, level: level - 1 }] : [];
  return [one, ...best].some((foe) => {
    const [usual, stronger] = [before, [{ id, level }]].map((learnt) =>
      battlesOf(hero(one, 60, 0, { learnt }), foe),
    );
    return usual !== stronger;
  });
}

test.each([
  ['绝学', 'every'],
  ['符文', 'some'],
  ['天赋', 'some'],
] as const)('each level of a skill of the kind %s is felt in battles by %s hero', (kind, whom) => {
  const skills = readRows('mydb_skillinfo_tbl').filter((row) => row.类型描述 === kind);
  expect(skills.length).toBeGreaterThan(10);
  const vain = skills.filter(({ 技能id: id, 技能等级: level }) => {
    return !best[whom]((one) => isFelt(Number(id), Number(level), one));
  });
  expect(vain.map((row) => `${row.技能名称} ${row.技能等级}`)).toEqual([]);
});

test('whatever works when it is used brings something, from the beginning', () => {
  const guest = new Guest(sandbox, 'new');
  const vain = Object.keys(itemContents).filter((id) => {
    give(guest.player, `${id}_1`);
    const item = [...bags.of(guest.player).values()].find((one) => one.dwBaseID === Number(id))!;
    guest.ask('2.21', 'stCretGetUseItem', { i64id: item.i64ItemID });
    const got = guest.heard.find(([code]) => code === '28.43')?.[1] as netData.stGetNewItemsRet;
    return !got?.infos.some(({ itemcount }) => Number(itemcount) > 0);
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

test('every skin makes its hero stronger', () => {
  const { player } = new Guest(sandbox, 'rich');
  const { owned } = skins.of(player);
  owned.clear();
  const vain = [...skinRows].filter(([skin, row]) => {
    const wearer = heroesOf(player).find((one) => signOf(one) === Number(row.英雄标识))!;
    const before = powerOf(player, wearer);
    owned.set(skin, 0);
    return powerOf(player, wearer) <= before;
  });
  expect(vain.map(([, row]) => row.皮肤名称)).toEqual([]);
});

test('all that is sold for money is handed out by a feature', () => {
  // Nothing is sold by two: whatever can be entered once more was sold by nobody.
  const isSold = (goods: { id: number } | { kind: number }) => {
    try {
      sales.give(goods, () => {});
      return false;
    } catch {
      return true;
    }
  };
  const vain = [...rowsOf('mydb_recharge_tbl')].filter(
    ([id, row]) => !isSold({ id }) && !isSold({ kind: Number(row.付费类型) }),
  );
  expect(vain.map(([id, row]) => `${id} ${row.备注}`)).toEqual([]);
});
