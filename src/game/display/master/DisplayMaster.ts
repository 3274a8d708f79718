/*
 * Links the framework's bus to the layers of the screen. Notices arrive in `execute`, which hands
 * name and body to `handleCmd`: a change of state goes on to `GameStage`, debug output goes there
 * only in debug mode, and notices about modules are merely logged. Quests for a mount point are
 * answered through the context.
 */
import { Leader } from '#src/vemo/framework/Leader';
import type { ServiceRecord } from '#src/vemo/framework/roles';
import type { ServiceQuest } from '#src/vemo/framework/ServiceQuest';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { DisplayMasterNotice } from './DisplayMasterNotice';
import { DisplayMasterService } from './DisplayMasterService';
import { GameStage } from './GameStage';

/** What a notice about a module says in the log; no module comes or goes in any other way. */
const moduleLines: Readonly<Record<string, string>> = {
  [DisplayMasterNotice.REGISTER_MODULE]: '注册视图：',
  [DisplayMasterNotice.REMOVE_MODULE]: '移除视图：',
  [DisplayMasterNotice.SHOW_MODULE]: '显示视图：',
  [DisplayMasterNotice.HIDE_MODULE]: '隐藏视图：',
};

/** Owner of the screen's layers. */
export class DisplayMaster extends Leader {
  /**
   * Set by `initializeLeader`, which has to run before a change of state or a quest arrives.
   */
  private gameStage!: GameStage;

  override initializeLeader(): void {
    this.gameStage = new GameStage(this.context.getStage());
  }

  override getLeaderNoticeList(): readonly string[] {
    return [
      DisplayMasterNotice.CHANGE_STATE,
      DisplayMasterNotice.REGISTER_MODULE,
      DisplayMasterNotice.REMOVE_MODULE,
      DisplayMasterNotice.SHOW_MODULE,
      DisplayMasterNotice.Debug_INFO,
    ];
  }

  override getLeaderSerivceList(): readonly ServiceRecord[] {
    return [{ alias: DisplayMasterService.GET_UI_POINT, service: this.getUIPoint }];
  }

  override execute(notice: TotemNotice): void {
    // Logged for each such notice that comes by the bus, even when `debugInfo` then drops the
    // content because debug mode is off.
    if (notice.getName() === DisplayMasterNotice.Debug_INFO) this.logger.info('打印调试信息');
    this.handleCmd(notice.getName(), notice.getBody());
  }

  /** The same for callers that do not go through the bus. */
  handleCmd(cmd: string, body: unknown, _type?: string): void {
    if (cmd === DisplayMasterNotice.CHANGE_STATE) this.changeState(String(body));
    else if (cmd === DisplayMasterNotice.Debug_INFO) this.debugInfo(body);
    else if (cmd in moduleLines) {
      // The body must be an object with `state`; it is cast, not checked, so null would throw
      // here.
      this.logger.info(`${moduleLines[cmd]}${(body as { state: string }).state}`);
    }
  }

  getGameStage(): GameStage {
    return this.gameStage;
  }

  /** Answers a mount name with its layer. */
  getUIPoint(quest: ServiceQuest): void {
    // A missing argument becomes an empty text instead of the word "undefined".
    const type = String(quest.getArgs()[0] ?? '');
    // A name without a layer is answered too, with null, so the asker has to expect that.
    this.context.result(quest, this.gameStage.getUIPoint(type));
  }

  private changeState(state: string): void {
    // Logged before the change, because afterwards `getState` would already give the new state. A
    // repeated state is logged as well, though it changes nothing.
    this.logger.info(`切换视图状态：[from:${this.gameStage.getState()} to:${state}]`);
    this.gameStage.setState(state);
  }

  private debugInfo(info: unknown): void {
    if (this.framework.isDebug) this.gameStage.debugInfo(info);
  }
}
