/*
 * Shows one star task with its cost and gain, and sends the request to complete it. `showMe` or
 * `refresh` sets the task, and `renderPanel` draws it in a fixed order: `makePools` builds the
 * pools, `keepChoice` fits the choice to them, and `refreshCardData` counts them and sets the
 * button. Each of these steps reads what the one before has left. A finished task takes the same
 * path, but with full pools and an empty choice.
 */
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shengxingrenwuUI } from '#src/gamePlay/ui/card/shengxingrenwuUI';
import { doors } from '../../../doors';
import { itemOf } from '../../item/itemOf';
import { ManagerBase } from '../../ManagerBase';
import { CardCmd } from '../cmd/CardCmd';
import { StarChoice } from '../shared/StarChoice';
import { costOfTask, type ItemCost, recipeOf } from '../shared/StarCost';
import {
  candidatesFor,
  countChosen,
  type IStarUp,
  poolsOf,
  type StarPool,
  stockOf,
} from '../shared/StarPool';
import type { CardStarInfo } from '../tpl/CardStarTpl';
import type { StarTask } from './StarTask';
import { crystalReaches } from './starReady';
import { UpStarSucPanel } from './UpStarSucPanel';
import { levelCap, riseTexts } from './whatRises';

/** One task on the way of a hero to its next star: what it costs and what it brings. */
export class StarTaskPanel extends ManagerBase<shengxingrenwuUI> implements IStarUp {
  readonly choice = new StarChoice();

  private _info: StarTask | null = null;
  private pools: StarPool[] = [];

  /** For which task the choice was made. */
  private chosenFor = '';

  constructor() {
    super(shengxingrenwuUI, 'yingxiong.json');
  }

  /** The task that is shown, or was last. */
  get info(): StarTask | null {
    return this._info;
  }

  showMe(task: StarTask): void {
    this._info = task;
    this.openMe();
  }

  /** The hero or what the player has is no longer the same; the task of the same number stays. */
  refresh(tasks: readonly StarTask[]): void {
    if (!this._info) return;
    // If the new list is shorter, the last task takes over: index 2 in a list of two gives the
    // task with index 1. An empty list gives null, and `renderPanel` then draws nothing.
    this._info = tasks[this._info.index] ?? tasks.at(-1) ?? null;
    if (this.isOpen) this.renderPanel();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnSure: this.reqComTask,
      imgCostRes: () => doors.showItemTip?.(itemOf(this.secondItem!.id)),
    });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  renderPanel(): void {
    const { view, _info: task } = this;
    const recipe = task && recipeOf(task.card.CardID);
    if (!task || !recipe) return;
    const { card, index, addLev, row, done } = task;
    view.labTip.text = `${card.Tpl.name}星级${card.Star}任务${index + 1}`;
    view.labTitle.text = `任务${index + 1}`;
    view.imgItem.resID = iconFile(card.Tpl);
    // Of the last stars there are no more levels to come.
    view.boxLevels.visible = Number(row.levMax) > 0;
    // `addLev` leaves out this task's own levels, so they are not counted twice once it is done.
    // With two finished tasks of 5 levels each it is 5, and the second label adds the other 5.
    view.labLev1.text = levelCap(card.Star) + addLev;
    view.labLev2.text = levelCap(card.Star) + addLev + Number(row.levMax);
    view.labUpAttr.text = riseText(recipe);
    view.btnSure.visible = !done;
    view.labDone.visible = done;
    this.showSecondItem();
    this.pools = this.makePools(task);
    this.keepChoice(task);
    this.refreshCardData();
  }

  /** Heroes, and the first item; the second one stands apart. */
  private makePools({ row, card, done }: StarTask): StarPool[] {
    // The items are taken out so that `poolsOf` gets only the heroes; the first item is added
    // below by hand.
    const heroes = poolsOf({ ...costOfTask(row), items: [] }, card.OnlyID, this);
    const [id = 0, count = 0] = StrTools.splitAsInt(row.itemCost1);
    const item = {
      camp: -1,
      star: 0,
      level: 0,
      tip: false,
      onlyid: card.OnlyID,
      owner: this,
      count,
    };
    // The item goes behind the heroes: after two hero pools, 0 and 1, it gets index 2. A count of
    // 0 means that the task wants no first item.
    const pools = count
      ? [...heroes, { ...item, index: heroes.length, curCount: stockOf(id), item: itemOf(id) }]
      : heroes;
    // A finished task shows each pool as paid, such as 2 of 2, whatever the player owns now.
    return done ? pools.map((pool) => ({ ...pool, curCount: pool.count })) : pools;
  }

  private keepChoice({ card, row, done }: StarTask): void {
    const task = `${card.OnlyID}_${row.id}`;
    // The key contains the row, so another task of the same hero starts with an empty choice. A
    // finished task clears it even when the key is the same, as its heroes are no longer to be
    // chosen.
    if (task !== this.chosenFor || done) this.choice.clear();
    this.chosenFor = task;
    if (done) return;
    // The item pool has its count from the stock and takes no part in the choice.
    for (const pool of this.pools.filter(({ item }) => !item)) {
      this.choice.renew(pool.index, !!pool.hero, candidatesFor(pool), pool.count);
    }
  }

  refreshCardData(): void {
    const { view, choice, _info: task } = this;
    const recipe = task && recipeOf(task.card.CardID);
    if (!recipe) return;
    // Counting is skipped for a finished task, because its choice is empty and would undo the full
    // counts from `makePools`.
    for (const pool of task.done ? [] : this.pools) {
      if (!pool.item) countChosen(pool, choice);
    }
    view.listCost.array = this.pools;
    view.listCost.input = task.done ? 'off' : 'auto';
    const short = this.pools.some(({ curCount, count }) => curCount < count);
    // Full pools alone are not enough; the crystal must also reach the level that the recipe asks
    // for.
    view.btnSure.disabled = short || !crystalReaches(recipe);
  }

  // ---- the second item ----

  private get secondItem(): ItemCost | null {
    const [id = 0, count = 0] = StrTools.splitAsInt(this._info?.row.itemCost2);
    // A missing or zero count means no second item, which hides its box.
    return count ? { id, count } : null;
  }

  private showSecondItem(): void {
    const { boxSecond, imgCostRes, htmlCost } = this.view;
    const cost = this.secondItem;
    boxSecond.visible = !!cost;
    if (!cost) return;
    imgCostRes.resID = iconFile(itemOf(cost.id).baseInfo);
    htmlCost.innerHTML =
      RTTool.cStr(stockOf(cost.id), HTMLColor.NORMAL_COFFEE, 24) +
      RTTool.cStr('/', '#000000') +
      RTTool.cStr(cost.count, HTMLColor.NORMAL_BLACK_COFFEE, 24);
  }

  /** What the task costs in items is no part of the request. */
  private reqComTask(): void {
    const { row, card } = this._info!;
    // The chosen heroes are read from `choice` at the moment of the tap, so the request carries
    // the latest selection.
    const request = { taskID: row.id, onlyID: card.OnlyID, ...this.choice.materials };
    this.sendRpcNotice(CardCmd.REQ_STAR_TASK, request);
    UpStarSucPanel.getMe().asked = card.OnlyID;
  }
}

/** What the star will bring when all tasks are done. */
function riseText({ id, newID }: CardStarInfo): string {
  const heroes = TplTable.getTbl(TplType.CARD);
  const old = heroes.getTplInfo(id);
  const next = heroes.getTplInfo(newID);
  // Without both hero rows the text is empty, so no gain of an earlier task stays on the label.
  const { names, shares } = old && next ? riseTexts(old, next) : { names: '', shares: '' };
  return names + shares;
}
