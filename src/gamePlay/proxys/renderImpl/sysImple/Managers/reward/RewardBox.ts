import type { Label, List, Picture, ProgressBar } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import type { RwdItem } from '../mail/RwdItem';
import { canTake, nextReward, type PassRow } from './PassRow';
import { RewardBuy } from './RewardBuy';
import { RewardCmd } from './RewardCmd';

interface Controls {
  btnGet: ScaleButton;
  /** The free reward, and those of the pass. */
  ctn: RwdItem;
  rwd: List;
  /** The part of the way that lies in this row. */
  imgPro: Picture;
  proVal: ProgressBar;
  labPro: Label;
  tip: Picture;
}

/** The edge of the bar's ground around the bar. */
const edge = 3;

/** A step of the season pass with its rewards. */
export class RewardBox extends Cell<PassRow, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.take);
  }

  protected override showRecord(step: PassRow): void {
    const { ctn, rwd, labPro, tip } = this.controls;
    const { row, hasFree, freeGot, rmbGot, pay } = step;
    ctn.visible = hasFree;
    ctn.dataSource = hasFree ? { ...ItemTool.splitAsItems(row.free)[0]!, hasGet: freeGot } : null;
    rwd.array = ItemTool.splitAsItems(row.rmb, '|', '_', null, { lock: !pay, hasGet: rmbGot });
    labPro.text = row.con;
    tip.visible = canTake(step);
    this.showButton(step);
    this.showWay(step);
  }

  private showButton(step: PassRow): void {
    const { btnGet } = this.controls;
    const next = nextReward(step);
    btnGet.disabled = !next;
    if (!next) btnGet.label = step.canGet ? '已领取' : '领取';
    else btnGet.label = next !== 'free' && step.hasFree ? '继续领取' : '领取';
  }

  /** The bar lies on its side; that of the first row begins in its middle, the last one ends there. */
  private showWay({ val, first, last }: PassRow): void {
    const { imgPro, proVal } = this.controls;
    const top = first ? this.height / 2 : 0;
    const length = (last ? this.height / 2 : this.height) - top;
    imgPro.y = top;
    imgPro.width = length;
    proVal.y = top + edge;
    proVal.width = length - 2 * edge;
    proVal.value = val;
  }

  private take(): void {
    const step = this.dataSource!;
    const { type, order } = step.row;
    if (canTake(step)) SysRef.sendRpcNotice(RewardCmd.REQ_RWD, { type, order });
    else if (nextReward(step)) RewardBuy.getMe().showMe(step);
  }
}
