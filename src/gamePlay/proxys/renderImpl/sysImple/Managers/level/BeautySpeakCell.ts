import { Box, image, makeNode, type RichLabel, rich } from '#engine';
import { skins } from '#src/gamePlay/ui/kit/skins';

const margin = 16;
const width = 440;

/** Something that the assistant said before. */
export class BeautySpeakCell extends Box {
  private readonly imgWords = makeNode(image({ ...skins.row, width }));
  private readonly labWords: RichLabel = makeNode(rich({ x: 24, y: margin, width: width - 48 }));

  override setUp(): void {
    super.setUp();
    this.addChild(this.imgWords);
    this.addChild(this.labWords);
  }

  set words(value: string) {
    this.labWords.innerHTML = value;
    this.imgWords.height = this.labWords.contentHeight + 2 * margin;
    this.height = this.imgWords.height;
  }
}
