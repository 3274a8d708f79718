/*
 * Follows the server's map messages: it places the own role, swaps the map's tables and adds or
 * removes the creatures and drops around it, telling the map, avatar and screen sides of each
 * change. The first map also starts two timers, one for the steps of the creatures and one for the
 * frame rate. Full creatures, simple creatures and drops lie in three tables of the shared data,
 * keyed by their temporary ids. Simple creatures and drops are also swept away here once the
 * operated role is far from them. EffectLimits is kept in step, so that hits are counted for
 * creatures on the current map.
 */
import { clock, timer } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UINotice } from '#src/game/bry/render/UINotice';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ImpactSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/ImpactSoundRes';
import { avatarCommand, mapCommand, playSound, renderCommand } from '../commands';
import type { MapChange } from '../logicNotice/MapChangeCus';
import { CommonVK } from '../materias/CommonVK';
import { Cret } from '../materias/Cret';
import type { MapLocation } from '../materias/CretValues';
import { CretVK } from '../materias/CretVK';
import type { Data } from '../materias/Data';
import type { FeatureInfo } from '../materias/FeatureInfo';
import type { MapRecord } from '../materias/MapRecord';
import { ModelRoot } from '../materias/ModelRoot';
import { SimpleCret } from '../materias/SimpleCret';
import { CretType } from '../types/CretType';
import type { EffectLimits } from './EffectLimits';
import type { RoleHandler } from './RoleHandler';

/** Row of the constants that says when a role heals itself, in 1/10000 of its life. */
const healConstant = 208;

/** Milliseconds between two steps of the creatures on the map. */
const tick = 16;

/** Milliseconds between two looks for what is far away, and how many cells that is. */
const sweepTime = 500;
const sight = 10;

/** Kinds of map effects. */
const safePoint = 1;
const fakeMonster = 4;

interface NewCret {
  dwTmpId: number;
  szShowName: string;
  location: MapLocation;
  btLifeState: number;
  feature: FeatureInfo & {
    dwMoveSpeed?: number;
    neigongnow?: number;
    neigongmax?: number;
    collectShield?: number;
  };
}

/**
 * A creature known only by its base id and cell; it has no feature, so fillCret cannot serve it.
 */
interface SimpleBody {
  dwTmpId: number;
  dwBaseId: number;
  dwGridX: number;
  dwGridY: number;
}

/** Keeps the map and the creatures on it. No map is entered while the server's call is held back. */
export class MapHandler {
  private readonly fpsWindow = { start: 0, frames: 0 };
  /**
   * Stands until the first full second has been measured.
   */
  private lastFps = 60;
  /**
   * Keeps the timers and the map record from being made again with each further map.
   */
  private started = false;
  private lastSweep = 0;

  constructor(
    private readonly data: Data,
    private readonly roles: RoleHandler,
    private readonly effects: EffectLimits,
  ) {}

  /** Frames a second, measured from the first map on. */
  get fps(): number {
    return this.lastFps;
  }

  handleMapInit(body: MapChange): void {
    // The first call has to make the map record, which changeMap below takes for granted. Later
    // calls release the target while its creature is still in the data.
    if (this.started) this.data.operRole?.unLockTarget(true);
    else this.start();
    this.placeRole(body);
    this.changeMap(this.data.map!, body);
    this.resetAllCrets();
    avatarCommand(BRYAvatarNotice.AVATAR_CHANGE_MASTER_TEMP_ID, { value: body.dwTmpId });
    // Must follow resetAllCrets, which forgets all counters; otherwise hits on the own role would
    // show no effect.
    this.effects.watch(body.dwTmpId);
    mapCommand(BRYMapNotice.MAP_INIT_MAP, body);
    renderCommand(UINotice.MAP_CHANGE, body);
    avatarCommand(BRYAvatarNotice.AVATAR_MAP_CHANGE, body);
    playSound(ImpactSoundRes.TRANSFER);
  }

  /** One step of all creatures that act by themselves. */
  runLogic(): void {
    // The creatures stand still until the role handler reports that the role was added.
    if (!this.roles.roleAdded) return;
    this.updateAvatarInScene();
    ModelRoot.scene?.updateAI();
  }

  cacuFps(): void {
    this.fpsWindow.frames++;
    const passed = clock.now - this.fpsWindow.start;
    // A window lasts at least a second, so the division below cannot meet a zero. With 61 frames
    // in 1016 milliseconds the rate is 60.
    if (passed < 1000) return;
    this.lastFps = Math.round((this.fpsWindow.frames * 1000) / passed);
    Object.assign(this.fpsWindow, { start: clock.now, frames: 0 });
  }

  handleAvatarCreate(body: NewCret): Cret {
    const { dwTmpId, feature } = body;
    // May be the own role or a record that exists already, so a repeated message updates it in
    // place.
    const cret = this.cretOf(body);
    if (feature.btCretType === CretType.TROOPS) {
      cret.sv(CretVK.NAME, feature.szMasterName);
      // From here on it passes as a player. The type has to change before processAvatarCreate,
      // which asks for players.
      feature.btCretType = CretType.PLAYER;
      // The record still has its former id at this point, because fillCret writes the new one
      // later; a fresh record has none and uses the new id twice.
      ModelRoot.scene?.updateMoveTaskID(cret.tmpID ?? dwTmpId, dwTmpId);
    } else {
      cret.sv(CretVK.NAME, body.szShowName);
    }
    this.fillCret(cret, body);
    this.effects.watch(dwTmpId);
    // The own role is in the data since placeRole and is not created again. If it is alive it is
    // only moved to its cell.
    if (!feature.bMainRole) this.processAvatarCreate(cret);
    else if (body.btLifeState === 0) {
      const { wCurX, wCurY } = body.location;
      ModelRoot.scene?.momentMove({ wCurX, wCurY, dwTmpId });
      avatarCommand(BRYAvatarNotice.AVATAR_CHILD_CHANGE, { dwTmpId });
    }
    return cret;
  }

  processAvatarCreate(cret: Cret): void {
    // fillCret must have run, as the id is taken from the record.
    const dwTmpId = cret.tmpID!;
    this.data.crets[dwTmpId] = cret;
    mapCommand(BRYMapNotice.MAP_CREATE_CRET, cret);
    renderCommand(BRYMapNotice.MAP_CREATE_CRET, { dwTmpId });
    const operRole = this.data.operRole;
    const isPlayer = CretType.isType(CretType.PLAYER, cret);
    // A player who was the last target and comes back into view is locked again; other creatures
    // are not.
    if (isPlayer && operRole?.lastTargetID === dwTmpId) operRole.lockTarget(dwTmpId);
  }

  handleSimpleAvatarCreate({ dwTmpId, dwBaseId, dwGridX, dwGridY }: SimpleBody): void {
    const crets = this.data.simpleCrets ?? {};
    this.data.sv(CommonVK.SIMPLE_CRETS, crets);
    // The first record stays, and a repeated message creates nothing on the map.
    if (crets[dwTmpId]) return;
    const cret = new SimpleCret();
    cret.sv(CretVK.TEMP_ID, dwTmpId);
    cret.sv(CretVK.BASE_ID, dwBaseId);
    cret.sv(CretVK.LOCATION, { wCurX: dwGridX, wCurY: dwGridY });
    crets[dwTmpId] = cret;
    mapCommand(BRYMapNotice.MAP_CREATE_CRET, cret, 'simple');
  }

  handleAvatarRemove({ dwTmpId, btCretType }: { dwTmpId: number; btCretType?: number }): void {
    if (this.data.isMyRole(dwTmpId)) return;
    renderCommand(BRYMapNotice.REMOVE_CRET, { dwTmpId });
    this.effects.forget(dwTmpId);
    const operRole = this.data.operRole;
    // The lock goes before the creature does, so that no target is left pointing at a missing
    // record.
    if (operRole?.targetID === dwTmpId) operRole.unLockTarget();
    // A missing type stands for a simple creature, which is how the sweep below calls this.
    if (!btCretType) {
      delete this.data.simpleCrets?.[dwTmpId];
    } else if (btCretType === CretType.DROPITEMS) {
      delete this.data.dropItems[dwTmpId];
    } else {
      ModelRoot.scene?.handleCretRemove(dwTmpId);
      delete this.data.crets[dwTmpId];
    }
  }

  /** Forgets everything on the map but the own role. */
  resetAllCrets(): void {
    const role = this.data.mainRole;
    for (const [id, cret] of Object.entries(this.data.crets)) {
      // Goes by the record and not by its id, so the role survives under whatever key it has.
      if (cret !== role) delete this.data.crets[id];
    }
    this.data.sv(CommonVK.SIMPLE_CRETS, {});
    this.data.sv(CommonVK.DROP_ITEMS, {});
    this.effects.forgetAll();
  }

  /** Removes what the operated role has left far behind. */
  updateAvatarInScene(): void {
    // Called at each step, but the sweep itself runs at most about twice a second.
    if (clock.now - this.lastSweep < sweepTime) return;
    this.lastSweep = clock.now;
    const place = this.data.operRole?.location;
    if (!place) return;
    // The larger of the two distances counts. From cell (50, 50), something at (60, 58) stays and
    // something at (61, 50) goes.
    const isFar = (x: number, y: number) =>
      Math.max(Math.abs(x - place.wCurX), Math.abs(y - place.wCurY)) > sight;
    // Object.values makes a list of its own, so entries can be deleted from the table during the
    // loop.
    for (const { tmpID, location } of Object.values(this.data.simpleCrets ?? {})) {
      if (!isFar(location!.wCurX, location!.wCurY)) continue;
      const dwTmpId = tmpID!;
      mapCommand(BRYMapNotice.REMOVE_CRET, {
        dwTmpId,
        btCretType: CretType.MONSTER,
        removeType: 1,
      });
      // Without a type, unlike the map command above, so that the record is deleted from the
      // simple creatures.
      this.handleAvatarRemove({ dwTmpId });
    }
    for (const { dwItemTmpId: dwTmpId, dwCurx, dwCury } of Object.values(this.data.dropItems)) {
      if (!isFar(dwCurx, dwCury)) continue;
      const body = { dwTmpId, btCretType: CretType.DROPITEMS };
      mapCommand(BRYMapNotice.REMOVE_CRET, body);
      this.handleAvatarRemove(body);
    }
  }

  private start(): void {
    this.started = true;
    this.data.sv(CommonVK.MAP, {});
    // The constant is in ten-thousandths, so 3000 would give a share of 0.3.
    if (ModelRoot.scene) ModelRoot.scene.healHPPercent = constantOf(healConstant) / 10000;
    // Begins the first window now, so that the time before the first map does not lower the rate.
    this.fpsWindow.start = clock.now;
    timer.loop(tick, this, this.runLogic);
    timer.frameLoop(1, this, this.cacuFps);
    BRYRender.logicLeader?.throwStatistics({ event: HttpTestValue.EVENT_GAME_ENTERED });
  }

  private placeRole({ location, dwTmpId, btDir }: MapChange): void {
    const role = this.data.mainRole;
    // Must happen before the id changes. Otherwise the role would stay under its old key as well,
    // and resetAllCrets would not clear it, since it spares the role's record.
    delete this.data.crets[role.tmpID ?? ''];
    role.sv(CretVK.LOCATION, location);
    role.sv(CretVK.TEMP_ID, dwTmpId);
    role.sv(CretVK.DIR, btDir);
    this.data.crets[dwTmpId] = role;
    renderCommand(UINotice.MASTER_SERVER_GRID_CHANGE);
  }

  private changeMap(map: MapRecord, { location, btMapType, dwCurLine }: MapChange): void {
    const id = location.dwMapId!;
    // Line and type can change while the map stays the same, so they are set before the early
    // return.
    Object.assign(map, { dwCurLine, btMapType });
    if (map.dwBaseId === id) return;
    // Only leaving an earlier map abandons its loading; on the first entry there is none.
    if (map.dwBaseId)
      BRYRender.resourceLoader.handleLogicCommand(LoaderNotice.ABANDON_LOADING_TASK);
    const rows = TplTable.getTbl(TplType.MAP_EFFECT).getTplInfo(id) ?? [];
    // Numbers the effects from 1 in table order, so three rows get 1, 2 and 3.
    for (const [index, row] of rows.entries()) row.tmpId = index + 1;
    map.templateInfo = TplTable.getTbl(TplType.MAP).getTplInfo(id);
    map.safeEffects = rows.filter(({ type }) => type === safePoint);
    // Safe points stay in this list too; only the fake monsters are left out.
    map.effects = rows.filter(({ type }) => type !== fakeMonster);
    // Set last, because the checks above need the id of the map being left.
    map.dwBaseId = id;
  }

  private cretOf({ dwTmpId, feature }: NewCret): Cret {
    const role = this.data.mainRole;
    // The own role is known by its lasting id, as the temporary one may differ in the new message.
    if (feature.i64OnlyId === role.feature?.i64OnlyId) return role;
    return this.data.crets[dwTmpId] ?? new Cret();
  }

  private fillCret(cret: Cret, { dwTmpId, location, btLifeState, feature }: NewCret): void {
    feature.lastGrayTime = clock.now;
    // Values that the message lacks are written as undefined, so a reused record does not keep its
    // old speed or shield. The feature object is stored as it is, not copied.
    Object.assign(cret.data, {
      location,
      tmpId: dwTmpId,
      lifeState: btLifeState,
      feature,
      curHP: feature.dwCurHP,
      maxHP: feature.dwMaxHP,
      curMP: feature.dwCurMP,
      dir: location.btDir,
      moveSpeed: feature.dwMoveSpeed,
      level: feature.dwLevel,
      curShield: feature.neigongnow,
      maxShield: feature.neigongmax,
      collectSheild: feature.collectShield,
    });
  }
}
