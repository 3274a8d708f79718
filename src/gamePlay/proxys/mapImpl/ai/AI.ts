import type { Point } from '#engine';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { Logger } from '#src/vemo/tools/log/Logger';
import { AvatarScene } from '../../avatarImpl/AvatarScene';
import type { BehaveCmd } from '../../logicImpl/behave/BehaveCmd';
import { BehaveType } from '../../logicImpl/behave/BehaveType';
import { mapCommand } from '../../logicImpl/commands';
import type { Cret } from '../../logicImpl/materias/Cret';
import type { CretAI } from '../../logicImpl/materias/CretAI';
import type { DropItem } from '../../logicImpl/materias/DropItem';
import type { SkillRecord, SkillRow } from '../../logicImpl/materias/SkillRecord';
import { SkillUseRet } from '../../logicImpl/materias/SkillUseRet';
import { CretType } from '../../logicImpl/types/CretType';
import { MonsterType } from '../../logicImpl/types/MonsterType';
import { sameCell } from '../directions';
import { LogicUtil } from '../LogicUtil';
import { BehaveQueue } from './BehaveQueue';
import { behaviourOf } from './behaviours/behaviourOf';

/** After these a cast is tried again. */
const passing: number[] = [SkillUseRet.OVER_REQED, SkillUseRet.MOTION_NOT_FINISHED, SkillUseRet.CD];

/** What a creature of the player does on the map, step by step. */
export class AI extends BehaveQueue implements CretAI {
  /** The share of hit points at which healing begins. */
  static healHPPercent = 0;

  private static readonly all = new Set<AI>();

  protected _autoHunting = false;

  /** The cells that a hunter visits one after the other, and the one to which it goes. */
  private _patrolPath: readonly Point[] = [];
  private _patrolCoord: Point | null = null;

  static addAI<A extends AI>(ai: A): A {
    if (AI.all.has(ai)) Logger.getMe().warn(`duplicate ai creation, role id:${ai.cret.tmpID}`);
    AI.all.add(ai);
    return ai;
  }

  static deleteAI(ai: AI): void {
    AI.all.delete(ai);
  }

  static updateIns(): void {
    for (const ai of AI.all) ai.update();
  }

  protected override get me(): AI {
    return this;
  }

  // ---- what happens by itself ----

  update(): void {
    if (this.cret.lifeState) return;
    this.checkAddBuff();
    if (this.autoHunting) this.autoPickItem();
    this.takeNext();
    if (this.curBehave) this.carryOn(this.curBehave);
    else this.checkFollowOperRole();
  }

  /** Roles that have nothing to do may follow the operated one. */
  checkFollowOperRole(): boolean {
    return false;
  }

  /** What lies about is left to the player. */
  autoPickItem(): void {}

  private carryOn(cmd: BehaveCmd): void {
    if (cmd.spotArriven || this.behaveSpotArrived(cmd)) {
      cmd.spotArriven = true;
      this.cret.stopMove();
      this.exeBehave(cmd);
    } else if (!cmd.moveReqed || !AvatarScene.current.roleIsMoving(this.cret.tmpID!)) {
      this.move2BehaveSpot(cmd);
    }
  }

  /** Whether the creature stands where it can carry the behaviour out. */
  behaveSpotArrived(cmd: BehaveCmd): boolean {
    return cmd.destMap === this.mapId && behaviourOf(cmd.type).arrived(cmd, this.here, this);
  }

  move2BehaveSpot(cmd: BehaveCmd): void {
    cmd.moveReqed = true;
    behaviourOf(cmd.type).walk(cmd, this.here, this);
  }

  exeBehave(cmd: BehaveCmd): void {
    behaviourOf(cmd.type).act(cmd, this);
  }

  // ---- what behaviours need ----

  cretOf(tmpId: number): Cret | null {
    return this.data.crets[tmpId] ?? null;
  }

  /** The cell where a creature is drawn. */
  cellOf(tmpId: number): Point | null {
    return AvatarScene.current.getRoleGridPoint(tmpId);
  }

  /** The cell where a creature is, as the server told it last. */
  placeOf(tmpId: number): Point | null {
    const place = this.cretOf(tmpId)?.location;
    return place ? { x: place.wCurX, y: place.wCurY } : null;
  }

  /** False when there is no such creature. */
  lockTarget(tmpId: number): boolean {
    if (!this.cretOf(tmpId)) return false;
    this.cret.lockTarget(tmpId);
    return true;
  }

  protected get here(): Point | null {
    return this.cellOf(this.cret.tmpID!);
  }

  // ---- deeds ----

  /** Walks to a cell of any map; `posCanMove` is false for a cell beside it. */
  move2TaskPos(dwMapId: number, pos: Point, posCanMove = true, hideAuto = true): void {
    const { tmpID = 0 } = this.cret;
    const order = { tmpID, dwMapId, pos, posCanMove, hideAuto };
    mapCommand(BRYMapNotice.MAP_MOVE_TO_TASK_POS, order);
  }

  /** Goes where a skill reaches its target. */
  move4CastSkill(cmd: BehaveCmd, target: Point | null, here: Point | null, skill: SkillRow): void {
    if (!target) return;
    const inLine = skill.targetInSameDir && here;
    const spot = inLine ? LogicUtil.getPosOf8Dir2Target(target, here, skill) : null;
    this.move2TaskPos(cmd.destMap, spot ?? target, spot !== null);
  }

  /** One blow of the present attack; it ends when there is nobody to attack. */
  attackTarget(target: Cret | null): void {
    const attack = this.curBehave;
    if (!attack || !this.cret.allowAttackTarget(target)) {
      this.endBehave();
      return;
    }
    const skill = this.cret.getSkill4Attack();
    attack.skill = skill;
    if (!skill) attack.spotArriven = false;
    else {
      const dwTargetTmpId = attack.destId;
      this.unShiftBehave2Queue({ dwType: BehaveType.USE_SKILL, dwTargetTmpId, skill });
    }
  }

  /** Tries the present cast. */
  useSkill(skill: SkillRecord | null): void {
    const cast = this.curBehave;
    if (cast && !passing.includes(this.cret.useSkill(skill, cast))) this.endBehave();
  }

  pickItem(drop: DropItem | null): void {
    this.cret.pickItemReq(drop);
    this.endBehave();
  }

  pickStuff(stuff: Cret | null): void {
    this.cret.pickStuffReq(stuff);
    this.endBehave();
  }

  visitNPC(_npc: Cret | null): void {
    this.endBehave();
  }

  // ---- hunting ----

  override get autoHunting(): boolean {
    return this._autoHunting;
  }

  override set autoHunting(value: boolean) {
    this._autoHunting = value;
    if (!value) this._autoHuntCmd = null;
  }

  /** One step of the present hunt. */
  exeAIAttackLogic(): void {
    this.autoHunting = true;
    if (!this.checkProcessTarget()) this.checkPatrol();
  }

  /** Fights or picks up what the present hunt finds. */
  checkProcessTarget(): boolean {
    const target = this.curBehave && this.getAutoHuntTarget(this.curBehave);
    if (!target) return false;
    const isStuff = target.getTplInfo()?.type === MonsterType.STUFF;
    const dwType = isStuff ? BehaveType.PICK_STUFF : BehaveType.ATTACK;
    this.unShiftBehave2Queue({ dwType, dwTargetTmpId: target.tmpID });
    return true;
  }

  getAutoHuntTarget({ destId }: BehaveCmd): Cret | null {
    return destId ? this.getCretNearby(destId) : this.getCretNearby(0, CretType.MONSTER);
  }

  /** The nearest creature of a template or of a kind; 0 is any. */
  getCretNearby(baseId = 0, kind = 0): Cret | null {
    const crets = Object.values(this.data.crets).filter((cret) => {
      const { dwCretTypeId, btCretType } = cret.feature ?? {};
      const wanted = (!baseId || dwCretTypeId === baseId) && (!kind || btCretType === kind);
      return wanted && (btCretType !== CretType.MONSTER || isPrey(cret));
    });
    return crets.sort((a, b) => this.getTargetDistance(a) - this.getTargetDistance(b))[0] ?? null;
  }

  getTargetDistance({ location }: Cret): number {
    const own = this.cret.location;
    if (!location || !own) return Number.POSITIVE_INFINITY;
    return Math.abs(location.wCurX - own.wCurX) + Math.abs(location.wCurY - own.wCurY);
  }

  /** The nearest target is good enough. */
  sortTarget(): void {}

  /** Cells "x,y" between semicolons. */
  setPatrolPath(text: string): void {
    this._patrolPath = text.split(';').map((cell) => {
      const [x = 0, y = 0] = cell.split(',').map((value) => Number.parseInt(value, 10));
      return { x, y };
    });
    this._patrolCoord = this._patrolPath[0] ?? null;
  }

  /** Goes on to the next cell of the patrol; the last one is where it ends. */
  checkPatrol(): boolean {
    let targetPos = this._patrolCoord;
    if (targetPos && sameCell(this.here, targetPos)) {
      targetPos = this._patrolPath[this._patrolPath.indexOf(targetPos) + 1] ?? null;
    }
    if (!targetPos) return false;
    this._patrolCoord = targetPos;
    this.unShiftBehave2Queue({ dwType: BehaveType.MOVE_BY_AUTO_HUTING, targetPos });
    return true;
  }

  // ---- help for oneself ----

  /** Casts the most urgent skill that gives a missing status, once until the server has answered. */
  checkAddBuff(): boolean {
    const skills = Object.values(this.cret.skills ?? {}).filter((skill) => this.isWanted(skill));
    skills.sort((a, b) => (b.baseInfo?.prio ?? 0) - (a.baseInfo?.prio ?? 0));
    const [skill] = skills;
    if (!skill || this.isWaiting((cmd) => cmd.skill === skill)) return false;
    const dwTargetTmpId = this.buffTarget(skill).tmpID;
    this.unShiftBehave2Queue({ dwType: BehaveType.USE_SKILL, dwTargetTmpId, skill });
    return true;
  }

  protected buffTarget(_skill: SkillRecord): Cret {
    return this.cret;
  }

  private isWanted(skill: SkillRecord): boolean {
    const { isPositive, addState, isHeal } = skill.baseInfo ?? ({} as Partial<SkillRow>);
    if (!isPositive || !addState || this.cret.states[addState]) return false;
    const { lifeState, curHP = 0, maxHP = 0 } = this.buffTarget(skill);
    const share = curHP / maxHP;
    const hurt = !lifeState && share < 1 && share <= AI.healHPPercent;
    return (!isHeal || hurt) && this.cret.skillReady4Cast(skill.dwBaseId);
  }
}

function isPrey(cret: Cret): boolean {
  const row = cret.getTplInfo();
  return (
    !!row &&
    row.specialType !== MonsterType.SP_GUARD_ANGEL &&
    row.type !== MonsterType.MIR_ROLE_FRIEND
  );
}
