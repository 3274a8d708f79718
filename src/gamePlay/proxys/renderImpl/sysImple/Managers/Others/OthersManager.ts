import { type Label, looseEquals, type Picture, type PointerInfo, type Sprite } from '#engine';
import { ScaleButton } from '#src/customUI/ScaleButton';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import { UINotice } from '#src/game/bry/render/UINotice';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { PfApi } from '#src/pf/PfApi';
import { SysRef } from '../../SysRef';
import { CardFormatType } from '../card/format/CardFormatType';
import { PlayerInterCmd } from '../chat/cmd/PlayerInterCmd';
import type { CombatRecord } from '../combat/record/CombatRecord';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { RoleHeadBox } from '../rolePortrait/RoleHeadBox';
import { openTipDoors } from '../tips/tipDoors';
import type { VIPInfo } from '../vip/VIPTpl';
import { openActionDoors } from './actionDoors';
import type { OperMsg } from './cmdCus/OperMsgCus';
import { itemCalls } from './itemCalls';
import { OthersCmd } from './OthersCmd';
import { type RobotRow, Robots } from './Robots';
import { sharedTables } from './sharedTables';
import { type WealthCallBack, WealthLabels } from './WealthLabels';

/** A record that may carry a fight in several ways. */
interface FightReply {
  fightrollback?: CombatRecord | null;
  fightrecord?: CombatRecord | null;
  fightresult?: CombatRecord | null;
}

/** The services that all screens share. It has no window. */
export class OthersManager extends ManagerBase {
  private readonly wealthLabels = new WealthLabels();

  override initManager(): void {
    openActionDoors();
    openTipDoors();
    this.hear(OthersCmd.TIP_OPER_RET, this.tellResult);
    this.hear(OthersCmd.TIP_GOT_ITEM, this.showItems);
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, this.refreshHead);
    this.onCall(UINotice.VIP_LEV_CHANGE, this.refreshHead);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refreshHead);
    this.onCall(UINotice.MASTER_EXP_CHANGE, this.refreshHead);
    this.onCall(UINotice.MASTER_ABILITY_CHANGE, this.refreshHead);
    this.onCall(UINotice.UPDATE_PALYER_NAME, this.refreshHead);
    this.onCall(UINotice.AVATAR_FEATURE_CHANGE, this.refreshFigures);
    this.onCall(UINotice.UPDATE_WEALTH, ({ type }) => this.wealthLabels.changed(type));
    this.onCall(UINotice.MASTER_BASE_ATTRI_CHANGE, () => this.wealthLabels.changed(WealthType.ALL));
    this.onCall(UINotice.SYSTEM_MESSAGE, ({ szChatMsg }) => SendMsgTools.message(szChatMsg));
    this.onCall(BRYMapNotice.MAP_MASTER_CREATED, () => PfApi.getMe().checkGetPfGift());
    for (const [name, tell] of Object.entries(itemCalls)) this.registerNotice(name, tell, true);
    for (const [table, decoder] of Object.entries(sharedTables))
      this.registerTplParser(table, decoder);
  }

  // ---- currencies ----

  /**
   * Shows an amount of the player's wealth on a label from now on. A tap on the trigger leads to
   * more of it; the callback runs now and after every change.
   */
  bindWealth(
    type: number,
    lab: Label | null = null,
    purchaseTrigger: Sprite | null = null,
    callBack: WealthCallBack | null = null,
  ): void {
    this.wealthLabels.bind(type, lab, purchaseTrigger, callBack);
  }

  // ---- what the server tells ----

  private tellResult(body: OperMsg): void {
    SendMsgTools.msgByOper(body.szCmdID, body.dwRet, body);
  }

  private showItems({ infos }: { infos: netData.stBaseItemInfo[] }): void {
    ItemGetPanel.getMe().showPanel(ItemTool.srv2Client(infos, true));
  }

  private refreshHead(): void {
    RoleHeadBox.refreshData();
  }

  private refreshFigures(): void {
    RoleHeadBox.refreshData();
    FeatureTool.updateMyUIModel();
  }

  // ---- other players and robots ----

  /**
   * Asks for another player's details, which open in a popup of their own with one of his line-ups.
   * Nobody meets himself.
   */
  reqTargetInfo(onlyid: netData.Id, lineUp: number = CardFormatType.HUNT): void {
    if (looseEquals(onlyid, MyLogicData.data.OnlyId)) return;
    CardFormatType.CURTYPE = lineUp;
    this.sendRpcNotice(PlayerInterCmd.EQUIP_INOF, { dwOnlyId: onlyid });
  }

  /** The name with its server in front, as players of all servers are named. */
  getPlatformName(name: string): string {
    if (name.includes('.')) return name;
    const { platform, zoneid } = MyLogicData.data.PlatForm!;
    return `${platform}${zoneid}.${name}`;
  }

  getBotIcon(botid: number): string {
    return Robots.portraitOf(botid);
  }

  setBotPortBorder(portBorder: Picture, botid: number, botTpl?: RobotRow): void {
    Robots.showBorder(portBorder, botid, botTpl);
  }

  /** Plays a fight again. */
  playAniByInsId(info: FightReply): void {
    const record = info.fightrollback ?? info.fightrecord ?? info.fightresult;
    if (record && !UIStage.getInstance().hasGoneOn) {
      SysRef.combatChlgManager.handleChlgCombat(record, true);
    }
  }

  // ---- small answers ----

  /** Closes a popup on every tap that does not hit one of its buttons. */
  click2CloseMe(man: ManagerBase, ui: Sprite): void {
    ui.on('click', man, closeUnlessButton);
  }

  /** How much of a `PrivilegeType` a VIP level gives; the player's own level by default. */
  getVIPTimeByType(type: number, aimVipTpl: VIPInfo | null = null): number {
    const row = aimVipTpl ?? MyLogicData.data.vipTpl;
    return row?.privDic[type] ?? 0;
  }

  /** The next round amount above a value. */
  getInte(val: number): number {
    const step = val >= 100_000 ? 10_000 : val >= 10_000 ? 1000 : 100;
    return (Math.floor(val / step) + 1) * step;
  }

  /** How far the player has come: 1 level, 2 adventure stages, 3 floors of the tower. */
  getValByType(type: number): number {
    if (type === 1) return MyLogicData.getLevel();
    if (type === 2) return (SysRef.autoHuntingManager?.stageID ?? 1) - 1;
    if (type === 3) return SysRef.practiceTower?.myInfo?.topfloor ?? 0;
    return 0;
  }

  /** Milliseconds to the end of a day of the server, whose opening day is the first. */
  getLeftTime(day: number): number {
    const { openSrvSec, serverNow } = MyLogicData.data;
    const end = Calendar.beginOf(Calendar.dayNumber(openSrvSec!) + Math.max(day, 1));
    return (end - serverNow) * 1000;
  }
}

function closeUnlessButton(this: ManagerBase, { target }: PointerInfo): void {
  if (!(target instanceof ScaleButton)) this.closeMe();
}
