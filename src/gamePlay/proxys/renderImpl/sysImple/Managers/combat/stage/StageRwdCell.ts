import type { Label, List } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import type { IconGridNameCell } from '../../Others/runtime/IconGridNameCell';
import { CombatCmd } from '../CombatCmd';
import { AdventureOptType } from './AdventureOptType';
import type { StageRwdData } from './StageRwdManager';

interface Controls {
  labReqDesc: Label;
  listItems: List<IconGridNameCell>;
  btnGet: ScaleButton;
  btnGoto: ScaleButton;
  labGotTip: Label;
}

/** A reward for a number of finished stages. */
export class StageRwdCell extends Cell<StageRwdData, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.take);
    this.controls.btnGoto.on('click', this, this.goOn);
  }

  protected override showRecord({ tpl, got }: StageRwdData): void {
    const { labReqDesc, listItems, btnGet, btnGoto, labGotTip } = this.controls;
    const finished = SysRef.stageRwdManager.insInfo?.finishedroundindex ?? 0;
    const reached = finished >= tpl.reqStage;
    labReqDesc.text = `通关${tpl.reqStage}关(${finished}/${tpl.reqStage})`;
    listItems.array = ItemTool.splitAsItems(tpl.rwdInfo);
    btnGet.visible = reached && !got;
    labGotTip.visible = reached && got;
    btnGoto.visible = !reached;
  }

  private take(): void {
    const param = this.dataSource!.tpl.id;
    SysRef.sendRpcNotice(CombatCmd.REQ_CHLG_OPER, { opttype: AdventureOptType.STEP_PRIZE, param });
  }

  private goOn(): void {
    SysRef.funEntranceManager.changeUI2CombatMode();
  }
}
