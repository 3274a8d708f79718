import type { Sprite } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

type Operation = (body: never) => void;

/** What this leader asks of the map layer. */
export interface MapFacade extends Partial<MapOperations> {
  update(): void;
}

/** Served only by a layer whose maps can be entered. */
interface MapOperations {
  /** None until a map is entered. */
  readonly screen: MapScreen | null;
  startSyncPos(): void;
  handleMove: Operation;
  handleSpaceMove: Operation;
  handleNPCTalk: Operation;
  handleSkillSpaceMove: Operation;
  handleLifeStateChange: Operation;
  clearMapPath(tmpID: number): void;
  move2TaskPos: Operation;
  createMaster: Operation;
  addCret(body: never, simple: boolean): void;
  handleMapInit: Operation;
  shake: Operation;
  removeCret: Operation;
  checkSendMove2Server(tmpID: number, pos: never): void;
  showWarFog(show: boolean): void;
  handleCretClick: Operation;
  handleRoleStopMove(): void;
}

export interface MapScreen {
  readonly layer: Sprite;
  checkMove2MouseDir(): void;
  handleTweenCmd: Operation;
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
      'gamePlayLoaded',
      'addMasterOk',
      '2.16',
      'mapInitMap',
      'createMaster',
      'cpp_0x0905',
      '2.18',
      'RestLogin',
      'cpp_0x0711',
      'cpp_0x0246',
    ];
  }

  override execute(notice: TotemNotice): void {
    const name = notice.getName();
    const body = notice.getBody() as never;
    this.logger.debug(`execute:${name}`);
    switch (name) {
      case 'gamePlayLoaded':
        this.createProxy();
        break;
      case 'addMasterOk':
        this.mapProxy?.startSyncPos?.();
        break;
      case '2.16':
        this.mapProxy?.handleMove?.(body);
        break;
      case '2.18':
        this.mapProxy?.handleSpaceMove?.(body);
        break;
      case 'cpp_0x0905':
        this.mapProxy?.handleNPCTalk?.(body);
        break;
      case 'cpp_0x0711':
        this.mapProxy?.handleSkillSpaceMove?.(body);
        break;
      case 'cpp_0x0246':
        this.mapProxy?.handleLifeStateChange?.(body);
        break;
    }
  }

  /** Direct calls of the logic side. */
  handleLogicCommand(cmd: string, body?: unknown, type = ''): void {
    if (!this.mapProxy) this.createProxy();
    const info = body as never;
    switch (cmd) {
      case 'mapMove2TaskPos':
        this.moveToTaskPos(body);
        break;
      case 'createMaster':
        this.mapProxy?.createMaster?.(info);
        break;
      case 'mapCreateCret':
        this.mapProxy?.addCret?.(info, type === 'simple');
        break;
      case 'mapInitMap':
        this.mapProxy?.handleMapInit?.(info);
        break;
      case 'mapShakeScreen':
        this.mapProxy?.shake?.(info);
        break;
      case 'removeCret':
        this.mapProxy?.removeCret?.(info);
        break;
      case 'checkSendMove2Server':
        if (body) this.checkSendMove(body as { tmpID: number; pos: never });
        break;
      case 'showWarFog':
        this.mapProxy?.showWarFog?.((body as { show: boolean }).show);
        break;
    }
  }

  /** Direct calls of the avatar side. */
  handleAvatarCommand(cmd: string, body?: unknown, _type?: string): void {
    if (cmd === 'cretClicked') this.mapProxy?.handleCretClick?.(body as never);
    else if (cmd === 'roleStopMove') this.mapProxy?.handleRoleStopMove?.();
    else if (cmd === 'checkMove2MouseDir') this.mapProxy?.screen?.checkMove2MouseDir();
  }

  /** Direct calls of the screens. */
  handleUICommand(cmd: string, body?: unknown, _type?: string): void {
    if (cmd === 'mapMove2TaskPos') this.moveToTaskPos(body);
    else if (cmd === 'mapTwennToPos') this.mapProxy?.screen?.handleTweenCmd(body as never);
  }

  override update(): void {
    this.mapProxy?.update();
  }

  getLayer(): Sprite | null {
    return this.mapProxy?.screen?.layer ?? null;
  }

  private createProxy(): void {
    this.mapProxy = BRYMap.makeProxy?.(this, this.context) ?? null;
  }

  private moveToTaskPos(body: unknown): void {
    this.mapProxy?.clearMapPath?.((body as { tmpID: number }).tmpID);
    this.mapProxy?.move2TaskPos?.(body as never);
  }

  private checkSendMove({ tmpID, pos }: { tmpID: number; pos: never }): void {
    this.mapProxy?.checkSendMove2Server?.(tmpID, pos);
  }
}
