import type { Point, Sprite } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import type { MapChange } from '#src/gamePlay/proxys/logicImpl/logicNotice/MapChangeCus';
import type { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import type { SimpleCret } from '#src/gamePlay/proxys/logicImpl/materias/SimpleCret';
import type { WalkOrder } from '#src/gamePlay/proxys/mapImpl/CretMover';
import { MapCmd } from '#src/gamePlay/proxys/mapImpl/cmd/MapCmd';
import type { ShakeOrder } from '#src/gamePlay/proxys/mapImpl/engine/ScreenShake';
import type { Removal } from '#src/gamePlay/proxys/mapImpl/MapProxy';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

/** The operation of the map layer that takes each notice. */
const notices = {
  [BRYMapNotice.MAP_MASTER_CREATED]: 'startSyncPos',
  [MapCmd.UPDATE_MOVE]: 'handleMove',
  [MapCmd.SPACE_MOVE]: 'handleSpaceMove',
  [BRYMapNotice.MAP_NPC_TALK]: 'handleNPCTalk',
  [BRYMapNotice.SKILL_SPACE_MOVE]: 'handleSkillSpaceMove',
  [BRYMapNotice.PLAYER_LIFE_STATE_CHANGE]: 'handleLifeStateChange',
} as const;

/** The operation of the map layer that takes each direct call of the logic side as it is. */
const commands = {
  [BRYMapNotice.MAP_CREAT_MASTER]: 'createMaster',
  [BRYMapNotice.MAP_INIT_MAP]: 'handleMapInit',
  [BRYMapNotice.MAP_SHAKE_SCREEN]: 'shake',
  [BRYMapNotice.REMOVE_CRET]: 'removeCret',
} as const;

/** What goes with each direct call of the logic side; `null` for nothing. */
export interface MapCommands {
  [BRYMapNotice.MAP_CREAT_MASTER]: null;
  [BRYMapNotice.MAP_INIT_MAP]: MapChange;
  [BRYMapNotice.MAP_SHAKE_SCREEN]: ShakeOrder;
  [BRYMapNotice.MAP_MOVE_TO_TASK_POS]: WalkOrder;
  [BRYMapNotice.MAP_CREATE_CRET]: Cret | SimpleCret;
  [BRYMapNotice.REMOVE_CRET]: Removal;
  [BRYMapNotice.MAP_CHECK_SEND_MOVE_2_SERVER]: { tmpID: number; pos: Point };
  [BRYMapNotice.SHOW_WAR_FOG]: { show: boolean };
}

type ValueOf<T> = T[keyof T];

type PlainOperation = ValueOf<typeof notices> | ValueOf<typeof commands>;

/** What this leader asks of the map layer. */
export interface MapFacade extends Record<PlainOperation, (body: never) => void> {
  /** None until a map is entered. */
  readonly screen: MapScreen | null;
  clearMapPath(tmpID: number): void;
  move2TaskPos(body: never): void;
  addCret(body: never, simple: boolean): void;
  checkSendMove2Server(tmpID: number, pos: never): void;
  handleCretClick(body: never): void;
  handleRoleStopMove(): void;
  showWarFog(show: boolean): void;
  update(): void;
}

export interface MapScreen {
  readonly layer: Sprite;
  handleTweenCmd(body: never): void;
  checkMove2MouseDir(): void;
}

/** Connects the map layer to the notice bus. */
export class BRYMap extends Leader {
  /** Makes the map layer, which lies above the leaders; set before the start. */
  static makeProxy: ((leader: BRYMap, context: BundleContext) => MapFacade) | null = null;

  /** The map layer; none before "gamePlayLoaded". */
  mapProxy: MapFacade | null = null;

  get getContext(): BundleContext {
    return this.context;
  }

  override getLeaderNoticeList(): readonly string[] {
    return [
      LoaderNotice.GAME_PLAY_LOADED,
      BRYMapNotice.MAP_MASTER_CREATED,
      MapCmd.UPDATE_MOVE,
      BRYMapNotice.MAP_INIT_MAP,
      BRYMapNotice.MAP_CREAT_MASTER,
      BRYMapNotice.MAP_NPC_TALK,
      MapCmd.SPACE_MOVE,
      LoginNotice.RESETLOGIN,
      BRYMapNotice.SKILL_SPACE_MOVE,
      BRYMapNotice.PLAYER_LIFE_STATE_CHANGE,
    ];
  }

  override execute(notice: TotemNotice): void {
    const name = notice.getName();
    this.logger.debug(`execute:${name}`);
    if (name === LoaderNotice.GAME_PLAY_LOADED) this.createProxy();
    else this.run(notices[name as keyof typeof notices], notice.getBody());
  }

  /** Direct calls of the logic side. */
  handleLogicCommand(cmd: keyof MapCommands, body?: unknown, type = ''): void {
    this.createProxy();
    switch (cmd) {
      case BRYMapNotice.MAP_MOVE_TO_TASK_POS:
        this.moveToTaskPos(body);
        break;
      case BRYMapNotice.MAP_CREATE_CRET:
        this.mapProxy?.addCret(body as never, type === 'simple');
        break;
      case BRYMapNotice.MAP_CHECK_SEND_MOVE_2_SERVER:
        if (body) this.checkSendMove(body as { tmpID: number; pos: never });
        break;
      case BRYMapNotice.SHOW_WAR_FOG:
        this.mapProxy?.showWarFog((body as { show: boolean }).show);
        break;
      default:
        this.run(commands[cmd], body);
    }
  }

  /** Direct calls of the avatar side. */
  handleAvatarCommand(cmd: string, body?: unknown, _type?: string): void {
    const { mapProxy } = this;
    if (cmd === BRYMapNotice.MAP_CREATURE_CLICKED) mapProxy?.handleCretClick(body as never);
    else if (cmd === BRYMapNotice.AVATAR_ROLE_STOP_MOVE) mapProxy?.handleRoleStopMove();
    else if (cmd === BRYMapNotice.CHECK_MOVE_2_MOUSE_DIR) mapProxy?.screen?.checkMove2MouseDir();
  }

  /** Direct calls of the screens. */
  handleUICommand(cmd: string, body?: unknown, _type?: string): void {
    if (cmd === BRYMapNotice.MAP_MOVE_TO_TASK_POS) this.moveToTaskPos(body);
    else if (cmd === BRYMapNotice.MAP_TWEEN_TO_POS)
      this.mapProxy?.screen?.handleTweenCmd(body as never);
  }

  override update(): void {
    this.mapProxy?.update();
  }

  getLayer(): Sprite | null {
    return this.mapProxy?.screen?.layer ?? null;
  }

  private createProxy(): void {
    this.mapProxy ??= BRYMap.makeProxy?.(this, this.context) ?? null;
  }

  private run(operation: PlainOperation | undefined, body: unknown): void {
    if (operation) this.mapProxy?.[operation](body as never);
  }

  private moveToTaskPos(body: unknown): void {
    this.mapProxy?.clearMapPath((body as { tmpID: number }).tmpID);
    this.mapProxy?.move2TaskPos(body as never);
  }

  private checkSendMove({ tmpID, pos }: { tmpID: number; pos: never }): void {
    this.mapProxy?.checkSendMove2Server(tmpID, pos);
  }
}
