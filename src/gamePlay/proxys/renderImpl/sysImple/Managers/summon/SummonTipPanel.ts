import { zhaohuantishiUI } from '#src/gamePlay/ui/summon/zhaohuantishiUI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { Price } from '../price/Price';
import { countTypeOf, type SummonAgainInfo, ten } from './shared/SummonAgainInfo';

/** Asks whether the player pays with money, because the tokens are too few. */
export class SummonTipPanel extends ManagerBase<zhaohuantishiUI> {
  private info!: SummonAgainInfo;

  constructor() {
    super(zhaohuantishiUI, 'zhaohuan.json');
  }

  showPanel(info: SummonAgainInfo): void {
    this.info = info;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSure: this.agree, btnCancel: this.closeMe });
  }

  override afterOpen(): void {
    const { id = 0, srcType = 0, price = 0 } = this.info;
    const count = countTypeOf(this.info) === ten ? 10 : 1;
    this.view.labShort.text = `${Price.item(id, 1).name}不足，是否花费`;
    this.view.imgCoin.resID = Price.coin(srcType, price).icon;
    this.view.labPrice.text = `${price}召唤${count}次`;
  }

  private agree(): void {
    SysRef.summonManager?.ask(this.info.type, countTypeOf(this.info));
    this.closeMe();
  }
}
