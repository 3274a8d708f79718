import { Box, create, Label, Picture, pool } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { textColor } from '#src/gamePlay/ui/kit/theme';

const poolName = 'ToggleWord';

/** What the strip has beside its text. */
const stripMargin = 80;

/** A word on a strip: what a skill or a status is called that shows on a unit. */
export class ToggleWord extends Box {
  protected readonly strip = this.addChild(create(Picture));
  protected readonly label = this.addChild(create(Label));

  constructor(private readonly poolName: string) {
    super();
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.input = 'off';
    this.strip.skin = ResLoader.getFullResUrl('uiACBase', 'xtpzdi.png');
    this.label.x = stripMargin / 2;
  }

  /** A word to be set; it goes back with `recover`. */
  static getIns(): ToggleWord {
    return pool.take(poolName, () => create(ToggleWord, poolName));
  }

  /** Makes the first one ahead: to measure a word in letters of a new size takes half a frame. */
  prepare(): void {
    this.setWord('备');
    this.recover();
  }

  setWord(text: string, color: string = textColor.white): void {
    this.label.text = text;
    this.label.color = color;
    this.strip.width = this.label.width + stripMargin;
  }

  recover(): void {
    pool.give(this.poolName, this);
  }
}
