import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';
import type { OrderHero } from './OrderHero';
import { OrderSendPanel } from './OrderSendPanel';

interface Controls {
  boxHero: FlatCardGrid;
  imgMask: Sprite;
  select: Sprite;
  onWay: Sprite;
}

/** A hero who can be sent out; a tap chooses him, and another one does not. */
export class OrderSenderBox extends Cell<OrderHero, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord(hero: OrderHero): void {
    this.controls.boxHero.dataSource = hero.card;
    this.showMarks(hero);
  }

  private showMarks({ going, select }: OrderHero): void {
    const { controls } = this;
    controls.onWay.visible = going;
    controls.select.visible = select;
    controls.imgMask.visible = going || select;
  }

  private choose(): void {
    const { dataSource: hero } = this;
    if (!hero) return;
    if (hero.going) {
      SendMsgTools.message('该伙伴正在派送中');
      return;
    }
    const panel = OrderSendPanel.getMe();
    const changed = hero.select ? panel.delMember(hero.card) : panel.addMember(hero.card);
    if (changed) hero.select = !hero.select;
    this.showMarks(hero);
  }
}
