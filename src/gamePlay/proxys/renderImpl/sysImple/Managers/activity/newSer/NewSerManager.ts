import { kaifuzhuUI } from '#src/gamePlay/ui/activity/kaifuzhuUI';
import { BtnID } from '../../funEntrance/BtnID';
import { RDType } from '../../Others/RDType';
import { ActivityType } from '../ActivityType';
import { NewSerType } from '../NewSerType';
import { EventFrameManager } from '../shared/EventFrameManager';

/** The window of the events of a new server. */
export class NewSerManager extends EventFrameManager<kaifuzhuUI> {
  readonly MainID = [ActivityType.NEWSER];
  readonly ButtonID = BtnID.NEWSER;
  readonly RdType = RDType.NEWSER;
  protected readonly warnsOf = NewSerType.AFK_RWD;

  /** The page of the coins has not got its first dot yet. */
  private _firsrGoted = true;

  constructor() {
    super(kaifuzhuUI);
  }

  protected override updateSubActState(body: netData.stLeftRedDot): void {
    super.updateSubActState(body);
    const coins = this.stateOf(ActivityType.NEWSER, NewSerType.AFK_RWD);
    if (!this._firsrGoted || !coins) return;
    this._firsrGoted = false;
    coins.hasdot = true;
  }
}
