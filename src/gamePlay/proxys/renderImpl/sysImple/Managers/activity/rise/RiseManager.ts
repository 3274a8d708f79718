import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { panshengjihuaUI } from '#src/gamePlay/ui/activity/panshengjihuaUI';
import { SysRef } from '../../../SysRef';
import { BtnID } from '../../funEntrance/BtnID';
import { RDType } from '../../Others/RDType';
import { ActivityType } from '../ActivityType';
import { ActivityCmd } from '../cmd/ActivityCmd';
import { ActFrameManager } from '../shared/ActFrameManager';

/** The window of the climbing plan. It has two editions, of which one runs, and a single page. */
export class RiseManager extends ActFrameManager<panshengjihuaUI> {
  readonly MainID = [ActivityType.RISE_1, ActivityType.RISE_2];
  readonly ButtonID = BtnID.RISE;
  readonly RdType = RDType.RISE;

  private _curMainId = 0;

  constructor() {
    super(panshengjihuaUI);
  }

  /** The edition that runs; 0 before the server has told of one. */
  get MainId(): number {
    return this._curMainId;
  }

  override initPanel(): void {
    this.onClick({ btnReturn: this.closeMe });
  }

  override afterClose(): void {
    super.afterClose();
    SysRef.risePanel.closeMe();
  }

  protected override query(): void {
    this.sendRpcNotice(ActivityCmd.REQ_UPDATE_ACT_STATE, { mainid: this.MainId });
  }

  protected override updateActState(body: netData.stNoticeOAInitInfo): void {
    super.updateActState(body);
    const running = body.infos.findLast(({ mainid }) => this.MainID.includes(mainid));
    if (!running || running.mainid === this._curMainId) return;
    this._curMainId = running.mainid;
    this.askAgain();
  }

  protected override updateSubActState(body: netData.stLeftRedDot): void {
    super.updateSubActState(body);
    if (!this.isOpen || body.mainid !== this.MainId) return;
    if (body.infos.some(({ isopen }) => isopen !== 0)) {
      SysRef.risePanel.openMe();
      return;
    }
    SendMsgTools.message('活动已结束');
    this.closeMe();
  }
}
