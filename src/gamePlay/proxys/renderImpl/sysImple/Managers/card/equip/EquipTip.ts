import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { daojutips8UI } from '#src/gamePlay/ui/card/daojutips8UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { openDoor } from '../../../openManager';
import { AttrType } from '../../attr/AttrType';
import { skillsOf } from '../../gem/shared/Gem';
import { EquipType } from '../../item/EquipType';
import { ItemOper } from '../../item/ItemOper';
import { showRows } from '../../tips/showRows';
import { TipsBase } from '../../tips/TipsBase';
import { EquiplistPanel } from './EquiplistPanel';
import type { EquipSuitInfo } from './EquipSuitTpl';

/** What a hero wears in a slot of `EquipType`. */
export type WornBySlot = (slot: number) => ItemRecord | null;

const notForSale = '0';

/** The tip of a piece of equipment: its attributes, its gem, its suit, and what can be done. */
export class EquipTip extends TipsBase<ItemRecord, daojutips8UI> {
  private _showBtn = true;
  private _openByBag = true;

  /** What the hero wears from whom the tip was opened; null when nobody wears the piece. */
  private worn: WornBySlot | null = null;

  constructor() {
    super(daojutips8UI, '', false);
  }

  openTips(
    info: ItemRecord,
    showBtn = true,
    openByBag = true,
    worn: WornBySlot | null = null,
  ): void {
    this._showBtn = showBtn;
    this._openByBag = openByBag;
    this.worn = worn;
    this.open(info);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnSell: this.sell,
      btnChange: this.change,
      btnOff: this.takeOff,
      btnInlay: () => openDoor('openInlay', this._info),
    });
  }

  override renderInfo(): void {
    const { view, _info: item } = this;
    const { attrArr, desc, typeName, suitID } = item.equipInfo!;
    view.boxItem.dataSource = item;
    view.labType.text = typeName;
    view.labCP.text = Math.floor(
      attrArr.reduce((sum, { type, value }) => sum + AttrType.toCP(type, value), 0),
    );
    view.htmlDesc2.innerHTML = StrTools.formatHTML(desc, textColor.onPaperSoft);
    view.boxDesc.height = view.htmlDesc2.y + view.htmlDesc2.contentHeight + 10;
    showRows(view.boxBaseAttr, view.listBaseAttr, attrArr);
    this.showGem();
    this.showSuit(TplTable.getTbl(TplType.EQUIP_SUIT).getTplUnits({ suitID }));
    this.showButtons();
  }

  private showGem(): void {
    const { boxGemAttr, listGemAttr, boxGemSkill, skillGem } = this.view;
    const { gemTpl } = this._info;
    const [skill] = gemTpl ? skillsOf(gemTpl) : [];
    showRows(boxGemAttr, listGemAttr, gemTpl?.attr ?? []);
    boxGemSkill.visible = skill !== undefined;
    if (skill) skillGem.dataSource = skill;
  }

  /** The steps that the hero has reached are lit. */
  private showSuit(steps: readonly EquipSuitInfo[]): void {
    const { boxSuit, labSuit, listSuitAttr } = this.view;
    const pieces = this.wornPieces;
    if (steps[0]) labSuit.text = `【${steps[0].name}】`;
    showRows(
      boxSuit,
      listSuitAttr,
      steps.map((step) => ({ step, lit: step.process <= pieces })),
    );
  }

  /** How many pieces of the suit the hero wears from whom the tip was opened. */
  private get wornPieces(): number {
    const { worn } = this;
    if (!worn) return 0;
    const { suitID } = this._info.equipInfo!;
    const pieces = Array.from({ length: EquipType.TYPE_NUM }, (_, slot) => worn(slot));
    return pieces.filter((item) => item?.equipInfo?.suitID === suitID).length;
  }

  private showButtons(): void {
    const { boxBtn, boxOper, btnSell, btnInlay } = this.view;
    const { baseInfo, equipInfo } = this._info;
    const worn = !this._openByBag && this.worn !== null;
    btnSell.visible = this._openByBag && baseInfo!.sellPrice !== notForSale;
    boxOper.visible = worn;
    btnInlay.visible = worn && !!equipInfo!.inlayGem;
    const any = btnSell.visible || worn;
    boxBtn.visible = any && this._showBtn;
  }

  private sell(): void {
    openDoor('sellEquips', [this._info]);
    this.closeMe();
  }

  private change(): void {
    EquiplistPanel.getMe().openSlot(this._info.equipInfo!.index);
    this.closeMe();
  }

  private takeOff(): void {
    ItemOper.takeOffItem(this._info);
    this.closeMe();
  }
}
