import type { Box, Label, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { ChlgBookFmtTip } from './ChlgBookFmtTip';
import type { ChlgBookInfo } from './ChlgBookTpl';

/** A boss of the challenge book. */
export interface Chapter {
  tpl: ChlgBookInfo;
  passed: boolean;
  chosen: boolean;
}

interface Controls {
  name: Label;
  model: Box;
  cp: Label;
  fmts: ScaleButton;
  pass: Sprite;
  imgChosen: Sprite;
}

/** A chapter with its boss; the others are grey beside the chosen one. */
export class ChlgBookBox extends Cell<Chapter, Controls> {
  private figure!: HeroFigure;

  override built(): void {
    super.built();
    const { model, fmts } = this.controls;
    this.figure = new HeroFigure(model);
    fmts.on('click', this, () => ChlgBookFmtTip.getMe().open(this.dataSource!.tpl.mapID));
  }

  protected override showRecord({ tpl, passed, chosen }: Chapter): void {
    const { name, model, cp, pass, imgChosen } = this.controls;
    name.text = tpl.nameBoss;
    cp.text = `推荐 ${StrTools.getShortStr(tpl.cp)}`;
    this.figure.show(tpl.modelBoss);
    pass.visible = passed;
    imgChosen.visible = chosen;
    model.gray = !chosen;
  }
}
