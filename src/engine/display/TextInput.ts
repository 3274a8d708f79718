import type { events } from '../core/Dispatcher';
import { guarded } from '../core/errors';
import { timer } from '../core/timers';
import { PageField } from '../input/PageField';
import { Label } from './Label';
import { Picture } from './Picture';
import type { SpriteEvents } from './Sprite';
import { isColor } from './text/colors';
import { textWidths } from './text/textWidths';

export interface TextInputEvents extends SpriteEvents {
  input: undefined;
  focus: undefined;
  blur: undefined;
  enter: undefined;
}

/**
 * A text that the player can edit. While it has the focus, an input element of the page lies over
 * it.
 *
 * Events: 'input' for every edit by the player, 'enter', 'focus', 'blur'. Code that writes the text
 * raises none.
 */
export class TextInput extends Label {
  declare readonly [events]: TextInputEvents;

  /** Most characters that the player can enter; 0 sets no limit. */
  maxChars = 0;

  /** Characters that can be entered, as a range like "0-9"; empty allows all. */
  restrict = '';

  password = false;

  /** 'number' brings up a keyboard of digits. */
  type: 'text' | 'number' = 'text';

  #editable = true;
  #prompt = '';
  #promptColor = '#a0978a';
  #focused = false;
  #field: PageField | null = null;
  #ground: Picture | null = null;

  constructor() {
    super();
    this.control = true;
    this.valign = 'middle';
    this.on('click', this, this.#takeFocus).on('undisplay', this, this.#dropFocus);
  }

  override get text(): string {
    return super.text;
  }

  override set text(value: string | number | null | undefined) {
    super.text = value;
    if (this.#field) this.#field.value = this.text;
  }

  /** Shown while there is no text and no focus. */
  get prompt(): string {
    return this.#prompt;
  }

  set prompt(value: string) {
    this.#prompt = value;
    this.textChanged();
  }

  get promptColor(): string {
    return this.#promptColor;
  }

  set promptColor(value: string) {
    if (isColor(value)) this.#promptColor = value;
    this.textChanged();
  }

  get editable(): boolean {
    return this.#editable;
  }

  set editable(value: boolean) {
    this.#editable = value;
    if (!value) this.focus = false;
  }

  /** Whether the player is typing here; writable. */
  get focus(): boolean {
    return this.#focused;
  }

  set focus(value: boolean) {
    if (value) this.#takeFocus();
    else this.#dropFocus();
  }

  /** Picture behind the text, as large as the field. */
  get skin(): string {
    return this.#ground?.skin ?? '';
  }

  set skin(value: string) {
    this.#picture.skin = value;
  }

  get sizeGrid(): string {
    return this.#ground?.sizeGrid ?? '';
  }

  set sizeGrid(value: string) {
    this.#picture.sizeGrid = value;
  }

  /** Width of any text in the font of this field. */
  measure(text: string): number {
    return textWidths.line(text, this.look);
  }

  /** Takes what the player has made of the text, as far as it is allowed, and gives that back. */
  edit(text: string): string {
    const allowed = this.#limit(text);
    if (allowed !== this.text) {
      super.text = allowed;
      this.event('input');
    }
    return this.text;
  }

  override destroy(children?: boolean): void {
    this.#dropFocus();
    this.#ground?.destroy();
    super.destroy(children);
  }

  protected override get shownText(): string {
    // The page's element shows what is typed.
    if (this.#field) return '';
    if (this.text === '') return this.#focused ? '' : this.#prompt;
    return this.password ? '•'.repeat(this.text.length) : this.text;
  }

  protected override get shownColor(): string {
    return this.text === '' ? this.#promptColor : super.shownColor;
  }

  protected override drawText(text: string): void {
    super.drawText(text);
    const isFull = this.hasWidth && this.textWidth > this.width;
    if (isFull !== (this.overflow === 'hidden')) this.overflow = isFull ? 'hidden' : 'visible';
  }

  protected override sizeWritten(): void {
    super.sizeWritten();
    this.#ground?.size(this.width, this.height);
  }

  get #picture(): Picture {
    if (!this.#ground) {
      this.#ground = new Picture();
      this.#ground.size(this.width, this.height);
      this.addGround(this.#ground.pixi);
    }
    return this.#ground;
  }

  #limit(text: string): string {
    const allowed = this.restrict
      ? text.replace(new RegExp(`[^${this.restrict.replace(/[\\\]^]/g, '\\$&')}]`, 'gu'), '')
      : text;
    return this.maxChars > 0 ? [...allowed].slice(0, this.maxChars).join('') : allowed;
  }

  #takeFocus(): void {
    if (this.#focused || !this.#editable || !this.stage) return;
    this.#focused = true;
    this.#openField();
    this.textChanged();
    this.event('focus');
  }

  #dropFocus(): void {
    if (!this.#focused) return;
    this.#focused = false;
    const field = this.#field;
    this.#field = null;
    field?.close();
    timer.clear(this, this.#follow);
    this.textChanged();
    this.event('blur');
  }

  #openField(): void {
    const screen = this.stage?.screen;
    if (!screen) return;
    this.#field = new PageField(
      {
        text: this.text,
        look: this.look,
        padding: this.#pagePadding(),
        lineHeight: this.lineHeight + this.leading,
        multiline: this.wordWrap,
        password: this.password,
        number: this.type === 'number',
      },
      {
        edited: (text) => {
          guarded(() => this.edit(text));
          return this.text;
        },
        entered: () => this.eventGuarded('enter'),
        left: () => guarded(() => this.#dropFocus()),
      },
    );
    this.#follow();
    this.#field.open(screen.frame);
    timer.frameLoop(1, this, this.#follow);
  }

  #follow(): void {
    const scale = this.stage?.screen?.scale;
    if (scale) this.#field?.follow(this, scale);
  }

  #pagePadding(): string {
    const { top, right, bottom, left } = this.margins;
    return `${top}px ${right}px ${bottom}px ${left}px`;
  }
}
