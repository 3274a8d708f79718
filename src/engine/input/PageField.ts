import type { Sprite } from '../display/Sprite';
import type { TextLook } from '../display/text/TextLook';
import { fontFamilies } from '../display/text/textStyles';

/** What a page element needs to know about the text field that it stands for. */
export interface FieldState {
  text: string;
  look: Readonly<TextLook>;
  /** Inner margins as in a style sheet. */
  padding: string;
  lineHeight: number;
  multiline: boolean;
  password: boolean;
  number: boolean;
}

export interface FieldEvents {
  /** Takes what the player has made of the text and gives back what is allowed of it. */
  edited(text: string): string;
  entered(): void;
  left(): void;
}

/** The page's own input element over a focused text field: with it come the input methods. */
export class PageField {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private composing = false;

  constructor(
    private readonly state: FieldState,
    private readonly events: FieldEvents,
  ) {
    this.element = document.createElement(state.multiline ? 'textarea' : 'input');
    this.dress();
    this.listen();
  }

  open(holder: HTMLElement): void {
    holder.append(this.element);
    this.element.value = this.state.text;
    // The browser would scroll the picture to bring the field into sight.
    this.element.focus({ preventScroll: true });
  }

  close(): void {
    this.element.remove();
  }

  get value(): string {
    return this.element.value;
  }

  set value(text: string) {
    if (text !== this.element.value) this.element.value = text;
  }

  /** Lies exactly over a node, whatever it and its parents are moved, scaled or turned by. */
  follow(node: Sprite, scale: number): void {
    const zero = node.toStage(0, 0);
    const right = node.toStage(1, 0);
    const down = node.toStage(0, 1);
    const matrix = [
      right.x - zero.x,
      right.y - zero.y,
      down.x - zero.x,
      down.y - zero.y,
      zero.x,
      zero.y,
    ];
    const { style } = this.element;
    style.width = `${node.width}px`;
    style.height = `${node.height}px`;
    style.transform = `scale(${scale}) matrix(${matrix.join()})`;
  }

  private dress(): void {
    const { look, lineHeight, multiline, number, padding, password } = this.state;
    const { element } = this;
    if (password && element instanceof HTMLInputElement) element.type = 'password';
    element.inputMode = number ? 'numeric' : 'text';
    element.autocomplete = 'off';
    element.spellcheck = false;
    Object.assign(element.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      transformOrigin: '0 0',
      boxSizing: 'border-box',
      margin: '0',
      border: '0',
      outline: '0',
      resize: 'none',
      background: 'transparent',
      padding,
      color: look.color,
      fontFamily: fontFamilies(look.font).join(),
      fontSize: `${look.fontSize}px`,
      fontWeight: look.bold ? 'bold' : 'normal',
      lineHeight: multiline ? `${lineHeight}px` : 'normal',
      letterSpacing: `${look.letterSpacing}px`,
      textAlign: look.align,
      webkitTextStroke: look.stroke > 0 ? `${look.stroke}px ${look.strokeColor}` : '',
      paintOrder: 'stroke',
    });
  }

  private listen(): void {
    const { element, events } = this;
    element.addEventListener('compositionstart', () => {
      this.composing = true;
    });
    element.addEventListener('compositionend', () => {
      this.composing = false;
      this.edit();
    });
    element.addEventListener('input', () => this.edit());
    element.addEventListener('blur', () => events.left());
    element.addEventListener('keydown', (event) => {
      const { key, keyCode, isComposing } = event as KeyboardEvent;
      // Safari ends the composition before it tells of the key that did so, with this code.
      const ofInputMethod = isComposing || keyCode === 229;
      if (key === 'Enter' && !ofInputMethod && !this.state.multiline) events.entered();
    });
  }

  /** Half-typed words of an input method are left alone until they are done. */
  private edit(): void {
    if (this.composing) return;
    const { element } = this;
    const typed = element.value;
    const allowed = this.events.edited(typed);
    if (allowed === typed) return;
    const caret = Math.max(0, (element.selectionEnd ?? 0) - (typed.length - allowed.length));
    element.value = allowed;
    element.setSelectionRange(caret, caret);
  }
}
