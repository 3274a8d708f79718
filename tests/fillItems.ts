import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from './fillTable';

const plain = {
  物品编号: 0,
  物品名称_su8: '',
  类型: 2,
  等级需求: 0,
  物品下方显示文字: '',
  道具品质: 0,
  限时时间: 0,
  是否可批量使用: 0,
  每次批量使用数量: 0,
  是否弹出对应面板: 0,
  使用按钮显示文字: '0',
  是否红点提示: 0,
  红点提示等级: 0,
  是否可熔炼: 0,
  熔炼获得资源: '0',
  熔炼获得物品: '0',
  卖出价格: '0',
  获取途径: '0',
  排序索引: 0,
  对应运势: 0,
  子类型: 0,
  激活时装: 0,
  宝石ID: 0,
  卡片id: 0,
};

export type ItemColumns = Partial<typeof plain>;

/** Fills the item table: by id what is special about the item, which is else an ordinary prop. */
export function fillItems(items: { readonly [id: number]: ItemColumns }): void {
  TplParser.getIns();
  const rows = Object.entries(items).map(([id, more]) => ({
    ...plain,
    物品名称_su8: `物品${id}`,
    ...more,
    物品编号: id,
  }));
  fillTable(TplType.ITEM, ...rows);
}
