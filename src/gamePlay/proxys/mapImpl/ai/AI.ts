import type { Point } from '#engine';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { AvatarScene } from '../../avatarImpl/AvatarScene';
import { BehaveCmd } from '../../logicImpl/behave/BehaveCmd';
import { BehaveType } from '../../logicImpl/behave/BehaveType';
import { mapCommand } from '../../logicImpl/commands';
import type { Cret } from '../../logicImpl/materias/Cret';
import type { BehaveRequest, CretAI } from '../../logicImpl/materias/CretAI';
import type { Data } from '../../logicImpl/materias/Data';
import { ModelRoot } from '../../logicImpl/materias/ModelRoot';
import type { Role } from '../../logicImpl/materias/Role';
import type { SkillRecord, SkillRow } from '../../logicImpl/materias/SkillRecord';
import { CretType } from '../../logicImpl/types/CretType';
import { MonsterType } from '../../logicImpl/types/MonsterType';
import { sameCell } from '../directions';
import type { Behaviour } from './Behaviour';
import { attacking } from './behaviours/attacking';
import { casting } from './behaviours/casting';
import { hunting } from './behaviours/hunting';
import { moving, movingByClick, patrolling, waiting } from './behaviours/moving';
import { pickingDrop, pickingStuff } from './behaviours/picking';
import { visiting } from './behaviours/visiting';

const behaviours: { readonly [type: number]: Behaviour } = {
  [BehaveType.MOVE]: moving,
  [BehaveType.VISIT_NPC]: visiting,
  [BehaveType.ATTACK]: attacking,
  [BehaveType.USE_SKILL]: casting,
  [BehaveType.AUTO_HUNT]: hunting,
  [BehaveType.PICK_STUFF]: pickingStuff,
  [BehaveType.PICK_GROUND_ITEM]: pickingDrop,
  [BehaveType.MOVE_BY_CLICK_MAP]: movingByClick,
  [BehaveType.MOVE_BY_AUTO_HUTING]: patrolling,
};

/** What a creature of the player does on the map: one thing now, the others after it. */
export class AI implements CretAI {
  /** The share of hit points at which healing begins. */
  static healHPPercent = 0;

  private static readonly all = new Set<AI>();

  protected hunts = false;

  private readonly queue: BehaveCmd[] = [];
  private current: BehaveCmd | null = null;
  private huntCmd: BehaveCmd | null = null;
  /** The cells that a hunter visits one after the other; the first is the next. */
  private patrolPath: Point[] = [];

  constructor(readonly cret: Role) {}

  static addAI<A extends AI>(ai: A): A {
    AI.all.add(ai);
    return ai;
  }

  static updateIns(): void {
    for (const ai of AI.all) ai.update();
  }

  get data(): Data {
    return ModelRoot.data;
  }

  // ---- orders ----

  get curBehave(): BehaveCmd | null {
    return this.current;
  }

  changeBehave(request: BehaveRequest | null): void {
    this.autoHunting = false;
    this.queue.length = 0;
    const cmd = this.createBehave(request);
    if (cmd) this.begin(cmd);
    else this.endBehave();
  }

  pushBehave2Queue(request: BehaveRequest): void {
    const cmd = this.createBehave(request);
    if (cmd) this.queue.push(cmd);
  }

  unShiftBehave2Queue(request: BehaveRequest): void {
    const interrupted = this.current;
    const cmd = this.createBehave(request);
    if (cmd && this.begin(cmd) && interrupted) this.queue.unshift(interrupted);
  }

  /** The present behaviour is over; the next tick takes the one that waits. */
  endBehave(): void {
    if (this.current) this.cret.stopMove();
    this.current = null;
  }

  // ---- what happens by itself ----

  update(): void {
    if (this.cret.lifeState) return;
    this.checkAddBuff();
    const next = this.current ? undefined : this.queue.shift();
    if (next) this.begin(next);
    if (this.current) this.carryOn(this.current);
    else this.checkFollowOperRole();
  }

  /** Roles that have nothing to do may follow the operated one. */
  protected checkFollowOperRole(): boolean {
    return false;
  }

  private carryOn(cmd: BehaveCmd): void {
    const { cret } = this;
    const behaviour = behaviours[cmd.type] ?? waiting;
    const here = this.cellOf(cret.tmpID!);
    const onMap = cmd.destMap === this.mapId;
    if (cmd.spotArriven || (onMap && behaviour.arrived(cmd, here, this))) {
      cmd.spotArriven = true;
      cret.stopMove();
      behaviour.act(cmd, this);
    } else if (!cmd.moveReqed || !AvatarScene.current.roleIsMoving(cret.tmpID!)) {
      cmd.moveReqed = true;
      behaviour.walk(cmd, here, this);
    }
  }

  /** False for one that cannot begin; the present one goes on. */
  private begin(cmd: BehaveCmd): boolean {
    const { accept } = behaviours[cmd.type] ?? waiting;
    if (accept && !accept(cmd, this)) return false;
    if (cmd.type === BehaveType.AUTO_HUNT) this.huntCmd = cmd;
    this.cret.stopMove();
    this.current = cmd;
    return true;
  }

  private createBehave(request: BehaveRequest | null): BehaveCmd | null {
    if (!request) return null;
    const cmd = new BehaveCmd();
    cmd.type = request.dwType;
    cmd.destMap = request.dwMapId || this.mapId;
    cmd.spotArriven = request.spotArriven ?? false;
    const { plan } = behaviours[cmd.type] ?? waiting;
    return !plan || plan(cmd, request, this) ? cmd : null;
  }

  // ---- what behaviours need ----

  private get mapId(): number {
    return this.data.map?.dwBaseId ?? 0;
  }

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

  /** Walks to a cell of any map; `posCanMove` is false for a cell beside it. */
  move2TaskPos(dwMapId: number, pos: Point, posCanMove = true, hideAuto = true): void {
    const { tmpID = 0 } = this.cret;
    const order = { tmpID, dwMapId, pos, posCanMove, hideAuto };
    mapCommand(BRYMapNotice.MAP_MOVE_TO_TASK_POS, order);
  }

  visitNPC(_npc: Cret | null): void {
    this.endBehave();
  }

  // ---- hunting ----

  get autoHunting(): boolean {
    return this.hunts;
  }

  set autoHunting(value: boolean) {
    this.hunts = value;
    if (!value) this.huntCmd = null;
  }

  /** The hunt that is on, also while the creature fights or walks for it. */
  get autoHuntCmd(): BehaveCmd | null {
    return this.huntCmd;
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

  /** Cells "x,y" between semicolons. */
  setPatrolPath(text: string): void {
    this.patrolPath = text.split(';').map((cell) => {
      const [x = 0, y = 0] = cell.split(',').map((value) => Number.parseInt(value, 10));
      return { x, y };
    });
  }

  /** Goes on to the next cell of the patrol; the last one is where it ends. */
  checkPatrol(): boolean {
    const [first, second] = this.patrolPath;
    const isThere = sameCell(this.cellOf(this.cret.tmpID!), first);
    if (isThere && second) this.patrolPath.shift();
    const targetPos = isThere ? second : first;
    if (!targetPos) return false;
    this.unShiftBehave2Queue({ dwType: BehaveType.MOVE_BY_AUTO_HUTING, targetPos });
    return true;
  }

  private getTargetDistance({ location }: Cret): number {
    const own = this.cret.location;
    if (!location || !own) return Number.POSITIVE_INFINITY;
    return Math.abs(location.wCurX - own.wCurX) + Math.abs(location.wCurY - own.wCurY);
  }

  // ---- help for oneself ----

  /** Casts the most urgent skill that gives a missing status, once until the server has answered. */
  protected checkAddBuff(): boolean {
    const skills = Object.values(this.cret.skills ?? {}).filter((skill) => this.isWanted(skill));
    skills.sort((a, b) => (b.baseInfo?.prio ?? 0) - (a.baseInfo?.prio ?? 0));
    const [skill] = skills;
    if (!skill || this.isCasting(skill)) return false;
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

  private isCasting(skill: SkillRecord): boolean {
    return [this.current, ...this.queue].some((cmd) => cmd?.skill === skill);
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
