import type { Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { Logger } from '#src/vemo/tools/log/Logger';
import { AvatarScene } from '../avatarImpl/AvatarScene';
import { avatarCommand, renderCommand } from '../logicImpl/commands';
import type { Cret } from '../logicImpl/materias/Cret';
import type { MapLocation } from '../logicImpl/materias/CretValues';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import type { SkillRecord, SkillRow } from '../logicImpl/materias/SkillRecord';
import { QueryTools } from '../logicImpl/QueryTools';
import { CretType } from '../logicImpl/types/CretType';
import { MonsterType } from '../logicImpl/types/MonsterType';
import { SkillEffectType } from '../logicImpl/types/SkillEffectType';
import { MapSwitchTool } from '../renderImpl/sysImple/Managers/Others/MapSwitchTool';
import { CretMover } from './CretMover';
import type { CretMove } from './cmd/CretMoveCus';
import { isNear } from './directions';
import { MapUtil } from './engine/MapUtil';
import { LogicUtil } from './LogicUtil';

/** A creature is somewhere else at once, by a skill or without one. */
export interface SpaceMove {
  dwTmpID: number;
  pointx: number;
  pointy: number;
  skillid: number;
  /** The target of the skill. */
  tarid: number;
}

/** The same as an older protocol tells it. */
export interface SkillMove {
  dwTmpId: number;
  dwSkillId: number;
  dwGridX: number;
  dwGridY: number;
}

export interface MomentMove {
  wCurX: number;
  wCurY: number;
  dwTmpId: number;
  /** The effect of the skill that has done it. */
  szEffectId?: string;
}

/** Cells on each axis within which an NPC can be talked to. */
const talkRange = 10;

/** Takes what the server says about the places of creatures. */
export abstract class ServerMoves extends CretMover {
  /** The NPC that the player talks to, 0 for none. */
  private _curTalkNPCTmpId = 0;

  handleMove(move: CretMove | null): void {
    if (!move || !this.screen) return;
    const { dwTmpId: id, moveerrorcode: code, location } = move;
    const cell = cellOf(location);
    const point = MapUtil.grid2Pix(cell, true);
    if (code < 0) ModelRoot.data.srvRunMiniSec = LogicUtil.i64ToNum(move.i64SrvTime);
    else if (code > 0) this.refuse(move, point);
    else if (!ModelRoot.data.isMyRole(id)) accept(move, point);
    avatarCommand(BRYAvatarNotice.AVATAR_CHANGER_ALPHA, {
      id,
      alpha: MapUtil.curCfg.isMasked(cell) ? 0.5 : 1,
    });
  }

  handleSpaceMove(move: SpaceMove | null): void {
    const cret = move && ModelRoot.data.findCret(move.dwTmpID);
    if (!cret) return;
    const { dwTmpID: dwTmpId, pointx: wCurX, pointy: wCurY, skillid, tarid } = move;
    cret.sv(CretVK.LOCATION, { ...cret.location, wCurX, wCurY });
    if (skillid) {
      dash(dwTmpId, tarid, skillid, MapUtil.curCfg.grid2Pix(wCurX, wCurY));
    } else {
      this.momentMove({ wCurX, wCurY, dwTmpId });
      MapSwitchTool.checkToVisitNPC();
    }
    this.reportPlace(cret);
  }

  handleSkillSpaceMove({ dwTmpId, dwSkillId, dwGridX: wCurX, dwGridY: wCurY }: SkillMove): void {
    const skill: SkillRecord = { dwBaseId: dwSkillId, dwLevel: 1 };
    QueryTools.readSkillTemplate(skill);
    const { isMotionShift, castEffect: szEffectId } = skill.templateInfo ?? {};
    const cret = ModelRoot.data.findCret(dwTmpId);
    if (cret) {
      cret.sv(CretVK.LOCATION, { ...cret.location, wCurX, wCurY });
      this.reportPlace(cret);
    }
    if (!isMotionShift) this.momentMove({ wCurX, wCurY, dwTmpId, szEffectId });
  }

  /** Puts a creature on a cell at once. */
  momentMove({ wCurX, wCurY, dwTmpId: id, szEffectId }: MomentMove): void {
    const point = MapUtil.curCfg.grid2Pix(wCurX, wCurY);
    const order = { id, point, moveType: 'momentMove', szEffectId };
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, order);
  }

  handleNPCTalk({ dwTmpId }: { dwTmpId: number }): void {
    this._curTalkNPCTmpId = dwTmpId;
  }

  /** Whoever goes away from an NPC talks to it no more. */
  checkNPCInter(): void {
    const npc = ModelRoot.data.crets[this._curTalkNPCTmpId]?.location;
    const own = ModelRoot.data.operRole?.location;
    if (npc && own && !isNear(cellOf(npc), cellOf(own), talkRange)) this._curTalkNPCTmpId = 0;
  }

  private reportPlace(cret: Cret): void {
    if (cret !== ModelRoot.data.operRole) return;
    renderCommand(UINotice.MASTER_SERVER_GRID_CHANGE);
    this.checkNPCInter();
  }

  /** Puts a creature back where the server has it. */
  private refuse({ dwTmpId: id, moveerrorcode, dir, location }: CretMove, point: Point): void {
    const { wCurX, wCurY } = location;
    const cret = ModelRoot.data.crets[id];
    if (wCurX > 0 && wCurY > 0 && cret) {
      avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, dir, point, moveType: 'momentMove' });
      cret.sv(CretVK.LOCATION, { ...cret.location, ...location });
    }
    this.dropGates(id);
    const facts = [id, moveerrorcode, wCurX, wCurY].join(',');
    Logger.getMe().debug(`移动错误码****************, ${facts}`, this);
  }
}

function cellOf({ wCurX, wCurY }: MapLocation): Point {
  return { x: wCurX, y: wCurY };
}

function accept({ dwTmpId: id, dir, location }: CretMove, point: Point): void {
  const cret = ModelRoot.data.crets[id];
  if (!cret) return;
  const moveType = gaitOf(cret);
  if (moveType) avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, dir, point, moveType });
  MapUtil.curCfg.handleCretRemove(id);
  cret.sv(CretVK.LOCATION, { ...cret.location, ...location });
  MapUtil.curCfg.handleCretAdded(id);
}

/** How a creature gets on; none for one that stays. */
function gaitOf(cret: Cret): string | null {
  const type = cret.feature?.btCretType;
  if (type === CretType.PLAYER) return 'run';
  const row = type === CretType.MONSTER || type === CretType.PET ? cret.getTplInfo() : null;
  return row && (row.type === MonsterType.PET ? 'run' : 'walk');
}

/** A skill that moves its caster, if the server decides over it. */
function dash(dwTmpId: number, dwTarget: number, skillId: number, pos: Point): void {
  const table = TplTable.getTbl<{ [level: string]: SkillRow }>(TplType.SKILL);
  const skillInfo = table.getTplInfo(skillId)?.[1];
  if (!skillInfo?.svrVerify) return;
  const from = AvatarScene.current.getRolePixPoint(dwTmpId);
  const targetPos = AvatarScene.current.getRolePixPoint(dwTarget);
  if (from && targetPos) {
    avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, {
      dwType: SkillEffectType.START,
      dwDir: LogicUtil.parseDir(targetPos.x - from.x, targetPos.y - from.y),
      dwCasterId: dwTmpId,
      dwTargetId: dwTarget,
      targetPos,
      skillInfo,
    });
  }
  avatarCommand(BRYAvatarNotice.SKILL_SPACE_MOVE, { dwTmpId, dwTarget, pos });
}
