import {
  type Box,
  create,
  Ease,
  type Label,
  type Picture,
  type ProgressBar,
  tweener,
} from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemInfo } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { CombineInfo } from '../combine/CombineTpl';
import { BagGrid } from '../grid/BagGrid';
import { ItemIcons } from '../item/ItemIcons';
import { ItemTool } from '../item/ItemTool';
import { ItemType } from '../item/ItemType';
import { itemOfEntry } from '../item/itemOfEntry';
import { SItemTips } from '../tips/SItemTips';
import type { BagEntry } from './BagEntry';

interface Controls {
  imgCtn: Box;
  /** The red dot: the player should use or combine the item. */
  imgTipUse: Picture;
  imgProBG: Picture;
  proFragment: ProgressBar;
  labProgress: Label;
}

/** An item of the bag; a tap opens its tip. */
export class BagCell extends Cell<BagEntry, Controls> {
  /** The recipes by the material that tells of them. */
  private static recipes: Map<string, CombineInfo> | null = null;

  private icon: BagGrid | null = null;

  /** Whether the player should use the item, or combine it. */
  static needTip(row: ItemInfo): boolean {
    if (!row.redDot2Use) return BagCell.checkComp(row.id);
    const [level = Number.POSITIVE_INFINITY] = row.redDotLev;
    return row.type !== ItemType.RANDOM_BOX && MyLogicData.getLevel() >= level;
  }

  /** Whether there is enough of everything that the item is combined with. */
  static checkComp(id: number): boolean {
    BagCell.recipes ??= recipesByMaterial();
    const recipe = BagCell.recipes.get(String(id));
    if (!recipe || MyLogicData.getLevel() < recipe.lev) return false;
    const { bag } = MyLogicData.data;
    const enough = (item: number, count: number) => bag.getItemCountByBaseId(item) >= count;
    return ItemTool.splitAsItems(recipe.cost, '|', '_', enough).every(Boolean);
  }

  /** Whether the fragments make a hero, and the table wants the player to know. */
  static enoughFragments({ fragTpl, dwCount = 0 }: ItemRecord): boolean {
    return !!fragTpl?.rdTip && dwCount >= fragTpl.reqNum;
  }

  override built(): void {
    super.built();
    this.on('click', this, this.showTips);
  }

  checkTipUse(): void {
    const item = this.dataSource && itemOfEntry(this.dataSource);
    this.controls.imgTipUse.visible =
      !!item && (item.fragTpl ? BagCell.enoughFragments(item) : BagCell.needTip(item.baseInfo!));
  }

  protected override showRecord(entry: BagEntry): void {
    const item = itemOfEntry(entry);
    this.showIcon(item);
    this.showProgress(item);
    this.checkTipUse();
  }

  protected override showNothing(): void {
    if (this.icon) this.icon.visible = false;
    this.controls.imgProBG.visible = false;
    this.checkTipUse();
  }

  private showIcon(item: ItemRecord): void {
    if (!this.icon) {
      this.icon = create(BagGrid, item);
      ItemIcons.addIcon(this.controls.imgCtn, this.icon);
    } else if (this.icon.info === item) {
      this.icon.infoUpdate();
    } else {
      this.icon.info = item;
    }
    this.icon.visible = true;
  }

  private showProgress({ fragTpl, dwCount = 0 }: ItemRecord): void {
    const { imgProBG, proFragment, labProgress } = this.controls;
    imgProBG.visible = !!fragTpl;
    if (!fragTpl) return;
    this.icon!.updateCount(0);
    proFragment.value = dwCount / fragTpl.reqNum;
    labProgress.text = `${dwCount}/${fragTpl.reqNum}`;
  }

  private showTips(): void {
    const entry = this.dataSource;
    if (!entry) return;
    SItemTips.showTips(entry, true);
    const grow = () => tweener.to(this, { scaleX: 1, scaleY: 1 }, 100, { ease: Ease.bounceIn });
    tweener.to(this, { scaleX: 0.9, scaleY: 0.9 }, 100, { ease: Ease.bounceIn, end: grow });
  }
}

function recipesByMaterial(): Map<string, CombineInfo> {
  const rows = TplTable.getTbl(TplType.COMBINE).getTplUnits();
  return new Map(rows.reverse().map((row) => [row.reddotCost, row]));
}
