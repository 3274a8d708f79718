import type { Label, List, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ItemTool } from '../../item/ItemTool';
import { ReChargeData } from '../../recharge/shared/ReChargeData';
import { canTake, type EventEntry, takeEntry } from '../shared/entries';

/** An amount to recharge, with what the player has recharged; both in ingots. */
export interface RechargeStep extends EventEntry {
  rmb: number;
}

interface Controls {
  btnGet: ScaleButton;
  tip: Picture;
  desc: Label;
  pro: Label;
  listItem: List;
}

const gap = 5;

/** A reward for an amount that is recharged. */
export class SuperChargeBox extends Cell<RechargeStep, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.take);
  }

  protected override showRecord({ tpl, rmb, hasGet, ...state }: RechargeStep): void {
    const { btnGet, tip, desc, pro, listItem } = this.controls;
    const ready = canTake({ hasGet, ...state });
    btnGet.disabled = !ready;
    btnGet.label = hasGet ? '已领取' : '领取';
    tip.visible = ready;
    desc.text = tpl.desc;
    const { YB_RATE } = ReChargeData;
    pro.text = `${rmb / YB_RATE}/${tpl.param1 / YB_RATE}`;
    pro.color = rmb >= tpl.param1 ? textColor.goodLight : textColor.badLight;
    pro.x = desc.x + desc.width + gap;
    listItem.array = ItemTool.splitAsItems(tpl.rwd0);
  }

  private take(): void {
    const { tpl, ...state } = this.dataSource!;
    if (canTake(state)) takeEntry(tpl);
  }
}
