import { Box, classes, create, type Label } from '#engine';
import { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { CoinType } from '../shop/CoinType';

export interface WealthCost {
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
export class WealthNumGrid extends Box {
  private _icon: EditorImg | null = null;

  override get dataSource(): WealthCost | null {
    return super.dataSource as WealthCost | null;
  }

  override set dataSource(value: WealthCost | null) {
    super.dataSource = value;
    if (!value) return;
    this.showIcon(value.type);
    const num = this.childByName('num') as Label | null;
    if (!num) return;
    num.text = StrTools.getCurrencyStr(value.value);
    num.color = owned(value.type) >= value.value ? HTMLColor.WORD_GREEN : HTMLColor.WORD_RED;
  }

  override built(): void {
    super.built();
    this.childByName('add')?.on('click', this, this.getMore);
  }

  private showIcon(type: number): void {
    const ctn = this.childByName('ctn');
    if (!ctn) return;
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

classes.register('gamePlay.proxys.renderImpl.sysImple.Managers.grid.WealthNumGrid', WealthNumGrid);
