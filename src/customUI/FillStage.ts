import { Script, stage } from '#engine';

/** Height of the pictures behind whole screens. Some phones are higher. */
const pictureHeight = 1625;

/** Enlarges what is meant to fill the screen on phones where it would leave bare edges. */
export class FillStage extends Script {
  protected override onEnable(): void {
    stage.on('resize', this, this.fit);
    this.fit();
  }

  protected override onDisable(): void {
    stage.off('resize', this, this.fit);
  }

  private fit(): void {
    this.owner.scale(Math.max(1, stage.height / pictureHeight));
  }
}
