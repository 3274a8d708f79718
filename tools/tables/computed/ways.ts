import { PointTabType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/shop/PointTabType';
import type { Read } from './tables';

type Tables = gameTables.Tables;

/** Cells of goods, such as "203001_5|203002_1". */
type Source = (read: Read) => string[];

/** The goods in some columns, of all rows or of those that are meant. */
const from =
  <N extends keyof Tables>(
    table: N,
    columns: readonly (keyof Tables[N])[],
    isMeant: (row: Tables[N], all: Tables[N][]) => boolean = () => true,
  ): Source =>
  (read) =>
    read(table)
      .filter((row, _index, all) => isMeant(row, all))
      .flatMap((row) => columns.map((column) => row[column] as string));

/** What comes of deeds there, and stands in no table. */
const earned =
  (...items: string[]): Source =>
  () =>
    items;

/** What the party finds in the adventure, beside what the bosses leave. */
const huntingSpoils: Source = (read) => {
  const named = new Set(read('mydb_maoxianfuben_tbl').map((row) => row.奖励预览索引));
  const prizes = read('mydb_eleprize_tbl').filter((row) => named.has(row.通关奖励索引));
  return prizes.map((row) => row.奖励预览);
};

/** The first of its goods says what opens a part of the shop. */
function sellsToAll(goods: Tables['mydb_ShopMall_tbl'], all: Tables['mydb_ShopMall_tbl'][]) {
  const part = all.filter((row) => {
    return (
      row['商店类型|btShopType'] === goods['商店类型|btShopType'] &&
      row.积分子标签 === goods.积分子标签
    );
  });
  const first = part.reduce((one, row) => (Number(row.索引) < Number(one.索引) ? row : one));
  return first.功能id === '0' && goods.功能id === '0' && goods.vip特权商品 === '0';
}

/** The gem shop draws its goods from groups. */
const gemShop: Source = (read) => {
  const shops = read('mydb_suijishangdian_tbl').filter((row) => row.商城类型2 === '4');
  const groups = new Set(shops.flatMap((row) => idsIn(row.物品)));
  const sold = read('mydb_shangdianpack_tbl').filter((row) => groups.has(row.组包ID));
  return sold.map((row) => row.物品);
};

/** Skins come with other things, which nobody buys them for. */
const skinShop: Source = (read) =>
  read('mydb_shizhuangShop_tbl').map((row) => row.奖励道具.split('|', 1)[0]!);

/** The kind of items that fragments are. */
const fragment = '19';

/** The part of the points shop for the expedition. */
const marchTab = String(PointTabType.EXPEDITION);

/**
 * What each way of `mydb_huoqutujing_tbl` leads to, by its action: whatever players can have there again and
 * again. What they get only once is no way to more of it.
 */
const places: { readonly [action: string]: readonly Source[] } = {
  // Coupons only while their event runs, where they are asked for too.
  2: [huntingSpoils, earned('701022')],
  3: [huntingSpoils],
  4: [from('mydb_zhjiangliyulan_tbl', ['道具ID'], (row) => row.抽卡类型 === '3')],
  5: [
    from('mydb_zhuanpanwupin_tbl', ['道具'], (row) => row.类型 === '0'),
    from('mydb_zhuanpanjifen_tbl', ['道具'], (row) => row.类型 === '0'),
    earned('701031'),
  ],
  6: [
    from('mydb_jingjichangjiangli_tbl', ['每日奖励', '赛季奖励', '挑战成功奖励']),
    from('mydb_jingjichangzhoujiangli_tbl', ['奖励']),
  ],
  7: [from('mydb_shilianzhitajiangli_tbl', ['扫荡奖励'])],
  8: [from('mydb_richangfuben_tbl_utf8', ['通关奖励'])],
  10: [from('mydb_guanjunsaijiangli_tbl_utf8', ['奖励内容'])],
  13: [from('mydb_tiantijiangli_tbl', ['赛季奖励显示', '特殊奖励显示'])],
  14: [from('mydb_item_equip_tbl', ['装备合成'])],
  19: [earned('701004', '202007')],
  20: [from('mydb_fuwenhecheng_tbl', ['成功获得符文', '失败获得道具'])],
  21: [
    from('mydb_guildhuoyue_tbl', ['奖励道具']),
    from('mydb_guildboss_tbl', ['挑战奖励', '击杀奖励']),
    earned('701005'),
  ],
  24: [earned('701002')],
  26: [from('mydb_ShopMall_tbl', ['物品'], sellsToAll)],
  27: [from('mydb_xzjiangliyulan_tbl', ['道具ID']), earned('701015')],
  28: [from('mydb_yunshi_tbl', ['运势id'])],
  29: [
    earned('207001', '207002'),
    from('mydb_shenjiedati_tbl', ['奖励道具']),
    from('mydb_shenjiemubiao_tbl', ['奖励内容']),
    from('mydb_shenmishangdian_tbl', ['物品和数量'], (row) => row.类型 === '1'),
  ],
  31: [from('mydb_gemFBstar_tbl', ['每日奖励'])],
  32: [from('mydb_guildPiecewise_tbl', ['赛季奖励', '获胜宝箱', '失败宝箱'])],
  33: [from('mydb_duanwei_tbl', ['首达奖励', '赛季奖励']), earned('701026')],
  34: [
    from('mydb_wujinshilian_tbl', ['每日奖励']),
    from('mydb_wujinshilianjiangli_tbl', ['排名奖励']),
  ],
  35: [from('mydb_shenmishangdian_tbl', ['物品和数量'], (row) => row.类型 === '2')],
  36: [from('mydb_waimaidingdan_tbl', ['奖励'])],
  37: [from('mydb_ShopMall_tbl', ['物品'], (row) => row.积分子标签 === marchTab)],
  46: [
    from('mydb_zhuanpanwupin_tbl', ['道具'], (row) => row.类型 === '1'),
    from('mydb_zhuanpanjifen_tbl', ['道具'], (row) => row.类型 === '1'),
  ],
  47: [
    from('mydb_Expedition_tbl', ['普通奖励', '精英奖励']),
    from('mydb_shenmishangdian_tbl', ['物品和数量'], (row) => row.类型 === '3'),
  ],
  48: [from('mydb_zhjiangliyulan_tbl', ['道具ID'], (row) => row.抽卡类型 === '2')],
  50: [from('mydb_meirimubiao_tbl', ['奖励']), from('mydb_meirijiangli_tbl', ['奖励道具'])],
  54: [
    from('mydb_suipian_tbl', ['获得道具']),
    from('mydb_item_base_tbl_utf8', ['熔炼获得资源'], (row) => row.类型 === fragment),
  ],
  83: [from('mydb_yingxiongshengxing_tbl', ['升星英雄'])],
  85: [
    from('mydb_kflt_baoxiang_tbl', ['奖励']),
    from('mydb_kflt_jiangpinku_tbl', ['奖品']),
    from('mydb_kflt_jiangli_tbl', ['赛季奖励']),
  ],
  86: [from('mydb_hecheng_tbl', ['获得物品ID'])],
  104: [gemShop],
  105: [skinShop],
  108: [from('mydb_baoshishuxing_tbl', ['升级后宝石ID', '神炼后宝石ID'])],
  109: [earned('203011')],
  110: [from('mydb_yingxiongxianji_tbl', ['奖励1', '奖励2'])],
  111: [from('mydb_SeizeTerritory_tbl', ['期望挂机道具奖励']), earned('701017')],
};

const mostWays = 6;

/** What comes with recharges, where nothing else brings it. */
const recharge = '24';
const ofRecharges = [
  from('mydb_vipconfig_tbl', ['奖励礼包']),
  from('mydb_HaoHuaShouChong_tbl', ['奖励']),
];

/** Where players get an item, those ways first that open at a low level. */
export function waysTo(read: Read): (item: { 物品编号?: string }) => string {
  const ways = waysOf(read);
  return ({ 物品编号: id = '' }) => ways.get(id)?.join('_') ?? '0';
}

/** The ways to each item, by their actions. */
function waysOf(read: Read): Map<string, string[]> {
  const levels = new Map(
    read('mydb_FunctionOpen_tbl').map((row) => [
      row['功能ID|FuncID'],
      Number(row['开启等级|dwOpenLevel']),
    ]),
  );
  const levelOf = (way: Tables['mydb_huoqutujing_tbl']) => levels.get(way.功能id) ?? 0;
  const coins = new Map(read('mydb_ziyuanmeiju_tbl').map((row) => [row.ID, row.对应物品]));
  const itemsOf = (sources: readonly Source[]) => {
    const ids = sources.flatMap((source) => source(read)).flatMap(idsIn);
    return new Set(ids.map((id) => coins.get(id) ?? id));
  };
  const ways = new Map<string, string[]>();
  const rows = read('mydb_huoqutujing_tbl').sort((a, b) => levelOf(a) - levelOf(b));
  for (const { 行为id: action } of rows) {
    for (const item of itemsOf(places[action]!)) {
      const known = ways.get(item) ?? [];
      if (known.length < mostWays) ways.set(item, [...known, action]);
    }
  }
  for (const item of itemsOf(ofRecharges)) if (!ways.has(item)) ways.set(item, [recharge]);
  return ways;
}

/** Whatever is between goods, the id is the first number of each. */
const idsIn = (cell: string) => cell.split(/[|;]/).map((goods) => goods.split(/[_:,]/, 1)[0]!);
