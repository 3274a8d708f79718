/*
 * Runs the workshop page where jewels are combined. The recipes are read once the base tables are
 * loaded, and the panel's list is built from them. The selection in that list decides what the
 * boxes show and what `combine` asks the server for. Changes of the bag and answers of the server
 * redraw the page while it is open, and the red dots follow the bag even while it is closed.
 */
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { type OperParam, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { yibao1UI } from '#src/gamePlay/ui/jewel/yibao1UI';
import { SysRef } from '../../SysRef';
import { CombineCmd } from '../combine/CombineCmd';
import type { CombineInfo } from '../combine/CombineTpl';
import { CombineType } from '../combine/CombineType';
import { isReleased } from '../funcOpen/isReleased';
import { ItemCmd } from '../item/ItemCmd';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { ItemTool } from '../item/ItemTool';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import type { ItemChange } from '../Others/itemCalls';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';

const tab = 3;
const success = 0;

/** A jewel that can be combined. */
export interface JewelRecipe extends ItemRecord {
  recipe: CombineInfo;
}

/** The page of the workshop that makes jewels. */
export class JewelCombManager extends ManagerBase<yibao1UI> {
  private recipes: CombineInfo[] = [];

  constructor() {
    super(yibao1UI, 'combine.json');
  }

  override initManager(): void {
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRecipes);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.itemsChanged);
    // The handler hears the answers to all combining, so `combined` may run without this page
    // having asked.
    SendMsgTools.addOperMsgHandler(CombineCmd.RET_COM, (_code, result, param) =>
      this.combined(result, param),
    );
    this.bePageOf(SysRef.combineManager, 'tabOper', tab, 'boxJewel');
  }

  override beforeOpen(): boolean {
    return isReleased('jewelWorkshop');
  }

  // ---- the page ----

  override initPanel(): void {
    const { listItems } = this.view;
    this.onClick({ btnComb: this.combine });
    listItems.selectEnable = true;
    listItems.on('change', this, this.renderPanel);
    // Best quality first; a product without a row counts as 0. The list copies and sorts, so its
    // positions differ from those in `recipes`, and a selected index is good for `listItems.array`
    // only.
    listItems.array = this.recipes
      .map((recipe) => ({ ...itemOf(recipe.id), recipe }))
      .sort((a, b) => (b.baseInfo?.quality ?? 0) - (a.baseInfo?.quality ?? 0));
  }

  override afterOpen(): void {
    // Opens with nothing chosen. The redraw follows by hand, so the boxes are right even if the
    // index was -1 before and nothing changed.
    this.view.listItems.selectedIndex = -1;
    this.redraw();
  }

  private redraw(): void {
    this.view.listItems.refresh();
    this.renderPanel();
  }

  private renderPanel(): void {
    const { box1, box2, box3, box4, btnComb, labChoose } = this.view;
    const { chosen } = this;
    const costs = chosen ? Price.itemsIn(chosen.recipe.cost) : [];
    btnComb.disabled = labChoose.visible = !chosen;
    box4.visible = !!chosen;
    if (chosen) box4.dataSource = chosen;
    // A recipe with two costs fills the first two boxes and hides the third; with nothing chosen
    // all three are hidden.
    for (const [index, box] of [box1, box2, box3].entries()) {
      const cost = costs[index];
      box.visible = !!cost;
      if (cost) box.dataSource = cost;
    }
  }

  private get chosen(): JewelRecipe | null {
    const { array, selectedIndex } = this.view.listItems;
    // With index -1, or before the list is filled, there is no entry, which gives null.
    return array?.[selectedIndex] ?? null;
  }

  // ---- combining ----

  private combine(): void {
    const synthesiseid = this.chosen?.recipe.index;
    // Stops when nothing is chosen; an index of 0 would count as none too.
    if (!synthesiseid) return;
    this.sendRpcNotice(CombineCmd.REQ_COM, { synthesiseid, syncount: 1 });
  }

  private combined(result: number, param?: OperParam | null): void {
    // Comes before the check of the result, so a refused attempt also brings the counts up to
    // date.
    if (this.isOpen) this.redraw();
    if (result !== success || !param) return;
    // The answer carries the id of the product first and its count second.
    ItemGetPanel.getMe().showPanel([itemOf(Number(param.nParam1), param.nParam2)]);
  }

  private readRecipes(): void {
    const jewels = TplTable.getTbl(TplType.JEWEL);
    // Keeps only the recipes for jewels whose product the jewel table knows as well.
    this.recipes = TplTable.getTbl(TplType.COMBINE)
      .getTplUnits({ panelType: CombineType.JEWEL })
      .filter(({ id }) => jewels.getTplInfo(id));
    this.checkTip();
  }

  private itemsChanged({ tplID }: ItemChange): void {
    // Any change of the bag may turn the dots on or off, but the page is redrawn only if some
    // recipe costs the changed item.
    this.checkTip();
    const used = this.recipes.some((recipe) =>
      ItemTool.splitAsItems(recipe.cost).some(({ dwBaseId }) => dwBaseId === tplID),
    );
    if (used && this.isOpen) this.redraw();
  }

  protected override checkTip(): void {
    // One recipe with enough of everything is enough, and both dots get the same answer.
    const ready = this.recipes.some(canCombineJewel);
    RDBinder.sendTip(this, RDType.COMBINE, ready);
    RDBinder.sendTip(this, RDType.JEWEL_COMBINE, ready);
  }
}

/**
 * Every cost must be covered by itself; a recipe that costs nothing counts as ready. The dots of
 * the page and those of the single cells both rest on this.
 */
export function canCombineJewel(recipe: CombineInfo): boolean {
  return Price.itemsIn(recipe.cost).every(({ enough }) => enough);
}
