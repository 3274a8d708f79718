import type { Texture } from 'pixi.js';
import type { events } from '../core/Dispatcher';
import { beforeDraw } from '../core/timers';
import type { PointerInfo } from '../input/PointerInfo';
import { isEmptied } from '../load/images';
import { loader } from '../load/Loader';
import type { Point } from './geometry';
import { Label } from './Label';
import { Picture } from './Picture';
import {
  isText,
  layoutRich,
  type PictureBox,
  type RichLayout,
  type RichLook,
  type TextBox,
} from './rich/layoutRich';
import { type Paragraph, type PictureRun, parseMarkup } from './rich/parseMarkup';
import { Sprite, type SpriteEvents } from './Sprite';
import { textDefaults, type VAlign } from './text/TextLook';
import { textWidths } from './text/textWidths';

/** How the text looks where its markup says nothing else. */
export interface RichStyle extends RichLook {
  valign: VAlign;
  /** The label's own width and height. */
  width: number | null;
  height: number | null;
}

const shares = { top: 0, middle: 0.5, bottom: 1 };

/** Addresses of other hosts are no pictures of the client. */
const foreign = /^[a-z][a-z\d+.-]*:|^[/\\]|\.\./i;

/**
 * A text of several looks with pictures and links, written in a small markup. The markup never
 * reaches the page.
 *
 * Raises 'link' with the target of a tapped link.
 */
export class RichLabel extends Sprite {
  declare readonly [events]: SpriteEvents & { link: string };

  #markup = '';
  #paragraphs: Paragraph[] = [];
  readonly #look: RichLook & { valign: VAlign } = {
    ...textDefaults,
    bold: false,
    stroke: 0,
    strokeColor: '#000000',
    align: 'left',
    valign: 'top',
    leading: 0,
    letterSpacing: 0,
    lineHeight: 0,
    wordWrap: true,
  };
  readonly #style = this.#watchStyle();
  #layout: RichLayout | null = null;
  #fontsSeen = textWidths.version;
  #elements: Sprite[] = [];
  /** Where the layout put the elements; the rest of the way is the owner's shift. */
  #places: Point[] = [];
  /** The pictures of the text; none for those that are on their way or cannot be had. */
  readonly #pictures = new Map<string, Texture | null>();
  /** Those that could not be had. They are asked for again when the text is shown anew. */
  readonly #lost = new Set<string>();

  constructor() {
    super();
    this.dataProperty = 'innerHTML';
  }

  get innerHTML(): string {
    return this.#markup;
  }

  set innerHTML(value: string | number | null | undefined) {
    const markup = String(value ?? '');
    if (markup === this.#markup) return;
    this.#markup = markup;
    this.#paragraphs = parseMarkup(markup);
    this.#places = [];
    this.#changed();
  }

  get style(): RichStyle {
    return this.#style;
  }

  /** Writes the given values; the others stay. */
  set style(values: Partial<RichStyle>) {
    Object.assign(this.#style, values);
  }

  /** Width of the widest line. */
  get contentWidth(): number {
    return this.#measure().width;
  }

  get contentHeight(): number {
    return this.#measure().height;
  }

  /** The labels and pictures that the text consists of; they may be shifted. */
  get elements(): readonly Sprite[] {
    beforeDraw.runNow(this, this.#build);
    return this.#elements;
  }

  override refreshTexts(): void {
    super.refreshTexts();
    this.#changed();
  }

  protected override enteredStage(): void {
    const isOld = this.#fontsSeen !== textWidths.version || this.#elements.some(isReleased);
    const lacks = this.#lost.size > 0;
    for (const src of this.#lost) this.#pictures.delete(src);
    this.#lost.clear();
    if (isOld || lacks) this.#changed();
  }

  protected override naturalWidth(): number {
    return this.contentWidth;
  }

  protected override naturalHeight(): number {
    return this.contentHeight;
  }

  protected override sizeWritten(): void {
    this.#layout = null;
    this.#buildLater();
  }

  /** Writes to the style change the label at once. */
  #watchStyle(): RichStyle {
    const isSize = (key: keyof RichStyle) => key === 'width' || key === 'height';
    return new Proxy(this.#look as RichStyle, {
      get: (look, key: keyof RichStyle) => (isSize(key) ? this[key as 'width'] : look[key]),
      set: (look, key: keyof RichStyle, value: never) => {
        if (isSize(key)) this[key as 'width'] = value;
        else look[key] = value;
        this.#changed();
        return true;
      },
    });
  }

  #changed(): void {
    this.#layout = null;
    this.#fontsSeen = textWidths.version;
    this.#buildLater();
    if (!this.hasWidth || !this.hasHeight) this.sizeChanged();
  }

  #buildLater(): void {
    if (!this.destroyed) beforeDraw.call(this, this.#build);
  }

  #measure(): RichLayout {
    this.#layout ??= layoutRich(
      this.#paragraphs,
      this.#look,
      this.hasWidth ? this.width : null,
      (run) => this.#pictureOf(run)?.orig ?? { width: 0, height: 0 },
    );
    return this.#layout;
  }

  #build(): void {
    const { boxes, height } = this.#measure();
    const free = this.hasHeight ? this.height - height : 0;
    const top = free * shares[this.#look.valign];
    const old = this.#elements;
    this.#elements = boxes.map((box, index) => {
      const element = isText(box) ? this.#text(box, old[index]) : this.#picture(box, old[index]);
      const place = this.#places[index] ?? { x: element.x, y: element.y };
      return element.pos(element.x - place.x + box.x, element.y - place.y + box.y + top);
    });
    this.#places = boxes.map((box) => ({ x: box.x, y: box.y + top }));
    for (const element of old) {
      if (!this.#elements.includes(element)) element.destroy();
    }
  }

  #text(box: TextBox, old: Sprite | undefined): Label {
    const label = old instanceof Label ? old : this.addChild(new Label());
    const { font, fontSize, bold, color, stroke, strokeColor, letterSpacing } = box.look;
    Object.assign(label, { font, fontSize, bold, color, stroke, strokeColor, letterSpacing });
    label.text = box.text;
    const isLink = box.run.look.href !== undefined;
    label.input = isLink ? 'on' : 'off';
    if (isLink) label.on('click', this, this.#follow);
    return label;
  }

  #picture(box: PictureBox, old: Sprite | undefined): Picture {
    const picture = old instanceof Picture ? old : this.addChild(new Picture());
    picture.input = 'off';
    picture.texture = this.#pictureOf(box.run);
    return picture.scale(box.run.scaleX, box.run.scaleY);
  }

  #follow(info: PointerInfo): void {
    const box = this.#measure().boxes[this.#elements.indexOf(info.current)];
    if (box && isText(box) && box.run.look.href !== undefined) {
      this.event('link', box.run.look.href);
    }
  }

  #pictureOf({ src }: PictureRun): Texture | null {
    const held = src === '' || foreign.test(src) ? null : loader.get(src);
    if (held || src === '' || foreign.test(src)) return held;
    const known = this.#pictures.get(src);
    if (known === undefined || (known && isEmptied(known.source))) {
      this.#pictures.set(src, null);
      loader.load<Texture>(src, { type: 'image' }, (texture) => {
        this.#pictures.set(src, texture);
        if (!texture) this.#lost.add(src);
        else if (!this.destroyed) this.#changed();
      });
    }
    return this.#pictures.get(src) ?? null;
  }
}

/** Whether the loader has taken back what an element shows, while nobody saw it. */
function isReleased(element: Sprite): boolean {
  return element instanceof Picture && !!element.texture && isEmptied(element.texture.source);
}
