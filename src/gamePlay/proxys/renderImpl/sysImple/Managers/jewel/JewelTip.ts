import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { yibaotipsUI } from '#src/gamePlay/ui/jewel/yibaotipsUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../doors';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import type { CardInfo } from '../card/tpl/CardTpl';
import { EquipType } from '../item/EquipType';
import { ItemOper } from '../item/ItemOper';
import { showRows } from '../tips/showRows';
import { TipsBase } from '../tips/TipsBase';
import { heldJewel } from './heldJewel';
import { JewelCmd } from './JewelCmd';
import type { JewelInfo } from './JewelTpl';
import { JewResolveTip } from './JewResolveTip';
import { isHalved, jewelBonus, jewelOf, levelsOfJewel } from './shared/jewelAttrs';

const none = '0';

/** The tip of a jewel: what it gives to whom, and what can be done with it. */
export class JewelTip extends TipsBase<ItemRecord, yibaotipsUI> {
  private _showBtn = true;
  private _openByBag = true;

  /** The hero of another player who wears it, by the template. */
  private _cardid = 0;

  constructor() {
    super(yibaotipsUI);
  }

  openTips(info: ItemRecord, showBtn = true, openByBag = true, cardid = 0): void {
    this._showBtn = showBtn;
    this._openByBag = openByBag;
    this._cardid = cardid;
    this.open(info);
  }

  override initManager(): void {
    this.hear(JewelCmd.RET_INTENS, this.showAnew);
  }

  override initPanel(): void {
    const intensify = () => SysRef.jewIntensMan.open(this._info);
    this.place({ free: true });
    this.onClick({
      btnIntens: intensify,
      btnIntens2: intensify,
      btnOff: this.takeOff,
      btnChange: this.change,
      btnOn: this.chooseHero,
      btnResolve: this.resolve,
    });
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    const jewel = jewelOf(item);
    const hero = this.hero;
    view.boxItem.dataSource = item;
    view.labIntensName.visible = !!item.param1;
    view.labIntens.text = item.param1 ? `+${item.param1}` : '';
    view.labType.text = jewel?.desc ?? '';
    view.labCP.text = jewel?.rank ?? 0;
    view.boxBtn.visible = !!item.i64Id && this._showBtn && this._cardid === 0;
    view.boxUse2.visible = this._openByBag;
    view.boxUse1.visible = !this._openByBag;
    this.showAttrs(jewel, hero);
    this.showEffects(jewel, hero);
  }

  /** The window that makes the jewel stronger opens over the tip. */
  private showAnew(): void {
    if (!this.isOpen) return;
    this._info = heldJewel(this._info);
    this.afterOpen();
  }

  private get hero(): Partial<CardInfo> | null {
    if (this._cardid) return QueryTools.getCretTpl(this._cardid);
    const wearer = SysRef.cardEquipManager.getOnlyidByEquipId(this._info.i64Id ?? 0);
    return CardTool.getCard(wearer)?.Tpl ?? null;
  }

  private showAttrs(jewel: JewelInfo | null, hero: Partial<CardInfo> | null): void {
    const { boxBaseAttr, listBaseAttr, labAddAttr } = this.view;
    const halved = hero !== null && isHalved(jewel, hero.camp);
    labAddAttr.text = halved ? ' (仅激活50%属性)' : '';
    showRows(boxBaseAttr, listBaseAttr, jewelBonus(this._info, halved));
  }

  /** What it can do only for one hero, by its levels. */
  private showEffects(jewel: JewelInfo | null, hero: Partial<CardInfo> | null): void {
    const { boxEff, labEff, listEff } = this.view;
    boxEff.visible = !!jewel?.card;
    if (!jewel?.card) return;
    const active = jewel.buffDesc !== none && hero?.sign === jewel.card;
    labEff.text = active ? '(已激活)' : jewel.buffDesc.replace(/^0$/, '');
    const levels = levelsOfJewel(this._info).filter((row) => row && row.buffDesc !== none);
    const rows = levels.map((row) => ({
      desc: effectOf(row!.level, row!.buffDesc),
      gray: !active || row!.level > (this._info.param1 ?? 0),
    }));
    showRows(boxEff, listEff, rows);
    boxEff.visible = true;
  }

  private takeOff(): void {
    ItemOper.takeOffItem(this._info);
    this.closeMe();
  }

  private change(): void {
    doors.changeEquip?.(EquipType.JEWEL);
    this.closeMe();
  }

  private chooseHero(): void {
    openManager(SysRef.cardBagManager);
    this.closeMe();
  }

  private resolve(): void {
    JewResolveTip.getMe().open(this._info);
    this.closeMe();
  }
}

/** What a level of a jewel does, as markup. */
export function effectOf(level: number, text: string): string {
  return (
    RTTool.cStr(`【强化+${level}】`, textColor.goodLight) +
    StrTools.formatHTML(text, textColor.sentence)
  );
}
