/*
 * Decides whether a creature can use a skill now, aims it, hands the request to the creature and
 * starts the visible cast. `useSkill` first asks `refusal`, then picks one of three paths by the
 * row's target type; each path works out a cell and a pixel point, calls `send` and, where the
 * cast need not wait for the server, `playNow`. Both go back through the `Cret`, whose subclasses
 * can change the sending, as `Role` does by delaying it. `play` records the motion times that
 * later refusals are measured against.
 */
import { clock, type Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import type { BehaveCmd } from '../behave/BehaveCmd';
import { avatarCommand, playSound } from '../commands';
import { SkillTargetType } from '../types/SkillTargetType';
import type { Cret } from './Cret';
import { CretVK } from './CretVK';
import { ModelRoot } from './ModelRoot';
import type { SkillRecord, SkillRow } from './SkillRecord';
import { SkillUseRet } from './SkillUseRet';

/** Milliseconds that must pass between two requests. */
const requestGap = 300;

/** A `spProp` with which a skill around the caster is still aimed at the target. */
export const aimed = 4;

const { SINGLE_TARGET, MULTI_TARGET, SELF_TROOPS, SINGLE_SELF } = SkillTargetType;
const { MULTI_SELF, MULTI_EARTH, MIX_EARTH_DOT } = SkillTargetType;
/**
 * Typed as plain numbers so that `includes` accepts the number from a table row.
 */
const targeted: number[] = [SINGLE_TARGET, MULTI_TARGET, SELF_TROOPS];
const aroundSelf: number[] = [SINGLE_SELF, MULTI_SELF];
const onGround: number[] = [MULTI_EARTH, MIX_EARTH_DOT];

/** What the server is asked for. */
export interface SkillRequest {
  skillid: number;
  dir: number;
  /** The target cell, -1 for none. */
  dstX: number;
  dstY: number;
  target?: number;
  tpl?: SkillRow;
  /** The caster's place in its line-up. */
  opindex?: number;
}

/** One use of a skill while it is checked. */
interface Use {
  row: SkillRow;
  behave: BehaveCmd;
  request: SkillRequest;
  motionCD: number;
  now: number;
}

/** How a creature on a map uses its skills. */
export class SkillCaster {
  /** Engine time until which requests are marked, 0 for none. */
  lastRequest = 0;

  /**
   * Start and length in milliseconds of the last cast, written by `play` and read by `refusal`.
   */
  private motionStart = 0;
  private motionLength = 0;

  constructor(private readonly cret: Cret) {}

  /** Whether the cool-down is over, or will be by the end of the cast. */
  isReady({ lastCDTime = 0, dwRestCDTime = 0, templateInfo }: SkillRecord): boolean {
    // With a cool-down of 1000 ms and a motion of 400 ms the skill is ready after 600 ms, since
    // `Role` sends the request only when the motion ends. A skill without cool-down values counts
    // as ready.
    return clock.now - lastCDTime >= dwRestCDTime - motionTime(templateInfo!);
  }

  useSkill(skill: SkillRecord | null, behave: BehaveCmd): number {
    if (!skill) return SkillUseRet.NULL_SKILL;
    const row = skill.templateInfo!;
    const motionCD = motionTime(row);
    const now = clock.now;
    const refusal = this.refusal(skill, motionCD, now);
    if (refusal) return refusal;
    const request = { skillid: skill.dwBaseId, dir: 0, dstX: -1, dstY: -1 };
    const use: Use = { row, behave, request, motionCD, now };
    const aim = row.targetType!;
    // Tested first, so a row with `needTarget` takes this path even if its type is one around the
    // caster or on the ground.
    if (row.needTarget || targeted.includes(aim)) return this.useOnTarget(use);
    if (aroundSelf.includes(aim)) return this.useAroundSelf(use);
    return onGround.includes(aim) ? this.useOnGround(use) : SkillUseRet.SUC;
  }

  /** Plays the cast of a skill. */
  play(
    row: SkillRow,
    dir: number,
    targetID: number,
    targetPix: Point | null,
    motionCD: number,
    now: number,
  ): void {
    this.motionStart = now;
    this.motionLength = motionCD;
    playSound(row.castSound);
    this.cret.playAttackSound();
    const attackerID = this.cret.tmpID;
    avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_SKILL, {
      dwType: 0,
      dwDir: dir,
      dwCasterId: attackerID,
      dwTargetId: targetID,
      targetPos: targetPix,
      skillInfo: row,
    });
    const stopRun = !row.isPositive;
    avatarCommand(BRYAvatarNotice.AVATAR_ATTACK_CRET, {
      attackerID,
      targetID,
      dir,
      skillTpl: row,
      actType: 1,
      stopRun,
    });
  }

  /** The reason for which the creature cannot use the skill now, 0 for none. */
  private refusal(skill: SkillRecord, motionCD: number, now: number): number {
    // The first reason that applies is returned. A mark at 10000 refuses a use at 10200 and lets
    // one at 10300 pass; a mark of 0 skips the test.
    if (this.lastRequest && now - this.lastRequest < requestGap) return SkillUseRet.OVER_REQED;
    // A skill without a motion of its own may be used during a running one. After a start at 5000
    // with length 600, other skills are refused at 5400 and pass this test at 5600.
    if (motionCD && now - this.motionStart < this.motionLength) {
      return SkillUseRet.MOTION_NOT_FINISHED;
    }
    if (!this.isReady(skill)) return SkillUseRet.CD;
    if (this.cret.v(CretVK.SKILL_SILENT)) return SkillUseRet.SILENT;
    if (this.cret.paralysis) return SkillUseRet.PARALYSIS;
    return this.cret.beatenDown ? SkillUseRet.BEAT_DOWN : SkillUseRet.SUC;
  }

  private useOnTarget(use: Use): number {
    const { row, behave, request } = use;
    const target = this.cret.common.crets[behave.destId];
    if (!target) return SkillUseRet.NULL_TARGET;
    if (!row.isPositive && !this.cret.allowAttackTarget(target)) return SkillUseRet.NOT_ALLOWED;
    const scene = ModelRoot.scene;
    const pixel = scene?.getRolePixPoint(behave.destId);
    const cell = scene?.getRoleGridPoint(behave.destId);
    // A target that exists but is not drawn has no points, so it cannot be aimed at.
    if (!scene || !pixel || !cell) return SkillUseRet.NO_TARGET_COORD;
    if (!scene.targetInSkillRange(cell, this.cell(), row)) return SkillUseRet.SUC;
    // A skill around the caster that needs a target names the caster as its target, unless
    // `spProp` is `aimed`; the cell sent is the target's in both cases.
    const turned = row.targetType === MULTI_SELF && row.spProp !== aimed;
    request.target = turned ? this.cret.tmpID : behave.destId;
    this.send(use, cell);
    // Rows with `svrVerify` are requested but not played from here.
    if (!row.svrVerify) this.playNow(use, this.directionTo(pixel), behave.destId, pixel);
    return SkillUseRet.SUC;
  }

  private useAroundSelf(use: Use): number {
    const { row, request } = use;
    const attacks = row.targetType === MULTI_SELF && !row.isPositive;
    // The locked id counts only while its creature is still on the map; otherwise it becomes 0 and
    // the aim falls back to the ground cell of the behaviour.
    const locked =
      attacks && this.cret.common.crets[this.cret.targetID ?? 0] ? this.cret.targetID! : 0;
    const [cell, pixel] = this.aimAround(use, attacks, locked);
    const dir = attacks && pixel ? this.directionTo(pixel) : -1;
    request.target = this.cret.tmpID;
    // Skills that do not attack send no cell, which leaves -1 in both coordinates, and play with
    // direction -1.
    this.send(use, attacks ? cell : null);
    // Waits for the server only when there is a locked target; without one, even a `svrVerify` row
    // plays at once.
    if (!(locked && row.svrVerify)) this.playNow(use, dir, this.cret.tmpID ?? 0, pixel);
    return SkillUseRet.SUC;
  }

  /** The point at which a skill around the caster is aimed, as a cell and in pixels. */
  private aimAround(use: Use, attacks: boolean, locked: number): [Point | null, Point | null] {
    const scene = ModelRoot.scene;
    if (!scene) return [null, null];
    if (attacks && !locked) return this.aimGround(use);
    const id = locked || (this.cret.tmpID ?? 0);
    return [scene.getRoleGridPoint(id), scene.getRolePixPoint(id)];
  }

  private useOnGround(use: Use): number {
    const [cell, pixel] = this.aimGround(use);
    // Without a scene the result is undefined, so this refuses as well and nothing is sent.
    if (!ModelRoot.scene?.targetInSkillRange(cell, this.cell(), use.row)) {
      return SkillUseRet.OUT_OF_DIS;
    }
    use.request.target = use.behave.destId;
    this.send(use, cell);
    this.playNow(use, this.directionTo(pixel), 0, pixel);
    return SkillUseRet.SUC;
  }

  private aimGround({ behave }: Use): [Point, Point] {
    const cell = { x: behave.destGridX, y: behave.destGridY };
    // `grid2Pix` gets a copy, so the cell stays in cell units even if the call writes into its
    // argument.
    return [cell, ModelRoot.scene?.grid2Pix({ ...cell }) ?? cell];
  }

  private send({ row, request, motionCD, now }: Use, cell: Point | null): void {
    // Without a cell the request keeps the -1 values it was made with.
    if (cell) Object.assign(request, { dstX: cell.x, dstY: cell.y });
    request.tpl = row;
    this.cret.useSkillReq(request, motionCD, now);
  }

  /** A skill that is chanted plays when the server says so. */
  private playNow(use: Use, dir: number, targetID: number, pixel: Point | null): void {
    if (use.row.chantTime) return;
    this.cret.processSkillMotion(use.row, dir, targetID, pixel, use.motionCD, use.now);
  }

  private directionTo(pixel: Point): number {
    const from = ModelRoot.scene?.getRolePixPoint(this.cret.tmpID ?? 0);
    // The way runs from caster to target in pixels; -1 also covers a caster that is not drawn.
    return from ? ModelRoot.scene!.parseDir(pixel.x - from.x, pixel.y - from.y) : -1;
  }

  private cell(): Point | null {
    return ModelRoot.scene?.getRoleGridPoint(this.cret.tmpID ?? 0) ?? null;
  }
}

function motionTime(row: SkillRow): number {
  // Without a scene motions count as 0, so `isReady` asks for the full cool-down and the motion
  // test in `refusal` is skipped.
  return ModelRoot.scene?.getMasterMotionCycleTime(row.wieldSingle) ?? 0;
}
