/*
 * Passes notices from the bus on to the logic layer, which is made when GAME_PLAY_LOADED arrives.
 * Until then messages for that layer are dropped, while statistics reports and the readiness
 * answer to the server work without it. One table leads from message code to method name, and the
 * type of the logic layer is derived from the same table, so that an entry without a matching
 * method does not compile. Map and UI commands bypass the table through two forwarding methods.
 */
import { device } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { NetConnectLeader } from '#src/game/bry/netconnection/NetConnectLeader';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import { ItemNotice } from '#src/gamePlay/proxys/logicImpl/itemNotice/ItemNotice';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { MapCmd } from '#src/gamePlay/proxys/mapImpl/cmd/MapCmd';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { GameArgs } from '#src/vemo/tools/GameArgs';
import { HttpTest } from './statistics/HttpTest';
import { HttpTestValue } from './statistics/HttpTestValue';

/** The operation of the logic layer that takes each server message. */
const messages = {
  [LogicCmd.CRET_FEATURE_CHANGE]: 'handleFeatureBack',
  [ItemNotice.BAG_REFRESH]: 'handleBagInit',
  [ItemNotice.BAG_SLOTS_CHANGE]: 'handleBagSlotsChange',
  [LogicCmd.UPDATE_ABILITY]: 'handleAbilityChange',
  [LogicCmd.UPDATE_ATTR]: 'handleBaseAttrChange',
  [ItemNotice.ITEM_DELETE]: 'handleItemDel',
  [ItemNotice.ITEM_UPDATE]: 'handleItemUpdate',
  [ItemNotice.RET_ITEM_USE]: 'handleItemUseBack',
  [LogicCmd.UPDATE_WEALTH]: 'handleWealthChange',
  [LogicCmd.UPDATE_VIP_LEV]: 'handleVipLevChange',
  [LogicCmd.MSG_SRV_DATA]: 'parseSrvData',
} as const;

/**
 * Built from the values of the table: the entry 'handleBagInit' demands a method of that name in
 * LogicFacade. The parameter is never so that a method may declare whatever body type it needs; in
 * return the caller has to cast.
 */
type MessageHandlers = Record<(typeof messages)[keyof typeof messages], (body: never) => void>;

/** What this leader asks of the logic layer. */
export interface LogicFacade extends MessageHandlers {
  /** The root of the player's data. */
  readonly data: Data;
  /**
   * Goes into each statistics report, which says 0 while there is no logic layer.
   */
  readonly fps: number;
  /** Whether the role is gathering something. */
  readonly StuffPicking: boolean;
  handleMapCommand(cmd: string, body?: unknown, type?: string): void;
  handleUICommand(cmd: string, body?: unknown, type?: string): void;
}

/** A milestone to report to the statistics service. */
export interface StatisticsEvent {
  /**
   * One of the EVENT_ numbers of HttpTestValue.
   */
  event: number;
  role?: string;
  /**
   * Left out or 0, it is reported as the text '0'.
   */
  level?: number;
  /**
   * Becomes part of an address by plain conversion to text, so it should be a text or a number.
   */
  param1?: unknown;
}

/** Connects the logic layer to the notice bus. */
export class LogicLeader extends Leader {
  /** Makes the logic layer, which lies above the leaders; set before the start. */
  static makeProxy: ((leader: LogicLeader, context: BundleContext) => LogicFacade) | null = null;

  /**
   * Stays null until GAME_PLAY_LOADED; a second such notice would put a new logic layer in place
   * of the old one.
   */
  private proxy: LogicFacade | null = null;

  /** The logic layer; none before "gamePlayLoaded". */
  get logic(): LogicFacade | null {
    return this.proxy;
  }

  /**
   * A further server message needs a line here as well as an entry in the table of messages. A
   * notice that has neither an entry there nor a branch of its own in execute passes without
   * effect.
   */
  override getLeaderNoticeList(): readonly string[] {
    return [
      LoaderNotice.GAME_PLAY_LOADED,
      LogicCmd.INFO_GAME_SERVER_ENTERED,
      LogicNotice.LOGIC_THROW_STATISTICS,
      LogicCmd.CRET_FEATURE_CHANGE,
      ItemNotice.BAG_REFRESH,
      ItemNotice.EQUIPED_WING_REFRESH,
      ItemNotice.WARBEAM_EQUIPED_REFRESH,
      ItemNotice.BAG_SLOTS_CHANGE,
      LogicCmd.UPDATE_ABILITY,
      LogicCmd.UPDATE_ATTR,
      ItemNotice.ITEM_DELETE,
      ItemNotice.ITEM_UPDATE,
      ItemNotice.RET_ITEM_USE,
      LogicCmd.UPDATE_WEALTH,
      LogicCmd.UPDATE_VIP_LEV,
      LogicCmd.MSG_SRV_DATA,
    ];
  }

  override execute(notice: TotemNotice): void {
    const name = notice.getName();
    this.logger.debug(`execute: logic${name}`);
    if (name === LoaderNotice.GAME_PLAY_LOADED) {
      // Without a factory the result is null, and the leader goes on as it did before the notice.
      this.proxy = LogicLeader.makeProxy?.(this, this.context) ?? null;
    } else if (name === LogicNotice.LOGIC_THROW_STATISTICS) {
      this.throwStatistics(notice.getBody() as StatisticsEvent);
    } else if (name === LogicCmd.INFO_GAME_SERVER_ENTERED) {
      this.answerWaitingServer();
    } else {
      // For BAG_REFRESH this finds 'handleBagInit', and the next line calls logic.handleBagInit
      // with the body. The method is called on the object itself, so its own "this" is the logic
      // layer.
      const operation = messages[name];
      if (operation) this.logic?.[operation](notice.getBody() as never);
    }
  }

  /**
   * A command that comes before the logic layer exists is lost, not queued; the same holds for
   * handleUICommand.
   */
  handleMapCommand(cmd: string, body?: unknown, type?: string): void {
    this.logic?.handleMapCommand(cmd, body, type);
  }

  handleUICommand(cmd: string, body?: unknown, type?: string): void {
    this.logic?.handleUICommand(cmd, body, type);
  }

  getContext(): BundleContext {
    return this.context;
  }

  /** Reports a milestone when the boot settings name a statistics service. */
  throwStatistics({ event, role = '', level, param1 = '' }: StatisticsEvent): void {
    this.logger.debug(`[发送事件]：${event}`);
    // Comes after the log line, so milestones can be followed in the debug log even where no
    // service is named.
    if (!GameArgs.statisticsURL) return;
    const value = new HttpTestValue();
    value.platform = Global.CVER;
    // Milestones before the choice of a server, such as EVENT_PROGRAM_LOADED, go out with server
    // '0'.
    value.server = LoginInfo.srvCfg?.id ?? '0';
    value.qid = LoginInfo.qidWithOS;
    value.event = event;
    value.role = role;
    value.level = level || '0';
    value.inviter = LoginInfo.inviter;
    value.fps = this.logic?.fps ?? 0;
    value.os = osName();
    value.browser = browserName();
    value.param1 = param1;
    // The constructor does the sending, so the object need not be kept.
    new HttpTest(value);
  }

  /** The server holds the game back until the client says that it is ready. */
  private answerWaitingServer(): void {
    // The cast is not checked at run time, so the leader with this totem must be registered before
    // the server's notice can arrive.
    const connection = this.context.getLeaderByTotem('netconnection') as NetConnectLeader;
    connection.checkSendSes2Srv(MapCmd.REQ_CLIENT_MAP_READY, null);
  }
}

/**
 * The first flag that holds decides. A desktop machine is therefore 'pc' whatever its system, and
 * a device that counts as both Windows Phone and Android is reported as 'wp'.
 */
function osName(): string {
  if (device.isDesktop) return 'pc';
  if (device.isIOS) return 'ios';
  if (device.isWindowsPhone) return 'wp';
  return device.isAndroid ? 'android' : 'unknown';
}

/**
 * Here too the order decides: a browser that answers to both the Weixin and the QQ flag is
 * reported as 'weixin'.
 */
function browserName(): string {
  if (device.isSafari) return 'safari';
  if (device.isWeixin) return 'weixin';
  if (device.isQQBrowser) return 'qq';
  return device.isMobileQQBrowser ? 'mqq' : 'unknown';
}
