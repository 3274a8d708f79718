import { Logger } from '#src/vemo/tools/log/Logger';
import type { ActionBase } from '../action/ActionBase';
import { createAction } from '../action/createAction';
import type { ActionRecord } from '../record/CombatRecord';
import type { CombatFieldBase } from '../shared/CombatFieldBase';

/** How long the field is shown after the last round. */
const endTime = 1000;

/**
 * Plays the rounds of a battle: first what happens before each, then what the statuses of the units
 * do, then the actions, one after the other.
 */
export class CombatRounds {
  private _round = 0;

  /** The actions of the round that follow from no other. */
  private drivingActs: ActionBase[] = [];
  private _step = -1;

  private statusEffects: netData.pbStatusEffect[] = [];

  /** What follows from the statuses of one unit. */
  private buffSteps: ActionRecord[] = [];

  /** What goes on when the present entry has returned; none while nothing runs. */
  private following: (() => void)[] | null = null;

  constructor(private readonly field: CombatFieldBase) {}

  /** The round that is played, from 1 on; 0 for none. */
  get round(): number {
    return this._round;
  }

  /** What is played after the present action. */
  get next(): ActionRecord | undefined {
    return this.drivingActs[this._step + 1]?.actInfo;
  }

  start(): void {
    this.goTo(1);
  }

  /**
   * Goes on after an entry. Those that take no time follow one another here: hundreds of them, each
   * called by the one before, would end the stack.
   */
  goOn(step: () => void): void {
    if (this.following) {
      this.following.push(step);
      return;
    }
    this.following = [step];
    try {
      for (let next = this.following.shift(); next; next = this.following.shift()) next();
    } finally {
      this.following = null;
    }
  }

  clear(): void {
    this.following?.splice(0);
    this._round = 0;
    this.drivingActs = [];
    this.buffSteps = [];
  }

  // ---- rounds ----

  private goTo(round: number): void {
    const record = this.field.chlgInfo?.rounds[round - 1];
    if (!record) return;
    this._round = round;
    this._step = -1;
    this.statusEffects = [...record.statuseffects];
    this.field.relics.gather();
    this.field.renderRound();
    this.drivingActs = this.parseRoundInfo(record.allaction?.actions ?? []);
    this.checkNextPreRoundStep();
  }

  /** What follows from an action is played within it. */
  private parseRoundInfo(records: readonly ActionRecord[]): ActionBase[] {
    const driving: ActionBase[] = [];
    for (const record of records) {
      const action = createAction(this.field, record);
      if (!action.isToggle) driving.push(action);
      else if (driving.length > 0) driving.at(-1)!.addToggleAct(action);
      else Logger.getMe().error('触发类技能未找到触发者action', this);
    }
    return driving;
  }

  private finishCurRound(): void {
    for (const stage of this.field.stageDic.values()) stage.updateStatesAfterRound();
    if (this._round < this.field.chlgInfo!.rounds.length) {
      this.goTo(this._round + 1);
      return;
    }
    this.field.celebrate();
    this.field.timeRun(endTime, () => this.field.finishChlg());
  }

  // ---- actions ----

  /** An action is over. */
  checkNextDrivingStep(action: ActionBase): void {
    this.field.relics.spend(action.actInfo.tmpid);
    if (action.isPreRound) this.checkNextPreRoundStep();
    else this.checkNextStep();
  }

  private checkNextPreRoundStep(): void {
    if (this.drivingActs[this._step + 1]?.isPreRound) this.checkNextStep();
    else this.checkProcessRoundBuff();
  }

  private checkNextStep(): void {
    const next = this.drivingActs[this._step + 1];
    this._step++;
    if (next) next.run();
    else this.finishCurRound();
  }

  // ---- statuses ----

  /** The statuses of one unit after the other; those who have left the field are passed over. */
  private checkProcessRoundBuff(): void {
    const { stageDic } = this.field;
    let effect = this.statusEffects.shift();
    while (effect && !stageDic.has(effect.tmpid)) effect = this.statusEffects.shift();
    if (!effect) {
      this.checkNextStep();
      return;
    }
    const stage = stageDic.get(effect.tmpid)!;
    const changes = effect.selfstatuschange?.changeInfo ?? [];
    this.buffSteps = [...(effect.statusactions?.actions ?? [])];
    const time = this.field.processBuffs(stage, changes, 0);
    this.field.timeRun(time, () => this.goOn(() => this.checkProcessRoundBuffStep()));
  }

  checkProcessRoundBuffStep(): void {
    const record = this.buffSteps.shift();
    if (record) createAction(this.field, record, { isRoundBuffStep: true }).run();
    else this.checkProcessRoundBuff();
  }
}
