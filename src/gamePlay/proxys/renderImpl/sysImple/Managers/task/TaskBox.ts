import type { Label, List, Picture, ProgressBar, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { GameAction } from '../Others/GameAction';
import { DailyTaskCmd } from './DailyTaskCmd';
import { type TaskEntry, waits } from './TaskEntry';

interface Controls {
  listRwd: List;
  /** Name and progress, which follow the rewards. */
  boxText: Sprite;
  labDesc: Label;
  labProgress: Label;
  proTask: ProgressBar;
  btnGet: ScaleButton;
  imgTip: Picture;
  imgGet: Picture;
}

const cellWidth = 106;
const gap = 15;

/** A goal or an achievement: its rewards, its progress, and the way to it or to them. */
export class TaskBox extends Cell<TaskEntry, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.getOrGo);
  }

  protected override showRecord(entry: TaskEntry): void {
    const { labDesc, labProgress, proTask, btnGet, imgTip, imgGet } = this.controls;
    const { row, progress, canGet, got } = entry;
    this.showRewards(row.rwd);
    labDesc.text = row.name;
    labProgress.text = `${Math.min(progress, row.cnt4Cpl)}/${row.cnt4Cpl}`;
    proTask.value = progress / row.cnt4Cpl;
    imgGet.visible = got;
    btnGet.visible = !got;
    btnGet.disabled = false;
    btnGet.label = canGet ? '领 取' : '前 往';
    btnGet.skin = ResLoader.getFullResUrl('uiACBase', canGet ? 'sbtn_red.png' : 'sbtn_blue.png');
    imgTip.visible = waits(entry);
  }

  private showRewards(text: string): void {
    const { listRwd, boxText } = this.controls;
    const rewards = ItemTool.splitAsItems(text);
    listRwd.width = rewards.length * (cellWidth + listRwd.spaceX) - listRwd.spaceX;
    listRwd.array = rewards;
    boxText.x = listRwd.x + listRwd.width + gap;
  }

  private getOrGo(): void {
    const entry = this.dataSource!;
    const { index, gameactionID } = entry.row;
    if (!waits(entry)) {
      GameAction.doAction(gameactionID);
      return;
    }
    // Until the server has answered.
    this.controls.btnGet.disabled = true;
    if (entry.kind === 'goal') SysRef.sendRpcNotice(DailyTaskCmd.REQ_CPL_TASK, { theindex: index });
    else SysRef.sendRpcNotice(DailyTaskCmd.REQ_CPL_ACH, { nIndex: index });
  }
}
