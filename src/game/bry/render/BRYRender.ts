import type { Sprite, Stage } from '#engine';
import type { BRYAvatar } from '#src/game/bry/avatar/BRYAvatar';
import type { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import type { BRYMap } from '#src/game/bry/map/BRYMap';
import type { NetConnectLeader } from '#src/game/bry/netconnection/NetConnectLeader';
import type { DisplayMaster } from '#src/game/display/master/DisplayMaster';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import type { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { LoginLeader } from '#src/login/LoginLeader';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import type { CallArgs, CallName } from './CallBodies';
import type { ILeaderProxy } from './ILeaderProxy';

/**
 * The leader of the UI side. What it holds belongs to the class, so that every screen reaches the
 * layers and the other leaders without asking for them; they are there from "gamePlayLoaded" on.
 */
export class BRYRender extends Leader {
  static _this: BRYRender;
  static myContext: BundleContext;
  static proxy: ILeaderProxy | null = null;

  static displayMaster: DisplayMaster;
  static logicLeader: LogicLeader;
  static bryMap: BRYMap;
  static bryLogin: LoginLeader;
  static bryAvatar: BRYAvatar;
  static net: NetConnectLeader;

  static myStage: Stage;
  static myMap: Sprite;
  static myModule: Sprite;
  static mySky: Sprite;
  /** Fixed screens. */
  static myMain: Sprite;
  /** Ordinary panels and the shield under them. */
  static myFloat: Sprite;
  /** The bottom bar and views that are being loaded. */
  static myTips: Sprite;
  static mainMask: Sprite;
  /** Floating messages and dialogs that stay on top. */
  static myAlert: Sprite;

  static loginOK = false;
  static baseLoadingOk = false;

  private static resource: ResLoader | null = null;

  constructor(
    context: BundleContext,
    level: number,
    private readonly makeProxy: () => ILeaderProxy,
  ) {
    super(context, level);
    BRYRender.myContext = context;
  }

  /** The data root of the logic layer. */
  static get logicData() {
    return BRYRender.logicLeader.logic!.data;
  }

  static get resourceLoader(): ResLoader {
    BRYRender.resource ??= BRYRender._this.leader<ResLoader>('resource');
    return BRYRender.resource;
  }

  override initializeLeader(): void {
    BRYRender._this = this;
    super.initializeLeader();
  }

  override getLeaderNoticeList(): readonly string[] {
    return [LoaderNotice.GAME_PLAY_LOADED];
  }

  override execute(notice: TotemNotice): void {
    this.logger.debug(`render==>execute:${notice.getName()}`);
    if (notice.getName() === LoaderNotice.GAME_PLAY_LOADED) {
      this.takeParts();
      BRYRender.proxy = this.makeProxy();
    }
    BRYRender.proxy?.execute(notice);
  }

  /** The entry of direct calls; before the game play is there they are dropped. */
  logicCommandHandler<N extends CallName>(cmd: N, ...[body]: CallArgs<N>): void {
    BRYRender.proxy?.commandHandler(cmd, body);
  }

  override update(): void {
    BRYRender.proxy?.update();
  }

  /** Takes references to the other leaders and to the layers of the stage. */
  takeParts(): void {
    BRYRender.displayMaster = this.leader('display');
    BRYRender.logicLeader = this.leader('logic');
    BRYRender.bryMap = this.leader('map');
    BRYRender.bryLogin = this.leader('login');
    BRYRender.bryAvatar = this.leader('avatar');
    BRYRender.net = this.leader('netconnection');
    const layers = BRYRender.displayMaster.getGameStage();
    BRYRender.myStage = layers.getStage();
    BRYRender.myMap = layers.getMap();
    BRYRender.myModule = layers.getModule();
    BRYRender.mySky = layers.getSky();
    BRYRender.myMain = layers.getMain();
    BRYRender.myFloat = layers.getFloat();
    BRYRender.myTips = layers.getTips();
    BRYRender.mainMask = layers.getMainMask();
    BRYRender.myAlert = layers.getAlert();
  }

  private leader<T extends Leader>(totem: string): T {
    return this.context.getLeaderByTotem(totem) as T;
  }
}
