import type { Button, Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { DomainTypePanel } from './DomainTypePanel';
import type { DomainTypeInfo } from './DomainTypeTpl';

interface Controls {
  imgArea: Picture;
  labArea: Label;
  labLev: Label;
  labCP: Label;
  btnChoose: Button;
}

/** An area, and what it demands of those who are not ready for it. */
export class DomainTypeBox extends Cell<DomainTypeInfo, Controls> {
  override built(): void {
    super.built();
    this.controls.btnChoose.on('click', this, this.choose);
  }

  protected override showRecord({ name, res, reqLev, reqCP }: DomainTypeInfo): void {
    const { imgArea, labArea, labLev, labCP, btnChoose } = this.controls;
    const isReady = MyLogicData.getLevel() >= reqLev && MyLogicData.getCP() >= reqCP;
    imgArea.skin = ResLoader.getFullResUrl('uiClip', 'xunbao', res);
    labArea.text = name;
    labLev.text = isReady ? '' : `等级${reqLev}`;
    labCP.text = isReady ? '' : `战力${StrTools.getShortStr(reqCP)}`;
    btnChoose.disabled = !isReady;
  }

  private choose(): void {
    DomainTypePanel.getMe().choose(this.dataSource!.id);
  }
}
