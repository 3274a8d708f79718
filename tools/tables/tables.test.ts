import { expect, test } from 'vitest';
import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { activities, type Entrance } from '#src/gamePlay/ui/funEntrance/entrances';
import { checkTables } from './checkTables';
import { readAllTables } from './readAllTables';
import type { Table } from './readTable';
import { writeTemplates } from './writeTemplates';

const tables: { [name: string]: Table } = Object.fromEntries(
  readAllTables().map((table) => [table.name, table]),
);

function column(table: string, name: string): string[] {
  const { columns, rows } = tables[table]!;
  const at = columns.indexOf(name);
  return rows.map((row) => row[at]!);
}

test('there is a source for every table, with the columns that its decoder reads', () => {
  const { SHARED_STR, ...others } = TplType;
  expect(Object.keys(tables).sort()).toEqual(Object.values(others).sort());
  checkTables(Object.values(tables));
});

test.each([
  'mydb_item_base_tbl_utf8',
  'mydb_item_equip_tbl',
  'mydb_cardobj_tbl',
  'mydb_monster_tbl',
  'mydb_quanju_tbl',
  'mydb_task_tbl',
  'mydb_String_tbl',
])('no id of %s stands twice', (name) => {
  const ids = tables[name]!.rows.map(([id]) => id);
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
});

test('no cell has the word for a value that was missing when it was written', () => {
  const faults = Object.values(tables).flatMap(({ name, columns, rows }) =>
    rows.flatMap(([id, ...cells]) =>
      cells.flatMap((cell, at) =>
        /undefined|null|NaN|\[object/.test(cell) ? `${name} ${id} ${columns[at + 1]}: ${cell}` : [],
      ),
    ),
  );
  expect(faults).toEqual([]);
});

test('every button that features raise on the home screen has its row', () => {
  const buttons = Object.entries<Entrance>(activities).filter(([, { opens }]) => opens);
  const named = column('mydb_zhujiemiantubiao_tbl', '控件名');
  expect(named.sort()).toEqual(buttons.map(([name]) => name).sort());
});

test('nobody buys treasures, so none is sold among other equipment', () => {
  const ids = column('mydb_item_base_tbl_utf8', '物品编号');
  const prices = column('mydb_item_base_tbl_utf8', '卖出价格');
  const treasures = column('mydb_yibao_tbl_utf8', '异宝ID');
  expect(treasures.filter((id) => prices[ids.indexOf(id)] !== '0')).toEqual([]);
});

test('the client reads what the writer wrote', () => {
  const text = '一段两行都有的文字';
  const rows = [
    ['1', text, 'a'],
    ['2', text, ''],
  ];
  const table = { name: 'mydb_written_tbl', columns: ['id', 'x', 'y'], rows };
  TplParser.getIns().parse(writeTemplates([table]));
  expect(TplTable.getTbl(table.name).getTplUnits()).toEqual([
    { id: '1', x: text, y: 'a' },
    { id: '2', x: text, y: '' },
  ]);
});

/** Cells of ids, alone or at the head of each piece between bars, and the table that has them. */
test.each([
  ['mydb_exp_tbl', '升级奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_task_tbl', '奖励物品', 'mydb_item_base_tbl_utf8'],
  ['mydb_vipconfig_tbl', '奖励礼包', 'mydb_item_base_tbl_utf8'],
  ['mydb_vipconfig_tbl', '每日福利', 'mydb_item_base_tbl_utf8'],
  ['mydb_OptionsBox_tbl', '道具奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_suipian_tbl', '碎片ID', 'mydb_item_base_tbl_utf8'],
  ['mydb_suipian_tbl', '获得道具', 'mydb_cardobj_tbl'],
  ['mydb_cardobj_tbl', '激活道具ID', 'mydb_item_base_tbl_utf8'],
  ['mydb_cardobj_tbl', '英雄标识', 'mydb_cardgrowattr_tbl'],
  ['mydb_cardobj_tbl', '挂接技能', 'mydb_skillinfo_tbl'],
  ['mydb_monster_tbl', '怪物技能', 'mydb_skillinfo_tbl'],
  ['mydb_item_equip_tbl', '物品编号', 'mydb_item_base_tbl_utf8'],
  ['mydb_item_equip_tbl', '装备合成', 'mydb_item_equip_tbl'],
  ['mydb_item_base_tbl_utf8', '宝石ID', 'mydb_baoshishuxing_tbl'],
  ['mydb_ziyuanmeiju_tbl', '对应物品', 'mydb_item_base_tbl_utf8'],
  ['mydb_task_tbl', '接取触发引导组', 'mydb_yindao_tbl'],
  ['mydb_task_tbl', '完成触发引导组', 'mydb_yindao_tbl'],
  ['mydb_exp_tbl', '触发引导id', 'mydb_yindao_tbl'],
  ['mydb_huoqutujing_tbl', '功能id', 'mydb_FunctionOpen_tbl'],
  ['mydb_shenqi_tbl', '技能', 'mydb_skillinfo_tbl'],
  ['mydb_skillinfo_tbl', '附加状态', 'mydb_status_tbl'],
  ['mydb_skillinfo_tbl', '额外给自己添加状态', 'mydb_status_tbl'],
  ['mydb_insgenmon_tbl', '刷怪', 'mydb_monster_tbl'],
  ['mydb_insgenmon_tbl', '副本id', 'mydb_fightins_tbl'],
  ['mydb_maoxianfuben_tbl', '副本编号', 'mydb_insgenmon_tbl'],
  ['mydb_maoxianfuben_tbl', '怪物随机id', 'mydb_monster_tbl'],
  ['mydb_maoxianfuben_tbl', '奖励预览索引', 'mydb_eleprize_tbl'],
  ['mydb_eleprize_tbl', '奖励预览', 'mydb_item_base_tbl_utf8'],
  ['mydb_maoxianjieduanjiangli_tbl', '奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_maoxianxinshoujiangli_tbl', '奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_jiazhandou_tbl', '副本id', 'mydb_fightins_tbl'],
  ['mydb_jiazhandou_tbl', '释放技能', 'mydb_skillinfo_tbl'],
  ['mydb_ShopMall_tbl', '物品', 'mydb_item_base_tbl_utf8'],
  ['mydb_ShopMall_tbl', '功能id', 'mydb_FunctionOpen_tbl'],
  ['mydb_shangdianpack_tbl', '物品', 'mydb_item_base_tbl_utf8'],
  ['mydb_suijishangdian_tbl', '物品', 'mydb_shangdianpack_tbl'],
  ['mydb_shenmishangdian_tbl', '物品和数量', 'mydb_item_base_tbl_utf8'],
  ['mydb_xiangoushop_tbl', '奖励道具', 'mydb_item_base_tbl_utf8'],
  ['mydb_shizhuangShop_tbl', '奖励道具', 'mydb_item_base_tbl_utf8'],
  ['mydb_shizhuangShop_tbl', '折扣档位id', 'mydb_recharge_tbl'],
  ['mydb_shizhuangShop_tbl', '充值档位', 'mydb_recharge_tbl'],
  ['mydb_viplibao_tbl', '礼包奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_meirijingxuan_tbl', '礼包奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_meirijingxuan_tbl', '充值档位', 'mydb_recharge_tbl'],
  ['mydb_QiTianHaoLi_tbl', '七天登录奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_QiTianHaoLi_tbl', '限时特惠奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_QiTianHaoLi_tbl', '充值类型id', 'mydb_recharge_tbl'],
  ['mydb_qdjiangli_tbl', '可领取奖励(单)', 'mydb_item_base_tbl_utf8'],
  ['mydb_qdjiangli_tbl', '可领取奖励(双)', 'mydb_item_base_tbl_utf8'],
  ['mydb_JThaoli_tbl', '对应奖励', 'mydb_item_base_tbl_utf8'],
  ['mydb_zaixianjiangli_tbl', '奖励', 'mydb_item_base_tbl_utf8'],
])('every id in %s, %s is in %s', (from, name, to) => {
  const known = new Set(tables[to]!.rows.map(([id]) => id));
  const ids = column(from, name).flatMap((cell) => cell.split('|').map((one) => one.split('_')[0]));
  expect(ids.filter((id) => id !== '0' && id !== '' && !known.has(id))).toEqual([]);
});
