import { type Label, type Picture, type PointerInfo, timer, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { DailyTaskCmd } from './DailyTaskCmd';
import type { RwdBoxEntry } from './GoalPeriod';
import { waits } from './TaskEntry';

interface Controls {
  btnRwd: Picture;
  imgTipRwd: Picture;
  /** The points that open the box. */
  labCnt: Label;
}

const rest = { y: 110, height: 90 };
const stretched = { height: 92 };
const risen = { y: 100, height: 100 };
const stepTime = 200;
const hopEvery = 1000;

/** A box over the bar of points; it hops while it waits to be opened. */
export class TaskRwdBox extends Cell<RwdBoxEntry, Controls> {
  override built(): void {
    super.built();
    this.controls.btnRwd.on('click', this, this.openOrPreview);
    this.on('undisplay', this, this.stand);
  }

  protected override showRecord(entry: RwdBoxEntry): void {
    const { btnRwd, imgTipRwd, labCnt } = this.controls;
    btnRwd.skin = ResLoader.getFullResUrl('uiACBase', entry.got ? 'img_box1.png' : 'img_box.png');
    imgTipRwd.visible = waits(entry);
    labCnt.text = entry.row.liveless;
    btnRwd.disabled = false;
    this.stand();
    if (waits(entry)) timer.loop(hopEvery, this, this.hop);
  }

  private stand(): void {
    const { btnRwd } = this.controls;
    timer.clear(this, this.hop);
    tweener.clearAll(btnRwd);
    Object.assign(btnRwd, rest);
  }

  private hop(): void {
    const { btnRwd } = this.controls;
    const land = () => tweener.to(btnRwd, rest, stepTime);
    const rise = () => tweener.to(btnRwd, risen, stepTime, { end: land });
    tweener.to(btnRwd, stretched, stepTime, { end: rise });
  }

  private openOrPreview(info: PointerInfo): void {
    // A tap on anything else hides the preview.
    info.stop();
    const entry = this.dataSource!;
    const { type } = entry.row;
    if (entry.got) SendMsgTools.message('已领取过该奖励');
    else if (entry.canGet) {
      // Until the server has answered.
      this.controls.btnRwd.disabled = true;
      SysRef.sendRpcNotice(DailyTaskCmd.REQ_GET_LIVELESS, { tasktype: type });
    } else SysRef.dailyTaskManager.renderSelectBox(this);
  }
}
