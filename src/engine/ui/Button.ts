import type { Texture } from 'pixi.js';
import { Label } from '../display/Label';
import { Picture } from '../display/Picture';
import type { PointerInfo } from '../input/PointerInfo';
import { lookOf } from './lookOf';

/** What the pointer does to a button. */
export const ButtonState = { up: 0, over: 1, pressed: 2 } as const;

/** A picture with a text that can be pressed; either may be missing. */
export class Button extends Picture {
  /** A tap flips `selected` before anybody else hears of it. */
  toggle = false;

  /** Whether presses change the state. */
  reacts = true;

  #text: Label | null = null;
  #labelColor = '#ffffff';
  #selectedLabelColor = '';
  /** The picture with all its looks. */
  #picture: Texture | null = null;
  #looks = 1;
  #selected = false;
  #state: number = ButtonState.up;

  constructor() {
    super();
    this.control = true;
    this.dataProperty = 'label';
  }

  override setUp(): void {
    super.setUp();
    this.on('over', this, this.#entered).on('out', this, this.#left);
    this.on('down', this, this.#pressed).on('up', this, this.#entered);
    this.on('click', this, this.#tapped);
  }

  /**
   * How many looks stand below one another in the skin: one for all states, or two for the normal
   * and the selected button.
   */
  get looks(): number {
    return this.#looks;
  }

  set looks(value: number) {
    this.#looks = value;
    this.#showLook();
  }

  get selected(): boolean {
    return this.#selected;
  }

  set selected(value: boolean) {
    if (value === this.#selected) return;
    this.#selected = value;
    this.#showLook();
    this.#colorLabel();
  }

  get state(): number {
    return this.#state;
  }

  get label(): string {
    return this.#text?.text ?? '';
  }

  set label(value: string | number | null | undefined) {
    this.text.text = value;
  }

  get labelSize(): number {
    return this.text.fontSize;
  }

  set labelSize(value: number) {
    this.text.fontSize = value;
  }

  get labelColor(): string {
    return this.#labelColor;
  }

  set labelColor(value: string) {
    this.#labelColor = value;
    this.#colorLabel();
  }

  /** Colour of the label while the button is selected; empty keeps the other one. */
  get selectedLabelColor(): string {
    return this.#selectedLabelColor;
  }

  set selectedLabelColor(value: string) {
    this.#selectedLabelColor = value;
    this.#colorLabel();
  }

  get labelBold(): boolean {
    return this.text.bold;
  }

  set labelBold(value: boolean) {
    this.text.bold = value;
  }

  get labelStroke(): number {
    return this.text.stroke;
  }

  set labelStroke(value: number) {
    this.text.stroke = value;
  }

  get labelStrokeColor(): string {
    return this.text.strokeColor;
  }

  set labelStrokeColor(value: string) {
    this.text.strokeColor = value;
  }

  /** How far the label stands from the middle. */
  get labelX(): number {
    return this.text.centerX ?? 0;
  }

  set labelX(value: number) {
    this.text.centerX = value;
  }

  get labelY(): number {
    return this.text.centerY ?? 0;
  }

  set labelY(value: number) {
    this.text.centerY = value;
  }

  /** The label's own node, above all other children. */
  get text(): Label {
    if (!this.#text) {
      this.#text = new Label();
      this.#text.fontSize = 24;
      this.#text.zOrder = 1;
      this.#text.centerX = 0;
      this.#text.centerY = 0;
      this.#colorLabel();
      this.addChild(this.#text);
    }
    return this.#text;
  }

  /** Runs after every change of the state. */
  protected changeState(): void {}

  protected override skinLoaded(skin: string, texture: Texture | null): void {
    if (skin === this.skin) this.#picture = texture;
    super.skinLoaded(skin, texture && this.#look(texture));
  }

  #setState(state: number): void {
    if (!this.reacts || state === this.#state) return;
    this.#state = state;
    this.changeState();
  }

  #entered(): void {
    this.#setState(ButtonState.over);
  }

  #left(): void {
    this.#setState(ButtonState.up);
  }

  #pressed(): void {
    this.#setState(ButtonState.pressed);
  }

  #tapped(tap: PointerInfo): void {
    if (!this.toggle) return;
    const { selected } = this;
    tap.orElse(() => {
      this.selected = selected;
    });
    this.selected = !selected;
  }

  #showLook(): void {
    if (this.skin !== '' && this.#picture) super.skinLoaded(this.skin, this.#look(this.#picture));
  }

  #look(picture: Texture): Texture {
    return lookOf(picture, this.#selected ? this.#looks - 1 : 0, this.#looks);
  }

  #colorLabel(): void {
    const color = (this.#selected && this.#selectedLabelColor) || this.#labelColor;
    if (this.#text) this.#text.color = color;
  }
}
