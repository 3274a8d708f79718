import { Box, create, RichLabel, timer, tweener } from '#engine';
import { Image } from '#src/customUI/Image';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { textColor } from '#src/gamePlay/ui/kit/theme';

const width = 670;

/** Room at the right edge of the banner behind the text that passes. */
const margin = 20;

/** From the end of one text to the next one. */
const gap = 40;

/** So many news wait at most, two minutes of them: then the oldest are none any more. */
const most = 20;

/** Pixels in a millisecond: 3 in each of 60 frames a second. */
const speed = 0.18;
const openTime = 500;

/** A banner at the top of the screen through which texts pass, one behind the other. */
export class Marquee<T> {
  /** Texts that have yet to come in, as their records. */
  private readonly waiting: T[] = [];

  /** The texts on the banner, the first one leaves first. */
  private readonly lines: RichLabel[] = [];

  private readonly banner = create(Image);
  private readonly room = this.banner.addChild(new Box());

  /** A text is made when its turn comes. What is no news waits as long as it takes. */
  constructor(
    private readonly textOf: (record: T) => string,
    private readonly isNews: (record: T) => boolean,
  ) {
    const { banner, room } = this;
    banner.skin = ResLoader.getFullResUrl('uiACBase', 'xtpzdi.png');
    banner.size(width, 40);
    banner.anchorX = 0.5;
    banner.centerX = 60;
    banner.top = 55;
    banner.zOrder = -999;
    banner.input = 'off';
    room.size(width - margin, 50);
    room.clip = { x: 0, y: 0, width: room.width, height: room.height };
  }

  private isOpen = false;

  show(record: T): void {
    this.waiting.push(record);
    const news = this.waiting.filter(this.isNews);
    if (news.length > most) this.waiting.splice(this.waiting.indexOf(news[0]!), 1);
    if (this.isOpen) return;
    this.isOpen = true;
    BRYRender.myTips.addChild(this.banner);
    tweener.clearAll(this.banner);
    tweener.to(this.banner, { scaleX: 1 }, openTime, {
      end: () => timer.frameLoop(1, this, this.move),
    });
  }

  private close(): void {
    this.isOpen = false;
    timer.clear(this, this.move);
    tweener.to(this.banner, { scaleX: 0 }, openTime, { end: () => this.banner.removeSelf() });
  }

  private move(): void {
    const { lines } = this;
    const first = lines[0];
    if (first && endOf(first) < 0) lines.shift()!.destroy();
    const last = lines.at(-1);
    if (!last) {
      if (this.waiting.length > 0) this.bringIn();
      else if (!first) this.close();
      return;
    }
    const free = width - endOf(last) > gap;
    for (const line of lines) line.x -= speed * timer.delta;
    if (free && this.waiting.length > 0) this.bringIn();
  }

  private bringIn(): void {
    const line = this.room.addChild(create(RichLabel));
    line.style = { fontSize: 22, color: textColor.white, wordWrap: false };
    line.pos(width, 2).size(2000, 15);
    line.innerHTML = this.textOf(this.waiting.shift()!);
    this.lines.push(line);
  }
}

function endOf(line: RichLabel): number {
  return line.x + line.contentWidth;
}
