import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { GemAttrTpl } from './GemAttrTpl';
import { GemCmd } from './GemCmd';
import { GemOperPanel } from './GemOperPanel';
import { openGemDoors } from './gemDoors';
import { type Gem, gemOf } from './shared/Gem';
import './GemTips';

/** Keeps the gems that no equipment holds. */
export class GemManager extends ManagerBase {
  private bag: Gem[] = [];

  override initManager(): void {
    openGemDoors();
    this.registerTplParser(TplType.GEM_ATTR, GemAttrTpl);
    this.hear(GemCmd.MAG_GEM_BAG, this.takeBag);
    // Its page of the workshop enters itself there.
    GemOperPanel.getMe();
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.GEM);
  }

  /** The gems by kinds, or every single one as a record of its own. */
  getGemBag(stacked = true): Gem[] {
    return stacked ? [...this.bag] : this.bag.flatMap(singles);
  }

  refreshGemBag({ infos }: netData.stSyncGemstoneBag): void {
    this.bag = infos.flatMap(({ itemid, itemcount }) => gemOf(itemid, itemcount) ?? []);
  }

  private takeBag(body: netData.stSyncGemstoneBag): void {
    this.refreshGemBag(body);
    const { bagManager } = SysRef;
    if (bagManager.isOpen) bagManager.refreshItems();
  }
}

function singles({ tpl, isGem, data }: Gem): Gem[] {
  return Array.from({ length: data.dwCount ?? 0 }, () => ({ tpl, isGem, data: { ...data } }));
}
