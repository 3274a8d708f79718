import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { yuanlishuijing3UI } from '#src/gamePlay/ui/crystal/yuanlishuijing3UI';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import { showPrice } from '../price/showPrice';
import { CountChooser } from '../tips/CountChooser';
import { LevCrystalCmd } from './LevCrystalCmd';

/** Lets the player choose how many pills are to be made. */
export class LCStuffMakePanel extends ManagerBase<yuanlishuijing3UI> {
  private chooser!: CountChooser;

  constructor() {
    super(yuanlishuijing3UI, 'yuanlishuijing.json');
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    view.boxStuff.dataSource = itemOf(constantOf(260));
    this.chooser = new CountChooser(view, (count) => {
      view.labMaxNum.text = `提炼数量：${count}/${this.most}`;
      showPrice(this.price.times(count), view.labCostExp, view.imgCostExp);
    });
    this.onClick({ btnMake: this.make });
  }

  /** Begins with as many as the player can pay. */
  override afterOpen(): void {
    this.chooser.begin(this.most, Math.max(1, this.price.affordable));
  }

  private get most(): number {
    return SysRef.lcStuffManager.tpl?.stuffNum ?? 0;
  }

  private get price() {
    return SysRef.lcStuffManager.price;
  }

  private make(): void {
    const { count: nNum } = this.chooser;
    if (!this.isOpen || nNum === 0) return;
    if (!this.price.times(nNum).enough) {
      SendMsgTools.message('炼制所需经验不足');
      return;
    }
    this.sendRpcNotice(LevCrystalCmd.REQ_MAKE_STUFF, { nNum });
    this.closeMe();
  }
}
