import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { PK21UI } from '#src/gamePlay/ui/combat/PK21UI';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { TipsBase } from '../../tips/TipsBase';

/** Who meets whom: names and portraits, the own first. */
interface MatchInfo {
  name1: string;
  head1: number;
  name2: string;
  head2: number;
  /** Seconds until the battle starts. */
  sec: number;
  /** Starts it. */
  cb: () => void;
}

/** Announces a battle between two players; it starts when this closes. */
export class MatchTip extends TipsBase<MatchInfo, PK21UI> {
  private readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, false, '[ss]秒后进入战斗');

  constructor() {
    super(PK21UI, 'zhandou.json', false);
  }

  override initPanel(): void {
    this.place({ free: true });
    this._timer.timerListener = (left: number, text) => this.tick(left, text);
  }

  override renderInfo(): void {
    const { labMyName, imgMyHead, labRivalName, imgRivalHead } = this.view;
    const { name1, head1, name2, head2, sec } = this._info;
    // Whoever has chosen no portrait gets that of the player's own sex.
    const sex = ModelRoot.data.mainRole.feature?.Feature.sex;
    labMyName.text = name1;
    imgMyHead.resID = FeatureTool.getIcon(head1, sex);
    labRivalName.text = name2;
    imgRivalHead.resID = FeatureTool.getIcon(head2, sex);
    this._timer.startCount(sec * 1000);
  }

  override afterClose(): void {
    this._timer.stopCount();
    this._info.cb();
  }

  private tick(left: number, text: string): void {
    this.view.labTime.text = text;
    if (left === 0) this.closeMe();
  }
}
