import { numbered } from '#engine';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { yunshitips1UI } from '#src/gamePlay/ui/fate/yunshitips1UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { QualityType } from '../item/QualityType';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { boxQualities, DevourChoice } from './devour/DevourChoice';
import { previewOf } from './devour/devourPreview';
import { FateCmd } from './FateCmd';
import type { FateInfo } from './FateTpl';
import { byRank, type Fortune, fortuneOf, powerOf } from './shared/Fortune';

const questionColor = textColor.sentence;

/** From this quality on the player is asked whether it is meant. */
const precious = QualityType.PURPLE;

/** Feeds fortunes of the bag to another one. */
export class FateDevourTip extends ManagerBase<yunshitips1UI> {
  private target!: Fortune;

  /** Who wears the target; 0 while it lies in the bag. */
  private heroId = 0;
  private readonly choice = new DevourChoice();

  constructor() {
    super(yunshitips1UI, 'zhanbu.json');
  }

  openHasId(target: Fortune, heroId: number): void {
    this.target = target;
    this.heroId = heroId;
    this.openMe();
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.onClick({ btnDevour: this.devour });
    for (const [box, radio] of this.radios.entries()) {
      radio.on('click', this, () => this.tapBox(box));
    }
    view.listBag.scrollBar.on('change', this, this.showArrows);
  }

  override afterOpen(): void {
    this.showTarget();
    if (this.grows) this.choice.restore();
    this.showChoice();
    this.view.listBag.scrollTo(0);
  }

  override afterClose(): void {
    this.choice.end();
  }

  /** The server has changed fortunes: the target may have another level, and the food is gone. */
  refresh(): void {
    if (!this.isOpen) return;
    const { onlyId } = this.target.data;
    const held = this.heroId
      ? CardTool.getCard(this.heroId)?.Fates.find((fate) => fate.onlyId === onlyId)
      : SysRef.fateManager.getInfoById(onlyId);
    const fortune = held && fortuneOf(held);
    if (!fortune) return;
    this.target = fortune;
    this.showTarget();
    this.showChoice();
  }

  // ---- choosing ----

  isChosen(fortune: Fortune): boolean {
    return this.choice.has(fortune);
  }

  toggle(fortune: Fortune): void {
    if (!this.grows) return;
    this.choice.toggle(fortune);
    this.showChoice();
  }

  private tapBox(box: number): void {
    if (!this.grows) return;
    const quality = boxQualities[box - 2] ?? QualityType.NONE;
    const flip = () => {
      this.choice.tap(box);
      this.showChoice();
    };
    if (quality >= precious && !this.choice.ticked[box]) ask(quality, flip);
    else flip();
  }

  /** The highest level needs nothing more. */
  private get grows(): boolean {
    return previewOf(this.target, []).next !== null;
  }

  private get radios() {
    return numbered(this.view, 'radio');
  }

  // ---- drawing ----

  private showTarget(): void {
    const { view, target } = this;
    const { item, tpl } = target;
    view.imgCtn.resID = QualityType.getBigGridBg(item.quality);
    view.boxItem.dataSource = target;
    Object.assign(view.labName, { text: tpl.name, color: QualityType.getColor(item.quality) });
    view.htmlSkill.innerHTML =
      tpl.desc === '0' ? '' : StrTools.formatHTML(tpl.desc, textColor.onLacquer);
    const offer = SysRef.fateManager.BagInfo.list.filter(
      ({ data }) => data.onlyId !== target.data.onlyId,
    );
    this.choice.begin(offer);
    view.listBag.array = offer.sort(byUse);
    view.imgNil.visible = offer.length === 0;
  }

  private showChoice(): void {
    const { view, choice, target } = this;
    for (const [box, radio] of this.radios.entries()) radio.selected = choice.ticked[box]!;
    view.listBag.refresh();
    this.showArrows();
    const { added, next, reached, share } = previewOf(target, choice.fortunes);
    const { expVal } = target.data;
    view.barVal.value = next ? expVal / next.upExp : 1;
    view.barVal2.value = share;
    view.htmlVal.innerHTML = next
      ? `${expVal}${added ? RTTool.cStr(`(${added})`, textColor.goodLight) : ''}/${next.upExp}`
      : '已达满级';
    this.compare(target.tpl, reached);
    view.btnDevour.visible = next !== null;
  }

  private compare(now: FateInfo, then: FateInfo | null): void {
    const { view } = this;
    view.labLev.text = `${now.level}级`;
    view.boxCP.cp = powerOf([now]);
    view.listAttr1.array = then ? alignedTo(then.attrs, now.attrs) : now.attrs;
    view.boxNext.visible = then !== null;
    if (!then) return;
    view.labLev2.text = `${then.level}级`;
    view.boxAddCP.cp = powerOf([then]);
    view.listAttr2.array = then.attrs;
  }

  private showArrows(): void {
    const { listBag, imgLeft, imgRight } = this.view;
    const { value, max } = listBag.scrollBar;
    imgLeft.visible = value > 0;
    imgRight.visible = value < max;
  }

  // ---- devouring ----

  private devour(): void {
    const { choice, target, heroId } = this;
    const best = Math.max(...choice.fortunes.map(({ item }) => item.quality));
    const send = () =>
      this.sendRpcNotice(FateCmd.REQ_DEVOUR_FATE, {
        tItem64Id: target.data.onlyId,
        fItem64Ids: choice.ids,
        cardonlyid: heroId,
      });
    if (best >= precious) ask(best, send);
    else send();
  }
}

/** What is only food comes first; among equals what the player has had longest. */
function byUse(a: Fortune, b: Fortune): number {
  return b.tpl.isExpProp - a.tpl.isExpProp || byRank(a, b) || a.data.onlyId - b.data.onlyId;
}

/** Asks before good fortunes are lost. */
function ask(quality: number, then: () => void): void {
  const name = RTTool.cStr(`${QualityType.getName2(quality)}运势`, QualityType.getColor(quality));
  const [before, after] = ['你确定吞噬', '吗'].map((text) => RTTool.cStr(text, questionColor));
  MessageBox.showMsg(`${before}${name}${after}`, then);
}

/** The present values in the lines of those that will be: a new line begins at 0. */
function alignedTo(next: readonly AttrEntry[], now: readonly AttrEntry[]): AttrEntry[] {
  const present = (type: number) => now.find((attr) => attr.type === type)?.value ?? 0;
  return next.map(({ type }) => ({ type, value: present(type) }));
}
