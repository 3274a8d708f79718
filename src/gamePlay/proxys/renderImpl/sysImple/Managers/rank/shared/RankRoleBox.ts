import type { Box, Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { HeroFigure } from '../../card/cardBase/HeroFigure';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { showPlayer } from './RankCell';
import { fullNameOf, type Ranked } from './Ranked';

/** One of the first three, with the figure; the place may be free. */
export class RankRoleBox extends Cell<Ranked, { model: Box; name: Label }> {
  protected figure!: HeroFigure;
  private fullScale = 1;

  override built(): void {
    super.built();
    this.figure = new HeroFigure(this.controls.model);
    this.fullScale = this.controls.model.scaleX;
    this.on('click', this, showPlayer);
  }

  protected override showRecord(row: Ranked): void {
    const { body, model = null } = row;
    this.controls.name.text = fullNameOf(row);
    this.figure.show(body ? FeatureTool.getCosUIModelID(body) : model);
    this.fitFigure();
  }

  /** High hair and crowns stay in the box: whoever is too tall for it gets smaller. */
  private fitFigure(): void {
    const { model } = this.controls;
    model.scale(this.fullScale);
    model.scale(this.fullScale * Math.min(1, model.y / this.figure.height));
  }

  protected override showNothing(): void {
    this.controls.name.text = '虚位以待';
    this.figure.show(null);
  }
}
