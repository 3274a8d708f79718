import type { Label, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { BuffPanel } from './BuffPanel';

interface Controls {
  btnChoose: ScaleButton;
  imgBuff: IconApe;
  labName: Label;
  htmlDesc: RichLabel;
}

/** A buff that the endless trial offers: a status with its level. */
export class EndlessBuffBox extends Cell<netData.stBaseItemInfo, Controls> {
  override built(): void {
    super.built();
    this.controls.btnChoose.on('click', this, () => {
      BuffPanel.getMe().chooseBuff(this.dataSource!.itemid);
    });
  }

  protected override showRecord({ itemid, itemcount }: netData.stBaseItemInfo): void {
    const { imgBuff, labName, htmlDesc } = this.controls;
    const row = TplTable.getTbl(TplType.STATUS).findTplInfo(itemid)?.[itemcount];
    if (!row) alertDevelopers(`未找到对应buff,id->${itemid}`, 'EndlessBuffBox');
    labName.text = row?.name ?? '';
    imgBuff.resID = row?.bigIcon;
    htmlDesc.innerHTML = row ? StrTools.formatHTML(row.desc, textColor.onPaper, 20) : '';
  }
}
