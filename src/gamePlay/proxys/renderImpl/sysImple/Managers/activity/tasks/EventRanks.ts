import { dianshichengjin1UI } from '#src/gamePlay/ui/activity/dianshichengjin1UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { RankCmd } from '../../rank/RankCmd';
import { type Ranked, rankedOf } from '../../rank/shared/Ranked';
import { showRanks } from '../../rank/shared/showRanks';
import type { TaskEvent } from './taskEvents';

/** The feature of rankings. */
const rankings = 2;

/** Base of the popups that list who has done most during an event. */
export abstract class EventRanks extends ManagerBase<dianshichengjin1UI> {
  protected abstract readonly event: TaskEvent;

  private _rankList: Ranked[] = [];

  constructor() {
    super(dianshichengjin1UI, '', false);
  }

  override initManager(): void {
    this.hear(RankCmd.RET_RANK_INFO, this.updateRankInfo);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(rankings);
  }

  /** The point-gold list opens over two windows. */
  override initPanel(): void {
    this.place({ free: true });
    this.view.labValue.text = this.event.ranking!.caption;
  }

  override afterOpen(): void {
    this.renderPanel();
    this.sendRpcNotice(RankCmd.REQ_RANK_INFO, { _type: this.event.ranking!.listKind });
  }

  private updateRankInfo(answer: netData.stQueryRank_Ret): void {
    if (!answer.retmsgValid || answer._type !== this.event.ranking!.listKind) return;
    this._rankList = rankedOf(answer);
    if (this.isOpen) this.renderPanel();
  }

  private renderPanel(): void {
    showRanks(this.view, this._rankList);
  }
}
