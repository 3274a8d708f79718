import { BehaveCmd } from '../../logicImpl/behave/BehaveCmd';
import { BehaveDestIdType } from '../../logicImpl/behave/BehaveDestIdType';
import { BehaveType } from '../../logicImpl/behave/BehaveType';
import type { BehaveRequest } from '../../logicImpl/materias/CretAI';
import type { Data } from '../../logicImpl/materias/Data';
import { ModelRoot } from '../../logicImpl/materias/ModelRoot';
import type { Role } from '../../logicImpl/materias/Role';
import type { AI } from './AI';
import { behaviourOf } from './behaviours/behaviourOf';

/** The orders to a creature of the player: it carries one out now, the others after it. */
export abstract class BehaveQueue {
  protected _autoHuntCmd: BehaveCmd | null = null;

  private readonly _behaveQueue: BehaveCmd[] = [];
  private _curBehave: BehaveCmd | null = null;

  constructor(readonly cret: Role) {}

  get data(): Data {
    return ModelRoot.data;
  }

  abstract get autoHunting(): boolean;
  abstract set autoHunting(value: boolean);

  /** The hunt that is on, also while the creature fights or walks for it. */
  get autoHuntCmd(): BehaveCmd | null {
    return this._autoHuntCmd;
  }

  get curBehave(): BehaveCmd | null {
    return this._curBehave;
  }

  /** One that cannot begin leaves the present one as it is. */
  set curBehave(cmd: BehaveCmd | null) {
    if (cmd) this.begin(cmd);
    else this.endBehave();
  }

  /** Drops all other orders; without a new one the creature stops. */
  changeBehave(request: BehaveRequest | null): void {
    this.autoHunting = false;
    this._behaveQueue.length = 0;
    this.curBehave = this.createBehave(request);
  }

  pushBehave2Queue(request: BehaveRequest): void {
    const cmd = this.createBehave(request);
    if (cmd) this._behaveQueue.push(cmd);
  }

  unShiftBehave2Queue(request: BehaveRequest): void {
    const interrupted = this._curBehave;
    const cmd = this.createBehave(request);
    if (cmd && this.begin(cmd) && interrupted) this._behaveQueue.unshift(interrupted);
  }

  /** Begins a behaviour anew, and drops all others. */
  applyCmd(cmd: BehaveCmd): void {
    const { type, destMap, destId, destIdType, destGridX, destGridY, skill, spotArriven } = cmd;
    const request: BehaveRequest = { dwType: type, dwMapId: destMap, dwDestIdType: destIdType };
    request.skill = skill ?? undefined;
    request.spotArriven = spotArriven;
    if (destIdType === BehaveDestIdType.TEMP) request.dwTargetTmpId = destId;
    else request.dwBaseId = destId;
    if (destGridX && destGridY) {
      request.dwGridX = destGridX;
      request.dwGridY = destGridY;
    }
    this.changeBehave(request);
  }

  /** Whether the creature fights, or is about to. */
  behaveAttacking(): boolean {
    return [this._curBehave, this._behaveQueue[0]].some((cmd) => cmd?.type === BehaveType.ATTACK);
  }

  /** The present behaviour is over; the next tick takes the one that waits. */
  endBehave(): void {
    if (this._curBehave) this.cret.stopMove();
    this._curBehave = null;
  }

  /** None for an order that names what does not exist. */
  createBehave(request: BehaveRequest | null): BehaveCmd | null {
    if (!request) return null;
    const cmd = new BehaveCmd();
    cmd.type = request.dwType;
    cmd.destMap = request.dwMapId || this.mapId;
    cmd.spotArriven = request.spotArriven ?? false;
    const { plan } = behaviourOf(cmd.type);
    return !plan || plan(cmd, request, this.me) ? cmd : null;
  }

  protected get mapId(): number {
    return this.data.map?.dwBaseId ?? 0;
  }

  protected takeNext(): void {
    const next = this._curBehave ? undefined : this._behaveQueue.shift();
    if (next) this.begin(next);
  }

  protected isWaiting(test: (cmd: BehaveCmd) => boolean): boolean {
    return [this._curBehave, ...this._behaveQueue].some((cmd) => cmd !== null && test(cmd));
  }

  /** As the behaviours know it. */
  protected abstract get me(): AI;

  /** False for one that cannot begin; the present one goes on. */
  private begin(cmd: BehaveCmd): boolean {
    if (cmd === this._curBehave) return true;
    const { accept } = behaviourOf(cmd.type);
    if (accept && !accept(cmd, this.me)) return false;
    if (cmd.type === BehaveType.AUTO_HUNT) this._autoHuntCmd = cmd;
    this.cret.stopMove();
    this._curBehave = cmd;
    return true;
  }
}
