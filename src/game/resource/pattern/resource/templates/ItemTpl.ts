/*
 * Maps columns of the item table to typed properties. The field list is the single source: the
 * record type is derived from it and the decoder class is built on it. Adding a property there
 * therefore changes both at once.
 */
import { head, int, intOr, ints, type RecordOf, real, recordsOf, text, textOrNone } from './fields';

/**
 * Keys are the names used in code and the strings are column headings, so a key can be renamed
 * without touching the table. Two columns feed two properties each: 物品下方显示文字 gives desc and
 * productDesc, and 卡片id gives cardID as a number and pic as text.
 */
const fields = {
  id: int('物品编号'),
  name: head('物品名称_su8'),
  type: int('类型'),
  typeName: text('道具类型说明'),
  reqClass: int('职业类型'),
  icon: text('物品图标'),
  reqLev: int('等级需求'),
  desc: text('物品下方显示文字'),
  quality: int('道具品质'),
  buyPrice: int('购买价格'),
  canSold: int('是否可出售'),
  overlapCount: int('最大叠加数量'),
  scriptID: int('脚本编号'),
  expireTime: real('限时时间'),
  isBornBound: int('是否天生绑定'),
  canBatch: int('是否可批量使用'),
  maxCnt4Batch: int('每次批量使用数量'),
  gameActionId: int('是否弹出对应面板'),
  dropSound: text('物品音效'),
  useStr: textOrNone('使用按钮显示文字'),
  disposeFun: int('是否可分解'),
  disposeMat: int('分解获得资源'),
  productDesc: text('物品下方显示文字'),
  cd: int('物品CD'),
  composePrompt: int('合成提示'),
  redDot2Use: int('是否红点提示'),
  redDotLev: ints('红点提示等级', '_'),
  popWnd2Use: int('是否弹框提示'),
  reqYB: int('开启消耗钻石'),
  recruitPetID: int('对应宠物ID'),
  matchFunID: int('对应功能id'),
  gildType: int('镀金部位'),
  effID: int('显示品质特效'),
  canMelt: int('是否可熔炼'),
  meltMat: text('熔炼获得资源'),
  meltItem: text('熔炼获得物品'),
  monHBIndex: int('图鉴Index'),
  fashionIndex: int('时装Index'),
  getWay: textOrNone('获取途径'),
  quickBuy: int('快捷购买id'),
  sellPrice: textOrNone('卖出价格'),
  formulaID: int('天赋合成编号'),
  bShowHB: int('是否弹出特殊图鉴tips'),
  tipGot: int('是否系统提示获得'),
  servant: int('战灵序号'),
  rareItem: int('是否稀有道具'),
  order: int('排序索引'),
  meltExp: int('精炼进度值'),
  cardID: int('卡片id'),
  pic: text('卡片id'),
  isCooking: int('是否烹饪食物'),
  autoUse: int('自动使用'),
  /** A `CardCamp`, -1 for none. */
  cardCamp: intOr('阵营', -1),
  isPatch: int('是否碎片道具'),
  fateID: int('对应运势'),
  isCompOrig: int('是否可合成'),
  getResType: int('获取资源类型'),
  meltAuto: int('熔炼默认勾选'),
  runeID: int('符文id'),
  subType: int('子类型'),
  fashion: int('激活时装'),
  gemID: int('宝石ID'),
  deleted: int('deleted'),
};

export type ItemInfo = RecordOf<typeof fields>;

/**
 * Adds the row type under the table's own name, which must match the table exactly since nothing
 * here checks it at run time.
 */
declare module './TplRecords' {
  interface TplRecords {
    mydb_item_base_tbl_utf8: ItemInfo;
  }
}

/** Decoder of the items. */
export class ItemTpl extends recordsOf(fields) {}
