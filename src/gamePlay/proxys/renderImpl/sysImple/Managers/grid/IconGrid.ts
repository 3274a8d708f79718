import { create, Label, type PointerInfo, timer } from '#engine';
import { Image } from '#src/customUI/Image';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { ClassType } from '#src/gamePlay/proxys/logicImpl/types/ClassType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../doors';
import { AttrType } from '../attr/AttrType';
import { CardCamp } from '../card/type/CardCamp';
import { ItemTool } from '../item/ItemTool';
import { ItemType } from '../item/ItemType';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';
import { isTaken } from '../item/takeTaps';
import { GridBase } from './GridBase';
import { StarRow } from './StarRow';

const checkInterval = 200;

/** Room between marks and the edge of the cell. */
const margin = 6;

/** The cell of an item: its icon on the frame of its quality, its count, and marks. */
export class IconGrid extends GridBase<ItemRecord> {
  private qualityFrame: IconApe | null = null;
  private boundMark: IconApe | null = null;
  private classMark: IconApe | null = null;
  private expiryMark: IconApe | null = null;
  private betterArrow: IconApe | null = null;
  private campFlag: IconApe | null = null;
  private patchMark: IconApe | null = null;
  private refineGround: Image | null = null;
  private refineLabel: Label | null = null;
  private fragmentStars: StarRow | null = null;
  private equipStars: StarRow | null = null;
  private countLabel: Label | null = null;

  constructor(
    record: ItemRecord,
    width = 106,
    height = 106,
    iconId: string | null = null,
    protected _blockQBg = false,
    protected _blockQEff = false,
    /** Shows no count. */
    protected readonly _speCnt = false,
    /** Has a ring for its frame instead of a square. */
    protected readonly _circleBg = false,
  ) {
    super(record, width, height, iconId);
  }

  static getItemGrid(itemId: number, count = 1, width = 106, height = 106): IconGrid {
    return create(IconGrid, itemOf(itemId, count), width, height);
  }

  static getItemGridL(itemId: number, count = 1): IconGrid {
    return IconGrid.getItemGrid(itemId, count, 52, 52);
  }

  static getGridByItem(item: ItemRecord): IconGrid {
    return create(IconGrid, item);
  }

  static getGridLByItem(item: ItemRecord): IconGrid {
    return create(IconGrid, item, 52, 52);
  }

  /** The cell of an amount of a currency. */
  static getCurrencyGrid(moneyType: number, num = 0, width = 106, height = 106): IconGrid {
    return IconGrid.getItemGrid(WealthType.getCurrencyID(moneyType), num, width, height);
  }

  /** An item that the tables do not know yet is shown as a question mark. */
  override checkGetTpl(): void {
    if (!this._info.baseInfo && !this._info.templateInfo) QueryTools.tryItemTemplate(this._info);
  }

  override infoUpdate(): void {
    this._blockQBg ||= !!this._info.blockQBg;
    this._blockQEff ||= !!this._info.blockQEff;
    this.checkUpdateIcon();
    this.checkBound();
    this.checkClass();
    this.checkExpiry();
    this.checkQuality();
    this.checkRefine();
    this.checkCamp();
    this.checkStars();
    this.updateCount();
    this.checkPatch();
  }

  checkQuality(): void {
    const own = this._info.baseInfo?.quality ?? Number.NaN;
    const quality = this._blockQBg ? QualityType.NONE : own;
    const name = this._circleBg ? QualityType.getRingQBg(quality) : QualityType.getGridBg(quality);
    this.qualityFrame?.removeSelf();
    if (name === '') return;
    this.qualityFrame ??= create(IconApe, '', true, false);
    this.qualityFrame.size(this.gridWidth, this.gridHeight);
    this.qualityFrame.resID = name;
    this._staticRoot.addChildAt(this.qualityFrame, 0);
  }

  /** Marks the fragments of items. */
  checkPatch(): void {
    this.patchMark?.removeSelf();
    if (!this._info.baseInfo?.isPatch) return;
    this.patchMark ??= create(IconApe, 'suipian.png', true);
    this.addChild(this.patchMark).pos(this.gridWidth - 35, 7);
  }

  /** Shows a count above 1, or any if the record says so; -1 stands for that of the record. */
  updateCount(count = -1): void {
    const shown = count === -1 ? (this._info.dwCount ?? 0) : count;
    const isTold = (shown > 1 || !!this._info.showsCount) && !this._speCnt;
    const text = isTold ? StrTools.getCurrencyStr(shown) : '';
    if (text !== '') this.countLabel ??= this.makeCountLabel();
    if (!this.countLabel) return;
    this.countLabel.text = text;
    this.countLabel.y = this.numberTop;
  }

  /** Marks what is better than what the role of its class wears. */
  checkBetterThanEquiped(): boolean {
    const { equipInfo } = this._info;
    const role = equipInfo && ModelRoot.data.classes[equipInfo.reqClass];
    const better = !!role && AttrType.betterThanTroopsEquiped(this._info);
    if (!better) {
      this.betterArrow?.removeSelf();
    } else if (!this.betterArrow?.parent) {
      this.betterArrow ??= this.makeMark('upjiantou.png', this.placeArrow);
      this._staticRoot.addChild(this.betterArrow);
    }
    return better;
  }

  override checkAvailable(): void {
    this.available = !!this._info.baseInfo && ItemTool.available(this._info);
  }

  protected override add2Stage(): void {
    timer.loop(checkInterval, this, this.checkState);
  }

  protected override removeFromStage(): void {
    timer.clear(this, this.checkState);
  }

  protected override clickHandler(info: PointerInfo): void {
    if (isTaken(info)) return;
    info.stop();
    doors.showItemTip?.(this._info);
  }

  protected override looksLocked(): boolean {
    return super.looksLocked() || (!!this._info.baseInfo && ItemTool.expired(this._info));
  }

  /** Numbers stand at the lower edge, or right above the stars. */
  private get numberTop(): number {
    const { fragTpl, equipInfo } = this._info;
    const starred = (fragTpl?.starNum ?? equipInfo?.star ?? 0) > 0;
    return this.gridHeight - (starred ? 46 : 30);
  }

  private checkState(): void {
    this.checkAvailable();
    this.checkBetterThanEquiped();
  }

  private checkBound(): void {
    this.boundMark?.removeSelf();
    if (!ItemTool.bound(this._info)) return;
    this.boundMark ??= this.makeMark('art_lock.png', this.placeBoundMark);
    this._staticRoot.addChild(this.boundMark).x = margin;
  }

  private checkClass(): void {
    this.classMark?.removeSelf();
    const { equipInfo } = this._info;
    if (!equipInfo || equipInfo.reqClass === ClassType.ALL) return;
    this.classMark ??= create(IconApe, '', true);
    this.classMark.resID = ClassType.toSimbol(equipInfo.reqClass);
    this._staticRoot.addChild(this.classMark).pos(-margin, -margin);
  }

  private checkExpiry(): void {
    this.expiryMark?.removeSelf();
    const canExpire = !!this._info.baseInfo && ItemTool.canExpire(this._info);
    if (canExpire) {
      this.expiryMark ??= create(IconApe, 'tx_xian.png', true);
      this._staticRoot.addChild(this.expiryMark).pos(margin, this.gridHeight - 26);
    }
    this.setLockState(canExpire && ItemTool.expired(this._info), this);
  }

  private checkRefine(): void {
    const grade = this._info.dwGrade ?? 0;
    if (grade) this.refineGround ??= this.makeRefineGround();
    if (!this.refineGround || !this.refineLabel) return;
    this.refineGround.visible = grade !== 0;
    this.refineGround.y = this.numberTop;
    this.refineLabel.text = grade ? `+${grade}` : '';
  }

  private checkCamp(): void {
    this.campFlag?.removeSelf();
    const { baseInfo } = this._info;
    if (!baseInfo || !ItemType.isCardFragment(this._info)) return;
    if (baseInfo.cardCamp === CardCamp.ALL) return;
    this.campFlag ??= create(IconApe, '', true);
    this.campFlag.resID = CardCamp.getGridFlagRes(baseInfo.cardCamp);
    this.addChild(this.campFlag);
  }

  private checkStars(): void {
    const { fragTpl, equipInfo } = this._info;
    if (fragTpl) this.fragmentStars ??= this.makeStarRow();
    this.fragmentStars?.showStars(fragTpl?.starNum ?? 0);
    if (equipInfo) this.equipStars ??= this.makeStarRow();
    this.equipStars?.showStars(equipInfo?.star ?? 0);
  }

  /** A mark that stands where its size wants it. */
  private makeMark(name: string, place: (this: this) => void): IconApe {
    return create(IconApe, name, true).on('loaded', this, place);
  }

  private placeBoundMark(): void {
    this.boundMark!.y = this.gridHeight - this.boundMark!.height - margin;
  }

  private placeArrow(): void {
    const { width, height } = this.betterArrow!;
    this.betterArrow!.pos(this.gridWidth - width - margin, this.gridHeight - height - margin);
  }

  /** Stars lie right above the icon, so that they cover no number. */
  private makeStarRow(): StarRow {
    const row = create(StarRow, this.gridWidth, this.gridHeight);
    return this._staticRoot.addChildAt(row, this._staticRoot.childIndex(this._model) + 1);
  }

  private makeRefineGround(): Image {
    const ground = create(Image, 'ui/baseUI/di_jianbian1.png');
    ground.x = this.gridWidth - 96;
    this.refineLabel = ground.addChild(new Label());
    this.refineLabel.size(this.gridWidth, 22);
    this.refineLabel.x = 88 - this.gridWidth;
    this.refineLabel.align = 'right';
    this.refineLabel.color = textColor.white;
    return this._staticRoot.addChild(ground);
  }

  private makeCountLabel(): Label {
    const label = this._staticRoot.addChild(new Label());
    label.width = this.gridWidth;
    label.x = -12;
    label.align = 'right';
    label.fontSize = 22;
    label.color = textColor.white;
    label.stroke = 2;
    return label;
  }
}
