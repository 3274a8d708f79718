/*
 * Fills the star page for one hero, in one of two forms that the recipe for its next star decides.
 * `show` stores the hero and the recipe first, and `hasNext`, `byTasks` and `refusal` answer from
 * them, so they speak of the hero shown last. For a star at once, the page draws the gains and
 * builds pools of material, into which `choice` is counted. For a star by tasks, it fills the task
 * boxes and hands the same tasks to `StarTaskPanel`.
 */
import { numbered } from '#engine';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { yingxiongxinxiUI } from '#src/gamePlay/ui/card/yingxiongxinxiUI';
import { doors } from '../../../doors';
import { itemOf } from '../../item/itemOf';
import type { Card } from '../cardBase/Card';
import { skillOfLevel } from '../cardBase/heroSkills';
import { showStars } from '../cardBase/showStars';
import { RawCardTip } from '../growth/RawCardTip';
import { whyOnlyShown } from '../growth/whyOnlyShown';
import { StarChoice } from '../shared/StarChoice';
import { costOf, type ItemCost, recipeOf, tasksOf } from '../shared/StarCost';
import {
  candidatesFor,
  countChosen,
  type IStarUp,
  poolsOf,
  type StarPool,
  stockOf,
} from '../shared/StarPool';
import type { CardStarInfo } from '../tpl/CardStarTpl';
import { CardCamp } from '../type/CardCamp';
import { NextStar } from './NextStar';
import { starTasksOf } from './StarTask';
import { StarTaskPanel } from './StarTaskPanel';
import { crystalReaches, isTaskReady } from './starReady';
import { levelCap, riseTexts, risingSkills } from './whatRises';

/** The page on which a hero gets its next star: at once, or by tasks. */
export class HeroStarPage implements IStarUp {
  readonly choice = new StarChoice();

  private card: Card | null = null;
  private recipe: CardStarInfo | null = null;
  private pools: StarPool[] = [];

  /** For whom the choice was made. */
  private chosenFor = '';

  constructor(private readonly view: yingxiongxinxiUI) {}

  /** Whether the hero can get a further star at all. */
  get hasNext(): boolean {
    return !!this.recipe;
  }

  /** Whether the next star wants tasks. */
  get byTasks(): boolean {
    return !!this.recipe && tasksOf(this.recipe).length > 0;
  }

  /** Why the page cannot be opened; empty when it can. */
  get refusal(): string {
    const { card } = this;
    // This has to come before the check for a recipe: `show` gives a hero without `OnlyID` no
    // recipe, so it would otherwise be reported as having all its stars.
    if (card && !card.OnlyID) return whyOnlyShown(card);
    if (!this.recipe) return '该英雄已达满星';
    return crystalReaches(this.recipe) ? '' : `需水晶等级要求满足${this.recipe.lev}级`;
  }

  show(card: Card): void {
    this.card = card;
    this.recipe = card.OnlyID ? recipeOf(card.CardID) : null;
    // Without a further star there is no task either, so a task panel left open for an earlier
    // hero is closed.
    if (!this.recipe) StarTaskPanel.getMe().closeMe();
    else if (this.byTasks) this.showTasks(card);
    else this.showRecipe(card, this.recipe);
  }

  // ---- a star at once ----

  private showRecipe(card: Card, recipe: CardStarInfo): void {
    const { view } = this;
    const cost = costOf(recipe);
    this.pools = poolsOf(cost, card.OnlyID, this);
    // The recipe's `newID` gives the hero another `CardID` with the star, so the key changes from,
    // say, 7_100 to 7_101 and the old choice is dropped.
    this.keepChoice(`${card.OnlyID}_${card.CardID}`);
    showStars(view.boxStar1, card.Star);
    showStars(view.boxStar2, card.Star + 1);
    view.labLev1.text = levelCap(card.Star);
    view.labLev2.text = levelCap(card.Star + 1);
    this.showRises(recipe);
    this.showMaterial(cost.items[0]);
    this.refreshCardData();
  }

  /** A choice lasts as long as the hero and its star do. */
  private keepChoice(hero: string): void {
    if (hero !== this.chosenFor) this.choice.clear();
    this.chosenFor = hero;
    for (const pool of this.pools) {
      // Done for an unchanged hero too, because the candidates may have changed since the last
      // drawing.
      this.choice.renew(pool.index, !!pool.hero, candidatesFor(pool), pool.count);
    }
  }

  refreshCardData(): void {
    const { view, choice } = this;
    // The counts must be up to date before the list and the button read them. Kept apart from
    // `showRecipe`, so a changed choice can be counted without rebuilding the pools.
    for (const pool of this.pools) countChosen(pool, choice);
    view.listCardStar.array = this.pools;
    // One short pool disables the button: 1 of 2 blocks it even when the other pools are full.
    view.btnUpStar.disabled = this.pools.some(({ curCount, count }) => curCount < count);
  }

  private showRises({ id, newID }: CardStarInfo): void {
    const { labTipSkill, labAttrName, labAttrUp } = this.view;
    const heroes = TplTable.getTbl(TplType.CARD);
    const old = heroes.getTplInfo(id);
    const next = heroes.getTplInfo(newID);
    if (!old || !next) return;
    const [skill, ...more] = risingSkills(old, next);
    const { names, shares } = riseTexts(old, next);
    const name = skill && skillOfLevel(skill.id, skill.before)?.name;
    labTipSkill.visible = !!skill;
    // A single rising skill is named; two or more share one general text. The label is hidden when
    // no skill rises.
    labTipSkill.text = `${more.length > 0 ? '所有技能' : (name ?? '')}升级`;
    labAttrName.text = names;
    labAttrUp.text = shares;
  }

  private showMaterial(material: ItemCost | undefined): void {
    const { imgStarCost, labStarCost } = this.view;
    imgStarCost.resID = iconFile(material && itemOf(material.id).baseInfo);
    // Owned before needed, as in 12/50.
    labStarCost.text = material ? `${stockOf(material.id)}/${material.count}` : '';
  }

  /** Where to get more of the material. */
  showWays(): void {
    const [material] = this.recipe ? costOf(this.recipe).items : [];
    if (material) doors.showWaysToGet?.(material.id);
  }

  /** The hero as it will be with the star. */
  showNext(): void {
    if (!this.recipe || !this.card) return;
    RawCardTip.getMe().open(new NextStar(this.card, this.recipe.newID));
  }

  // ---- a star by tasks ----

  private showTasks(card: Card): void {
    const { view } = this;
    // `show` comes here only when `byTasks` holds, which requires a recipe.
    const reached = crystalReaches(this.recipe!);
    const tasks = starTasksOf(card);
    // `starTasksOf` leaves each `tip` false, so it is set here before the boxes and the panel
    // receive the tasks. A crystal that is too low turns off all the dots.
    for (const task of tasks) task.tip = reached && isTaskReady(task);
    view.imgTaskIcon.resID = iconFile(card.Tpl);
    view.imgTaskStar.skin = ResLoader.getFullResUrl('uiACBase', taskStar(card.Star));
    view.labTaskStar.text = CardCamp.getStarNum(card.Star);
    numbered(view, 'box').forEach((cell, index) => {
      // Boxes beyond the number of tasks are hidden and lose their data: with two tasks, a third
      // box stays empty.
      cell.visible = !!tasks[index];
      cell.dataSource = tasks[index];
    });
    // Also called while the panel is closed; it then takes over the new task without drawing.
    StarTaskPanel.getMe().refresh(tasks);
  }
}

/** The picture beside the number of stars; these are other pictures than those of star rows. */
function taskStar(star: number): string {
  // Up to 5 stars take the first picture, 6 to 10 the second, and 11 or more the third.
  if (star <= 5) return 'img_star.png';
  return star <= 10 ? 'img_star2.png' : 'img_star1.png';
}
