import type { Label, List, Picture, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { ItemTool } from '../../item/ItemTool';
import { GameAction } from '../../Others/GameAction';
import { canTake, type EventEntry, takeEntry } from '../shared/entries';

/** A reward for a hero's stars. */
export interface StarReward extends EventEntry {
  /** How often it was taken. */
  count: number;
}

interface Controls {
  desc: RichLabel;
  labPro: Label;
  rwd: List;
  go: ScaleButton;
  tip: Picture;
}

/** A reward for stars; until it is earned, its button leads to where heroes get them. */
export class UpStarBox extends Cell<StarReward, Controls> {
  override built(): void {
    super.built();
    this.controls.go.on('click', this, this.takeOrGo);
  }

  protected override showRecord(reward: StarReward): void {
    const { tpl, count, canGet, hasGet } = reward;
    const { desc, labPro, rwd, go, tip } = this.controls;
    desc.innerHTML = StrTools.formatHTML(tpl.desc);
    labPro.text = `${count}/${tpl.limitCnt}`;
    rwd.array = ItemTool.splitAsItems(tpl.rwd0, '|', ':');
    tip.visible = canTake(reward);
    go.disabled = hasGet;
    go.label = hasGet ? '已领取' : canGet ? '领取' : '前往';
    go.skin = ResLoader.getFullResUrl('uiACBase', canGet ? 'sbtn_red.png' : 'sbtn_blue.png');
  }

  private takeOrGo(): void {
    const { tpl, canGet, hasGet } = this.dataSource!;
    if (hasGet) return;
    if (canGet) takeEntry(tpl);
    else GameAction.doAction(tpl.param3);
  }
}
