import type { Box, Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { RivalPartnerPanel } from './RivalPartnerPanel';
import type { Rival } from './rivals';
import { nobody } from './robots';

interface Controls {
  /** Where the figure stands. */
  boxModel: Box;
  labRank: Label;
  labName: Label;
  labCP: Label;
  imgBG: Picture;
  imgBG1: Picture;
  /** Says that he can be challenged. */
  imgCha: Picture;
}

/** A rival on the ladder; the place may be free. */
export class RivalInfoBox extends Cell<Rival, Controls> {
  private figure!: HeroFigure;

  override built(): void {
    super.built();
    this.figure = new HeroFigure(this.controls.boxModel);
    this.on('click', this, this.lookAt);
  }

  protected override showRecord({ name, power, entry, model }: Rival): void {
    this.showGround(true);
    const { labRank, labName, labCP } = this.controls;
    labName.text = name;
    labCP.text = `战斗力: ${StrTools.getShortStr(power)}`;
    labRank.text = `第${entry.rank + 1}名`;
    this.figure.show(model);
  }

  protected override showNothing(): void {
    this.showGround(false);
    const { labRank, labName, labCP } = this.controls;
    labName.text = nobody;
    labCP.text = labRank.text = '';
    this.figure.show(null);
  }

  private showGround(visible: boolean): void {
    const { imgBG, imgBG1, imgCha } = this.controls;
    for (const image of [imgBG, imgBG1, imgCha]) image.visible = visible;
  }

  private lookAt(): void {
    if (this.dataSource) RivalPartnerPanel.getMe().open(this.dataSource);
  }
}
