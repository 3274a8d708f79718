import { create, type Label, type Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { doors } from '../../doors';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { followOwned } from '../price/followOwned';
import { CoinType } from '../shop/CoinType';

export interface WealthCost {
  /** A `CoinType`. */
  type: number;
  value: number;
}

const contributionItem = 701005;

/** A list's cell for a cost in gold, ingots or contribution: green while the player can pay it. */
export class WealthNumGrid extends Cell<WealthCost, { ctn: Sprite; num: Label; add: Sprite }> {
  private readonly _icon = create(EditorImg);

  override built(): void {
    super.built();
    const { ctn, add } = this.controls;
    this._icon.size(ctn.width, ctn.height);
    ctn.addChild(this._icon);
    add.on('click', this, this.getMore);
  }

  protected override showRecord({ type, value }: WealthCost): void {
    const { num } = this.controls;
    this.showIcon(type);
    num.text = StrTools.getCostStr(value);
    followOwned(num, () => {
      num.color = ownedOf(type) >= value ? HTMLColor.WORD_GREEN : HTMLColor.WORD_RED;
    });
  }

  /** Other currencies leave the icon that is there. */
  private showIcon(type: number): void {
    if (type === CoinType.YB) {
      this._icon.baseUI = true;
      this._icon.resID = 'yuanbao.png';
    } else if (type === CoinType.GOLD || type === CoinType.CLAN_CONTRI) {
      this._icon.baseUI = false;
      this._icon.resID = CoinType.getCoinResId(type);
    }
  }

  private getMore(): void {
    const type = this.dataSource?.type;
    if (type === CoinType.GOLD) openManager(SysRef.goldManager);
    else if (type === CoinType.CLAN_CONTRI) doors.showPlainItemTip?.(itemOf(contributionItem));
  }
}

/** Without a clan the contribution is below every cost. */
function ownedOf(type: number): number {
  if (type === CoinType.CLAN_CONTRI) return doors.clanContribution?.() ?? -1;
  return type === CoinType.GOLD || type === CoinType.YB ? CoinType.getCoinNum(type) : 0;
}
