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
import { DyeTools } from '../../avatarImpl/publics/DyeTools';
import { renderCommand, sendRequest } from '../../logicImpl/commands';
import type { Cret } from '../../logicImpl/materias/Cret';
import { ModelRoot } from '../../logicImpl/materias/ModelRoot';
import { doors } from '../../renderImpl/sysImple/doors';
import { MapCmd } from '../cmd/MapCmd';
import { sameCell, sideDirs, stepFrom } from '../directions';
import { LogicUtil } from '../LogicUtil';
import { lookDir } from '../lookDir';
import type { MapGateInfo } from '../tables/MapGateTpl';
import type { MapInfo } from '../tables/MapTpl';
import { BloodMask } from './BloodMask';
import { Camera, glideTime } from './Camera';
import type { MapConfig } from './MapConfig';
import { MapUtil } from './MapUtil';
import { type EffectOwner, NearEffects } from './NearEffects';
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
export interface ScreenOwner extends EffectOwner {
  /** `goal` is the middle of the cell, null when the player leads the role by a direction. */
  sendMoveToPlayer(path: readonly Point[], goal: Point | null, byDirection: boolean): void;
  setMapConfigData(config: MapConfig, sameMap?: boolean): void;
  /** Another way was chosen. */
  clearPathFindingEffect(): void;
  sysMessage(text: string): void;
}

/** The window to the shown map: it scrolls with the player's role, and takes the player's clicks. */
export class Screen extends Sprite {
  /** Holds the picture of the map, and whatever lives on it. */
  readonly layer = this.addChild(new MapLayer());

  readonly tileMap = this.layer.addChild(new TileMap());

  currentMapId = -1;
  currentMapName = '';

  /** When the own role came to the map. */
  lastMoveSendTime = 0;

  private readonly _bloodMask = this.addChild(new BloodMask());
  private readonly camera: Camera;
  private readonly shaking = new ScreenShake(this.layer);
  private readonly effects: NearEffects;
  private readonly task = LoaderTask.getTask('map');
  private resID = '';
  /** The tiles of this map that have been asked for. */
  private readonly _servedClip = new Set<string>();
  private _asyncRolePos = true;

  constructor(
    width: number,
    height: number,
    private readonly owner: ScreenOwner,
  ) {
    super();
    this.camera = new Camera(this, width, height);
    this.effects = new NearEffects(this.tileMap, owner);
    this.tileMap.on('click', this, this.clicked);
    timer.loop(effectTime, this, this.updateEffects);
  }

  get mapConfig(): MapConfig {
    return MapUtil.curCfg;
  }

  /** Shows a map; of the one that shows already only the effects begin anew. */
  loadMap(mapId: number, gates: readonly MapGateInfo[]): void {
    if (mapId === this.currentMapId) {
      this.effects.reset(gates);
      this.owner.setMapConfigData(this.mapConfig, true);
      return;
    }
    this.leaveMap();
    const row = this.mapRow;
    const bytes = row && ResourceStored.mapCfg[row.resID];
    if (!bytes || !this.mapConfig.setDatadata(bytes)) {
      Logger.getMe().error(`地图配置不存在或有误:${mapId}`, this);
      return;
    }
    this.currentMapId = mapId;
    this.resID = row.resID;
    this.effects.reset(gates);
    this.tileMap.reset(this.mapConfig);
    this.camera.setMap(this.mapConfig.width, this.mapConfig.height);
    this.owner.setMapConfigData(this.mapConfig);
    this.task.run(row.resID, this.previewLoaded, this, `${row.resID}_prev.jpg`, null, true);
  }

  // ---- the view ----

  /** Where the view begins on the map. */
  get viewX(): number {
    return this.camera.x;
  }

  set viewX(value: number) {
    this.camera.x = value;
  }

  get viewY(): number {
    return this.camera.y;
  }

  set viewY(value: number) {
    this.camera.y = value;
  }

  get viewW(): number {
    return this.camera.view.width;
  }

  get viewH(): number {
    return this.camera.view.height;
  }

  checkSyncViewPos2Master(place: Point): void {
    this.camera.lookAt(place, this.focus !== null);
  }

  /** From now on the view goes with the role. */
  startSyncPos(): void {
    timer.frameLoop(1, this, this.follow);
  }

  stopSyncPos(): void {
    timer.clear(this, this.follow);
  }

  /** Shows the map from a place on, as far as the map goes. */
  moveTo(x: number, y: number, tween = false): void {
    this.camera.moveTo(x, y, tween ? glideTime : 0);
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
      this._asyncRolePos = false;
      timer.clear(this, this.resume);
    }
    if (flag === false) timer.once(time, this, this.resume);
    this.camera.moveTo(pos.x, pos.y, time);
  }

  /** Reddens the surroundings of the player's role for a moment. */
  bloodFlash(): void {
    const place = AvatarScene.current.getRolePixPoint(ModelRoot.data.operRole?.tmpID ?? 0);
    if (place) this._bloodMask.flash(place);
  }

  /** The dead see the world without colours. */
  renderRoleDeadDisplayEffect(dead: boolean): void {
    DyeTools.dye(this, dead ? DyeTools.DYEING_DIE : DyeTools.DYEING_TYPE0);
  }

  showGateEffect(visible: boolean): void {
    this.effects.showGateEffect(visible);
  }

  // ---- cells and directions ----

  gridToPix(x: number, y: number): Point {
    return this.mapConfig.gridToPix(x, y);
  }

  getNextGridOfDir(cell: Point, dir: number, distance = 1): Point {
    return stepFrom(cell, dir, distance);
  }

  /** The cells to both sides of a way, whose angle is in degrees. */
  getSideGridsOfAngle(cell: Point, angle: number): Point[] {
    return sideDirs(angle).map((dir) => stepFrom(cell, dir));
  }

  parseDir(dx: number, dy: number): number {
    return lookDir(dx, dy);
  }

  // ---- ways ----

  /** Leads the player's role one cell on. */
  moveByDir({ x, y }: Point): void {
    const here = AvatarScene.current.getMasterGridPoint();
    const next = here && this.getNextGridOfDir(here, this.parseDir(x, y));
    const path = this.getSuitablePath(ModelRoot.data.operRole ?? null, next);
    if (path?.length) this.owner.sendMoveToPlayer(path, null, true);
  }

  /** The role has arrived; where it is led by a pointer it would go on from here. */
  checkMove2MouseDir(): void {}

  /** The way of a creature to a cell, without the cell where it stands; null when it does not go. */
  getSuitablePath(cret: Cret | null, target: Point | null): Point[] | null {
    const id = cret?.tmpID ?? 0;
    const scene = AvatarScene.current;
    const here = scene.getRoleGridPoint(id);
    if (!cret || !here || !target || cret.lifeState || scene.cretSameDest(target, id)) return null;
    if (!this._asyncRolePos && cret === ModelRoot.data.operRole) return null;
    const [, reason] = bonds.find(([bond]) => cret[bond]) ?? [];
    if (reason) {
      this.owner.sysMessage(reason);
      return null;
    }
    return this.mapConfig.handleRoutine(here, target)?.slice(1) ?? null;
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
    this._servedClip.clear();
    this.effects.reset([]);
    this.tileMap.dispose();
    this.mapConfig.dispose();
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
    role.changeDir(this.parseDir(pixel.x - role.x, pixel.y - role.y));
  }

  private walkTo(cell: Point, here: Point): void {
    const free = this.mapConfig.canMove(cell.x, cell.y);
    const dest = free ? cell : MapUtil.getCanMoveSpotAround(here, cell, false);
    const path = this.getSuitablePath(ModelRoot.data.operRole ?? null, dest);
    if (!dest || !path?.length) return;
    this.owner.clearPathFindingEffect();
    this.owner.sendMoveToPlayer(path, this.mapConfig.grid2Pix(dest.x, dest.y), false);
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
    if (this._asyncRolePos) this.checkSyncViewPos2Master(place);
    this.tileMap.updateShowClips(this.camera.view);
    this.loadTile(this.tileMap.awaitLoadClip.shift());
  }

  private resume(): void {
    this._asyncRolePos = true;
  }

  private updateEffects(): void {
    const place = this.followed;
    if (place) this.effects.update(MapUtil.pix2Grid(place));
  }

  // ---- pictures ----

  private loadTile(name: string | undefined): void {
    if (!name || this._servedClip.has(name)) return;
    this._servedClip.add(name);
    this.task.run(this.resID, this.tileLoaded, this, `tiles/${name}`, null, true);
  }

  private tileLoaded(picture: Texture, { resID, resClip }: LoaderArgs): void {
    if (resID !== this.resID) return;
    const name = String(resClip).replace('tiles/', '');
    if (!picture) {
      this._servedClip.delete(name);
      return;
    }
    const [, row = 0, col = 0] = name.split('_').map((part) => Number.parseInt(part, 10));
    this.tileMap.clipLoaded(this.mapConfig.getClipIdByPoint(col, row), picture);
  }

  private previewLoaded(picture: Texture, { resID }: LoaderArgs): void {
    if (resID === this.resID) this.tileMap.resetMakerImage(picture);
  }
}
