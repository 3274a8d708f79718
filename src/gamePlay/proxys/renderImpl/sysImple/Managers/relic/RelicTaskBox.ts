import type { Label, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { SysRef } from '../../SysRef';
import { ItemIconCell } from '../item/ItemIconCell';
import { ItemTool } from '../item/ItemTool';
import { GameAction } from '../Others/GameAction';
import { isClaimable, type WakingTask, wakingTask } from './wakingTasks';

interface Controls {
  name: Label;
  /** Holds the reward. */
  ctn: Sprite;
  done: ScaleButton;
  action: ScaleButton;
  /** Marks a task whose reward the player has. */
  acted: Sprite;
}

/** A task that wakes a relic: what is to do, its reward, and the way to it. */
export class RelicTaskBox<T extends WakingTask = WakingTask> extends ItemIconCell<T, Controls> {
  static genCellData(taskID: number): WakingTask {
    return wakingTask(taskID);
  }

  override built(): void {
    super.built();
    const { done, action } = this.controls;
    done.on('click', this, () => this.claim(this.dataSource!));
    action.on('click', this, () => GameAction.doAction(this.dataSource!.tpl.gameactionID));
  }

  /** Asks the server for what the task brings. */
  protected claim({ order }: T): void {
    const { relicManager } = SysRef;
    relicManager.reqAct(relicManager.Acting!.index, order);
  }

  protected override showRecord(task: T): void {
    const { name, ctn, done, action, acted } = this.controls;
    const { tpl, data } = task;
    const needed = tpl.cnt4Cpl;
    this.showIcon(ctn, ItemTool.splitAsItem(tpl.rwd));
    done.visible = isClaimable(task);
    acted.visible = data.nLog !== 0;
    action.visible = !done.visible && !acted.visible;
    name.text = `${tpl.name}(${Math.min(data.nVal, needed)} / ${needed})`;
  }
}
