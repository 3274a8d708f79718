import type { Label, List } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { PfApi } from '#src/pf/PfApi';
import { itemsOf } from '../item/itemsOf';
import { buyPack } from './buyPack';
import type { DailyPack } from './dailyOffer';

interface Controls {
  btnCharge: ScaleButton;
  listItem: List;
  desc: Label;
  name: Label;
  count: Label;
}

/** A pack of the day. */
export class ChoicenessBox extends Cell<DailyPack, Controls> {
  override built(): void {
    super.built();
    this.controls.btnCharge.on('click', this, () => buyPack(this.dataSource!));
  }

  protected override showRecord(pack: DailyPack): void {
    const { btnCharge, listItem, desc, name, count } = this.controls;
    const left = pack.limit - pack.count;
    listItem.array = itemsOf(pack.rwd);
    desc.text = pack.desc;
    name.text = pack.name;
    count.text = left > 0 ? `限购${left}次` : '';
    btnCharge.disabled = left <= 0;
    btnCharge.label = left > 0 ? PfApi.getMe().rmb2PFMoneyDesc(pack.nowPrice) : '已购买';
  }
}
