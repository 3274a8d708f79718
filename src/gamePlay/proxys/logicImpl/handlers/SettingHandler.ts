/*
 * Copies settings and server facts from messages into the shared `Data`, and passes some of them
 * on to the screens, the statistics or back to the server. The handlers need no order among
 * themselves; where two write the same setting, the later message wins. Both experience handlers
 * meet in `changeExp`, which drops messages about other creatures.
 */
import { clock } from '#engine';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { renderCommand, sendRequest } from '../commands';
import { ItemNotice } from '../itemNotice/ItemNotice';
import { LogicEncodeCmd } from '../logicNotice/LogicEncodeCmd';
import { CommonVK } from '../materias/CommonVK';
import { CretVK } from '../materias/CretVK';
import type { Data } from '../materias/Data';
import { PKChangeCode } from '../resultCode/PKChangeCode';
import { WealthType } from '../types/WealthType';

interface Experience {
  dwTmpId: number;
  /**
   * The new total, not a difference: `changeExp` stores it as it stands.
   */
  i64Exp: number;
}

/**
 * Keeps the settings and the facts of the connection that the server tells. All but `parseSrvData` is idle: it
 * is for messages that no server sends to this client.
 */
export class SettingHandler {
  /** Engine time of the last login on an old connection. */
  loginTime = 0;

  constructor(private readonly data: Data) {}

  /** Facts of the server. */
  parseSrvData(body: netData.stServerBaseInfo): void {
    this.data.openSrvSec = body.svropendate;
    this.data.PfID = body.platid;
    this.data.svrMergeTSec = body.meragezonetime;
    this.data.IsMergeSrv = body.isMeragedZone;
  }

  handleReloginBack({ nErrorCode }: { nErrorCode: number }): void {
    // A failed login leaves the earlier time in place.
    if (nErrorCode === 0) this.loginTime = clock.now;
  }

  handleGameDisconnected({ code }: { code: unknown }): void {
    // Without a `logicLeader` the event is dropped silently.
    BRYRender.logicLeader?.throwStatistics({
      event: HttpTestValue.EVENT_DISCONNECTED,
      param1: code,
    });
  }

  /** Answers the server's question whether anybody is there. */
  returnHeartCheck({ btNeedAct, btCheckNum }: { btNeedAct: number; btCheckNum: number }): void {
    if (btNeedAct !== 1) return;
    // The check number goes back unchanged: a question with `btNeedAct` 1 and `btCheckNum` 42 is
    // answered with 0 and 42.
    sendRequest(LogicEncodeCmd.LOGIC_HEART_RETURN, { btNeedAct: 0, btCheckNum });
  }

  handleRejAbilityChange({ dwAddMP, dwAddHP }: { dwAddMP: number; dwAddHP: number }): void {
    this.data.mainRole.sv(CretVK.REG_MP, dwAddMP);
    this.data.mainRole.sv(CretVK.REG_HP, dwAddHP);
  }

  handleItemSellRet({ btCancelType }: { btCancelType: number }): void {
    SendMsgTools.msgByOper(ItemNotice.RET_ITEM_SELL, btCancelType);
  }

  handleExpCost(body: Experience): void {
    this.changeExp(body, 'handleExpCost');
  }

  handleExpAdded(body: Experience): void {
    this.changeExp(body, UINotice.MASTER_EXP_CHANGE);
  }

  handleAutoHuntingSettingBack(body: { dwPickSettings: number }): void {
    // The whole body is kept as the hunt setting, while its pick part is also stored under the key
    // that `handleFightSettingChange` writes.
    this.data.sv(CommonVK.HUNT_SETTING, body);
    this.data.sv(CommonVK.PICK_SETTING, body.dwPickSettings);
    renderCommand(UINotice.UI_AUTO_HUNTING_SETTING_CHANGE, body);
  }

  handleFightSettingChange({ dwPickSetting }: { dwPickSetting: number }): void {
    this.data.sv(CommonVK.PICK_SETTING, dwPickSetting);
  }

  handlePKModeChange(body: { dwErrorCode: number; dwDMode: number; dwSMode: number }): void {
    const changed = body.dwErrorCode === PKChangeCode.SUCCESS;
    // The mode is written in both cases: with `dwDMode` 2 and `dwSMode` 1, success stores 2 and
    // any other code stores 1.
    this.data.sv(CommonVK.PK_MODE, changed ? body.dwDMode : body.dwSMode);
  }

  handleCommonSettingChange(body: { dwSetting: number }): void {
    // Stored before the screens are told, so a screen that reads the model during the call finds
    // the new value.
    this.data.sv(CommonVK.SETTING, body.dwSetting);
    renderCommand(UINotice.INIT_SYS_CONFIG, body);
  }

  private changeExp(
    body: Experience,
    call: 'handleExpCost' | typeof UINotice.MASTER_EXP_CHANGE,
  ): void {
    // The wealth belongs to the own role alone, so another creature's experience must not reach
    // it.
    if (!this.data.isMyRole(body.dwTmpId)) return;
    this.data.wealth.sv(WealthType.CUR_EXP, body.i64Exp);
    renderCommand(call, body);
  }
}
