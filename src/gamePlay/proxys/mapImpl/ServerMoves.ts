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
import type { CretMover } from './CretMover';
import type { CretMove } from './cmd/CretMoveCus';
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

/** What the server says about the places of creatures. */
export class ServerMoves {
  constructor(private readonly mover: () => CretMover | null) {}

  handleMove(move: CretMove): void {
    const { dwTmpId: id, moveerrorcode: code, location } = move;
    const cell = { x: location.wCurX, y: location.wCurY };
    const point = MapUtil.grid2Pix(cell, true);
    if (code < 0) ModelRoot.data.srvRunMiniSec = LogicUtil.i64ToNum(move.i64SrvTime);
    else if (code > 0) this.refuse(move, point);
    else if (!ModelRoot.data.isMyRole(id)) accept(move, point);
    avatarCommand(BRYAvatarNotice.AVATAR_CHANGER_ALPHA, {
      id,
      alpha: MapUtil.curCfg.isMasked(cell) ? 0.5 : 1,
    });
  }

  handleSpaceMove({ dwTmpID, pointx, pointy, skillid, tarid }: SpaceMove): void {
    const cret = ModelRoot.data.findCret(dwTmpID);
    if (!cret) return;
    place(cret, { wCurX: pointx, wCurY: pointy });
    if (skillid) {
      dash(dwTmpID, tarid, skillid, MapUtil.curCfg.grid2Pix(pointx, pointy));
    } else {
      ModelRoot.scene?.momentMove({ wCurX: pointx, wCurY: pointy, dwTmpId: dwTmpID });
      MapSwitchTool.checkToVisitNPC();
    }
  }

  handleSkillSpaceMove({ dwTmpId, dwSkillId, dwGridX, dwGridY }: SkillMove): void {
    const skill: SkillRecord = { dwBaseId: dwSkillId, dwLevel: 1 };
    QueryTools.readSkillTemplate(skill);
    const { isMotionShift, castEffect: szEffectId } = skill.templateInfo ?? {};
    const cell = { wCurX: dwGridX, wCurY: dwGridY };
    const cret = ModelRoot.data.findCret(dwTmpId);
    if (cret) place(cret, cell);
    if (!isMotionShift) ModelRoot.scene?.momentMove({ ...cell, dwTmpId, szEffectId });
  }

  /** Puts a creature back where the server has it. */
  private refuse({ dwTmpId: id, moveerrorcode, dir, location }: CretMove, point: Point): void {
    const { wCurX, wCurY } = location;
    const cret = ModelRoot.data.crets[id];
    if (wCurX > 0 && wCurY > 0 && cret) {
      avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, dir, point, moveType: 'momentMove' });
      cret.sv(CretVK.LOCATION, { ...cret.location, ...location });
    }
    this.mover()?.dropGates(id);
    const facts = [id, moveerrorcode, wCurX, wCurY].join(',');
    Logger.getMe().debug(`移动错误码****************, ${facts}`, this);
  }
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

function place(cret: Cret, location: MapLocation): void {
  cret.sv(CretVK.LOCATION, { ...cret.location, ...location });
  if (cret === ModelRoot.data.operRole) renderCommand(UINotice.MASTER_SERVER_GRID_CHANGE);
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
