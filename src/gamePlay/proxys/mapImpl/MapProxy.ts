import { clock, type Point, timer } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BootNotice } from '#src/game/bry/bootstrap/BootNotice';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import type { MapFacade } from '#src/game/bry/map/BRYMap';
import { Particle } from '#src/game/bry/map/particle/Particle';
import { ParticleGener } from '#src/game/bry/map/particle/ParticleGener';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { request } from '#src/game/bry/netconnection/business/request';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UINotice } from '#src/game/bry/render/UINotice';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { AvatarScene } from '../avatarImpl/AvatarScene';
import type { RoleTpl } from '../avatarImpl/role/RoleData';
import { BehaveType } from '../logicImpl/behave/BehaveType';
import { avatarCommand, renderCommand, sendRequest } from '../logicImpl/commands';
import { FightNotice } from '../logicImpl/fightNotice/FightNotice';
import type { MapChange } from '../logicImpl/logicNotice/MapChangeCus';
import type { Cret } from '../logicImpl/materias/Cret';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import type { SimpleCret } from '../logicImpl/materias/SimpleCret';
import { CretMoveCus } from './cmd/CretMoveCus';
import { MapCmd } from './cmd/MapCmd';
import { looksOf, nameMirrored } from './cretLooks';
import type { MapConfig } from './engine/MapConfig';
import { MapUtil } from './engine/MapUtil';
import { Screen, type ScreenOwner } from './engine/Screen';
import type { ShakeOrder } from './engine/ScreenShake';
import { gatesOf, getMapRoutines, hasNode } from './gateChains';
import { type CretClick, handleClick } from './handleClick';
import { lookDir } from './lookDir';
import type { MapLeader } from './MapLeaders';
import { MapModel } from './MapModel';
import { orderLogic } from './orderLogic';
import { ServerMoves } from './ServerMoves';
import { getLineInterState, getShiftSkillPos, interactGrid } from './shiftSkill';
import { type MapEffInfo, MapEffTpl } from './tables/MapEffTpl';
import { type MapGateInfo, MapGateTpl } from './tables/MapGateTpl';
import { MapTpl } from './tables/MapTpl';

const ready = request(MapCmd.REQ_CLIENT_MAP_READY);

/** Milliseconds between two looks whether the own role is hidden by the picture. */
const tickTime = 500;

export interface Removal {
  dwTmpId: number;
  btCretType?: number;
  removeType?: number;
}

/**
 * The map layer: it shows the map, puts creatures on it and walks them about. The server lets no
 * player enter a map, so all that is to be seen of it are particles.
 */
export class MapProxy extends ServerMoves implements MapFacade, ScreenOwner {
  private static instance: MapProxy;

  // What others ask about gates, and about the straight way of a skill.

  readonly hasNode = hasNode;
  readonly getMapRoutines = getMapRoutines;
  readonly getShiftSkillPos = getShiftSkillPos;
  readonly interactGrid = interactGrid;
  readonly getLineInterState = getLineInterState;

  /** Where the own role has come in, and what kind of map it is. */
  private _mapChangeInfo = { wCurX: 0, wCurY: 0, btMapType: 0 };

  constructor(leader: MapLeader) {
    super(leader);
    MapProxy.instance = this;
    TplBase.registerTpl(TplType.MAP, MapTpl);
    TplBase.registerTpl(TplType.MAP_GATE, MapGateTpl);
    TplBase.registerTpl(TplType.MAP_EFFECT, MapEffTpl);
    const decoders = RpcDecoderFac.getIns();
    // The schema files define none of the moves.
    RpcEncoderFac.getIns().registerEncoder(MapCmd.REQ_MOVE, 'netData.stCretMove');
    decoders.registerDecoder(MapCmd.UPDATE_MOVE, 'netData.stCretMoveRet', CretMoveCus);
    decoders.registerDecoder(MapCmd.SPACE_MOVE, 'netData.stAfterSpaceMove');
    ModelRoot.scene = new MapModel(this);
  }

  static getInstance(): MapProxy {
    return MapProxy.instance;
  }

  /** Moves all particles of the client. */
  update(): void {
    ParticleGener.updateInstances(clock.now);
    Particle.updateInstances(clock.now);
  }

  // ---- entering a map ----

  handleMapInit({ location, btMapType }: Pick<MapChange, 'location' | 'btMapType'>): void {
    const { wCurX, wCurY, dwMapId = 0 } = location;
    this._mapChangeInfo = { wCurX, wCurY, btMapType };
    if (dwMapId !== this.screen?.currentMapId) {
      this.leader.send(BootNotice.MAP_LOADING);
      this.leader.send(DisplayMasterNotice.CHANGE_STATE, 'preloading');
    }
    if (this.screen) {
      this.momentMove({ wCurX, wCurY, dwTmpId: ModelRoot.data.mainRole.tmpID! });
      avatarCommand(BRYAvatarNotice.AVATAR_MOVEALL_CRETS);
    }
    this.initializeMap();
    this.screen!.currentMapName = ModelRoot.data.map?.szMapName ?? '';
    this.loadMap(dwMapId, gatesOf(dwMapId));
    // Or the player would wait for a broken map for ever.
    if (this.screen!.currentMapId !== dwMapId)
      this.leader.send(DisplayMasterNotice.CHANGE_STATE, 'normal');
    this.updateDayState();
  }

  /** Opens the window to the map, once. */
  initializeMap(): void {
    if (this.screen) return;
    const { myMap, myStage } = BRYRender;
    this.screen = new Screen(myStage.width, myStage.height, this);
    myMap.addChild(this.screen);
    myStage.on('resize', this, this.resize);
    this.leader.send(BRYAvatarNotice.LAYER_INITIALIZE, this.screen.layer);
    timer.loop(tickTime, this, this.runMapLogic);
  }

  loadMap(mapId: number, gates: readonly MapGateInfo[]): void {
    this.screen?.loadMap(mapId, gates);
  }

  setMapConfigData(config: MapConfig, sameMap = false): void {
    const { wCurX, wCurY } = ModelRoot.data.mainRole.location!;
    this.screen!.checkSyncViewPos2Master(config.grid2Pix(wCurX, wCurY));
    config.changeMapNPCInfos([]);
    this.sendClientReady();
    if (!sameMap) this.baseClipOK();
  }

  sendClientReady(): void {
    sendRequest(ready);
  }

  /** Everybody may see the map now, and the creatures go on with their ways. */
  baseClipOK(): void {
    const needed = ['avatar', 'boot', 'resource', 'display', 'logic'];
    if (!this.screen || !needed.every((totem) => this.readyModule(totem))) return;
    const { currentMapName: mapName, currentMapId: mapId } = this.screen;
    const mapType = this._mapChangeInfo.btMapType;
    const stage = { mapName, mapId, mapType, npcs: [], gates: [], monsters: [] };
    renderCommand(UINotice.MAP_SWITCH_STAGE, stage);
    this.leader.send(DisplayMasterNotice.CHANGE_STATE, 'normal');
    this.goOn();
  }

  private resize(): void {
    this.screen!.resize(BRYRender.myStage.width, BRYRender.myStage.height);
  }

  // ---- the view ----

  startSyncPos(): void {
    this.screen?.startSyncPos();
  }

  stopAsyncPos(): void {
    this.screen?.stopSyncPos();
  }

  moveTo(x: number, y: number): void {
    this.screen?.moveTo(x, y);
  }

  shake(order: ShakeOrder): void {
    this.screen?.shake(order);
  }

  parseDir(dx: number, dy: number): number {
    return lookDir(dx, dy);
  }

  sysMessage(szChatMsg: string): void {
    renderCommand(UINotice.SYSTEM_MESSAGE, { szChatMsg });
  }

  /** The own role shines through what hides it. */
  runMapLogic(): void {
    const id = ModelRoot.data.mainRole.tmpID ?? 0;
    const cell = AvatarScene.current.getRoleGridPoint(id);
    if (cell)
      avatarCommand(BRYAvatarNotice.AVATAR_CHANGER_ALPHA, {
        id,
        alpha: MapUtil.curCfg.isMasked(cell) ? 0.7 : 1,
        type: 1,
      });
    this.checkNPCInter();
  }

  createMapEffect(effect: MapEffInfo): void {
    Logger.getMe().info(`创建场景特效${'+'.repeat(25)}${effect.effectId}`, this);
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, effect, 'mapEffect');
  }

  deleteMapEffect(effect: MapEffInfo): void {
    Logger.getMe().info(`删除场景特效${'-'.repeat(26)}${effect.effectId}`, this);
    avatarCommand(BRYAvatarNotice.AVATAR_REMOVE_MUDULE, effect, 'mapEffect');
  }

  // ---- creatures ----

  createMaster(): void {
    const cret = ModelRoot.data.mainRole;
    const { wCurX, wCurY } = cret.location!;
    const point = MapUtil.curCfg.grid2Pix(wCurX, wCurY);
    const szModel = cret.feature?.Feature.sex;
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MASTER, {
      point,
      dir: cret.dir,
      szModel,
      cret,
      templateInfo: null,
    });
    if (this.screen) this.screen.lastMoveSendTime = clock.now;
  }

  addCret(cret: Cret | SimpleCret, simple: boolean): void {
    if (simple) this.addSimpleCret(cret as SimpleCret);
    else this.addFullCret(cret as Cret);
  }

  removeCret({ dwTmpId, btCretType, removeType }: Removal): void {
    if (ModelRoot.data.isMyRole(dwTmpId)) return;
    avatarCommand(BRYAvatarNotice.AVATAR_REMOVE_MUDULE, {
      id: dwTmpId,
      removeType,
      cretType: btCretType,
    });
  }

  handleCretClick(click: CretClick): void {
    handleClick(click);
  }

  private addSimpleCret(cret: SimpleCret): void {
    const { wCurX, wCurY } = cret.location!;
    const templateInfo: RoleTpl | null = cret.getTplInfo();
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, {
      cret,
      templateInfo,
      szModel: templateInfo?.modelId,
      szTitle: templateInfo?.title ?? '',
      dir: Math.max(cret.dir ?? 0, 0),
      point: MapUtil.curCfg.grid2Pix(wCurX, wCurY),
      bSingle: true,
    });
  }

  private addFullCret(cret: Cret): void {
    MapUtil.curCfg.handleCretAdded(cret.tmpID!);
    nameMirrored(cret);
    const { wCurX, wCurY } = cret.location!;
    const point = MapUtil.curCfg.grid2Pix(wCurX, wCurY);
    const { arModels } = cret.feature?.Feature ?? {};
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, {
      ...looksOf(cret),
      cret,
      point,
      arModels,
    });
  }

  // ---- the player's own walk ----

  /** It ends whatever the role was doing. */
  sendMoveToPlayer(path: readonly Point[], pixPoint: Point | null, dirMove: boolean): void {
    const id = ModelRoot.data.operRole?.tmpID ?? 0;
    const end = path.at(-1);
    const scene = AvatarScene.current;
    if (!scene.roleCanMove(id)) return;
    if (end && scene.cretSameDest(MapUtil.pix2Grid(end, true), id)) return;
    orderLogic(LogicNotice.LOGIC_CHANGE_BEHAVE, null);
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, {
      id,
      point: path,
      moveType: 'run',
      pixPoint: pixPoint ?? undefined,
      dirMove,
    });
    renderCommand(UINotice.UI_SHOW_ROUTINE, path);
    this.clearMapPath(id);
  }

  checkSendMove2Server(tmpID: number, pos: Point): void {
    this.screen?.sendMove2Server(tmpID, pos, AvatarScene.current.getMasterGridPoint());
  }

  renderPathFindingEffect(): void {
    renderCommand(UINotice.UI_SHOW_PATH_FINDING_EFFECT);
    if (ModelRoot.data.operRole?.ai?.autoHunting) orderLogic(LogicNotice.LOGIC_CHANGE_BEHAVE, null);
  }

  clearPathFindingEffect(): void {
    renderCommand(UINotice.UI_CLEAR_PATH_FINDING_EFFECT, 'fromMapClick');
  }

  // ---- orders to the own role ----

  stopAutoHunting(): void {
    orderLogic(FightNotice.LOGIC_START_AUTO_HUNTING, { flag: false });
  }

  stopHandleEarthSkill(): void {
    orderLogic(LogicNotice.LOGIC_STOP_HANDLE_EARTH_SKILL, null);
  }

  handleDigMineReq({ gridX, gridY }: { gridX: number; gridY: number }): void {
    orderLogic(LogicNotice.LOGIC_CHANGE_BEHAVE, {
      dwType: BehaveType.DIG_MINE,
      dwMapId: this.screen?.currentMapId,
      dwGridX: gridX,
      dwGridY: gridY,
    });
  }
}
