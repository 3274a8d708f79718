import { Box, type Button, beforeDraw, classes, type Label, type PointerInfo } from '#engine';

/** Picks one of several texts with a button for the previous and one for the next. */
export class Flipper extends Box {
  private _selections: readonly string[] = [];
  private _selectedIndex = -1;
  private btnPre: Button | null = null;
  private btnNext: Button | null = null;
  private labTxt: Label | null = null;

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
    this.btnPre = this.childByName('btnPre') as Button | null;
    this.btnNext = this.childByName('btnNext') as Button | null;
    this.labTxt = this.childByName('labTxt') as Label | null;
    this.on('click', this, this.flip);
    beforeDraw.call(this, this.redraw);
  }

  private flip({ target }: PointerInfo): void {
    if (target === this.btnPre) this.selectedIndex--;
    else if (target === this.btnNext) this.selectedIndex++;
  }

  private redraw(): void {
    const { _selectedIndex: index, _selections: selections } = this;
    if (this.labTxt) this.labTxt.text = index < 0 ? '请选择' : selections[index];
    if (this.btnPre) this.btnPre.disabled = index <= 0;
    if (this.btnNext) this.btnNext.disabled = index >= selections.length - 1;
  }
}

classes.register('game.bry.render.sysTools.comp.Flipper', Flipper);
