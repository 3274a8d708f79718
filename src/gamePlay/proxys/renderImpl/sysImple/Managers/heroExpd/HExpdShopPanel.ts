import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yuanzheng5UI } from '#src/gamePlay/ui/heroExpd/yuanzheng5UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { untouched } from './ExpeditionMap';
import { HeroExpdCmd } from './HeroExpdCmd';

/** Where the shop is left: under the first goods, beside the way in. */
const aside = -209;

type Goods = netData.stReturnExpeditionGoods;

/** The shop of a stage. Only who has entered it can buy, and goes on when leaving it. */
export class HExpdShopPanel extends ManagerBase<yuanzheng5UI> {
  private goods!: Goods;

  /** What the button offers is to go on. The map may know better before the shop is drawn anew. */
  private offersToLeave = false;

  constructor() {
    super(yuanzheng5UI, 'yuanzheng.json');
  }

  checkShowGoods(goods: Goods): void {
    this.goods = goods;
    if (goods.goods.every(({ bBuy }) => bBuy)) this.closeMe();
    else this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnOper: this.enterOrLeave });
  }

  override afterOpen(): void {
    this.render();
  }

  private render(): void {
    const { view, isEntered } = this;
    const { subID, pos, goods } = this.goods;
    const open = SysRef.heroExpdManager.canMove(subID, pos);
    const table = TplTable.getTbl(TplType.MYTH_SHOP);
    this.offersToLeave = isEntered;
    view.btnOper.visible = open;
    view.btnOper.label = isEntered ? '放 弃' : '前 往';
    // Whoever taps on does not leave what he has come for.
    view.btnOper.centerX = isEntered ? aside : 0;
    view.labHint.text = isEntered ? '放弃后离开商店，继续前行' : '前往商店后方可购买';
    view.listGoods.array = goods.flatMap((offer) => {
      const tpl = table.getTplInfo(offer.nIndex);
      return tpl ? { offer, tpl, open: open && isEntered } : [];
    });
  }

  private get isEntered(): boolean {
    const { subID, pos } = this.goods;
    return (SysRef.heroExpdManager.map?.stageAt(subID, pos)?.nState ?? untouched) !== untouched;
  }

  private enterOrLeave(): void {
    const { subID, pos } = this.goods;
    if (this.offersToLeave) {
      this.sendRpcNotice(HeroExpdCmd.REQ_BUY_ITEM, { goodsID: 0, giveup: true });
      this.closeMe();
    } else {
      SysRef.heroExpdManager.sendMove2(subID, pos);
      this.sendRpcNotice(HeroExpdCmd.REQ_SHOP_ITEMS, { subID, pos, goods: [] });
    }
  }
}
