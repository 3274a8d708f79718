import { Logger } from '#src/vemo/tools/log/Logger';
import type { CombatStage } from '../field/CombatStage';
import type { ActionRecord } from '../record/CombatRecord';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import { SkillActType } from '../type/SkillActType';
import { type Proc, ProcCap } from './ProcCap';

/** How an action stands within its round. */
export interface ActionPlace {
  /** The battlefield does not go on when the action is over. */
  isolated?: boolean;
  /** It follows from a status at the start of a round. */
  isRoundBuffStep?: boolean;
}

/**
 * Plays one entry of a battle record as a number of steps that wait for one another. This one, for
 * entries without a skill, is over at once.
 */
export class ActionBase {
  /** The action that this one follows from. */
  drivingAct: ActionBase | null = null;

  private readonly _toggleActs: ActionBase[] = [];
  private _sigIDBase = 0;
  private _toggleActSigID = 0;
  private _procs: ProcCap[] = [];

  constructor(
    protected readonly _field: CombatFieldBase,
    readonly actInfo: ActionRecord,
    private readonly place: ActionPlace = {},
  ) {}

  get isPreRound(): boolean {
    return this.actInfo.actiontype === SkillActType.PRE_ROUND;
  }

  /** It follows from the action before it. */
  get isToggle(): boolean {
    return false;
  }

  /** Whoever acts. */
  getActor(): CombatStage | null {
    return null;
  }

  addToggleAct(action: ActionBase): void {
    action.drivingAct = this;
    this._toggleActs.push(action);
  }

  run(): void {
    this._field.beginStep(this);
    this.procDetail();
  }

  /** Plays the action. */
  protected procDetail(): void {
    this.finish(0);
  }

  // ---- steps ----

  /** Adds a step that begins when the awaited signals have come; answers its own signal. */
  protected dispatchProc(proc: Proc, waitingSigs: readonly number[] = []): number {
    const sigID = ++this._sigIDBase;
    const send = (offset: number) => this._field.frameRun(1, () => this.receiveSig(sigID, offset));
    const cap = new ProcCap(proc, waitingSigs, send);
    if (!cap.checkRunBySig(0)) this._procs.push(cap);
    return sigID;
  }

  protected receiveSig(sigID: number, offset = 0): void {
    this._procs = this._procs.filter((cap) => !cap.checkRunBySig(sigID, offset));
  }

  protected get hasToggleActs(): boolean {
    return this._toggleActs.length > 0;
  }

  /** Plays what follows from the action; the answered signal comes when all of it is over. */
  protected dispatchToggleActs(waitingSigs: readonly number[]): number {
    this._toggleActSigID = ++this._sigIDBase;
    this.dispatchProc((start) => this.checkNextToggleAct(start), waitingSigs);
    return this._toggleActSigID;
  }

  checkNextToggleAct(start: number): number {
    const next = this._toggleActs.shift();
    if (next) this.tRun(start, () => next.run());
    else this._field.frameRun(1, () => this.receiveSig(this._toggleActSigID, start));
    return start;
  }

  protected checkMoveBack(start: number): number {
    return start + (this.getActor()?.moveBack(start) ?? 0);
  }

  protected finish(start: number): number {
    if (this.hasToggleActs) {
      // Only skills have a step of their own for what follows from them.
      const following = this.dispatchToggleActs([]);
      this.dispatchProc(() => this.finish(start), [following]);
      return start;
    }
    Logger.getMe().debug(`完成行动：${Date.now()}`, this);
    this.tRun(start, () => {
      const delay = this._field.finishStep(this.actInfo, this.drivingAct !== null);
      this.tRun(delay, () => this._field.rounds.goOn(() => this.goOn()));
    });
    return start;
  }

  private goOn(): void {
    if (this.drivingAct) this.drivingAct.checkNextToggleAct(0);
    else if (this.place.isolated) return;
    else if (this.place.isRoundBuffStep) this._field.rounds.checkProcessRoundBuffStep();
    else this._field.rounds.checkNextDrivingStep(this);
  }

  protected tRun(delay: number, call: () => void): void {
    this._field.timeRun(delay, call);
  }
}
