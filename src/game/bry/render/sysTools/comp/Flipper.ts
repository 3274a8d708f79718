/*
 * Holds a list of texts and a chosen index, and shows the chosen text with two buttons to step
 * through the list. Clicks and code both change the index through the same setter, which asks for
 * a redraw before the next drawing. The texts must be set before the index, since an empty list
 * lets no index but -1 pass.
 */
import { Box, type Button, beforeDraw, controlsIn, type Label, type PointerInfo } from '#engine';

interface Controls {
  btnPre: Button;
  btnNext: Button;
  labTxt: Label;
}

/** Picks one of several texts with a button for the previous and one for the next. */
export class Flipper extends Box {
  private _selections: readonly string[] = [];
  private _selectedIndex = -1;
  private controls!: Controls;

  setSelections(selections: readonly string[]): void {
    this._selections = selections;
    beforeDraw.call(this, this.redraw);
  }

  /** -1 while nothing is chosen; an index without a text is not taken. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(value: number) {
    if (value === this._selectedIndex || value < -1 || value >= this._selections.length) return;
    this._selectedIndex = value;
    beforeDraw.call(this, this.redraw);
  }

  override built(): void {
    super.built();
    this.controls = controlsIn<Controls>(this);
    this.on('click', this, this.flip);
    beforeDraw.call(this, this.redraw);
  }

  private flip({ target }: PointerInfo): void {
    if (target === this.controls.btnPre) this.selectedIndex--;
    else if (target === this.controls.btnNext) this.selectedIndex++;
  }

  private redraw(): void {
    const { _selectedIndex: index, _selections: selections } = this;
    const { btnPre, btnNext, labTxt } = this.controls;
    labTxt.text = index < 0 ? '请选择' : selections[index];
    // Disabled at 0 too, because one step back would reach -1, which the setter accepts as no
    // choice.
    btnPre.disabled = index <= 0;
    btnNext.disabled = index >= selections.length - 1;
  }
}
