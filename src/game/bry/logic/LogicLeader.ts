import { device } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { NetConnectLeader } from '#src/game/bry/netconnection/NetConnectLeader';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { GameArgs } from '#src/vemo/tools/GameArgs';
import { HttpTest } from './statistics/HttpTest';
import { HttpTestValue } from './statistics/HttpTestValue';

/** The operation of the logic layer that takes each server message. */
const messages = {
  '2.15': 'handleFeatureBack',
  '3.3': 'handleBagInit',
  '3.14': 'handleBagSlotsChange',
  '2.10': 'handleAbilityChange',
  '2.12': 'handleBaseAttrChange',
  '3.1': 'handleItemDel',
  '3.2': 'handleItemUpdate',
  '3.15': 'handleItemUseBack',
  '2.2': 'handleWealthChange',
  '2.3': 'handleVipLevChange',
  '2.13': 'parseSrvData',
} as const;

type MessageHandlers = Record<(typeof messages)[keyof typeof messages], (body: never) => void>;

/** What this leader asks of the logic layer. */
export interface LogicFacade extends MessageHandlers {
  /** The root of the player's data. */
  readonly data: Data;
  readonly fps: number;
  /** Whether the role is gathering something. */
  readonly StuffPicking: boolean;
  handleMapCommand(cmd: string, body?: unknown, type?: string): void;
  handleUICommand(cmd: string, body?: unknown, type?: string): void;
}

/** A milestone to report to the statistics service. */
export interface StatisticsEvent {
  event: number;
  role?: string;
  level?: number;
  param1?: unknown;
}

/** Connects the logic layer to the notice bus. */
export class LogicLeader extends Leader {
  /** Makes the logic layer, which lies above the leaders; set before the start. */
  static makeProxy: ((leader: LogicLeader, context: BundleContext) => LogicFacade) | null = null;

  private proxy: LogicFacade | null = null;

  /** The logic layer; none before "gamePlayLoaded". */
  get logic(): LogicFacade | null {
    return this.proxy;
  }

  override getLeaderNoticeList(): readonly string[] {
    return [
      'gamePlayLoaded',
      '2.47',
      LogicNotice.LOGIC_THROW_STATISTICS,
      '2.15',
      '3.3',
      '3.61',
      '3.77',
      '3.14',
      '2.10',
      '2.12',
      '3.1',
      '3.2',
      '3.15',
      '2.2',
      '2.3',
      '2.13',
    ];
  }

  override execute(notice: TotemNotice): void {
    const name = notice.getName();
    this.logger.debug(`execute: logic${name}`);
    if (name === 'gamePlayLoaded') {
      this.proxy = LogicLeader.makeProxy?.(this, this.context) ?? null;
    } else if (name === LogicNotice.LOGIC_THROW_STATISTICS) {
      this.throwStatistics(notice.getBody() as StatisticsEvent);
    } else if (name === '2.47') {
      this.answerWaitingServer();
    } else if (name in messages) {
      this.logic?.[messages[name as keyof typeof messages]](notice.getBody() as never);
    }
  }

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
    if (!GameArgs.statisticsURL) return;
    const value = new HttpTestValue();
    value.platform = Global.CVER;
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
    new HttpTest(value);
  }

  /** The server holds the game back until the client says that it is ready. */
  private answerWaitingServer(): void {
    const connection = this.context.getLeaderByTotem('netconnection') as NetConnectLeader;
    connection.checkSendSes2Srv('2.5', null);
  }
}

function osName(): string {
  if (device.isDesktop) return 'pc';
  if (device.isIOS) return 'ios';
  if (device.isWindowsPhone) return 'wp';
  return device.isAndroid ? 'android' : 'unknown';
}

function browserName(): string {
  if (device.isSafari) return 'safari';
  if (device.isWeixin) return 'weixin';
  if (device.isQQBrowser) return 'qq';
  return device.isMobileQQBrowser ? 'mqq' : 'unknown';
}
