/*
 * Passes each command to one role, found by the number in the command's body. That number comes
 * under various keys, such as id, dwTmpId, attackerID or dwChanter, and it is a role's number in
 * every case. Nothing is queued: a command whose role is not found is dropped, and is not made up
 * for when the role appears later. Most methods take one body, while a few direct calls take plain
 * arguments.
 */
import type { GuildInfo, NameChange } from './overHead/OverHeadInfo';
import type { AttackOrder, MoveOrder, RoleBase } from './role/RoleBase';
import type { ModelID } from './role/RoleData';
import type { MapStatus } from './role/StateBuffs';
import type { MapSkill } from './skill/MapSkill';
import { UnseenCommands } from './UnseenCommands';

/** Names the role that a command is for. */
interface Named {
  dwTmpId: number;
}

/**
 * Serves the same lookup as Named, for bodies that carry the number as id.
 */
interface NamedShort {
  id: number;
}

/** Hands the commands of other layers to the roles that they name; for unknown ones nothing happens. */
export class RoleCommands extends UnseenCommands {
  moduleMove(body: NamedShort & MoveOrder): void {
    this.getRole(body.id)?.moduleMove(body);
  }

  attackAction(body: AttackOrder & { attackerID: number }): void {
    this.getRole(body.attackerID)?.attackHandle(body);
  }

  /** `type` is 1 for the own role on its way. */
  setRoleAlpha({ id, alpha }: NamedShort & { alpha: number; type?: number }): void {
    // An assignment cannot go through ?. as the calls do, so the role is checked first. The type
    // is accepted but not read here.
    const role = this.getRole(id);
    if (role) role.alpha = alpha;
  }

  changeRoleModel(body: NamedShort & { type: number; model: ModelID }): void {
    this.getRole(body.id)?.changeModel(body);
  }

  roleRelive({ dwTmpId }: Named): void {
    this.getRole(dwTmpId)?.relive();
  }

  roleNameChange(body: Named & NameChange): void {
    this.getRole(body.dwTmpId)?.nameChange(body);
  }

  roleMpChange({ dwTmpId, dwCurMP, dwMaxMP }: Named & { dwCurMP: number; dwMaxMP: number }): void {
    this.getRole(dwTmpId)?.mpChange(dwCurMP, dwMaxMP);
  }

  /**
   * The body brings no new value; the role is only told to act.
   */
  taoChange({ dwTmpId }: Named): void {
    this.getRole(dwTmpId)?.taoChange();
  }

  shieldChange({ dwTmpId }: Named): void {
    this.getRole(dwTmpId)?.shieldChange();
  }

  setMPOpen({ dwTmpId, bOpen }: Named & { bOpen: boolean }): void {
    this.getRole(dwTmpId)?.setMPOpen(bOpen);
  }

  /**
   * States are added as a list but taken away one at a time, by dwStatusId.
   */
  acceptStateBuff({ dwTmpId, states }: Named & { states: MapStatus[] }): void {
    this.getRole(dwTmpId)?.addStateBuff(states);
  }

  removeStateBuff({ dwTmpId, dwStatusId }: Named & { dwStatusId: number }): void {
    this.getRole(dwTmpId)?.removeStateBuff(dwStatusId);
  }

  refreshNameColor({ dwTmpId }: Named): void {
    this.getRole(dwTmpId)?.refreshNameColor();
  }

  setGuildInfo(body: Named & GuildInfo): void {
    this.getRole(body.dwTmpId)?.changeGuildInfo(body);
  }

  changeMoveSpeed({ dwTmpId, dwCircle }: Named & { dwCircle: number }): void {
    this.getRole(dwTmpId)?.changeMoveSpeed(dwCircle);
  }

  roleDyeing({ dwTmpId, dwDyeType }: Named & { dwDyeType: number }): void {
    this.getRole(dwTmpId)?.dyeRole(dwDyeType);
  }

  /**
   * The role is looked up by dwChanter alone; dwTarget is merely passed on, so an unknown target
   * does not stop the call here.
   */
  chant(body: { dwChanter: number; dwTarget: number; skillTpl: MapSkill; bStart: boolean }): void {
    this.getRole(body.dwChanter)?.chant(body);
  }

  bossOwnerChange(body: { dwPlayerTmpId: number; bAdd: boolean }): void {
    this.getRole(body.dwPlayerTmpId)?.bossOwnerChange(body);
  }

  passiveSkillNotice(body: { tmpid: number; statusid: number }): void {
    this.getRole(body.tmpid)?.passiveSkillNotice(body);
  }

  // ---- direct calls ----

  RoleChangeDir(id: number, dir: number): void {
    this.getRole(id)?.changeDir(dir);
  }

  roleGoToAndPlay(id: number, loop: boolean, motion: string): void {
    this.getRole(id)?.gotoAndPlay(loop, motion);
  }

  /**
   * The message type is taken from RoleBase.chat, so a change to that signature shows up here at
   * compile time.
   */
  roleChat({ dwTmpId, message }: Named & { message: Parameters<RoleBase['chat']>[0] }): void {
    this.getRole(dwTmpId)?.chat(message);
  }
}
