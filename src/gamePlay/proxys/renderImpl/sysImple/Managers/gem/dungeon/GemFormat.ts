import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../../SysRef';
import { LineUpWindow } from '../../card/shared/LineUpWindow';
import { meetsCondition } from './meetsCondition';

/** The line-up for a stage of the gem dungeon, with the stage's first condition. */
export class GemFormat extends LineUpWindow {
  /** The function runs when the line-up has been saved. */
  openID(type: number, callBack: () => void): void {
    this.openFor(type, callBack);
  }

  override initPanel(): void {
    super.initPanel();
    this.place({ free: true, friend: SysRef.gemInsManager });
  }

  protected override showTeam(): void {
    super.showTeam();
    this.judgeCon();
  }

  /** Green while the team meets the condition. */
  private judgeCon(): void {
    const stage = SysRef.gemInsManager.data;
    if (!stage) return;
    const { con1: kind, con1Type: type, con1Parm: count, showCon1 } = stage;
    const met = meetsCondition(this.lineUp.cards, { kind, type, count });
    this.view.imgDesc.visible = true;
    this.view.labDesc.text = showCon1;
    this.view.labDesc.color = met ? textColor.goodBright : textColor.badBright;
  }
}
