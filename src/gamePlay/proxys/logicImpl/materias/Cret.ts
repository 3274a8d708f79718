import { clock, type Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { DyeTools } from '#src/gamePlay/proxys/avatarImpl/publics/DyeTools';
import type { BehaveCmd } from '../behave/BehaveCmd';
import { Constant } from '../Constant';
import { avatarCommand, playSound } from '../commands';
import { QueryTools } from '../QueryTools';
import { CretType } from '../types/CretType';
import { ModelType } from '../types/ModelType';
import { MonsterType } from '../types/MonsterType';
import { StatusSpEff } from '../types/StatusSpEff';
import type { CretAI } from './CretAI';
import { CretRecord } from './CretRecord';
import type { CretTpl } from './CretTpl';
import { CretVK } from './CretVK';
import { ModelRoot } from './ModelRoot';
import { RoleVK } from './RoleVK';
import { SkillCaster, type SkillRequest } from './SkillCaster';
import type { SkillRecord, SkillRow } from './SkillRecord';
import type { StatusRecord, StatusRow } from './StatusRecord';

/** Values of the change of a status that count as a new status. */
const added = 1;
const restacked = 4;

/** The control that a status takes from its bearer. */
const controls: {
  readonly [spEffect: number]:
    | typeof CretVK.SHACKLED
    | typeof CretVK.PARALYSIS
    | typeof CretVK.BEATEN_DOWN
    | typeof CretVK.SKILL_SILENT;
} = {
  [StatusSpEff.SHACKLED]: CretVK.SHACKLED,
  [StatusSpEff.PARALYSIS]: CretVK.PARALYSIS,
  [StatusSpEff.BEATEN_DOWN]: CretVK.BEATEN_DOWN,
  [StatusSpEff.SKILL_SILENT]: CretVK.SKILL_SILENT,
};

/** One creature: a fighter of a battle, or a creature on the map. */
export class Cret extends CretRecord {
  /** A status that runs out of rounds goes by itself. */
  autoDelBuf = true;

  /** Model ids of the creature itself, for the end of a status that changed them. */
  origModels: readonly (number | string)[] | null = null;

  /** The statuses in the order in which they came. */
  readonly stateArr: StatusRecord[] = [];

  private readonly caster = new SkillCaster(this);
  private tpl: CretTpl | null = null;
  private mind: CretAI | null = null;

  /** With the id of a hero or monster the creature looks like it. */
  constructor(fellowID = 0) {
    super();
    this.sv(CretVK.STATES, Object.create(null));
    if (fellowID === 0) return;
    const arModels: (number | string)[] = ModelType.newModelArr();
    arModels[ModelType.CLOTHS] = ModelType.getSceneModelID(fellowID) ?? 0;
    this.sv(CretVK.FEATURE, { dwCretTypeId: fellowID, Feature: { arModels } });
  }

  get ai(): CretAI | null {
    return this.mind;
  }

  /** Engine time of the last skill request, 0 for none. */
  get lastSkillReqT(): number {
    return this.caster.lastRequest;
  }

  bindAI(ai: CretAI): void {
    this.mind = ai;
  }

  /** The row of the hero or monster; it is looked up once. */
  getTplInfo(): CretTpl | null {
    this.tpl ??= QueryTools.getCretTpl(this.feature?.dwCretTypeId ?? 0);
    return this.tpl;
  }

  /** Adds a status, or puts its newer record in the place of the old one. */
  attachState(info: StatusRecord, updateDye = false): void {
    const row = statusRow(info);
    const old = this.states[info.dwStatusId];
    for (const state of Object.values(this.states)) state.bNew = false;
    if (info.changetype === added || info.changetype === restacked) this.startState(info, row);
    else if (old) info.dwRestRound = old.dwRestRound;
    if (old) this.stateArr.splice(this.stateArr.indexOf(old), 1);
    this.stateArr.push(info);
    this.states[info.dwStatusId] = info;
    info.templateInfo = row;
    if (row) {
      this.takeControl(row);
      if (row.spEffect !== StatusSpEff.SKILL_SILENT && controls[row.spEffect]) this.stopMove();
      this.model?.addStateEff(row, info.statusplies);
    }
    if (updateDye) this.renderAvatarStates();
  }

  /** What the status kept the creature from doing comes back at the end of the round. */
  deleteStatus(statusID: number, updateDye = false): void {
    const info = this.states[statusID];
    if (!info) return;
    this.stateArr.splice(this.stateArr.indexOf(info), 1);
    if (hasId(info.templateInfo?.changeModel) && this.origModels) {
      this.model?.changeModel({ type: ModelType.CLOTHS, model: this.origModels[0]! });
    }
    this.model?.delStateEff(statusID);
    delete this.states[statusID];
    if (updateDye) this.renderAvatarStates();
  }

  refreshStates(list: readonly StatusRecord[]): void {
    for (const { dwStatusId } of Object.values(this.states)) this.deleteStatus(dwStatusId);
    this.refreshControls();
    for (const info of list) this.attachState(info);
    this.renderAvatarStates();
  }

  /** Counts every status down by a round. */
  updateStatesAfterRound(): void {
    for (const info of Object.values(this.states)) {
      info.dwRestRound = info.dwRestRound! - 1;
      if (info.dwRestRound === 0 && this.autoDelBuf) this.deleteStatus(info.dwStatusId);
    }
    this.refreshControls();
    this.renderAvatarStates();
  }

  /** Takes from the creature what its present statuses take, and no more. */
  refreshControls(): void {
    for (const control of Object.values(controls)) this.sv(control, false);
    for (const { dwRestRound, templateInfo } of Object.values(this.states)) {
      if (dwRestRound !== 0 && templateInfo) this.takeControl(templateInfo);
    }
  }

  /** Dye type of the status that came last; those of battles have no time and never dye. */
  get dyeType(): number {
    let newest = { time: 0, type: 0 };
    for (const { dwCreateTime: time = 0, templateInfo } of Object.values(this.states)) {
      const type = templateInfo?.dyeType;
      if (type && time > newest.time) newest = { time, type };
    }
    return newest.type;
  }

  /** Shows the statuses on the creature and on its drawn figure. */
  renderAvatarStates(): void {
    const states = Object.values(this.states).filter((info) => info.templateInfo);
    const dwDyeType = this.dyeType;
    avatarCommand(BRYAvatarNotice.AVATAR_ACCEPT_STATE_BUFF, {
      dwTmpId: this.tmpID,
      states: states.map(visualOf).sort((a, b) => (a.startTime ?? 0) - (b.startTime ?? 0)),
    });
    avatarCommand(BRYAvatarNotice.AVATAR_ROLE_DYEING, { dwTmpId: this.tmpID, dwDyeType });
    if (!this.model) return;
    DyeTools.dye(this.model, dwDyeType);
    if (this.paralysis) this.model.doll.stop();
    else this.model.doll.resume();
  }

  /** True when the target is another one now. */
  lockTarget(targetID: number): boolean {
    if (!this.common.crets[targetID] || this.targetID === targetID) return false;
    this.sv(CretVK.TARGET_TMPID, targetID);
    return true;
  }

  unLockTarget(clearLastID = false): void {
    this.sv(CretVK.TARGET_TMPID, 0);
    if (clearLastID) this.sv(RoleVK.LAST_TARGET_ID, 0);
  }

  stopMove(): void {
    const id = this.tmpID;
    if (id === undefined || !ModelRoot.scene?.isMoving(id)) return;
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, dir: -1, point: [], moveType: 'run' });
  }

  /** Uses a skill on the map; the result is a `SkillUseRet`. */
  useSkill(skill: SkillRecord | null, behave: BehaveCmd): number {
    return this.caster.useSkill(skill, behave);
  }

  /** Marks a request; it lasts until the motion of the cast is over. */
  useSkillReq(_reqObj: SkillRequest, motionCD: number, now: number): void {
    this.caster.lastRequest = now + motionCD;
  }

  resetSkillReqT(): void {
    this.caster.lastRequest = 0;
  }

  /** Shows a cast without waiting for the server. */
  processSkillMotion(
    skillTpl: SkillRow,
    dir: number,
    targetID: number,
    targetPix: Point | null,
    motionCD: number,
    now: number,
  ): void {
    this.caster.play(skillTpl, dir, targetID, targetPix, motionCD, now);
  }

  allowAttackTarget(target: Cret | null | undefined): boolean {
    if (!target || target.lifeState) return false;
    switch (target.feature?.btCretType) {
      case CretType.NPC:
        return false;
      case CretType.MONSTER:
        return isAttackable(target.feature.dwCretTypeId!);
      default:
        return true;
    }
  }

  skillReady4Cast(skillID: number): boolean {
    const skill = this.skills?.[skillID];
    return !!skill && this.caster.isReady(skill) && !skill.templateInfo?.srvAuto;
  }

  /** The skill with which to attack next. */
  getSkill4Attack(): SkillRecord | null {
    const own = Object.values(this.skills ?? {}).filter(
      ({ templateInfo, dwBaseId }) => !templateInfo?.isPositive && this.skillReady4Cast(dwBaseId),
    );
    const granted = this.checkBuffToggleSkill(0);
    return first(granted ? [granted, ...own] : own);
  }

  /** The first of the skills that statuses grant; `positive` as in the skill table. */
  checkBuffToggleSkill(positive: number): SkillRecord | null {
    const skills: SkillRecord[] = [];
    for (const { templateInfo: row } of Object.values(this.states)) {
      if (!row?.toggleSkill) continue;
      const skill: SkillRecord = { dwBaseId: row.toggleSkill, dwLevel: row.level };
      QueryTools.readSkillTemplate(skill);
      if (skill.templateInfo?.isPositive === positive) skills.push(skill);
    }
    return first(skills);
  }

  playAttackSound(): void {
    const type = this.feature?.btCretType;
    if (type !== CretType.MONSTER && type !== CretType.PET) return;
    playSound(this.getTplInfo()?.atkSound);
  }

  private startState(info: StatusRecord, row: StatusRow | null): void {
    info.bNew = true;
    info.dwRestRound = row?.lastRound;
    if (!row || !this.model) return;
    if (hasId(row.changeModel)) {
      this.model.changeModel({ type: ModelType.CLOTHS, model: row.changeModel });
    }
    if (!hasId(row.toggleEff)) return;
    for (const effect of row.toggleEff.split('|')) ResGetTools.playSkEffect(this.model, effect);
  }

  private takeControl(row: StatusRow): void {
    const control = controls[row.spEffect];
    if (control) this.sv(control, true);
  }
}

/** The row of a status at its level. */
function statusRow({ dwStatusId, dwLevel }: StatusRecord): StatusRow | null {
  const levels = TplTable.getTbl<{ [level: string]: StatusRow }>(TplType.STATUS);
  return levels.getTplInfo(dwStatusId)?.[dwLevel] ?? null;
}

function hasId(cell: string | undefined): cell is string {
  return !!cell && cell !== '0';
}

/** A status as the avatar side shows it. */
function visualOf({ bNew, dwRestTime, dwCreateTime, templateInfo: row }: StatusRecord) {
  const endless = dwRestTime === Constant.IFINIT_STATE_TIME;
  return {
    dwStatusId: row!.id,
    bNew,
    effectId: row!.effectId,
    startTime: dwCreateTime,
    time: endless ? dwRestTime : dwRestTime! - (clock.now - dwCreateTime!),
    index: row!.index,
    tplInfo: row!,
  };
}

function isAttackable(monsterId: number): boolean {
  const row: CretTpl | null = TplTable.getTbl(TplType.MONSTER).getTplInfo(monsterId);
  return !!row && row.type !== MonsterType.STUFF;
}

/** The skill with the highest priority; `prio` tells it on the record too. */
function first(skills: SkillRecord[]): SkillRecord | null {
  for (const skill of skills) skill.prio = skill.templateInfo?.prio;
  return skills.sort((a, b) => (b.prio ?? 0) - (a.prio ?? 0))[0] ?? null;
}
