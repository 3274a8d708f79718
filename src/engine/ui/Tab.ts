import type { Point } from '../display/geometry';
import type { PointerInfo } from '../input/PointerInfo';
import { makeNode } from '../scene/makeNode';
import type { SceneNode } from '../scene/SceneNode';
import { Button } from './Button';
import { Selector } from './Selector';
import { shownHeight, shownWidth } from './shownSize';

const itemName = /^item(\d+)$/;

/**
 * A group of buttons of which one is selected. They are its children "item0", "item1", ..., else
 * all its buttons in order.
 */
export class Tab extends Selector {
  override dataProperty = 'selectedIndex';
  override control = true;

  /** Describes the buttons that `labels` adds. */
  item: SceneNode<Button> = { type: 'Button', props: { looks: 2 } };

  /** Places the buttons that are added below one another instead of side by side. */
  vertical = false;

  /** Room between buttons that are added. */
  space = 0;

  #buttons: Button[] = [];
  #texts: readonly string[] = [];

  override setUp(): void {
    super.setUp();
    this.on('click', this, this.#itemClicked);
  }

  get items(): readonly Button[] {
    return this.#buttons;
  }

  /** The buttons' texts; there will be as many buttons as texts. */
  get labels(): readonly string[] {
    return this.#texts;
  }

  set labels(value: readonly string[]) {
    this.#texts = value;
    if (!this.building) this.#showLabels();
  }

  override built(): void {
    super.built();
    this.initItems();
    if (this.#texts.length) this.#showLabels();
  }

  /** Appends a button after the last one. */
  addItem(button: Button): void {
    const last = this.#buttons.at(-1);
    if (last) {
      const number = itemName.exec(last.name)?.[1];
      if (number) button.name = `item${Number(number) + 1}`;
      const { x, y } = this.#placeAfter(last);
      button.pos(x, y);
    }
    this.addChild(button);
  }

  /** Removes a button; those behind it move up. */
  delItem(button: Button): void {
    const index = this.#buttons.indexOf(button);
    if (index < 0) return;
    const behind = this.#buttons.slice(index + 1);
    let place: Point = { x: button.x, y: button.y };
    this.removeChild(button);
    for (const next of behind) {
      next.pos(place.x, place.y);
      place = this.#placeAfter(next);
    }
  }

  /** Collects the buttons and marks the selected one. */
  protected initItems(): void {
    const buttons = this.children.filter((child) => child instanceof Button);
    const named = buttons.filter((button) => itemName.test(button.name));
    named.sort((a, b) => Number(a.name.slice(4)) - Number(b.name.slice(4)));
    this.#buttons = named.length ? named : buttons;
    this.#buttons.forEach((_, index) => {
      this.setSelect(index, index === this.selectedIndex);
    });
  }

  /** Marks a button; there may be none at the index. */
  protected setSelect(index: number, selected: boolean): void {
    const button = this.#buttons[index];
    if (button) button.selected = selected;
  }

  protected override childAdded(): void {
    if (!this.building) this.initItems();
  }

  protected override childRemoved(): void {
    if (!this.destroyed) this.initItems();
  }

  #itemClicked(info: PointerInfo): void {
    const index = this.#buttons.findIndex((button) => info.chain.includes(button));
    if (index >= 0) this.choose(index, info);
  }

  #placeAfter(button: Button): Point {
    const { x, y } = button;
    if (this.vertical) return { x, y: y + shownHeight(button) + this.space };
    return { x: x + shownWidth(button) + this.space, y };
  }

  #showLabels(): void {
    if (this.destroyed) return;
    while (this.#buttons.length > this.#texts.length) this.#buttons.at(-1)!.destroy();
    while (this.#buttons.length < this.#texts.length) this.addItem(makeNode(this.item));
    this.#texts.forEach((text, index) => {
      this.#buttons[index]!.label = text;
    });
  }
}
