/*
 * Keeps its children in an inner box and moves that box under a clip, so that content larger than
 * the panel can be scrolled. A new size of panel or content asks for a refresh before the next
 * drawing, which works out the overflow, gives it to the scroll bar as its limit and sets the
 * clip. The bar reports changes of its value, and the content is moved by that much the other way.
 */
import { beforeDraw } from '../core/timers';
import { Box } from '../display/Box';
import type { Sprite } from '../display/Sprite';
import { ScrollBar } from './ScrollBar';
import { ScrollThumb } from './ScrollThumb';

/** Shows as much of its content as its size allows and scrolls the rest. */
export class Panel extends Box {
  /** Holds what is added to the panel. */
  readonly content = new Box();

  #bar: ScrollBar | null = null;
  #horizontal = false;

  constructor() {
    super();
    this.control = true;
  }

  override setUp(): void {
    super.setUp();
    // The panel's own addChildAt would put the content into itself, so the inherited one is
    // called.
    super.addChildAt(this.content, 0);
    this.content.on('resize', this, this.#refreshLater);
  }

  get scrollBar(): ScrollBar {
    this.#bar ??= new ScrollBar(this, this.#horizontal).on('change', this, this.#scrolled);
    return this.#bar;
  }

  /** Scrolls sideways. */
  get horizontal(): boolean {
    return this.#horizontal;
  }

  set horizontal(value: boolean) {
    this.#horizontal = value;
    this.scrollBar.horizontal = value;
    this.#refreshLater();
  }

  /** 0 is the start; more than there is goes to the end. */
  scrollTo(value: number): void {
    // The bar cuts values to its limit, so the limit must be up to date first: with content 500
    // high in a panel of 200, scrollTo(400) ends at 300.
    this.refresh();
    this.scrollBar.value = value;
  }

  scrollToEnd(): void {
    this.scrollTo(Number.MAX_VALUE);
  }

  /** Takes in the present size of the content now instead of before the next drawing. */
  refresh(): void {
    beforeDraw.clear(this, this.refresh);
    const { width, height, content } = this;
    const overflow = this.#horizontal ? content.width - width : content.height - height;
    // A negative overflow becomes 0 in the bar. A limit that shrinks below the value pulls the
    // value back, which moves the content through #scrolled.
    this.scrollBar.max = overflow;
    this.clip = overflow > 0 ? { x: 0, y: 0, width, height } : null;
  }

  // ---- the children are those of the content ----

  override get children(): readonly Sprite[] {
    return this.content.children;
  }

  override get numChildren(): number {
    return this.content.numChildren;
  }

  override addChild<T extends Sprite>(child: T): T {
    // The thumb becomes a child of the panel itself, next to the content, so it stays in place
    // while the content moves.
    if (child instanceof ScrollThumb) return super.addChildAt(child, 1);
    return this.content.addChild(child);
  }

  override addChildAt<T extends Sprite>(child: T, index: number): T {
    return this.content.addChildAt(child, index);
  }

  override childAt(index: number): Sprite | null {
    return this.content.childAt(index);
  }

  override childIndex(child: Sprite): number {
    return this.content.childIndex(child);
  }

  override setChildIndex(child: Sprite, index: number): void {
    this.content.setChildIndex(child, index);
  }

  override removeChild<T extends Sprite>(child: T): T {
    return this.content.removeChild(child);
  }

  override removeChildren(): void {
    this.content.removeChildren();
  }

  override childByName(name: string): Sprite | null {
    return this.content.childByName(name);
  }

  override childOf<T extends Sprite>(type: abstract new (...args: never[]) => T): T | null {
    return this.content.childOf(type);
  }

  override hasChild(child: Sprite): boolean {
    return this.content.hasChild(child);
  }

  protected override sizeWritten(): void {
    this.#refreshLater();
  }

  #refreshLater(): void {
    beforeDraw.call(this, this.refresh);
  }

  #scrolled(): void {
    const { value } = this.scrollBar;
    this.content.pos(this.#horizontal ? -value : 0, this.#horizontal ? 0 : -value);
  }
}
