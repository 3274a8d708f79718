import { looseEquals } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { plainName, plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { QualityType } from '../item/QualityType';
import { ActionID } from '../Others/ActionID';
import { lastPlainVip } from '../vip/shared/vipLevels';

type Notice = netData.stChatNotice;

/** Markup; null when the tables do not know what the text cannot do without. */
type Value = (notice: Notice, at: number) => string | null;

const { cStr, linkStr } = RTTool;
const { WORD_BLUE, NORMAL_GREEN, NORMAL_BLUE, NORMAL_RED } = HTMLColor;

/** Announcements about players of other servers, whose profiles cannot be had. */
const crossNotices: readonly number[] = [22];

/** Tells that somebody has reached a VIP level. */
const vipNotice = 0;

const longestText = 100;

/** What announcements name, by the kinds that stand in their rows. */
export const noticeValues: { readonly [kind: string]: Value | undefined } = {
  /** A player, who can be looked at. */
  1: ({ nID, szSrcName, onlyids }, at) => {
    const name = plainName(szSrcName[at] ?? '');
    const id = onlyids[at] ?? 0;
    if (looseEquals(id, 0)) return cStr(name, WORD_BLUE);
    const action = crossNotices.includes(nID) ? ActionID.FOREIGN_PLAYER : ActionID.PLAYER;
    return linkStr(name, `${action}?${id}`, 0, WORD_BLUE);
  },
  2: numbered((id) => {
    const monster = TplTable.getTbl(TplType.MONSTER).getTplInfo(id);
    return monster ? cStr(monster.name, NORMAL_GREEN) : '无效的怪物id';
  }),
  /** An item: the first number of all, wherever the place points. */
  3: (notice) => numbered((id) => itemText({ itemid: id, itemcount: 1 }))(notice, 0),
  4: numbered((id) => heroText(id, 'name')),
  /** A plain number, or a VIP level. */
  5: numbered((value, { nID }) => {
    if (nID !== vipNotice) return cStr(value, '#f85e01');
    if (value <= lastPlainVip) return `VIP${cStr(value, NORMAL_RED)}`;
    return `SVIP${cStr(value - lastPlainVip, NORMAL_RED)}`;
  }),
  /** A bond between heroes. */
  6: numbered((id) => {
    const bond = TplTable.getTbl(TplType.RELATION).getTplInfo(id);
    return bond ? cStr(bond.name, NORMAL_GREEN) : `无效的羁绊ID:${id}`;
  }),
  7: numbered((id) => {
    const gem = TplTable.getTbl(TplType.GEM_ATTR).getTplInfo(id);
    if (!gem) return `无效的宝石ID:${cStr(id, NORMAL_BLUE)}`;
    const item = TplTable.getTbl(TplType.ITEM).getTplInfo(gem.dwBaseId);
    return cStr(gem.name, QualityType.getColor(item?.quality ?? 0));
  }),
  /** Items with their counts, from the place on. */
  8: ({ BoardItems }, at) => {
    const texts = BoardItems.slice(at).map(itemText);
    return texts.includes(null) ? null : texts.map((text) => `${text}&nbsp;`).join('');
  },
  /** No table has these. */
  9: numbered((id) => `无效的法阵ID:${cStr(id, NORMAL_BLUE)}`),
  12: numbered((id) => {
    const skill = TplTable.getTbl(TplType.SKILL).getTplInfo(id)?.[1];
    return skill ? cStr(skill.name, NORMAL_GREEN) : '无效的技能ID';
  }),
  /** Somebody's words. */
  13: ({ szSrcName }, at) => cStr(plainText(szSrcName[at] ?? '', longestText), WORD_BLUE),
  16: numbered((id) => {
    const map = TplTable.getTbl(TplType.MAP).getTplInfo(id);
    return map ? cStr(map.name, NORMAL_BLUE) : `无效的地图:${id}`;
  }),
  /** A server. */
  18: numbered((id) => cStr(`[${id}区]`, NORMAL_BLUE)),
  /** The stars of a hero. */
  19: numbered((id) => heroText(id, 'star')),
};

/** Reads the number at the place; none is an empty text. */
function numbered(text: (value: number, notice: Notice) => string | null): Value {
  return (notice, at) => {
    const value = notice.nParam[at];
    return value === undefined ? '' : text(value, notice);
  };
}

function itemText({ itemid, itemcount }: netData.stBaseItemInfo): string | null {
  const item = TplTable.getTbl(TplType.ITEM).getTplInfo(itemid);
  const count = itemcount > 1 ? `x${itemcount}` : '';
  return item && cStr(item.name + count, QualityType.getColor(item.quality));
}

/** The number is a hero's, or that of the item which stands for one. */
function heroText(id: number, field: 'name' | 'star'): string | null {
  const heroes = TplTable.getTbl(TplType.CARD);
  const item = TplTable.getTbl(TplType.ITEM).getTplInfo(id);
  const hero = heroes.getTplInfo(id) ?? (item && heroes.getTplInfo(item.cardID));
  return hero && cStr(`[${hero[field]}]`, QualityType.getColor(hero.quality));
}
