import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { daojutips3UI } from '#src/gamePlay/ui/tips/daojutips3UI';
import { doors } from '../../doors';
import { openDoor } from '../../openManager';
import { SysRef } from '../../SysRef';
import { BagCmd } from '../bags/BagCmd';
import { ItemTool } from '../item/ItemTool';
import { ItemType } from '../item/ItemType';
import { MessageBox } from '../messageBox/MessageBox';
import { GetWayTip } from './GetWayTip';
import { OperableTip } from './OperableTip';
import { placeButtons } from './placeButtons';

/** A fragment of this job belongs to no one hero. */
const anyJob = -1;

/** The tip of a hero's fragments, of which the hero can be made. */
export class FragmentTips extends OperableTip<daojutips3UI> {
  constructor() {
    super(daojutips3UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnComp: () => this.combine(this._info),
      btnDetail: () => openDoor('showHero', this.hero),
      btnWay: () => GetWayTip.getMe().open(this._info),
      btnMelt: this.melt,
    });
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    view.boxItem.dataSource = item;
    view.labType.text = item.baseInfo!.typeName;
    view.btnDetail.visible = this.hero !== 0;
    view.btnMelt.visible = !!item.baseInfo!.canMelt;
    view.btnWay.visible = ItemTool.getAccessList(item).length > 0;
    view.btnComp.visible = this._canOper && !!item.fragTpl;
    view.boxUse1.width = placeButtons([view.btnMelt, view.btnComp], 1) - 200;
    view.boxBtn.visible = !!item.i64Id;
  }

  /** What an open quest asks for is not melted by mistake. */
  private melt(): void {
    const item = this._info;
    const showMelt = () => openDoor('showMelt', item);
    this.closeMe();
    if (SysRef.mainTaskManager?.asksForFragments) {
      MessageBox.showMsg('眼下的任务需要英雄碎片，确定要分解吗？', showMelt);
    } else showMelt();
  }

  /** The one hero that the fragments make, 0 when it is not sure which. */
  private get hero(): number {
    const { fragTpl } = this._info;
    const [first, ...more] = fragTpl?.products ?? [];
    const known = ItemType.isCardFragment(this._info) && fragTpl?.job !== anyJob;
    return known && first && more.length === 0 ? first.type : 0;
  }

  /** The player chooses how many heroes to make when the fragments allow several. */
  private combine({ dwBaseId, dwCount = 0, fragTpl }: ItemRecord): void {
    const most = Math.floor(dwCount / fragTpl!.reqNum);
    if (most > 1 && doors.chooseHeroCount) {
      doors.chooseHeroCount(most, dwBaseId);
      return;
    }
    this.sendRpcNotice(BagCmd.REQ_FRAG_COMP, { pieceid: dwBaseId, count: Math.min(most, 1) });
  }
}
