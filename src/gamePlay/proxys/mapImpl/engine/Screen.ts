import { type Picture, type Point, type PointerInfo, Sprite, timer } from '#engine';
import { requestWithoutSchema } from '#src/game/bry/netconnection/business/request';
import { UINotice } from '#src/game/bry/render/UINotice';
import type { LoaderArgs } from '#src/game/resource/loader/impl/LoaderArgs';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { Framework } from '#src/vemo/framework/Framework';
import { Logger } from '#src/vemo/tools/log/Logger';
import { AvatarScene } from '../../avatarImpl/AvatarScene';
import { renderCommand, sendRequest } from '../../logicImpl/commands';
import type { Cret } from '../../logicImpl/materias/Cret';
import { ModelRoot } from '../../logicImpl/materias/ModelRoot';
import { doors } from '../../renderImpl/sysImple/doors';
import { MapCmd } from '../cmd/MapCmd';
import { sameCell } from '../directions';
import { LogicUtil } from '../LogicUtil';
import type { MapInfo } from '../tables/MapTpl';
import { Camera } from './Camera';
import { MapUtil } from './MapUtil';
import { gatesOf, NearEffects } from './NearEffects';
import { ScreenShake, type ShakeOrder } from './ScreenShake';
import { MapLayer } from './tilemap/MapLayer';
import { TileMap } from './tilemap/TileMap';

/** Milliseconds between two looks for effects that have come near. */
const effectTime = 100;

type Texture = Picture['bitmapData'];

/** A cell that the own role has stepped on. */
interface MoveReport {
  dir: number;
  ncurx: number;
  ncury: number;
  ncurz: number;
  btsetp: number;
  wStandX: number;
  wStandY: number;
  cretIndex?: number;
  i64SrvTime: string;
}

const reportMove = requestWithoutSchema<MoveReport>(MapCmd.REQ_MOVE);

/** The reasons for which a creature cannot walk, and what the player reads then. */
const bonds = [
  [CretVK.SHACKLED, '定身状态，不能移动'],
  [CretVK.PARALYSIS, '麻痹状态，不能移动'],
  [CretVK.BEATEN_DOWN, '击倒状态，不能移动'],
] as const;

/** Who walks the role when the player clicks, and hears when a map can be entered. */
export interface ScreenOwner {
  /** `goal` is the middle of the cell; `byDirection` when the player leads the role without one. */
  sendMoveToPlayer(path: readonly Point[], goal: Point, byDirection: boolean): void;
  setMapConfigData(sameMap: boolean): void;
}

/** The window to the shown map: it scrolls with the player's role, and takes the player's clicks. */
export class Screen extends Sprite {
  /** Holds the picture of the map, and whatever lives on it. */
  readonly layer = this.addChild(new MapLayer());

  currentMapId = -1;

  private readonly tileMap = this.layer.addChild(new TileMap());
  private readonly camera: Camera;
  private readonly shaking = new ScreenShake(this.layer);
  private readonly effects = new NearEffects(this.tileMap);
  private readonly task = LoaderTask.getTask('map');
  private resID = '';
  /** The tiles of this map that have been asked for. */
  private readonly served = new Set<string>();
  private following = true;

  constructor(
    width: number,
    height: number,
    private readonly owner: ScreenOwner,
  ) {
    super();
    this.camera = new Camera(this, width, height);
    this.tileMap.on('click', this, this.clicked);
    timer.loop(effectTime, this, this.updateEffects);
  }

  /** Shows a map; of the one that shows already only the effects begin anew. */
  loadMap(mapId: number): void {
    if (mapId === this.currentMapId) {
      this.effects.reset(gatesOf(mapId));
      this.owner.setMapConfigData(true);
      return;
    }
    this.leaveMap();
    const row = this.mapRow;
    const bytes = row && ResourceStored.mapCfg[row.resID];
    if (!bytes || !MapUtil.curCfg.setDatadata(bytes)) {
      Logger.getMe().error(`地图配置不存在或有误:${mapId}`, this);
      return;
    }
    this.currentMapId = mapId;
    this.resID = row.resID;
    this.effects.reset(gatesOf(mapId));
    this.tileMap.reset(MapUtil.curCfg);
    this.camera.setMap(MapUtil.curCfg.width, MapUtil.curCfg.height);
    this.owner.setMapConfigData(false);
    this.task.run(row.resID, this.previewLoaded, this, `${row.resID}_prev.jpg`, null, true);
  }

  checkSyncViewPos2Master(place: Point): void {
    this.camera.lookAt(place, this.focus !== null);
  }

  /** From now on the view goes with the role. */
  startSyncPos(): void {
    timer.frameLoop(1, this, this.follow);
  }

  resize(width: number, height: number): void {
    this.camera.resize(width, height);
  }

  shake(order: ShakeOrder): void {
    this.shaking.start(order);
  }

  /** A flag of true takes the view off the role, one of false brings it back at the end. */
  handleTweenCmd({ pos, delay, flag }: { pos: Point; delay?: number; flag?: boolean }): void {
    const time = delay || 2000;
    if (flag === true) {
      this.following = false;
      timer.clear(this, this.resume);
    }
    if (flag === false) timer.once(time, this, this.resume);
    this.camera.moveTo(pos.x, pos.y, time);
  }

  // ---- ways ----

  /** The way of a creature to a cell, without the cell where it stands; null when it does not go. */
  getSuitablePath(cret: Cret | null, target: Point | null): Point[] | null {
    const id = cret?.tmpID ?? 0;
    const scene = AvatarScene.current;
    const here = scene.getRoleGridPoint(id);
    if (!cret || !here || !target || cret.lifeState || scene.cretSameDest(target, id)) return null;
    if (!this.following && cret === ModelRoot.data.operRole) return null;
    const [, reason] = bonds.find(([bond]) => cret[bond]) ?? [];
    if (reason) {
      renderCommand(UINotice.SYSTEM_MESSAGE, { szChatMsg: reason });
      return null;
    }
    return MapUtil.curCfg.handleRoutine(here, target)?.slice(1) ?? null;
  }

  /** Tells the server the cell of an own role, once for each cell. */
  sendMove2Server(tmpID: number, pos: Point, stand: Point | null): void {
    const cret = ModelRoot.data.findCret(tmpID);
    const { x, y } = MapUtil.pix2Grid(pos, true);
    if (!cret || (cret.location?.wCurX === x && cret.location.wCurY === y)) return;
    sendRequest(reportMove, {
      dir: 255,
      ncurx: x,
      ncury: y,
      ncurz: 0,
      btsetp: 1,
      wStandX: stand?.x ?? x,
      wStandY: stand?.y ?? y,
      cretIndex: cret.index,
      i64SrvTime: LogicUtil.NumToI64(ModelRoot.data.srvRunMiniSec ?? 0),
    });
    cret.sv(CretVK.LOCATION, { ...cret.location, wCurX: x, wCurY: y });
    if (cret === ModelRoot.data.operRole) renderCommand(UINotice.MASTER_SERVER_GRID_CHANGE);
  }

  private leaveMap(): void {
    this.currentMapId = -1;
    this.resID = '';
    this.served.clear();
    this.effects.reset([]);
    this.tileMap.dispose();
    MapUtil.curCfg.dispose();
  }

  private clicked({ target, stageX, stageY }: PointerInfo): void {
    const debugging = MapUtil.debugOper && Framework.getInstance().isDebug;
    const allowed = this.mapRow?.canOperMove || debugging;
    const here = AvatarScene.current.getMasterGridPoint();
    if (target !== this.tileMap || !allowed || !here) return;
    const pixel = this.tileMap.fromStage(stageX, stageY);
    const cell = MapUtil.pix2Grid(pixel, true);
    if (sameCell(cell, here)) this.turnTo(pixel);
    else this.walkTo(cell, here);
  }

  private turnTo(pixel: Point): void {
    const role = AvatarScene.current.master!;
    const dir = LogicUtil.parseDir(pixel.x - role.x, pixel.y - role.y);
    if (dir >= 0) role.changeDir(dir);
  }

  private walkTo(cell: Point, here: Point): void {
    const { curCfg } = MapUtil;
    const free = curCfg.canMove(cell.x, cell.y);
    const dest = free ? cell : MapUtil.getCanMoveSpotAround(here, cell, false);
    const path = this.getSuitablePath(ModelRoot.data.operRole ?? null, dest);
    if (!dest || !path?.length) return;
    renderCommand(UINotice.UI_CLEAR_PATH_FINDING_EFFECT, 'fromMapClick');
    this.owner.sendMoveToPlayer(path, curCfg.grid2Pix(dest.x, dest.y), false);
  }

  // ---- what happens by itself ----

  private get mapRow(): MapInfo | null {
    return ModelRoot.data.map?.templateInfo ?? null;
  }

  /** The actor of a cut-scene, null for none. */
  private get focus(): number | null {
    return doors.plotFocus?.() ?? null;
  }

  /** None without a map, too. */
  private get followed(): Point | null {
    if (this.currentMapId < 0) return null;
    const id = this.focus ?? ModelRoot.data.operRole?.tmpID ?? 0;
    return AvatarScene.current.getRolePixPoint(id);
  }

  private follow(): void {
    const place = this.followed;
    if (!place) return;
    if (this.following) this.checkSyncViewPos2Master(place);
    this.tileMap.updateShowClips(this.camera.view);
    this.loadTile(this.tileMap.awaitLoadClip.shift());
  }

  private resume(): void {
    this.following = true;
  }

  private updateEffects(): void {
    const place = this.followed;
    if (place) this.effects.update(MapUtil.pix2Grid(place));
  }

  // ---- pictures ----

  private loadTile(name: string | undefined): void {
    if (!name || this.served.has(name)) return;
    this.served.add(name);
    this.task.run(this.resID, this.tileLoaded, this, `tiles/${name}`, null, true);
  }

  private tileLoaded(picture: Texture, { resID, resClip }: LoaderArgs): void {
    if (resID !== this.resID) return;
    const name = String(resClip).replace('tiles/', '');
    if (!picture) {
      this.served.delete(name);
      return;
    }
    const [, row = 0, col = 0] = name.split('_').map((part) => Number.parseInt(part, 10));
    this.tileMap.clipLoaded(MapUtil.curCfg.clips.idOf(col, row), picture);
  }

  private previewLoaded(picture: Texture, { resID }: LoaderArgs): void {
    if (resID === this.resID) this.tileMap.resetMakerImage(picture);
  }
}
