import { type Box, type CheckBox, drag, type Label, type List, type PointerInfo } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { FlatCardGrid } from '../runtime/FlatCardGrid';
import { CardFormatType } from './CardFormatType';
import { MultiFmtSumPanel, type TeamRow } from './MultiFmtSumPanel';

interface Controls {
  boxDrag: Box;
  btnIndex: Label;
  fmt: List<FlatCardGrid>;
  cp: Label;
  labRelicName: Label;
  hide: CheckBox;
}

/** One of three teams; dragged onto another it changes places with that one. */
export class CardFormatCell extends Cell<TeamRow, Controls> {
  override built(): void {
    super.built();
    const { boxDrag, labRelicName, hide } = this.controls;
    boxDrag.on('down', this, this.lift).on('dragEnd', this, this.drop);
    labRelicName.on('click', this, this.chooseRelic);
    // The team stays when its mark is pressed.
    hide.on('down', this, (press: PointerInfo) => press.stop()).on('click', this, this.changeHide);
  }

  protected override showRecord({ teamIndex, cards, relic, type, man }: TeamRow): void {
    const { btnIndex, fmt, cp, labRelicName, hide } = this.controls;
    btnIndex.text = teamIndex;
    fmt.array = [...cards];
    cp.text = StrTools.getShortStr(cards.reduce((sum, { Cp }) => sum + Cp, 0));
    labRelicName.text = TplTable.getTbl(TplType.RELIC).findTplInfo(relic)?.name ?? '无神器';
    hide.visible = CardFormatType.needHide(type);
    hide.selected = man.isHide(type);
  }

  private lift(): void {
    this.zOrder = 1;
    drag.start(this.controls.boxDrag);
  }

  /** The middle of the row decides on which other one it lies. */
  private drop(): void {
    const { boxDrag } = this.controls;
    const { y } = boxDrag;
    boxDrag.pos(0, 0);
    this.zOrder = 0;
    if (this.stage) MultiFmtSumPanel.getMe().checkExchange(this, y + this.height / 2);
  }

  private chooseRelic(): void {
    const { man, type } = this.dataSource!;
    man.openRelicPanel(type);
  }

  private changeHide(): void {
    const { man, type } = this.dataSource!;
    man.setHide(type, this.controls.hide.selected);
  }
}
