/*
 * Fills a potion's view: name, description and icon come from its item, and both counts from
 * `supplies`, which subtracts the uses in `state` from constants.
 */
import type { Label, RichLabel, Sprite } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ItemIcons } from '../../item/ItemIcons';
import { itemOf } from '../../item/itemOf';
import { leftOf, usesLeft } from './supplies';

interface PotionView {
  labName: Label;
  imgCtn: Sprite;
  labDesc: RichLabel;
}

/** Shows a potion, how many are left, and how often they may still be used. */
export function showPotion(
  { labName, imgCtn, labDesc }: PotionView,
  potion: number,
  state: netData.stBaseItemInfo | null | undefined,
  firstConstant: number,
): void {
  // Without a base row both texts are empty, yet the counts still appear.
  const { name = '', desc = '' } = itemOf(potion).baseInfo ?? {};
  // The first line reads constant `firstConstant - 1`, the second `firstConstant` itself.
  const lines = [
    `{c:694b33 本轮剩余使用次数：${usesLeft(state, firstConstant)}}`,
    `{c:694b33 ${name}剩余：${leftOf(state, firstConstant)}}`,
  ];
  labName.text = name;
  labDesc.innerHTML = StrTools.formatHTML([desc, ...lines].join('{br}'));
  ItemIcons.fillIcon2Ctn(potion, imgCtn);
}
