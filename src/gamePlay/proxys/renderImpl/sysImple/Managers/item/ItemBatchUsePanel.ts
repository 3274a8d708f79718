import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { ItemNotice } from '#src/gamePlay/proxys/logicImpl/itemNotice/ItemNotice';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { daojutips5UI } from '#src/gamePlay/ui/item/daojutips5UI';
import { CountChooser } from '../tips/CountChooser';
import { TipsBase } from '../tips/TipsBase';

/** The tip of a stack of which many can be used at once. */
export class ItemBatchUsePanel extends TipsBase<ItemRecord, daojutips5UI> {
  private chooser!: CountChooser;

  constructor() {
    super(daojutips5UI);
  }

  batchUse(item: ItemRecord): void {
    this.open(item);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnUse: this.use });
    const { inputCnt, sliderNum, btnReduce1, btnAdd1, btnReduce10, btnAdd10 } = this.view;
    const steps = { btnReduce: btnReduce1, btnAdd: btnAdd1 };
    const ends = { btnMin: btnReduce10, btnMax: btnAdd10 };
    const controls = { inputCnt, sliderNum, ...steps, ...ends };
    this.chooser = new CountChooser(controls, undefined, this.fit.bind(this));
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    const { typeName, useStr } = item.baseInfo!;
    const usable = useStr !== '0' && !!item.i64Id;
    view.boxItem.dataSource = item;
    view.labType.text = typeName;
    view.boxNum.visible = usable;
    view.btnUse.label = useStr;
    this.chooser.begin(item.dwCount!);
  }

  /** What is no number counts as one. */
  private fit(wish: number, total: number): number {
    const most = this._info.baseInfo!.maxCnt4Batch || total;
    return Math.min(Math.max(Math.min(wish || 1, most), 1), total);
  }

  /** Things that are opened need room for what is in them. */
  private use(): void {
    const { count } = this.chooser;
    const limited = !!this._info.baseInfo!.maxCnt4Batch;
    if (limited && MyLogicData.data.bag.leftGrid < count + 1) SendMsgTools.message('背包空间不足');
    else this.sendRpcNotice(ItemNotice.REQ_BATCH_USE, { i64ID: this._info.i64Id!, nCnt: count });
    this.closeMe();
  }
}
