import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { boxtipsUI } from '#src/gamePlay/ui/tips/boxtipsUI';
import { doors } from '../../doors';
import { itemOf } from '../item/itemOf';
import { followOwned } from '../price/followOwned';
import { Price } from '../price/Price';
import { SummonCmd } from '../summon/SummonCmd';
import type { SummonInfo } from '../summon/SummonTpl';
import { CountChooser } from './CountChooser';
import { RandomBoxRwdTip } from './RandomBoxRwdTip';
import { TipsBase } from './TipsBase';

/** Opens as many boxes as the player says; some of them take keys. */
export class RandomBoxTip extends TipsBase<ItemRecord, boxtipsUI> {
  private row: SummonInfo | null = null;

  /** What one box takes, if anything. */
  private key: Price | null = null;

  /** As many can be opened now. */
  private most = 0;
  private chooser!: CountChooser;

  constructor() {
    super(boxtipsUI);
  }

  override initPanel(): void {
    const { sliderVal: sliderNum, btnRec: btnReduce, btnAdd, labNum } = this.view;
    this.place({ free: true });
    this.onClick({
      btnRwd: () => this.row && RandomBoxRwdTip.getMe().open(this.row),
      btnDone: this.openBoxes,
      icon1: () => doors.showPlainItemTip?.(itemOf(this._info.dwBaseId)),
      icon2: () => this.key?.explain(),
    });
    this.chooser = new CountChooser(
      { sliderNum, btnReduce, btnAdd },
      (count) => {
        labNum.text = `开启数量:${count}`;
      },
      (wish, most) => (wish >= 0 && wish <= most ? wish : null),
    );
    followOwned(this.view.labNumKey, () => this.showOwned());
  }

  override renderInfo(): void {
    const { view, _info: box } = this;
    const [row] = TplTable.getTbl(TplType.SUMMON).getTplUnits({ boxID: box.dwBaseId });
    const key = Price.itemIn(row?.itemCost ?? '');
    this.row = row ?? null;
    this.key = key;
    view.boxItem.dataSource = box;
    view.icon1.resID = iconFile(box.baseInfo);
    view.icon2.resID = key?.icon;
    view.icon2.visible = key !== null;
    this.most = -1;
    this.showOwned();
  }

  /** The player's choice stays until he owns more or fewer. */
  private showOwned(): void {
    const { view, row, key, _info: box } = this;
    if (!box) return;
    const held = MyLogicData.data.bag.getItemCountByBaseId(box.dwBaseId);
    // A box that is not told to open with others opens alone.
    const together = row ? row.maxUse || 1 : 0;
    const most = Math.min(together, held, key?.affordable ?? held);
    view.labNumBox.text = held;
    view.labNumKey.text = key?.balance;
    if (most === this.most) return;
    this.most = most;
    this.chooser.begin(most, most);
  }

  get Num(): number {
    return this.chooser.count;
  }

  private openBoxes(): void {
    const { row, key, Num: counttype } = this;
    if (key && !key.enough) {
      SendMsgTools.message(`${key.name}不足`);
      key.getMore();
    } else if (!row || counttype === 0) {
      SendMsgTools.message('请选择使用数量');
    } else {
      this.sendRpcNotice(SummonCmd.REQ_SUM, { choukatype: row.type, counttype });
      this.closeMe();
    }
  }
}
