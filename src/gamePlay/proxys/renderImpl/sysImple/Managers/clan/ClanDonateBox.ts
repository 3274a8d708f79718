import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { showPrice } from '../price/showPrice';
import { CoinType } from '../shop/CoinType';
import { ClanCmd } from './ClanCmd';
import type { Gift } from './Gift';
import { giftsLeft } from './giftsLeft';

interface Controls {
  bg: Picture;
  imgIcon: Picture;
  val: Label;
  contri: Label;
  exp: Label;
  btnCon: ScaleButton;
}

/** A way to donate. */
export class ClanDonateBox extends Cell<Gift, Controls> {
  override built(): void {
    super.built();
    this.controls.btnCon.on('click', this, this.donate);
  }

  protected override showRecord({ kind, price, contribution, funds }: Gift): void {
    const { bg, imgIcon, val, contri, exp, btnCon } = this.controls;
    bg.skin = ResLoader.getFullResUrl('uiAtlasClip', 'guild', `img_juanxian${kind}.png`);
    showPrice(price, val, imgIcon, { onlyNeeded: true });
    contri.text = `+${contribution}`;
    exp.text = `+${funds}`;
    btnCon.disabled = giftsLeft() <= 0;
  }

  private donate(): void {
    if (!this.dataSource) return;
    const { kind: nType, price } = this.dataSource;
    if (price.enough) SysRef.sendRpcNotice(ClanCmd.REQ_CLAN_GIVE_ITEM, { nType });
    else SendMsgTools.message(price.id === CoinType.GOLD ? '金币不足' : '元宝不足');
  }
}
