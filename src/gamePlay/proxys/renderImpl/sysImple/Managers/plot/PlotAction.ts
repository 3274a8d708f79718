/*
 * Turns one row of a cut-scene into commands for the avatars and the map. Rows that bring somebody
 * in build a creature, send it off to be drawn and enter it among the actors; rows for moving,
 * casting, speaking and the like need an actor entered by then. The list of actors is shared
 * between rows, so their order matters. Positions are kept as grid cells and turned into pixels
 * only for drawing.
 */
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AvatarScene } from '#src/gamePlay/proxys/avatarImpl/AvatarScene';
import type { RoleTpl } from '#src/gamePlay/proxys/avatarImpl/role/RoleData';
import { avatarCommand, mapCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import type { CretTpl } from '#src/gamePlay/proxys/logicImpl/materias/CretTpl';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { SimpleCret } from '#src/gamePlay/proxys/logicImpl/materias/SimpleCret';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { LifeState } from '#src/gamePlay/proxys/logicImpl/types/LifeState';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { MonsterType } from '#src/gamePlay/proxys/logicImpl/types/MonsterType';
import { MapUtil } from '#src/gamePlay/proxys/mapImpl/engine/MapUtil';
import { MapEffType } from '#src/gamePlay/proxys/mapImpl/MapEffType';
import { PlotActionType } from './PlotActionType';
import type { PlotActors } from './PlotActors';
import { PlotCast, type PlotSkill } from './PlotCast';
import type { PlotInfo } from './PlotTpl';

/** What a cut-scene reads of a monster; the table has no columns for maps. */
type PlotMonster = RoleTpl & { moveSpeed?: number };

/**
 * Opacity of an actor on a masked cell.
 */
const hidden = 0.5;

/** Carries out one row of a cut-scene. Rows for actors who are not there do nothing. */
export class PlotAction {
  constructor(
    private readonly actors: PlotActors,
    private readonly row: PlotInfo,
  ) {}

  checkStartAction(): void {
    const { actors, row } = this;
    // Comes before the test for presence, so a row that brings an actor in can also turn the focus
    // to him.
    if (row.focus2Me) actors.focusActorID = row.actorID;
    if (row.type === PlotActionType.RESPAWN_CRET) this.respawn();
    else if (row.type === PlotActionType.RESPAWN_SIMPLE) this.respawnSimple();
    else if (row.type === PlotActionType.SHOW_EFFECT) this.showEffect();
    else if (actors.get(row.actorID)) this.act();
  }

  /** What only somebody who is there can do. */
  private act(): void {
    const { type, actorID, motionName, speakText } = this.row;
    // An actor can be entered while the scene has no role for him; motion and speech are then left
    // out.
    const role = AvatarScene.current.getRole(actorID);
    if (type === PlotActionType.MOVE) this.move();
    else if (type === PlotActionType.CAST_SKILL) this.cast();
    else if (type === PlotActionType.DELETE_CRET) {
      mapCommand(BRYMapNotice.REMOVE_CRET, { dwTmpId: actorID, btCretType: CretType.MONSTER });
    } else if (type === PlotActionType.ACT_MOTION) role?.gotoAndPlay(false, motionName);
    else if (type === PlotActionType.SPEAK) role?.chat(speakText);
  }

  // ---- actors ----

  private respawn(): void {
    const { row, monster } = this;
    const cret = new Cret();
    cret.sv(CretVK.TEMP_ID, row.actorID);
    cret.sv(CretVK.LOCATION, this.location);
    cret.sv(CretVK.DIR, row.dir);
    cret.sv(CretVK.LIFE_STATE, LifeState.ALIVE);
    cret.sv(CretVK.CUR_HP, row.curHP);
    cret.sv(CretVK.MAX_HP, row.maxHP);
    cret.sv(CretVK.MOVE_SPEED, monster?.moveSpeed);
    // Name and look have to be on the creature before it is handed over with the command.
    const szModel = this.dress(cret);
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, { ...this.figure, cret, szModel });
    // From here on checkStartAction finds the actor, and later rows for this id take effect.
    this.actors.enter(row.actorID, cret);
  }

  /** Gives the actor name and look; answers the model of a monster. */
  private dress(cret: Cret): RoleTpl['modelId'] {
    const { actorID, actorName, actorTplID, models } = this.row;
    // Actor 0 is the player himself, who takes name and look from his own role instead of the row.
    const own = actorID === 0;
    cret.sv(CretVK.NAME, own ? MyLogicData.role.name : actorName);
    // The text '0' means that the row gives no models, so the look comes from the monster table.
    if (!own && models === '0') {
      const btCretType = CretType.MONSTER;
      cret.sv(CretVK.FEATURE, { btCretType, dwCretTypeId: actorTplID, Feature: {} });
      return this.monster?.modelId;
    }
    // A new object, so replacing a field on the actor leaves the player's own role as it is.
    // Without a feature it is empty.
    const Feature = own ? { ...MyLogicData.role.feature?.Feature } : lookOf(models);
    cret.sv(CretVK.FEATURE, { btCretType: CretType.PLAYER, Feature });
    return undefined;
  }

  /**
   * A lighter creature than in respawn: it gets an id, a template and a place, but no name, life
   * or look of its own.
   */
  private respawnSimple(): void {
    const { actorID, actorTplID } = this.row;
    const cret = new SimpleCret();
    cret.sv(CretVK.TEMP_ID, actorID);
    cret.sv(CretVK.BASE_ID, actorTplID);
    cret.sv(CretVK.LOCATION, this.location);
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, {
      ...this.figure,
      cret,
      szModel: this.monster?.modelId,
      bSingle: true,
    });
    this.actors.enter(actorID, cret);
  }

  /**
   * What both ways of bringing somebody in share for drawing; move uses its point too. Without a
   * monster row the title falls back to '0'.
   */
  private get figure() {
    const { dir, targetCoord } = this.row;
    const point = MapUtil.curCfg.grid2Pix(targetCoord.x, targetCoord.y);
    return { dir, point, szTitle: this.monster?.title ?? '0', templateInfo: this.monster };
  }

  private get location() {
    const { targetCoord, dir } = this.row;
    return { wCurX: targetCoord.x, wCurY: targetCoord.y, btDir: dir };
  }

  /**
   * Null if the template id has no row, which callers have to allow for.
   */
  private get monster(): PlotMonster | null {
    const row: CretTpl | null = TplTable.getTbl(TplType.MONSTER).findTplInfo(this.row.actorTplID);
    return row;
  }

  // ---- what they do ----

  private move(): void {
    const { actorID: id, targetCoord, dir } = this.row;
    // Without a monster row no movement is sent, but the place and the opacity below are still
    // set.
    if (this.monster) {
      const moveType = this.monster.type === MonsterType.PET ? 'run' : 'walk';
      const { point } = this.figure;
      avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, dir, point, moveType });
    }
    // Entered at the target at once, not when the walk ends, so a following row already reckons
    // with the new cell.
    this.actors.place(id, targetCoord, dir);
    const alpha = MapUtil.curCfg.isMasked(targetCoord) ? hidden : 1;
    avatarCommand(BRYAvatarNotice.AVATAR_CHANGER_ALPHA, { id, alpha });
  }

  private cast(): void {
    // Takes the entry under 1 of the skill. If the skill or that entry is missing, nothing is
    // cast.
    const skill: PlotSkill | undefined = TplTable.getTbl(TplType.SKILL).findTplInfo(
      this.row.skillID,
    )?.[1];
    if (skill) new PlotCast(this.actors, this.row, skill).start();
  }

  private showEffect(): void {
    const { targetCoord, effectID: effectId } = this.row;
    const type = MapEffType.ONCE_HIGH_EFF;
    // Spreading the cell adds its coordinates to the body, in grid cells and not in pixels.
    const body = { id: MyLogicData.getMapId(), effectId, type, ...targetCoord };
    avatarCommand(BRYAvatarNotice.AVATAR_CREATE_MUDULE, body, 'mapEffect');
  }
}

/**
 * Reads a job and the ids worn by slot: '2,101-0-305' gives job 2 with 101, 0 and 305 in the first
 * three slots. Slots without an id get 0, and ids beyond the last slot are dropped.
 */
function lookOf(models: string) {
  const [job = '0', ids = ''] = models.split(',');
  const worn = readInts(ids, '-');
  return { job: Number(job), arModels: ModelType.newModelArr().map((_, slot) => worn[slot] ?? 0) };
}
