import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { AdvFmtManager } from '../card/shared/AdvFmtManager';

/** The line-up that fights for a cell and defends it afterwards. */
export class DomainFormat extends AdvFmtManager {
  /** The last team holds its cell: nobody stands in the next one yet. */
  protected override begin(): void {
    const type = this.openType;
    this.saved.put(type, [], this.saved.relicOf(type));
    super.begin();
  }

  override refusalOf(card: Card): string {
    if (SysRef.domainManager.isFight(card.OnlyID)) return '不能出战正防守领地的英雄';
    return super.refusalOf(card);
  }

  override reqSave(): void {
    if (this.lineUp.cards.length === 0) SendMsgTools.message('至少需要上阵1个英雄');
    else super.reqSave();
  }
}
