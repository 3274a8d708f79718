import { clock, create, type PointerInfo, Sprite, timer } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyFilters } from '#src/game/bry/render/sysTools/utils/MyFilters';

/** What every cell can show: the icon that the row of the record names. */
export interface GridInfo {
  templateInfo?: { icon?: string; resID?: string | number };
}

/** Share of the cell that the icon takes. */
const iconShare = 0.85;

/**
 * Base of the square cells that show one record. They are made with `create`; a record that was
 * changed in place is shown anew by `infoUpdate`.
 */
export class GridBase<R extends GridInfo = GridInfo> extends Sprite {
  /** Whether the record is of use now. */
  available = true;

  /** Holds the icon and most of the marks. */
  protected readonly _staticRoot = new Sprite();
  protected readonly _model = create(IconApe, '', false, false, true);

  /** Who keeps the cell locked. */
  private readonly _lockCmder = new Set<unknown>();
  private _isLocked = false;
  private _canOperate = false;

  private coldStart = 0;
  private coldTime = 0;
  private coldMask: Sprite | null = null;

  constructor(
    protected _info: R,
    readonly gridWidth = 106,
    readonly gridHeight = 106,
    /** Shown in the place of the record's own icon. */
    protected readonly _aptIconId: string | null = null,
  ) {
    super();
  }

  override setUp(): void {
    super.setUp();
    const { gridWidth, gridHeight, _model } = this;
    this.size(gridWidth, gridHeight);
    _model.size(Math.ceil(iconShare * gridWidth), Math.ceil(iconShare * gridHeight));
    _model.x = Math.floor((gridWidth - _model.width) / 2);
    _model.y = Math.floor((gridHeight - _model.height) / 2);
    this.addChild(this._staticRoot).addChild(_model);
    this.on('display', this, this.add2Stage).on('undisplay', this, this.removeFromStage);
    this.canOperate = true;
    this.showInfo();
  }

  get info(): R {
    return this._info;
  }

  /** The record that is shown already changes nothing. */
  set info(value: R) {
    if (value === this._info) return;
    this._info = value;
    this.showInfo();
  }

  get model(): IconApe {
    return this._model;
  }

  /** Whether clicks are handled. */
  get canOperate(): boolean {
    return this._canOperate;
  }

  set canOperate(value: boolean) {
    if (value === this._canOperate) return;
    this._canOperate = value;
    const { clickHandler, doubleClickHandler } = this;
    if (value) this.on('click', this, clickHandler).on('doubleClick', this, doubleClickHandler);
    else this.off('click', this, clickHandler).off('doubleClick', this, doubleClickHandler);
  }

  get isLocked(): boolean {
    return this._isLocked;
  }

  /** Locked cells are grey. */
  set isLocked(value: boolean) {
    if (value === this._isLocked) return;
    this._isLocked = value;
    this.filters = this.looksLocked() ? [MyFilters.getGreyMatrix()] : null;
  }

  /** The cell is locked until everybody who locked it has withdrawn. */
  setLockState(lock: boolean, commander: unknown): void {
    if (lock) this._lockCmder.add(commander);
    else if (!this._lockCmder.delete(commander)) return;
    this.isLocked = this._lockCmder.size > 0;
  }

  /** Covers the icon with a shade that shrinks like the hand of a clock. */
  startColdMe(duration: number): void {
    this.coldStart = clock.now;
    this.coldTime = duration;
    this.coldMask ??= new Sprite();
    const { x, y, width, height } = this._model;
    this.coldMask.clip = { x: 0, y: 0, width, height };
    this.addChild(this.coldMask).pos(x, y);
    timer.frameLoop(1, this, this.drawCold);
  }

  /** Seconds that the cool-down still takes. */
  getColdTime(): number {
    return Math.max(0, this.coldTime - (clock.now - this.coldStart)) / 1000;
  }

  // ---- for subclasses ----

  /** Puts the rows of tables on the record. */
  checkGetTpl(): void {}

  /** Shows the record. */
  infoUpdate(): void {
    this.checkUpdateIcon();
  }

  checkUpdateIcon(): void {
    const { icon, resID = '' } = this._info.templateInfo ?? {};
    const own = this._aptIconId || icon;
    this._model.resID = own ? `${own}.png` : resID;
  }

  checkAvailable(): void {}

  /** The cell has come into the displayed tree. */
  protected add2Stage(): void {}

  protected removeFromStage(): void {}

  protected clickHandler(_info: PointerInfo): void {}

  protected doubleClickHandler(_info: PointerInfo): void {}

  protected looksLocked(): boolean {
    return this._isLocked;
  }

  private showInfo(): void {
    this.checkGetTpl();
    this.infoUpdate();
  }

  private drawCold(): void {
    const mask = this.coldMask!;
    const left = (this.getColdTime() * 1000) / this.coldTime;
    mask.drawing.clear();
    if (left > 0) {
      const { width, height } = this._model;
      const radius = Math.hypot(width, height) / 2;
      mask.drawing.sector(width / 2, height / 2, radius, 270 - 360 * left, 270, '#000000', 0.6);
    } else {
      mask.removeSelf();
      timer.clear(this, this.drawCold);
    }
  }
}
