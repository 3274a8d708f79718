import type { Sprite } from '#engine';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { daojutipsUI } from '#src/gamePlay/ui/tips/daojutipsUI';
import { openDoor } from '../../openManager';
import { CardCmd } from '../card/cmd/CardCmd';
import { ItemOper } from '../item/ItemOper';
import { ItemTool } from '../item/ItemTool';
import { ItemType } from '../item/ItemType';
import { GameAction } from '../Others/GameAction';
import { momentText } from '../Others/momentText';
import { GetWayTip } from './GetWayTip';
import { OperableTip } from './OperableTip';
import { placeButtons } from './placeButtons';
import { RandomBoxTip } from './RandomBoxTip';
import { SelectBoxTip } from './SelectBoxTip';

/** Seconds up to which the time left is told in hours alone. */
const day = 86_400;

/** The plain tip of an item, with what the player can do with it. */
export class ItemTips extends OperableTip<daojutipsUI> {
  constructor() {
    super(daojutipsUI);
  }

  static getIns(): ItemTips {
    return ItemTips.getMe();
  }

  /** There is nothing to tell about an item that the tables lack. */
  override openTips(info: ItemRecord, attachObj?: Sprite | null, canOper?: boolean): void {
    if (info.baseInfo) super.openTips(info, attachObj, canOper);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnGetWay: () => GetWayTip.getMe().openID(this._info.dwBaseId),
      btnUse: this.useUp,
      btnMelt: this.melt,
    });
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    const { typeName, expireTime } = item.baseInfo!;
    view.boxItem.dataSource = item;
    view.labType.text = typeName;
    view.imgLimit.visible = expireTime > 0;
    this.showButtons();
    this.showTimes();
  }

  private useUp(): void {
    this.use(this._info);
    this.closeMe();
  }

  private melt(): void {
    openDoor('showMelt', this._info);
    this.closeMe();
  }

  private showButtons(): void {
    const { boxUse, boxUse1, btnUse, btnMelt } = this.view;
    const { useStr, canMelt } = this._info.baseInfo!;
    const usable = useStr !== '0';
    boxUse.visible = this._canOper && !!this._info.i64Id && (usable || !!canMelt);
    btnUse.label = useStr;
    btnUse.visible = usable;
    btnUse.disabled = ItemTool.expired(this._info);
    btnMelt.visible = !!canMelt;
    boxUse1.width = placeButtons([btnMelt, btnUse], 36) - 170;
  }

  private showTimes(): void {
    const { labT, labTime, labT2, labTime2 } = this.view;
    const { i64Id, endtime = 0, baseInfo } = this._info;
    const { expireTime } = baseInfo!;
    labT.visible = !!i64Id && !!expireTime;
    labT2.visible = labT.visible && endtime !== 0;
    const format = expireTime > day ? '[day]天[h]小时' : '[hour]小时';
    const rest = Math.max(0, ItemTool.getRestExpireT(this._info));
    labTime.text = TimerServer.formatByMiniSec(format, rest, true);
    labTime2.text = momentText(endtime);
  }

  private use(item: ItemRecord): void {
    const { gameActionId, fashion, type } = item.baseInfo!;
    if (gameActionId) GameAction.doAction(gameActionId);
    else if (fashion) this.sendRpcNotice(CardCmd.REQ_ACT_FASHION, { itemid: item.i64Id! });
    else if (type === ItemType.SELECT_BOX) SelectBoxTip.getMe().open(item);
    else if (type === ItemType.RANDOM_BOX) RandomBoxTip.getMe().open(item);
    else ItemOper.useItem(item);
  }
}
