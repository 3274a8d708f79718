import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { yunshitipsUI } from '#src/gamePlay/ui/fate/yunshitipsUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { QualityType } from '../item/QualityType';
import { TipsBase } from '../tips/TipsBase';
import { DivineAct } from './divine/DivineAct';
import { DivineCmd } from './divine/DivineCmd';
import { FateDevourTip } from './FateDevourTip';
import { FateEquipTip } from './FateEquipTip';
import { type Fortune, fateRowOf, powerOf } from './shared/Fortune';
import { type TipPlace, tipPlaces } from './tipPlaces';

const buttonStep = 158;

interface Shown {
  fortune: Fortune;
  place: TipPlace;
}

/** Explains a fortune and offers what can be done with it where it lies. */
export class FateTips extends TipsBase<Shown, yunshitipsUI> {
  constructor() {
    super(yunshitipsUI, 'zhanbu.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnTakeOn: () => this.after(({ data }) => SysRef.fateManager.takeOnAnywhere(data.onlyId)),
      btnTakeOff: () => this.after(({ data }) => SysRef.fateManager.reqTakeOff(data.onlyId)),
      btnChange: () => this.after((worn) => FateEquipTip.getMe().choose(worn.data.cellIndex, worn)),
      btnDevour: () => this.after(this.devour),
      btnGet: () => this.after(this.get),
    });
  }

  override renderInfo(): void {
    const { view } = this;
    const { fortune } = this._info;
    const { data, item, tpl } = fortune;
    const color = QualityType.getColor(item.quality);
    view.imgCtn.resID = QualityType.getBigGridBg(item.quality);
    view.boxFate.dataSource = fortune;
    Object.assign(view.labName, { text: tpl.name, color });
    Object.assign(view.labLev, { text: tpl.isExpProp ? '' : `${tpl.level}级`, color });
    view.boxCP.cp = powerOf([tpl]);
    view.listAttr1.array = tpl.attrs;
    view.boxAttr.visible = tpl.attrs.length > 0;
    view.htmlSkill.innerHTML = tpl.desc === '0' ? '' : StrTools.formatHTML(tpl.desc, color);
    view.boxSkill.visible = tpl.desc !== '0';
    view.htmlDesc.innerHTML = StrTools.formatHTML(item.desc, textColor.onPaperSoft);
    this.showExp(data.expVal, fateRowOf(data.baseId, tpl.level + 1));
    this.showButtons();
  }

  private showExp(exp: number, next: Fortune['tpl'] | null): void {
    const { boxExp, barVal, labVal } = this.view;
    boxExp.visible = !this._info.fortune.tpl.isExpProp;
    barVal.value = next ? exp / (next.upExp || Number.POSITIVE_INFINITY) : 1;
    labVal.text = next ? (next.upExp ? `${exp}/${next.upExp}` : '') : '已达满级';
  }

  /** Dust is neither worn nor fed; it can only be taken out of the pack. */
  private showButtons(): void {
    const { boxBtn, btnTakeOn, btnTakeOff, btnChange, btnDevour, btnGet } = this.view;
    const { fortune, place } = this._info;
    const { data, tpl } = fortune;
    const useful = !tpl.isExpProp;
    const grows = useful && fateRowOf(data.baseId, tpl.level + 1) !== null;
    const { bag, worn, pack, bagAlone } = tipPlaces;
    btnTakeOn.visible = useful && place === bag && SysRef.fateManager.canWear(tpl);
    btnTakeOff.visible = btnChange.visible = place === worn;
    btnDevour.visible = grows && (place === bag || place === worn || place === bagAlone);
    btnGet.visible = place === pack;
    const shown = boxBtn.children.filter(({ visible }) => visible);
    boxBtn.visible = shown.length > 0;
    for (const [index, button] of shown.entries()) {
      button.x = boxBtn.width / 2 + (index - (shown.length - 1) / 2) * buttonStep;
    }
  }

  private after(act: (fortune: Fortune) => void): void {
    // A second tap finds the tip on its way out.
    if (!this.isOpen) return;
    act.call(this, this._info.fortune);
    this.closeMe();
  }

  private devour(fortune: Fortune): void {
    const worn = this._info.place === tipPlaces.worn;
    FateDevourTip.getMe().openHasId(fortune, worn ? SysRef.fateManager.heroId : 0);
  }

  /** In the pack the number of a fortune is its place. */
  private get({ data }: Fortune): void {
    const request = { opttype: DivineAct.GET_BACK, param: 0, itempos: [data.onlyId] };
    this.sendRpcNotice(DivineCmd.REQ_DIVINATE, request);
  }
}
