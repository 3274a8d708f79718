/*
 * Shows one option of the gold exchange and asks the server to use it. GoldManager computes the
 * option and hands it over as the data source. A click does not lower the number of uses here; new
 * figures arrive once GoldManager has heard MSG_GOLD_INFO and rebuilt its options.
 */
import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { GoldCmd } from './GoldCmd';
import { type GoldOption, priceOf } from './GoldOption';

interface Controls {
  labCount: Label;
  labLeftCnt: Label;
  btnGet: ScaleButton;
  /** A free option has none. */
  labPrice?: Label;
}

/** An option of the gold exchange with its button. */
export class GoldBox extends Cell<GoldOption, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.exchange);
  }

  protected override showRecord(option: GoldOption): void {
    const { labCount, labLeftCnt, btnGet, labPrice } = this.controls;
    const { gold, time } = option;
    labLeftCnt.text = `剩余${time}次`;
    labLeftCnt.color = time > 0 ? textColor.good : textColor.badLight;
    labCount.text = StrTools.getCurrencyStr(SysRef.othersManager.getInte(gold));
    if (labPrice) labPrice.text = priceOf(option);
    // With no uses left priceOf still gives the last price, so the button has to show that the
    // option is used up.
    btnGet.disabled = time === 0;
  }

  private exchange(): void {
    // The server knows an option by the type of its row, not by the place of the box.
    SysRef.sendRpcNotice(GoldCmd.REQ_GET_GOLD, { index: this.dataSource!.row.type });
  }
}
