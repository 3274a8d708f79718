import type { Box, Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../../SysRef';
import { HeroFigure } from '../../../card/cardBase/HeroFigure';
import { FeatureTool } from '../../../feature/shared/FeatureTool';
import { askRing } from '../askRing';
import { CSArenaCmd } from '../CSArenaCmd';

interface Controls {
  name: Label;
  model: Box;
  num: Label;
  chlg: ScaleButton;
}

/** One of the three best; a robot leaves the place free. */
export class ThumbBox extends Cell<netData.pbLeiTaiRankSingleInfo, Controls> {
  private figure!: HeroFigure;

  override built(): void {
    super.built();
    this.figure = new HeroFigure(this.controls.model);
    this.controls.chlg.on('click', this, this.praise);
    this.showNothing();
  }

  protected override showRecord({ sinfo, thumnum }: netData.pbLeiTaiRankSingleInfo): void {
    const { name, num, chlg } = this.controls;
    if (!sinfo) {
      this.showNothing();
      return;
    }
    name.text = sinfo.myname;
    num.text = thumnum;
    chlg.visible = true;
    chlg.disabled = !SysRef.csArenaManager.hasThumbTime;
    this.figure.show(FeatureTool.getCosUIModelID(sinfo.bodyId, sinfo.sex));
  }

  protected override showNothing(): void {
    const { name, num, chlg } = this.controls;
    name.text = '虚位以待';
    num.text = '';
    chlg.visible = false;
    this.figure.show(null);
  }

  private praise(): void {
    const targetonlyid = this.dataSource?.sinfo?.onlyId;
    if (targetonlyid) askRing(CSArenaCmd.TYPE_THUMB, { targetonlyid });
  }
}
