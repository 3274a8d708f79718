import { timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { type FuncOpenInfo, FuncOpenTpl } from './FuncOpenTpl';

declare module '#src/game/bry/render/CallBodies' {
  interface CallBodies {
    /** It is known which features are open, or others may be from now on. */
    [UINotice.FUNC_CONDITION_INITED]: null;
  }
}

interface OpenRecord {
  opened: boolean;
  tpl: FuncOpenInfo;
}

/** How often it looks whether a new day of the server has begun. */
const dayCheck = 1000;

/**
 * Knows which features the player has unlocked, and has all of them look again when others may be. What
 * nobody has told yet locks nothing, except that `sysAvailable` waits for the first level.
 */
export class FuncOpenManager extends ManagerBase {
  private level = Number.NaN;
  private vipLev = Number.NaN;
  private day = Number.NaN;
  private inited = false;
  private readonly openRecords: OpenRecord[] = [];
  private readonly openListeners = new Map<number, (() => void)[]>();

  override initManager(): void {
    this.registerTplParser(TplType.FUN_OPEN, FuncOpenTpl);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.initTplInfo);
    this.onCall(UINotice.MASTER_BASE_ATTRI_CHANGE, this.takeFirstLevel);
    this.onCall(UINotice.PLAYER_LEVEL_CHANGE, this.takeLevel);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.takeLevel);
    this.onCall(UINotice.VIP_LEV_CHANGE, this.takeVipLevel);
  }

  /** Whether the feature is open by the server's rule: for dots, grey cells and locked tabs. */
  sysAvailable(funID: number): boolean {
    if (!this.inited) return false;
    const tpl = infoOf(funID);
    return !tpl || !(tpl.dwOpenLevel > this.level || tpl.daysOpen >= MyLogicData.data.openSrvDay);
  }

  /** Whether the feature's window may open now; tells the player what is missing. */
  panelCanOpen(funID: number, showTips = true): boolean {
    const tpl = infoOf(funID);
    const missing = tpl && (this.missing(tpl, tpl.funcName) || missingWorldLevel(tpl));
    if (missing && showTips) SendMsgTools.message(missing);
    return !missing;
  }

  /** What a label says under a locked feature; empty when it is open. */
  panelOpenDesc(funID: number): string {
    const tpl = infoOf(funID);
    return tpl ? this.missing(tpl) : '';
  }

  /** The callback runs when `checkAllSysOpenState` finds the feature newly open. */
  registerFunOpenListener(funID: number, cb: () => void): void {
    const listeners = this.openListeners.get(funID) ?? [];
    this.openListeners.set(funID, listeners);
    if (!listeners.includes(cb)) listeners.push(cb);
  }

  checkAllSysOpenState(): void {
    for (const record of this.openRecords) {
      if (record.opened) continue;
      const { funcID } = record.tpl;
      record.opened = this.sysAvailable(funcID);
      if (record.opened) for (const cb of this.openListeners.get(funcID) ?? []) cb();
    }
  }

  private takeFirstLevel({ dwLevel }: { dwLevel: number }): void {
    this.keep('level', dwLevel);
  }

  private takeLevel(): void {
    this.keep('level', MyLogicData.getLevel());
  }

  private takeVipLevel(): void {
    this.keep('vipLev', MyLogicData.VipLev);
  }

  private takeDay(): void {
    this.keep('day', MyLogicData.data.openSrvDay);
  }

  private keep(field: 'level' | 'vipLev' | 'day', value: number): void {
    if (Object.is(value, this[field])) return;
    this[field] = value;
    if (!Number.isNaN(this.level)) this.tellConditions();
  }

  private tellConditions(): void {
    const isFirst = !this.inited;
    if (isFirst) this.begin();
    this.call(UINotice.FUNC_CONDITION_INITED);
    if (!isFirst) return;
    for (const record of this.openRecords) record.opened = this.sysAvailable(record.tpl.funcID);
  }

  private begin(): void {
    this.inited = true;
    this.day = MyLogicData.data.openSrvDay;
    timer.loop(dayCheck, this, this.takeDay);
  }

  private initTplInfo(): void {
    const rows = TplTable.getTbl(TplType.FUN_OPEN).getTplUnits();
    this.openRecords.push(...rows.map((tpl) => ({ opened: false, tpl })));
  }

  /** The first condition that the player does not meet, after the feature's name. */
  private missing({ daysOpen, reqVip, dwOpenLevel }: FuncOpenInfo, name = ''): string {
    if (daysOpen >= MyLogicData.data.openSrvDay) return `开服第${daysOpen + 1}天开启`;
    if (reqVip > this.vipLev) return `${name}vip${reqVip}开启`;
    return dwOpenLevel > this.level ? `${name}${dwOpenLevel}级开启` : '';
  }
}

function infoOf(funID: number): FuncOpenInfo | null {
  return TplTable.getTbl(TplType.FUN_OPEN).getTplInfo(funID);
}

function missingWorldLevel({ funcName, worldLev }: FuncOpenInfo): string {
  return worldLev > MyLogicData.data.worldLev ? `${funcName}世界等级${worldLev}级开启` : '';
}
