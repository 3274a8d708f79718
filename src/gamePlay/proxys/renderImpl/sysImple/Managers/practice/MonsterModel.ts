import type { Box, Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import type { CretTpl } from '#src/gamePlay/proxys/logicImpl/materias/CretTpl';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { CardCamp } from '../card/type/CardCamp';

/** A guard of a floor, as it stands there; nobody without a record. */
export class MonsterModel extends Cell<CretTpl, { model: Box; camp: IconApe; level: Label }> {
  private figure!: HeroFigure;

  override built(): void {
    super.built();
    this.figure = new HeroFigure(this.controls.model);
  }

  protected override showRecord({ uiModel, camp, level }: CretTpl): void {
    this.figure.show(uiModel);
    this.controls.camp.resID = CardCamp.getGridFlagRes(camp);
    this.controls.level.text = level;
  }

  protected override showNothing(): void {
    this.figure.show(null);
    this.controls.camp.resID = undefined;
    this.controls.level.text = '';
  }
}
