import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zhandou7UI } from '#src/gamePlay/ui/combat/zhandou7UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { CombatCmd } from '../CombatCmd';
import { type StageRwdInfo, StageRwdTpl } from './StageRwdTpl';

/** A reward for a number of stages, and whether the player has taken it. */
export interface StageRwdData {
  tpl: StageRwdInfo;
  got: boolean;
}

/** The rewards for finished stages: what can be taken stands first, what has been taken last. */
export class StageRwdManager extends ManagerBase<zhandou7UI> {
  private _insInfo: netData.pbAdventureInfo | null = null;
  private _rwds: StageRwdData[] = [];

  constructor() {
    super(zhandou7UI);
  }

  /** None before the server has told of the adventure. */
  get insInfo(): netData.pbAdventureInfo | null {
    return this._insInfo;
  }

  override initManager(): void {
    this.registerTplParser(TplType.STAGE_RWD, StageRwdTpl);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRewards);
    this.hear(CombatCmd.UPDATE_HUNT_INFO, this.takeInfo);
  }

  override afterOpen(): void {
    this.show();
    this.view.listRwds.scrollTo(0);
  }

  private show(): void {
    const { listRwds } = this.view;
    listRwds.array = keepPlaces(listRwds, this._rwds, ({ tpl }) => tpl);
  }

  private readRewards(): void {
    const rows = TplTable.getTbl(TplType.STAGE_RWD).getTplUnits();
    this._rwds = rows.map((tpl) => ({ tpl, got: false }));
  }

  private takeInfo(info: netData.pbAdventureInfo): void {
    this._insInfo = info;
    for (const one of this._rwds) one.got ||= info.stepprize.includes(one.tpl.id);
    this._rwds.sort((a, b) => this.groupOf(a) - this.groupOf(b) || a.tpl.reqStage - b.tpl.reqStage);
    const open = this._rwds.filter(({ got }) => !got);
    const canTake = open.some(({ tpl }) => tpl.reqStage <= info.finishedroundindex);
    RDBinder.sendTip(this, RDType.STAGE_RWD_SHOW, open.length > 0);
    RDBinder.sendTip(this, RDType.STAGE_RWD, canTake);
    RDBinder.sendTip(this, RDType.STAGE, canTake);
    if (this.isOpen) this.show();
    SysRef.huntHeadManager.spStageRwd = open[0]?.tpl ?? null;
  }

  private groupOf({ tpl, got }: StageRwdData): number {
    if (got) return 2;
    return tpl.reqStage <= this._insInfo!.finishedroundindex ? 0 : 1;
  }
}
