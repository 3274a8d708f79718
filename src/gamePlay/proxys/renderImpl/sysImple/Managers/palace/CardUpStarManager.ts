/*
 * Lists the recipes of a camp, fills the pools of the chosen one with heroes and asks for the
 * rise. Notices about heroes lead to one refresh, which counts what is there for the recipes, sets
 * the dots and, on an open page, renews the choice, the list and the pools. Selecting a recipe
 * builds its pools anew, and renewChoice must run on them before showPools counts and draws. The
 * choice is shared with the pools, which get this manager as their owner, and it is keyed by the
 * index of the pool.
 */
import { beforeDraw } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { yingxiongshendianzi1UI } from '#src/gamePlay/ui/palace/yingxiongshendianzi1UI';
import { doors } from '../../doors';
import { openDoor } from '../../openManager';
import { SysRef } from '../../SysRef';
import { AttrType } from '../attr/AttrType';
import { CardTool } from '../card/cardBase/CardTool';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { showStars } from '../card/cardBase/showStars';
import { CardCmd } from '../card/cmd/CardCmd';
import { StarChoice } from '../card/shared/StarChoice';
import {
  byTraining,
  candidatesFor,
  countChosen,
  type IStarUp,
  isInCrystal,
  poolsOf,
  type StarPool,
} from '../card/shared/StarPool';
import { CardCamp } from '../card/type/CardCamp';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { countReady, inOrder, type Owned, readRecipes, type StarRecipe } from './StarRecipe';

const help = 1017;

/** Raises heroes to the next star for others: a page of the palace. */
export class CardUpStarManager extends ManagerBase<yingxiongshendianzi1UI> implements IStarUp {
  readonly choice = new StarChoice();

  private recipes: StarRecipe[] = [];
  private current: StarRecipe | null = null;
  private pools: StarPool[] = [];

  /**
   * From the choice of a recipe until the player chooses heroes himself, or gives them away: a second tap
   * gives nobody away, and whom he has taken out stays out.
   */
  private proposes = false;

  private figure!: HeroFigure;

  constructor() {
    super(yingxiongshendianzi1UI, 'kapai.json');
  }

  override initManager(): void {
    // The recipes stay empty until this notice; a refresh before it has nothing to count.
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readTables);
    this.onCall(CardCmd.BAG_REFRESH, this.refreshSoon);
    this.onCall(CardCmd.CARD_REFRESH, this.refreshSoon);
    this.onCall(CardCmd.FORMAT_REFRESH, this.refreshSoon);
    this.bePageOf(SysRef.cardPalaceMan, 'tabCardOper', 0, 'boxContent');
  }

  private readTables(): void {
    this.recipes = readRecipes();
    this.refresh();
  }

  // ---- what has changed ----

  /** Many heroes can change at once. */
  private refreshSoon(): void {
    beforeDraw.call(this, this.refresh);
  }

  private refresh(): void {
    const heroes = ownedHeroes();
    // The count is written into the same recipe object, so current stays valid and can be found
    // again by identity after sorting.
    for (const recipe of this.recipes) recipe.ready = countReady(recipe.cost, heroes);
    this.showDots();
    // The dots are set before this test because the palace has to be lit while the page is closed.
    if (!this.isOpen) return;
    // Nothing is chosen if the page was opened before the heroes arrived; the selection then
    // starts as on a change of camp.
    if (!this.current) {
      this.showCamp();
      return;
    }
    this.renewChoice();
    this.listRecipes();
    this.showPools();
  }

  private showDots(): void {
    const complete = this.recipes.filter(({ ready, needed }) => ready >= needed);
    RDBinder.sendTip(this, RDType.CARD_PALACE, complete.length > 0);
    this.view?.boxTips.children.forEach((dot, tab) => {
      dot.visible = complete.some(({ own }) => isBehind(tab, own.camp));
    });
  }

  /** Proposes heroes for the pools by name. Those that have gone, or are in use by now, can no longer be given. */
  private renewChoice(): void {
    for (const pool of this.pools) {
      const { index, hero, count } = pool;
      const fitting = candidatesFor(pool);
      const chosen = fitting.filter(({ id }) => this.choice.has(index, id));
      // While proposing, all fitting heroes are handed over and count limits how many are taken;
      // later only those already chosen that still fit. Pools without a hero by name get no
      // proposal, so a camp pool starts empty.
      this.choice.renew(index, !!hero, this.proposes ? fitting : chosen, count);
    }
  }

  // ---- the page ----

  override initPanel(): void {
    const { view } = this;
    this.figure = new HeroFigure(view.boxModel);
    view.tabBelong.on('change', this, this.showCamp);
    view.listCard.on('change', this, this.choose);
    this.onClick({
      btnDone: this.upStar,
      btnDetail: () => this.current && openDoor('showRawHero', this.current.card),
      btnTip: () => IntroPanel.getMe().showIntro(help),
      boxModel: () => this.figure.stir(),
      imgItem: () => this.material?.explain(),
    });
  }

  override afterOpen(): void {
    const { tabBelong } = this.view;
    this.refresh();
    // Setting an index that is already 0 reports no change, so the camp is then shown directly;
    // otherwise the change event does it.
    if (tabBelong.selectedIndex === 0) this.showCamp();
    else tabBelong.selectedIndex = 0;
  }

  /** Begins with the first hero of the camp. */
  private showCamp(): void {
    const { listCard } = this.view;
    // Cleared first: listRecipes would otherwise select the former recipe again, and choose would
    // return early if the first one is the same as before.
    this.current = null;
    this.listRecipes();
    listCard.scrollTo(0);
    // As with the tabs, an index that stays 0 reports no change and needs the direct call.
    if (listCard.selectedIndex === 0) this.choose();
    else listCard.selectedIndex = listCard.array!.length > 0 ? 0 : -1;
    // An empty list must still reach choose, which hides the details and shows the label for none.
    // Running it twice here does no harm.
    if (listCard.selectedIndex < 0) this.choose();
  }

  /** The chosen one stays chosen, wherever it stands now. */
  private listRecipes(): void {
    const { tabBelong, listCard } = this.view;
    const shown = this.recipes.filter(({ card }) => isBehind(tabBelong.selectedIndex, card.Camp));
    // Which one comes first is known with the heroes.
    listCard.array = SysRef.cardBagManager.Cards.length > 0 ? inOrder(shown) : [];
    // A recipe can move when its count changes, for example from fifth to first once it is
    // complete, so its index is looked up anew.
    if (this.current) listCard.selectedIndex = listCard.array.indexOf(this.current);
  }

  private choose(): void {
    const { view } = this;
    const { array, selectedIndex } = view.listCard;
    const recipe = array?.[selectedIndex] ?? null;
    // A new index after sorting can lead here with the recipe unchanged. Going on would discard
    // what the player has put in and start proposing again.
    if (recipe && recipe === this.current) return;
    this.current = recipe;
    // The choice is keyed by pool index, so heroes left from the former recipe would turn up in
    // the pools of the next.
    this.choice.clear();
    view.boxDetail.visible = recipe !== null;
    view.labNone.visible = recipe === null;
    if (!recipe) return;
    this.showHero(recipe);
    this.pools = poolsOf(recipe.cost, 0, this);
    // The recipe puts the hero that rises first by name, so pool 0 is his. The mark must be set
    // before renewChoice, as it makes candidatesFor offer the best trained first instead of the
    // least trained.
    this.pools[0]!.rises = true;
    this.proposes = true;
    this.renewChoice();
    this.showPools();
  }

  private showHero({ card }: StarRecipe): void {
    const { view } = this;
    view.labName.text = card.Name;
    view.labLev.text = `${card.Level}级`;
    view.imgBelong.resID = CardCamp.getFlagRes(card.Camp);
    view.listAttr.array = AttrType.getRoundAttrs(card.Attrs);
    showStars(view.listStar, card.Star);
    this.figure.show(card.ModelUI);
  }

  /** What it takes besides heroes. */
  private get material(): Price | null {
    const [item] = this.current?.cost.items ?? [];
    return item ? Price.item(item.id, item.count) : null;
  }

  /**
   * Ends the proposing and draws the pools. It doesn't touch the choice, so whoever calls it
   * changes the choice beforehand.
   */
  refreshCardData(): void {
    this.proposes = false;
    this.showPools();
  }

  private showPools(): void {
    const { view, choice, material } = this;
    // The counts are written into the pools before the list gets them, since the cells draw from
    // there.
    for (const pool of this.pools) countChosen(pool, choice);
    view.listCardStar.array = this.pools;
    view.imgMaterial.visible = material !== null;
    if (material) showPrice(material, view.labItem, view.imgItem);
  }

  private upStar(): void {
    // Pool 0 holds the hero that rises; without him the first id taken below would belong to
    // somebody who is to be given away.
    if (this.choice.countOf(0) === 0) {
      SendMsgTools.message('请先放入要升星的英雄');
      return;
    }
    const { Parm1OnlyId, ...others } = this.choice.materials;
    // The ids by name come in the order of the pools, so the first one rises. With 7060 in pool 0
    // and 7010 in pool 1, HeroOnlyId is 7060 and Parm1OnlyId becomes [7010].
    const [HeroOnlyId = 0, ...named] = Parm1OnlyId;
    doors.raiseStar?.({ HeroOnlyId, Parm1OnlyId: named, ...others });
    // Emptied without waiting for the answer, so a second tap stops at the test above. The call
    // after it ends the proposing, or the next refresh would fill the pools again.
    this.choice.clear();
    this.refreshCardData();
  }
}

/** The least trained first; without those in the crystal, who neither rise nor are given away. */
function ownedHeroes(): Owned[] {
  const cards = CardTool.getCardsByCamp(CardCamp.ALL).filter(({ OnlyID }) => !isInCrystal(OnlyID));
  // Those in use stay in the list with free unset, because countReady lets one of them rise. It
  // also relies on this order to find the best trained last.
  return byTraining(cards).map((card) => {
    return { CardID: card.CardID, Camp: card.Camp, Star: card.Star, free: card.disOper() === 0 };
  });
}

/** Behind the first tab are all camps. */
function isBehind(tab: number, camp: number): boolean {
  // Tab 1 stands for campArr[0], tab 2 for campArr[1], and so on.
  return tab === 0 || camp === CardCamp.campArr[tab - 1];
}
