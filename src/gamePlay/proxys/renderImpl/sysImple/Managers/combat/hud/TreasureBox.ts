import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { zhandou3UI } from '#src/gamePlay/ui/combat/zhandou3UI';
import type { HuntEarnings } from '../stage/HuntEarnings';

const timeFormat = '[hour]:[mm]:[ss]';

/** Chests stand on a lit ground from the second one on. */
const firstLit = 1;

/** The chest that fills while the party hunts. */
export class TreasureBox {
  /** The chests with the seconds from which they show, rising. */
  private _treasureInfo: { t: number; resID: string }[] = [];

  private readonly _huntTimer = new TimerServer(TimerCountMode.COUNT_FORWARD, true, '');
  private view: zhandou3UI | null = null;

  constructor(private readonly earnings: HuntEarnings) {
    this._huntTimer.timerListener = (counted: number) => this.show(counted);
  }

  readSettings(): void {
    const cell = TplTable.getTbl(TplType.GAME_PLAY).getTplInfo(174)?.desc;
    // The names of the pictures contain the separator too.
    this._treasureInfo = (cell?.split('|') ?? []).map((pair) => {
      const end = pair.indexOf('_');
      return { t: Number(pair.slice(0, end)), resID: pair.slice(end + 1) };
    });
    this._treasureInfo.sort((a, b) => a.t - b.t);
  }

  /** The view shows a full box until the server has told how long the party hunts. */
  init(view: zhandou3UI): void {
    this.view = view;
    view.labHuntTime.text = TimerServer.formatByMiniSec(
      '[hour]:[mm]',
      this.earnings.maxHuntT,
      true,
    );
    view.progHuntT.value = 1;
  }

  /** Counts on from the milliseconds that the party has hunted. */
  start(hunted: number): void {
    this._huntTimer.startCount(hunted);
  }

  private show(counted: number): void {
    if (!this.view) return;
    const { labHuntTime, progHuntT, imgTipRwd, img_Shoe, imgBase } = this.view;
    const { maxHuntT } = this.earnings;
    const hunted = Math.min(counted, maxHuntT);
    const seconds = Math.floor(hunted / 1000);
    const stage = this._treasureInfo.findLastIndex(({ t }) => t <= seconds);
    labHuntTime.text = TimerServer.formatByMiniSec(timeFormat, hunted, true);
    progHuntT.value = hunted / maxHuntT;
    imgTipRwd.visible = seconds >= constantOf(3);
    img_Shoe.visible = stage >= 0;
    imgBase.visible = stage >= firstLit;
    if (stage >= 0) img_Shoe.resID = this._treasureInfo[stage]!.resID;
  }
}
