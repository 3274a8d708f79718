import { create, type Label, type Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { CoinType } from '../shop/CoinType';

interface WealthCost {
  /** See `CoinType`. */
  type: number;
  value: number;
}

const contributionItem = 701005;

const icons: { readonly [type: number]: (() => string | undefined) | undefined } = {
  [CoinType.GOLD]: () => CoinType.getCoinResId(CoinType.GOLD),
  [CoinType.YB]: () => 'yuanbao.png',
  [CoinType.CLAN_CONTRI]: () => CoinType.getCoinResId(CoinType.CLAN_CONTRI),
};

/** A list's cell for a cost: green while the player can pay it. */
export class WealthNumGrid extends Cell<WealthCost, { ctn: Sprite; num: Label; add: Sprite }> {
  private _icon: EditorImg | null = null;

  override built(): void {
    super.built();
    this.controls.add.on('click', this, this.getMore);
  }

  protected override showRecord({ type, value }: WealthCost): void {
    const { num } = this.controls;
    this.showIcon(type);
    num.text = StrTools.getCurrencyStr(value);
    num.color = owned(type) >= value ? HTMLColor.WORD_GREEN : HTMLColor.WORD_RED;
  }

  private showIcon(type: number): void {
    const { ctn } = this.controls;
    this._icon ??= ctn.addChild(create(EditorImg));
    this._icon.size(ctn.width, ctn.height);
    // Other currencies leave the icon that is there.
    if (!icons[type]) return;
    this._icon.baseUI = type === CoinType.YB;
    this._icon.resID = icons[type]();
  }

  private getMore(): void {
    const type = this.dataSource?.type;
    if (type === CoinType.GOLD) SysRef.goldManager?.openMe();
    else if (type === CoinType.CLAN_CONTRI) doors.showPlainItemTip?.(itemOf(contributionItem));
  }
}

/** Without a clan the contribution is below every cost. */
function owned(type: number): number {
  if (type === CoinType.CLAN_CONTRI) return doors.clanContribution?.() ?? -1;
  return type === CoinType.GOLD || type === CoinType.YB ? CoinType.getCoinNum(type) : 0;
}
