import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { chongzhuUI } from '#src/gamePlay/ui/gem/chongzhuUI';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import { GemCmd } from './GemCmd';
import { GemMeltPanel } from './GemMeltPanel';
import { GemRecastPanel } from './GemRecastPanel';
import type { Gem } from './shared/Gem';

const most = 15;

/** Gems from this level on are only melted when the player has chosen them by hand. */
const precious = 7;

/** Lets the player choose the gems that are to be melted into items, or recast into other gems. */
export class RecastPanel extends ManagerBase<chongzhuUI> {
  private isMelt = true;
  private gems: Gem[] = [];

  /** In the order of choosing. */
  private chosen: Gem[] = [];

  constructor() {
    super(chongzhuUI, 'combine.json');
  }

  /** Takes every gem as a record of its own. */
  showPanel(gems: Gem[], isMelt: boolean): void {
    this.gems = gems;
    this.isMelt = isMelt;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnOper: this.confirm,
      btnAuto: this.fill,
      btnCancel: this.clear,
    });
  }

  override afterOpen(): void {
    const { btnOper, labFrameTitle, imgNull, listGem } = this.view;
    labFrameTitle.text = this.isMelt ? '宝石分解' : '宝石重铸';
    btnOper.label = this.isMelt ? '分 解' : '重 铸';
    imgNull.visible = this.gems.length === 0;
    listGem.array = this.gems;
    listGem.scrollTo(0);
    this.clear();
  }

  /** What was to be confirmed is gone with the choice. */
  override afterClose(): void {
    this.clear();
    GemMeltPanel.getMe().closeMe();
    GemRecastPanel.getMe().closeMe();
  }

  /** Chooses a gem, or lets it go. */
  add2Melt(gem: Gem): void {
    if (gem.select) this.chosen.splice(this.chosen.indexOf(gem), 1);
    else if (this.chosen.length >= most) {
      SendMsgTools.message(`单次最多只能勾选${most}个宝石`);
      return;
    } else this.chosen.push(gem);
    gem.select = !gem.select;
    this.showChoice();
  }

  private fill(): void {
    const refusal = this.fillRefusal;
    if (refusal) {
      SendMsgTools.message(refusal);
      return;
    }
    for (const gem of this.free.slice(0, most - this.chosen.length)) {
      gem.select = true;
      this.chosen.push(gem);
    }
    this.showChoice();
  }

  private get fillRefusal(): string {
    if (this.chosen.length >= most) return `最多选择${most}个宝石`;
    if (this.chosen.length === this.gems.length) return '背包中没有更多宝石';
    return this.free.length === 0 ? `一键选择只能选择${precious}级以下宝石` : '';
  }

  /** What can be chosen without asking. */
  private get free(): Gem[] {
    return this.gems.filter(({ select, tpl }) => !select && !(this.isMelt && tpl.lev >= precious));
  }

  private clear(): void {
    for (const gem of this.chosen) gem.select = false;
    this.chosen = [];
    this.showChoice();
  }

  private showChoice(): void {
    this.view.btnCancel.disabled = this.chosen.length === 0;
    this.view.listGem.refresh();
  }

  private confirm(): void {
    const { isMelt, chosen } = this;
    const needed = isMelt ? 1 : chosen.length + 1;
    if (chosen.length === 0) SendMsgTools.message('请选择宝石');
    else if (MyLogicData.data.bag.leftGrid < needed) SendMsgTools.message('背包空间不足');
    else {
      const panel = isMelt ? GemMeltPanel.getMe() : GemRecastPanel.getMe();
      panel.showMe(worthOf(chosen, isMelt), () => this.send());
    }
  }

  private send(): void {
    const stoneIds = this.chosen.map(({ tpl }) => tpl.id);
    if (stoneIds.length === 0) return;
    this.sendRpcNotice(this.isMelt ? GemCmd.REQ_MELT : GemCmd.REQ_RECAST, { stoneIds });
  }
}

/** What comes back for the gems, every item once, by their ids. */
export function worthOf(gems: readonly Gem[], isMelt: boolean): ItemRecord[] {
  const counts: { [item: string]: number } = {};
  const add = ({ type, value }: AttrEntry) => {
    counts[type] = (counts[type] ?? 0) + value;
  };
  for (const { tpl } of gems) {
    const worth = isMelt ? tpl.meltItem : [...tpl.recastItem, ...tpl.recastGem];
    worth.forEach(add);
  }
  return Object.entries(counts).map(([id, count]) => itemOf(Number(id), count));
}
