import type { Label, List, Picture, ProgressBar, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { itemsOf } from '../item/itemsOf';
import { QualityType } from '../item/QualityType';
import { energyOf } from './energyOf';
import { type OrderEntry, speedUpPrice, stages } from './OrderEntry';
import { OrderSendPanel } from './OrderSendPanel';

interface Controls {
  ordername: Label;
  listItem: List;
  /** The ground in the colour of the quality. */
  imgQuality: Picture;
  labCost: Label;
  btnGet: ScaleButton;
  btnFinish: ScaleButton;
  btnOnWay: ScaleButton;
  /** Ingots that have the meal arrive at once. */
  cost: Label;
  barTime: ProgressBar;
  imgBar: Picture;
  labTime: Label;
  /** Rides along the bar. */
  imgBike: Picture;
  finish: Sprite;
}

/** An order: to be taken, on its way, or delivered. */
export class OrderBox extends Cell<OrderEntry, Controls> {
  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[hour]:[mm]:[ss]');

  override built(): void {
    super.built();
    const { btnGet, btnFinish, btnOnWay } = this.controls;
    this.timer.timerListener = () => this.loop();
    btnGet.on('click', this, () => OrderSendPanel.getMe().open(this.dataSource!));
    btnFinish.on('click', this, () => SysRef.orderManager.collect(this.dataSource!));
    btnOnWay.on('click', this, () => SysRef.orderManager.speedUp(this.dataSource!));
  }

  protected override showRecord({ tpl, order }: OrderEntry): void {
    const { ordername, listItem, imgQuality, labCost, btnGet, btnFinish } = this.controls;
    const { rest } = this;
    ordername.text = tpl.name;
    ordername.color = QualityType.getColor(tpl.quality);
    listItem.array = itemsOf(tpl.rwds);
    const ground = `tx_di${tpl.quality || ''}.png`;
    imgQuality.skin = ResLoader.getFullResUrl('uiAtlasClip', 'Takeawayfood', ground);
    labCost.text = `精力 ${energyOf(tpl)}`;
    labCost.visible = btnGet.visible = order === stages.notTaken;
    btnFinish.visible = order === stages.finished || (order === stages.onTheWay && rest <= 0);
    this.timer.stopCount();
    if (rest > 0) this.timer.startCount(1000 * rest);
    this.showWay();
  }

  /** Seconds until the meal arrives. */
  private get rest(): number {
    return this.dataSource!.data.nSec - MyLogicData.data.serverNow;
  }

  private loop(): void {
    if (this.rest > 0) {
      this.showWay();
      return;
    }
    this.timer.stopCount();
    SysRef.orderManager.renderList();
  }

  private showWay(): void {
    const { btnGet, btnOnWay, cost, barTime, imgBar, labTime, imgBike, finish } = this.controls;
    const { rest } = this;
    const { time } = this.dataSource!.tpl;
    const rides = rest > 0;
    const taken = !btnGet.visible;
    barTime.visible = imgBar.visible = labTime.visible = taken;
    barTime.value = rides ? Math.max(0, (time - rest) / time) : 1;
    labTime.text = rides
      ? TimerServer.formatByMiniSec('[hour]:[mm]:[ss]', 1000 * rest, true)
      : '100%';
    imgBike.visible = btnOnWay.visible = rides;
    imgBike.x = barTime.x + barTime.width * barTime.value;
    cost.text = speedUpPrice(rest);
    finish.visible = taken && !rides;
  }
}
