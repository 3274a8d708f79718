import { clock, type Point, timer } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BootNotice } from '#src/game/bry/bootstrap/BootNotice';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import type { BRYMap, MapFacade } from '#src/game/bry/map/BRYMap';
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
import { AvatarScene } from '../avatarImpl/AvatarScene';
import type { RoleTpl } from '../avatarImpl/role/RoleData';
import { avatarCommand, renderCommand, sendRequest } from '../logicImpl/commands';
import type { MapChange } from '../logicImpl/logicNotice/MapChangeCus';
import type { Cret } from '../logicImpl/materias/Cret';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import type { SimpleCret } from '../logicImpl/materias/SimpleCret';
import { CretMover, type WalkOrder } from './CretMover';
import { clickCret } from './clickCret';
import type { CretMove } from './cmd/CretMoveCus';
import { CretMoveCus } from './cmd/CretMoveCus';
import { MapCmd } from './cmd/MapCmd';
import { MapUtil } from './engine/MapUtil';
import { Screen, type ScreenOwner } from './engine/Screen';
import type { ShakeOrder } from './engine/ScreenShake';
import { MapModel } from './MapModel';
import { ServerMoves, type SkillMove, type SpaceMove } from './ServerMoves';
import { MapEffTpl } from './tables/MapEffTpl';
import { MapGateTpl } from './tables/MapGateTpl';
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
export class MapProxy implements MapFacade, ScreenOwner {
  /** None before the first map. */
  screen: Screen | null = null;

  private mover: CretMover | null = null;
  private readonly moves = new ServerMoves(() => this.mover);

  constructor(private readonly leader: Pick<BRYMap, 'send'>) {
    TplBase.registerTpl(TplType.MAP, MapTpl);
    TplBase.registerTpl(TplType.MAP_GATE, MapGateTpl);
    TplBase.registerTpl(TplType.MAP_EFFECT, MapEffTpl);
    const decoders = RpcDecoderFac.getIns();
    // The schema files define none of the moves.
    RpcEncoderFac.getIns().registerEncoder(MapCmd.REQ_MOVE, 'netData.stCretMove');
    decoders.registerDecoder(MapCmd.UPDATE_MOVE, 'netData.stCretMoveRet', CretMoveCus);
    decoders.registerDecoder(MapCmd.SPACE_MOVE, 'netData.stAfterSpaceMove');
    ModelRoot.scene = new MapModel(() => this.mover);
  }

  /** Moves all particles of the client. */
  update(): void {
    ParticleGener.updateInstances(clock.now);
    Particle.updateInstances(clock.now);
  }

  // ---- entering a map ----

  handleMapInit({ location }: Pick<MapChange, 'location'>): void {
    const role = ModelRoot.data.mainRole;
    const { wCurX, wCurY, dwMapId = 0 } = location;
    if (dwMapId !== this.screen?.currentMapId) {
      this.leader.send(BootNotice.MAP_LOADING);
      this.leader.send(DisplayMasterNotice.CHANGE_STATE, 'preloading');
    }
    if (this.screen) {
      ModelRoot.scene!.momentMove({ wCurX, wCurY, dwTmpId: role.tmpID! });
      avatarCommand(BRYAvatarNotice.AVATAR_MOVEALL_CRETS);
    }
    const screen = this.screen ?? this.openScreen();
    screen.loadMap(dwMapId);
    // Or the player would wait for a broken map for ever.
    if (screen.currentMapId !== dwMapId)
      this.leader.send(DisplayMasterNotice.CHANGE_STATE, 'normal');
  }

  setMapConfigData(sameMap: boolean): void {
    const { wCurX, wCurY } = ModelRoot.data.mainRole.location!;
    this.screen!.checkSyncViewPos2Master(MapUtil.curCfg.grid2Pix(wCurX, wCurY));
    MapUtil.curCfg.changeMapNPCInfos([]);
    sendRequest(ready);
    if (sameMap) return;
    const { szMapName, btMapType } = ModelRoot.data.map ?? {};
    const mapId = this.screen!.currentMapId;
    renderCommand(UINotice.MAP_SWITCH_STAGE, { mapName: szMapName, mapId, mapType: btMapType });
    this.leader.send(DisplayMasterNotice.CHANGE_STATE, 'normal');
    this.mover!.goOn();
  }

  private openScreen(): Screen {
    const { myMap, myStage } = BRYRender;
    const screen = new Screen(myStage.width, myStage.height, this);
    this.screen = screen;
    this.mover = new CretMover(screen);
    myMap.addChild(screen);
    myStage.on('resize', this, this.resize);
    this.leader.send(BRYAvatarNotice.LAYER_INITIALIZE, screen.layer);
    timer.loop(tickTime, this, this.runMapLogic);
    return screen;
  }

  private resize(): void {
    this.screen!.resize(BRYRender.myStage.width, BRYRender.myStage.height);
  }

  // ---- the view ----

  startSyncPos(): void {
    this.screen?.startSyncPos();
  }

  shake(order: ShakeOrder): void {
    this.screen?.shake(order);
  }

  /** The own role shines through what hides it. */
  private runMapLogic(): void {
    const id = ModelRoot.data.mainRole.tmpID ?? 0;
    const cell = AvatarScene.current.getRoleGridPoint(id);
    if (cell)
      avatarCommand(BRYAvatarNotice.AVATAR_CHANGER_ALPHA, {
        id,
        alpha: MapUtil.curCfg.isMasked(cell) ? 0.7 : 1,
        type: 1,
      });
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
  }

  addCret(cret: Cret | SimpleCret, simple: boolean): void {
    const { wCurX, wCurY } = cret.location!;
    const point = MapUtil.curCfg.grid2Pix(wCurX, wCurY);
    const templateInfo: RoleTpl | null = cret.getTplInfo();
    const dir = Math.max(cret.dir ?? 0, 0);
    const { modelId: szModel, title: szTitle } = templateInfo ?? {};
    const data = { cret, point, templateInfo, dir, szModel, szTitle };
    if (simple) {
      avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, { ...data, bSingle: true });
      return;
    }
    MapUtil.curCfg.handleCretAdded(cret.tmpID!);
    const { arModels } = (cret as Cret).feature?.Feature ?? {};
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, { ...data, arModels });
  }

  removeCret({ dwTmpId, btCretType, removeType }: Removal): void {
    if (ModelRoot.data.isMyRole(dwTmpId)) return;
    avatarCommand(BRYAvatarNotice.AVATAR_REMOVE_MUDULE, {
      id: dwTmpId,
      removeType,
      cretType: btCretType,
    });
  }

  handleCretClick({ id, isDouble }: { id: number; isDouble: boolean }): void {
    clickCret(id, isDouble);
  }

  // ---- ways ----

  /** The player's own walk ends whatever the role was doing. */
  sendMoveToPlayer(path: readonly Point[], pixPoint: Point, dirMove: boolean): void {
    const role = ModelRoot.data.operRole;
    const id = role?.tmpID ?? 0;
    const end = path.at(-1);
    if (!end || AvatarScene.current.cretSameDest(MapUtil.pix2Grid(end, true), id)) return;
    BRYRender.logicLeader.handleMapCommand(LogicNotice.LOGIC_CHANGE_BEHAVE, null);
    const order = { id, point: path, moveType: 'run', pixPoint, dirMove };
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, order);
    renderCommand(UINotice.UI_SHOW_ROUTINE, path);
    this.clearMapPath(id);
  }

  checkSendMove2Server(tmpID: number, pos: Point): void {
    this.screen?.sendMove2Server(tmpID, pos, AvatarScene.current.getMasterGridPoint());
  }

  clearMapPath(tmpID: number): void {
    this.mover?.clearMapPath(tmpID);
  }

  move2TaskPos(order: WalkOrder): void {
    this.mover?.move2TaskPos(order);
  }

  // ---- moves that the server tells ----

  handleMove(move: CretMove | null): void {
    if (move && this.screen) this.moves.handleMove(move);
  }

  handleSpaceMove(move: SpaceMove | null): void {
    if (move) this.moves.handleSpaceMove(move);
  }

  handleSkillSpaceMove(move: SkillMove): void {
    this.moves.handleSkillSpaceMove(move);
  }
}
