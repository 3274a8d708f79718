import { designWidth, Sprite, stage } from '#engine';

/** Phones of 16:9 are wider than the design by less than this; to cut it off would cost them in every frame. */
const tolerance = 1;

/** A column as wide as the design and as high as the stage, in its middle. */
export class UILayer extends Sprite {
  constructor() {
    super();
    // Only what lies in the layer takes presses, not its empty part.
    this.hitArea = { x: 0, y: 0, width: 0, height: 0 };
    stage.on('resize', this, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const { width, height } = stage;
    this.size(designWidth, height);
    // Where the column fills the stage, that cuts off what reaches beyond it.
    const isWider = width >= designWidth + tolerance;
    this.clip = isWider ? { x: 0, y: 0, width: designWidth, height } : null;
    this.pos((width - designWidth) / 2, 0);
  }
}
