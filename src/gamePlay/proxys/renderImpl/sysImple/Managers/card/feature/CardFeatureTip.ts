import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { doors } from '../../../doors';
import { AttrType } from '../../attr/AttrType';
import { ManagerBase } from '../../ManagerBase';
import type { DisplayRecord, HeroTpl } from '../cardBase/CardRecord';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import type { CardFeatureInfo } from '../tpl/CardFeatureTpl';

/** The ids of a hero's skins begin with its sign. */
const skinsPerHero = 1000;

/** Knows the skins of heroes: which the player has, and which are worn. */
export class CardFeatureTip extends ManagerBase {
  /** The ends of the skins that the player has, as the server tells them: 0 for none. */
  private _fashionTime = new Map<number, number>();

  /** Worn skins by the signs of heroes. */
  private _cardFashion = new Map<number, number>();

  private _activedOnce = new Set<number>();

  override initManager(): void {
    this.hear(CardCmd.MSG_FASHION, 'pbSyncFashionInfo', this.updateInfo);
    this.hear(CardCmd.RET_ACT_FASHION, 'pbACFashionRet', ({ thecode }) =>
      SendMsgTools.msgByOper(CardCmd.RET_ACT_FASHION, thecode),
    );
    this.hear(CardCmd.RET_TAKE_FASHION, 'pbWearFashionRet', ({ thecode }) =>
      SendMsgTools.msgByOper(CardCmd.RET_TAKE_FASHION, thecode),
    );
    this.hear(CardCmd.RET_TAKE_OFF_FASHION, 'pbTakeoffFashionRet', ({ thecode }) =>
      SendMsgTools.msgByOper(CardCmd.RET_TAKE_OFF_FASHION, thecode),
    );
    CardTool.bindBounsAttrByID(this.getAttrsByID, this);
    CardTool.bindBounsAttr(CardFeatureTip.getAttrsByObj);
  }

  static getAttrsByObj({ fashions = [] }: DisplayRecord): AttrEntry[] {
    return sumOf(fashions.map(({ itemid, itemcount }) => [itemid, itemcount]));
  }

  /** The model for battles of a hero, in the skin that heroes of its sign wear. */
  getModelS(tpl: HeroTpl): string | number {
    return this.wornBy(tpl)?.modelScene ?? tpl.sceneModel;
  }

  /** The same for panels. */
  getModelU(tpl: HeroTpl): string | number {
    return this.wornBy(tpl)?.modelUI ?? tpl.uiModel;
  }

  /** Whether the player has ever had the skin. */
  isActivedOnce(skin: number): boolean {
    return this._activedOnce.has(skin);
  }

  /** What an owned hero gains by all skins of its own that the player has. */
  getAttrsByID(onlyid: number): AttrEntry[] {
    const sign = CardTool.getCard(onlyid)?.Sign;
    return sumOf([...this._fashionTime].filter(([skin]) => signOf(skin) === sign));
  }

  private updateInfo(info: netData.pbSyncFashionInfo): void {
    const mapOf = (pairs: netData.stBaseItemInfo[]) =>
      new Map(pairs.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this._fashionTime = mapOf(info.cardselects);
    this._cardFashion = mapOf(info.fashions);
    this._activedOnce = new Set(info.acedfashions);
    CardTool.attrsChanged();
    doors.refreshHero?.();
  }

  /** The skin that shows: one that the player has, and whose time is not over. */
  private wornBy({ sign = 0 }: HeroTpl): CardFeatureInfo | null {
    const skin = this._cardFashion.get(sign);
    const end = skin ? this._fashionTime.get(skin) : undefined;
    if (!skin || end === undefined) return null;
    if (end > 0 && MyLogicData.data.srvSysSec! > end) return null;
    return TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin);
  }
}

function signOf(skin: number): number {
  return Math.floor(skin / skinsPerHero);
}

/** What skins add, with the ends of their time; those for a time only until then. */
function sumOf(skins: Iterable<readonly [skin: number, end: number]>): AttrEntry[] {
  const sum: AttrEntry[] = [];
  for (const [skin, end] of skins) {
    const row = TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin);
    if (!row || (row.time !== 0 && !(end > MyLogicData.data.srvSysSec!))) continue;
    if (row.time !== 0) CardTool.attrsEndAt(end);
    AttrType.addAttrs(sum, AttrType.splitAsPair(row.attrs, '|', '_'));
  }
  return sum;
}
