import type { Label, List, Picture, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { managerList } from '../../../managerList';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { type EventEntry, takeEntry } from '../shared/entries';

/** Something to do a number of times during an event. */
export interface EventTask extends EventEntry {
  /** Where the player does it. */
  screen: keyof typeof managerList;
  /** How often the player has done it. */
  count: number;
}

interface Controls {
  btnGet: ScaleButton;
  desc: RichLabel;
  labPro: Label;
  listItem: List;
  imgTips: Picture;
}

/** A task of an event; until it is done, its button leads to where it is done. */
export class PointGoldBox extends Cell<EventTask, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.takeOrGo);
  }

  protected override showRecord({ tpl, count, canGet, hasGet }: EventTask): void {
    const { btnGet, desc, labPro, listItem, imgTips } = this.controls;
    const done = count >= tpl.param1;
    desc.innerHTML = StrTools.formatHTML(tpl.desc);
    labPro.text = `${Math.min(count, tpl.param1)}/${tpl.param1}`;
    listItem.array = ItemTool.splitAsItems(tpl.rwd0, '|', ':');
    imgTips.visible = done && canGet;
    btnGet.disabled = done && (hasGet || !canGet);
    btnGet.label = !done ? '前往' : hasGet ? '已领取' : '领取';
    btnGet.skin = ResLoader.getFullResUrl('uiACBase', done ? 'sbtn_red.png' : 'sbtn_blue.png');
  }

  private takeOrGo(): void {
    const { tpl, screen, count } = this.dataSource!;
    if (count >= tpl.param1) takeEntry(tpl);
    else openManager(SysRef[screen]);
  }
}
