import {
  Box,
  clock,
  combatTimer,
  create,
  Label,
  Picture,
  type Point,
  pool,
  type Sprite,
  tweener,
} from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';

interface BubbleOptions {
  /** Runs when the bubble has closed. */
  end?: () => void;
  /** Seconds until all words show; 0 lets them come one by one to the last. */
  during?: number;
  fontSize?: number;
  color?: string;
}

const poolName = 'SpeakBubble';

/** Milliseconds for each character, and before the bubble closes. */
const wordTime = 150;
const readTime = 500;

/** How long it grows and shrinks, whatever the speed of the battle. */
const growTime = 200;

const topMargin = 10;
const bottomMargin = 4;

/** What a unit says: the words come one by one, then the bubble closes by itself. */
export class SpeakBubble extends Box {
  private readonly ground = this.addChild(create(Picture));
  private readonly label = this.addChild(create(Label));

  private content = '';
  private wordLen = 0;
  private wordTyping = false;
  private startTime = 0;
  private options: BubbleOptions = {};

  /** From the tip that points at the speaker to the lower edge. */
  private tipDistance = 0;

  /** `pivotX` and `tipDistance` say where the picture has its tip. */
  static getBubble(skin = 'bubble1.png', width = 225, pivotX = 26, tipDistance = 10): SpeakBubble {
    const bubble = pool.take(poolName, () => create(SpeakBubble));
    bubble.ground.skin = ResLoader.getFullResUrl('uiACBase', skin);
    bubble.ground.sizeGrid = '10,10,21,38';
    bubble.width = width;
    bubble.pivotX = pivotX;
    bubble.tipDistance = tipDistance;
    return bubble;
  }

  /** Speaks with the tip at a point of the parent. */
  showBubble(text: string, parent: Sprite, { x, y }: Point, options: BubbleOptions = {}): void {
    this.content = text;
    this.options = options;
    this.wordLen = 1;
    this.wordTyping = true;
    this.startTime = clock.now;
    this.fitTo(text);
    parent.addChild(this).pos(x, y).scale(0);
    tweener.to(this, { scaleX: 1, scaleY: 1 }, growTime, { replace: true });
    combatTimer.loop(wordTime, this, this.typeNext);
  }

  /** Shows all words at once. */
  checkFinishWordType(): void {
    if (!this.wordTyping) return;
    this.wordTyping = false;
    this.label.text = this.content;
    combatTimer.clear(this, this.typeNext);
    combatTimer.once(readTime, this, this.close);
  }

  /** Ends it at once; nobody hears of that. */
  terminate(): void {
    this.wordTyping = false;
    combatTimer.clearAll(this);
    tweener.clearAll(this);
    pool.give(poolName, this);
  }

  private fitTo(text: string): void {
    const { label, ground, width } = this;
    const { fontSize, color } = this.options;
    label.fontSize = fontSize || 26;
    label.color = color || '#000000';
    label.leading = 6;
    label.wordWrap = true;
    label.pos(topMargin, topMargin);
    label.width = width - 2 * topMargin;
    label.text = text;
    this.height = label.height + topMargin + bottomMargin + this.tipDistance;
    this.pivotY = this.height - this.tipDistance;
    ground.size(width, this.height);
    label.text = '';
  }

  private typeNext(): void {
    const { during = 0 } = this.options;
    const isOver = during
      ? clock.now >= this.startTime + during * 1000
      : this.wordLen >= this.content.length;
    if (isOver) this.checkFinishWordType();
    else this.label.text = this.content.slice(0, this.wordLen++);
  }

  private close(): void {
    this.label.text = '';
    tweener.to(this, { scaleX: 0, scaleY: 0 }, growTime, { end: () => this.closed() });
  }

  private closed(): void {
    pool.give(poolName, this);
    this.options.end?.();
  }
}
