/*
 * Carries out the commands for the avatar layer by turning them into sprites, list entries and
 * timers. Figures for screens are handed to the caller, while roles, lasting effects and drops are
 * entered under an id, put into a layer and later removed by that id. The layers, `avatarList` and
 * the own role are those that `AvatarScene` declares, and the constructor makes the proxy the
 * current scene. From then on two frame loops work on the lists: one moves what walks or flies,
 * the other sorts the role layer by depth.
 */
import { type Point, type Sprite, timer, tweener } from '#engine';
import type { AvatarFacade, BRYAvatar } from '#src/game/bry/avatar/BRYAvatar';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { playSound } from '../logicImpl/commands';
import type { MapChange } from '../logicImpl/logicNotice/MapChangeCus';
import type { DropItem as DropRecord } from '../logicImpl/materias/DropItem';
import { CretType } from '../logicImpl/types/CretType';
import { type FigureMaker, ModelType } from '../logicImpl/types/ModelType';
import { MapUtil } from '../mapImpl/engine/MapUtil';
import { MapEffType } from '../mapImpl/MapEffType';
import type { MapEffInfo } from '../mapImpl/tables/MapEffTpl';
import { AvatarScene } from './AvatarScene';
import { MotionCfg } from './animation/MotionCfg';
import { BallsEffect } from './effect/BallsEffect';
import { DropItem } from './effect/DropItem';
import { EffectManager } from './effect/EffectManager';
import { type MagicData, MagicEffect } from './effect/MagicEffect';
import { MapEffect } from './effect/MapEffect';
import { MovableEffect } from './effect/MovableEffect';
import { RoleBaseEffect } from './effect/RoleBaseEffect';
import { FlyWord } from './flyWord/FlyWord';
import { HitCommands } from './HitCommands';
import { AvatarHideType } from './publics/AvatarHideType';
import { RolePointer } from './RolePointer';
import { ChildRole } from './role/ChildRole';
import { MasterRole } from './role/MasterRole';
import { MonsterUIRole } from './role/MonsterUIRole';
import { makeRole } from './role/makeRole';
import { PlayerRole } from './role/PlayerRole';
import { PlayerUIRole } from './role/PlayerUIRole';
import { RoleBase } from './role/RoleBase';
import type { ModelID, RoleData } from './role/RoleData';
import { RoleType } from './role/RoleType';
import { RoleWalk } from './role/RoleWalk';
import { splitEffectName } from './skill/MapSkill';
import { type SkillPhase, SkillPhases } from './skill/SkillPhases';

const passiveSkill = BRYAvatarNotice.PASSIVE_SKILL_NOTICE;

/** Frames between two sortings of the roles by their depth. */
const sortFrames = 20;

/** Milliseconds of a dash. */
const dashTime = 300;

/** One that plays once names its motion too: "id_motion". */
type ShownEffect = Omit<MapEffInfo, 'effectId'> & { effectId: number | string };

/**
 * `id` belongs to a drop if `cretType` is `DROPITEMS`. Otherwise it is tried both as a magic
 * effect and as a role.
 */
interface Removal {
  id: number;
  /** A `CretType`; none for a creature. */
  cretType?: number;
  /** 0 shows the end of ground magic. */
  removeType?: number;
  /** Who has picked a drop up. */
  dwTmpId?: number;
}

/**
 * `pos` is where the dash ends, in pixels. `dwTarget` merely gives the direction, but must be in
 * the scene.
 */
interface Dash {
  dwTmpId: number;
  dwTarget: number;
  pos: Point;
}

/**
 * The avatar layer: it makes the figures of all screens and battles, and keeps the roles, drops and
 * effects of the map. No map is entered, so only the figures are seen.
 */
export class AvatarProxy extends HitCommands implements AvatarFacade, FigureMaker {
  private static instance: AvatarProxy;

  private readonly skills = new SkillPhases();
  private readonly mapEffectList = new Map<number, MapEffect>();
  private readonly magicEffectList = new Map<number, MagicEffect>();
  private readonly dropItemList = new Map<number, DropItem>();

  constructor(private readonly leader: Pick<BRYAvatar, 'send'>) {
    super();
    AvatarProxy.instance = this;
    AvatarScene.current = this;
    // No schema file defines it, and figures are also made where there is no connection.
    RpcDecoderFac.getIns()?.registerDecoder(passiveSkill, 'netData.stNoticeSpecialSkill');
    new RolePointer(this.roleLayer);
    // Both loops are registered on the proxy, so `timer.clearAll` with the proxy ends them. Until
    // the next sorting, a new role lies on top of its layer.
    timer.frameLoop(sortFrames, this, this.updateRoleLayerIndex);
    timer.frameLoop(1, this, this.updatePos);
  }

  static getInstance(): AvatarProxy {
    return AvatarProxy.instance;
  }

  // ---- figures for whoever wants one; they belong to the caller ----

  getPlayerRole(data: RoleData): PlayerRole {
    return new PlayerRole().init(data);
  }

  getPlayerUIRole({ arModels, szModel }: { arModels?: ModelID[]; szModel?: ModelID }) {
    // The list is copied, so that the figure does not share the caller's array. `szModel` counts
    // only without a list and fills the slot for clothes.
    const models = arModels ? [...arModels] : ModelType.newModelArr();
    if (!arModels && szModel !== undefined) models[ModelType.CLOTHS] = szModel;
    return new PlayerUIRole().init({ arModels: models });
  }

  getMonsterUIRole(data: RoleData): MonsterUIRole {
    return new MonsterUIRole().init(data);
  }

  // ---- the scene ----

  /** Puts everything into the layer of the map. */
  layerInit(layer: Sprite): void {
    layer.addChild(this.avatarLayer);
  }

  /**
   * The own role stays under its id. Deleting from a Map while iterating over it is allowed and
   * skips no other entry.
   */
  clearScene(): void {
    for (const [id, role] of this.avatarList) {
      if (role.roleType === RoleType.MASTER) continue;
      role.dispose();
      this.avatarList.delete(id);
    }
    for (const list of [this.dropItemList, this.mapEffectList, this.magicEffectList]) {
      for (const display of list.values()) display.destroy();
      list.clear();
    }
    FlyWord.clearAll();
    RoleBase.clearFlyImg();
    // The set is not cleared here: it relies on the effects leaving it when they are disposed of.
    for (const effect of this.skillEffectList) effect.dispose();
  }

  mapChange(_change?: MapChange): void {
    const types: string[] = [RoleType.PLAYER, RoleType.MASTER, RoleType.PET];
    for (const role of this.avatarList.values()) {
      if (types.includes(role.roleType)) role.checkHideHpBar();
    }
  }

  // ---- roles ----

  createMaster(data: RoleData): void {
    const id = data.cret!.tmpID!;
    this.removeRole(id);
    this.master = new MasterRole().init(data);
    this.addRole(id, this.master);
    // Sent last, so that whoever gets the notice finds the role in `master`, in the list and in
    // its layer.
    this.leader.send(BRYMapNotice.MAP_MASTER_CREATED, { id, point: data.point });
  }

  createModule(body: RoleData | ShownEffect | MagicData | undefined, type?: string): void {
    if (!body) return;
    // The type string decides first, then `bSingle`. Whatever remains is taken for a role and must
    // bring a `cret` with an id.
    if (type === 'mapEffect') this.createMapEffect(body as ShownEffect);
    else if ((body as MagicData).bSingle) this.createMagicEffect(body as MagicData);
    else this.createRole(body as RoleData);
  }

  removeModule(body: Removal | MapEffInfo, type?: string): void {
    if (type === 'mapEffect') this.removeMapEffect(body as MapEffInfo);
    else this.removeCret(body as Removal);
  }

  roleDead({ id }: { id: number }): void {
    const role = this.getRole(id);
    role?.toDead();
    // It fades away by itself; all others lie there until they are removed.
    if (role?.roleType === RoleType.MONSTER) this.avatarList.delete(id);
  }

  /** No mark lies where the own role goes. */
  showMasterDestEffect(_show: boolean, _point?: Point): void {}

  changeMasterTmpId({ value }: { value: number }): void {
    const { master } = this;
    if (!master) return;
    const other = this.avatarList.get(value);
    // The own role has that number already; going on would dispose of it.
    if (other === master) return;
    other?.dispose();
    // The old id is not given, so the entry is found by its role. With the own role under 200 and
    // a `value` of 5, role 5 is disposed of, 200 is deleted and 5 leads to the own role.
    for (const [id, role] of this.avatarList) if (role === master) this.avatarList.delete(id);
    this.avatarList.set(value, master);
  }

  /** 0 takes the choice back. */
  acceptSelectTarget({ tmpId }: { tmpId: number }): void {
    // An id other than 0 that nobody here has leaves the former choice as it was.
    const role = this.getRole(tmpId);
    if (role || tmpId === 0) this.chosenRole = role;
  }

  skillSpaceMove(dash: Dash): void {
    this.showAssault(dash);
  }

  /** A dash to a target, on which the role has no other motion. */
  showAssault({ dwTmpId, dwTarget, pos }: Dash): void {
    const role = this.getRole(dwTmpId);
    const target = this.getRole(dwTarget);
    if (!role || !target) return;
    const from = MapUtil.pix2Grid(role, true);
    const to = MapUtil.pix2Grid(target, true);
    // Two roles in the same cell get -1 in place of a direction reckoned from their points.
    const close = from.x === to.x && from.y === to.y;
    role.toRun(MotionCfg.RUN, close ? -1 : MyMath.getDirByTwoPoint(role, target));
    // Set after `toRun`, so that the run is under way before other motions are kept off.
    // `completeRepulse` comes after the same 300 ms as the end of the tween; the role is then idle
    // and unlocked again.
    role.motionLocking = true;
    tweener.to(role, { x: pos.x, y: pos.y }, dashTime);
    timer.once(dashTime, role, role.completeRepulse);
  }

  // ---- skills ----

  playerSkill(phase: SkillPhase): void {
    this.skills.playerSkill(phase);
  }

  // ---- hiding ----

  /** `type` is an `AvatarHideType`. */
  hideSomething({ type, bHide }: { type: number; bHide: boolean }): void {
    // In the cases below the flag is set before the roles are checked: the checks take no
    // argument, so the new state has to be in the scene already.
    const roles = [...this.avatarList.values()];
    switch (type) {
      case AvatarHideType.HIDE_DRAMA:
        this.hideDrama = bHide;
        for (const role of roles) role.checkHide4Drama();
        break;
      case AvatarHideType.HIDE_GUILD_SAME:
        this.hideGuildSame = bHide;
        for (const role of roles) role.checkHide4GuildSame();
        break;
      case AvatarHideType.HIDE_GUILD_OTHER:
        this.hideGuildOther = bHide;
        for (const role of roles) role.checkHide4GuildOther();
        break;
      case AvatarHideType.HIDE_BEAUTY:
        this.hideBeauty = bHide;
        for (const role of roles) role.checkHide4Beauty();
        break;
      case AvatarHideType.HIDE_SKILL:
        this.hideSkill = bHide;
    }
  }

  // ---- drops ----

  addDropItem({ item, bFreshDrop }: { item: DropRecord; bFreshDrop?: boolean }): void {
    // A repeated drop is ignored, its sound included.
    if (this.dropItemList.has(item.dwItemTmpId)) return;
    const drop = this.dropItemLayer.addChild(new DropItem(item));
    this.dropItemList.set(item.dwItemTmpId, drop);
    if (bFreshDrop) playSound('diaoluopu.mp3');
  }

  getDropItem(itemTmpId: number): DropItem | null {
    return this.dropItemList.get(itemTmpId) ?? null;
  }

  /** Answers the item that was taken away. */
  removeDropItem({ id }: { id: number }): DropItem | null {
    // The item leaves the layer and the list but is not destroyed; that is left to the caller, as
    // in `removeCret`. An unknown id gives null.
    const drop = this.getDropItem(id);
    drop?.removeSelf();
    this.dropItemList.delete(id);
    return drop;
  }

  // ---- inner workings ----

  private createRole(data: RoleData): void {
    const id = data.cret!.tmpID!;
    // Whoever had the id goes first, even if `makeRole` then has no role for the data. Otherwise
    // the old figure would stay in the layer without an entry.
    this.removeRole(id);
    const role = makeRole(data)?.init(data);
    if (!role) return;
    this.addRole(id, role);
    const respawn = splitEffectName(data.templateInfo?.respawnEff);
    if (respawn) this.roleLayer.addChild(new RoleBaseEffect(role, ...respawn, true));
  }

  private addRole(id: number, role: RoleBase): void {
    if (role.roleType !== RoleType.PET) role.input = 'on';
    this.avatarList.set(id, role);
    this.roleLayer.addChild(role);
  }

  private removeRole(id: number): void {
    this.avatarList.get(id)?.dispose();
    this.avatarList.delete(id);
  }

  private createMapEffect(body: ShownEffect): void {
    const { x, y } = MapUtil.curCfg.grid2Pix(body.x, body.y);
    if (body.type === MapEffType.ONCE_HIGH_EFF) {
      // `12_fly` gives the id `12` and the motion `fly`; without an underscore the motion is
      // empty. Such an effect is not entered in `mapEffectList`, so `removeMapEffect` cannot reach
      // it.
      const [id = '', motion = ''] = String(body.effectId).split('_');
      this.highMapEffectLayer.addChild(EffectManager.getEffect(id, motion)).pos(x, y);
      return;
    }
    const tmpId = body.tmpId!;
    // A known id keeps its effect, which is set up anew with the new data.
    const effect = this.mapEffectList.get(tmpId) ?? new MapEffect();
    this.mapEffectList.set(tmpId, effect);
    effect.init(body);
    const layers = [this.lowMapEffectLayer, this.roleLayer, this.highMapEffectLayer];
    // `hidePlayer` is the index: 0 is below the roles, 1 among them, where depth counts, and 2
    // above. Other values add the effect to no layer.
    layers[body.hidePlayer]?.addChild(effect).pos(x, y);
    effect.alpha = MapUtil.curCfg.isMasked(body) ? 0.5 : 1;
  }

  private createMagicEffect(data: MagicData): void {
    const id = data.cret.tmpID!;
    // A repeated id keeps the first effect, whereas a role is replaced by its successor.
    if (this.magicEffectList.has(id)) return;
    const effect = this.roleLayer.addChild(new MagicEffect());
    this.magicEffectList.set(id, effect);
    effect.init(data);
    effect.pos(data.point.x, data.point.y);
  }

  private removeMapEffect({ tmpId = 0 }: MapEffInfo): void {
    this.mapEffectList.get(tmpId)?.dispose();
    this.mapEffectList.delete(tmpId);
  }

  private removeCret({ id, cretType, removeType }: Removal): void {
    if (cretType === CretType.DROPITEMS) {
      this.removeDropItem({ id })?.destroy();
      return;
    }
    const magic = this.magicEffectList.get(id);
    // The end has to be shown before `dispose`; with another `removeType`, or none, the magic just
    // disappears.
    if (removeType === 0) magic?.showDeadEffect();
    magic?.dispose();
    this.magicEffectList.delete(id);
    this.removeRole(id);
  }

  /**
   * The order matters: roles walk first, then shadows take over their new places, so they do not
   * lag a frame behind. Flights and companions come later and can go by where their targets and
   * owners stand now.
   */
  private updatePos(): void {
    RoleWalk.updatePos();
    for (const role of this.avatarList.values()) role.moveShadow();
    MovableEffect.updatePos();
    BallsEffect.updateInstancesPos();
    ChildRole.updateInstancesPos();
  }

  /** Whoever stands further down is nearer; effects lie above all. */
  private updateRoleLayerIndex(): void {
    // Sorting by id first settles ties, because the later sort by y is stable: roles 7 and 8, both
    // at y 30, keep that order each time instead of changing places.
    const roles = [...this.avatarList].sort(([a], [b]) => a - b).map(([, role]) => role);
    const companions = roles.flatMap((role) =>
      role instanceof PlayerRole && role.childRole ? [role, role.childRole] : [role],
    );
    const effects = [...this.mapEffectList.values(), ...this.magicEffectList.values()];
    // Map effects may lie in other layers, and `setChildIndex` can order only the role layer's own
    // children.
    const standing = [...companions, ...effects].filter(({ parent }) => parent === this.roleLayer);
    standing.sort((a, b) => a.y - b.y);
    // Filling the indexes from 0 upwards pushes whatever is not in `standing`, such as skill
    // effects, to the top. Four sorted displays take 0 to 3, and the rest begins at 4.
    for (const [index, display] of standing.entries()) this.roleLayer.setChildIndex(display, index);
  }
}
