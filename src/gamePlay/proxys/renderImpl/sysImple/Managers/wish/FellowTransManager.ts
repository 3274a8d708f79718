/*
 * Runs the page where the player picks a hero, asks for another in its place and then saves or
 * cancels the result. A pick sets `chosen`, sending the request sets `given`, and the server's
 * messages set or clear `offer`. `render` derives the whole page from `offer`, `chosen` and
 * `isComing`, so handlers change these fields first and call it last. Messages are also taken
 * while the page is closed; they then change only the fields, and the next opening draws them.
 */
import { type Label, type List, timer } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { longshenjitan2UI } from '#src/gamePlay/ui/wish/longshenjitan2UI';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { showStars } from '../card/cardBase/showStars';
import { CardCmd } from '../card/cmd/CardCmd';
import { CardCamp } from '../card/type/CardCamp';
import { ItemCmd } from '../item/ItemCmd';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { showCounts } from './showCounts';
import { WishCmd } from './WishCmd';

type Offer = Partial<netData.pbUnSavedExchangeHero>;

const star = 5;
const rules = 30;
const noItems = 3;
const change = '10030';
/**
 * Both the light and the timer that ends it take this value, so the new hero appears just as the
 * light stops.
 */
const changeTime = 1200;

/** Behind the first tab are the heroes of the common camps. */
const commonCamps = 4;

/** Exchanges a hero of five stars for another one, which the player keeps or refuses. */
export class FellowTransManager extends ManagerBase<longshenjitan2UI> {
  /** What waits for an answer of the player. */
  private offer: Offer | null = null;
  /**
   * The pick from the list. Without an offer, `render` looks it up again each time and drops it
   * once the hero is gone.
   */
  private chosen: Card | null = null;

  /** The hero for whom another one was asked last; answers do not name it. */
  private given = 0;

  /** The new hero comes out of a light. */
  private isComing = false;
  /**
   * Both figures are made in `initPanel`, so nothing may touch them before the view exists.
   * `render` keeps to this by returning while the page is closed.
   */
  private source!: HeroFigure;
  private target!: HeroFigure;

  constructor() {
    super(longshenjitan2UI, 'longshenjitan.json');
  }

  /**
   * The listeners are bound here and not in `initPanel`, so an answer that arrives while the page
   * is closed still reaches `offer`.
   */
  override initManager(): void {
    this.bePageOf(SysRef.wishMan!, 'tabDragon', 1, 'boxContent');
    this.hear(WishCmd.RET_TRANS, this.takeAnswer);
    this.hear(WishCmd.MSG_TRANS, this.takeOffer);
    this.onCall('playInterrupted', this.forgetOffer);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.render);
    this.onCall(CardCmd.BAG_REFRESH, this.render);
    this.onCall(CardCmd.CARD_REFRESH, this.render);
    this.onCall(CardCmd.FORMAT_REFRESH, this.render);
  }

  /** The hero whose exchange waits for an answer; nothing else may happen to it meanwhile. */
  get TransID(): number {
    if (!this.offer) return 0;
    // An id of 0 in the offer counts as missing, and the picked hero stands in for it. The result
    // is 0 again if there is none.
    return this.offer.srccardonlyid || (this.chosen?.OnlyID ?? 0);
  }

  // ---- what the server says ----

  private takeAnswer({ thecode, cardonlyiddel, newcard }: netData.pbExchangeHeroRet): void {
    SendMsgTools.msgByOper(WishCmd.RET_TRANS, thecode);
    // A removed hero means that the exchange is settled, so this case is tested before the result
    // code. Both references go, since the picked hero no longer exists.
    if (cardonlyiddel) {
      this.offer = this.chosen = null;
    } else if (thecode === 0 && newcard) {
      // `given` is used and not `chosen`, because closing the page before the answer came has
      // cleared `chosen`.
      this.offer = { newcard, srccardonlyid: this.given };
      // This must run before the `render` below: it sets `isComing`, which keeps the new hero
      // hidden until the light is over. On a closed page there is no light, and the next opening
      // shows the hero at once.
      if (this.isOpen) this.playChange();
    } else if (thecode === noItems) {
      // Only this refusal leads the player to more of the item; other codes end with the message
      // above.
      this.price?.getMore();
    }
    this.render();
  }

  private takeOffer(offer: netData.pbUnSavedExchangeHero): void {
    // A message that stems from a cancel, or that names no new hero, clears the offer instead of
    // setting one.
    this.offer = offer.isfromcancel || !offer.newcard?.cardid ? null : offer;
    this.render();
  }

  private playChange(): void {
    this.isComing = true;
    ResGetTools.playSkEffect(this.view.boxEff, change, 'texiao', false, changeTime);
    timer.once(changeTime, this, this.endChange);
  }

  /**
   * Until this runs, `render` treats the offer as having no new hero.
   */
  private endChange(): void {
    this.isComing = false;
    this.render();
  }

  /** It may have been answered; the server tells it again with the next connection. */
  private forgetOffer(): void {
    // `chosen` stays, but with the offer gone `render` looks it up among the player's heroes. If
    // the exchange was saved after all, the hero is not found and the page becomes empty.
    this.offer = null;
    this.render();
  }

  // ---- the page ----

  override initPanel(): void {
    const { view } = this;
    // The order is that of `ITEM_COST`, and the boxes below count in the same order, so box 0
    // explains the first item and box 2 the last.
    const [lamp, jade, points] = SysRef.wishMan!.ITEM_COST;
    const explain = (id: number) => () => doors.showWaysToGet?.(id);
    this.place({});
    this.source = new HeroFigure(view.boxModel0);
    this.target = new HeroFigure(view.boxModel1);
    this.onClick({
      btnDone: this.exchange,
      btnConfirm: () => this.ask({ issave: true }),
      // Without an offer there is nothing to refuse, and no request goes out.
      btnCancel: () => this.offer && this.ask({ iscancel: true }),
      btnTip: () => IntroPanel.getMe().showIntro(rules),
      btnVis: () => this.choose(false),
      imgLock: () => this.choose(true),
      // A tap on the old hero opens the list only while no offer waits; otherwise the exchanged
      // hero could be swapped for another pick.
      box0: () => this.choose(!this.offer),
      imgIcon: () => this.price?.explain(),
      boxCost0: explain(lamp!),
      boxCost1: explain(jade!),
      boxCost2: () => doors.showPlainItemTip?.(itemOf(points!)),
    });
    showCounts(view, SysRef.wishMan!.ITEM_COST);
    // Set before the listener is attached, so this first choice does not fill the list. `choose`
    // fills it when it opens.
    view.tabType.selectedIndex = 0;
    view.tabType.on('change', this, this.renderList);
    view.listFmt.on('change', this, this.take);
  }

  override afterOpen(): void {
    this.choose(false);
    this.render();
  }

  /**
   * The timer is cleared together with `isComing`. If the flag stayed set, no later call would
   * reset it and the new hero would remain hidden. The pick outlives the visit only with an offer,
   * which may need it as its source.
   */
  override afterClose(): void {
    timer.clear(this, this.endChange);
    this.isComing = false;
    this.view.tabType.selectedIndex = 0;
    if (!this.offer) this.chosen = null;
  }

  /** Shows the heroes from whom the player can choose. */
  private choose(open: boolean): void {
    // The mask also tells `render` whether the list is open and has to be filled again.
    this.view.imgMask1.visible = open;
    if (open) this.renderList();
  }

  /** A hero who has to stay says why. */
  private take(): void {
    const { listFmt } = this.view;
    const card = listFmt.array?.[listFmt.selectedIndex] as Card | undefined;
    if (!card) return;
    // Clearing the selection lets the same hero be tapped again. If that raises another change,
    // index -1 finds no card and the method returns above.
    listFmt.selectedIndex = -1;
    if (card.disOper(true)) return;
    this.chosen = card;
    this.choose(false);
    this.render();
  }

  /**
   * Worked out anew at each read from the row for the hero's camp and stars, so it follows the
   * pick without being kept. Null means no pick or no usable cost.
   */
  private get price(): Price | null {
    const { chosen } = this;
    if (!chosen) return null;
    const rows = TplTable.getTbl(TplType.FELLOW_TRANSFORM);
    const [row] = rows.getTplUnits({ camp: chosen.Camp, star: chosen.Star });
    return Price.itemIn(row?.cost ?? '');
  }

  private render(): void {
    if (!this.isOpen) return;
    const { view, offer, price } = this;
    // Heroes change, and go.
    const source = CardTool.getCard(offer?.srccardonlyid || (this.chosen?.OnlyID ?? 0));
    // While an offer waits, the pick is left alone, since the offer may name no source hero
    // itself.
    if (!offer) this.chosen = source ?? null;
    // During the light the offer exists but `target` is null, so the page looks as it did before
    // the answer.
    const target = offer?.newcard && !this.isComing ? new Card(offer.newcard) : null;
    // There are three states: no hero shows the lock, a source alone shows `btnDone`, and a target
    // shows `boxAct` to answer the offer.
    view.imgLock.visible = !source && !target;
    view.box0.visible = source !== null && source !== undefined;
    view.box1.visible = target !== null;
    view.imgLock1.visible = Boolean(source) && !target;
    view.imgDesc.visible = Boolean(source);
    view.boxAct.visible = target !== null;
    view.btnDone.visible = Boolean(source) && !target;
    view.boxCost.visible = view.btnDone.visible && price !== null;
    // During the light `btnDone` is still visible, because `target` is null. Disabling it prevents
    // a second request in that time.
    view.btnDone.disabled = this.isComing || !price;
    if (price) showPrice(price, view.labNum, view.imgIcon);
    this.source.show(source?.ModelUI ?? null);
    this.target.show(target?.ModelUI ?? null);
    if (source) describe(source, view.labName0, view.labLev0, view.listStar0);
    if (target) describe(target, view.labName1, view.labLev1, view.listStar1);
    // The old hero may have been trained since, which the new one takes over.
    if (source && target) view.labLev1.text = view.labLev0.text;
    view.imgType0.resID = source && CardCamp.getFlagRes(source.Camp);
    view.imgType1.resID = target && CardCamp.getFlagRes(target.Camp);
    // The same events that change the page can change who is in the bag or in a line-up, so an
    // open list is refilled too.
    if (view.imgMask1.visible) this.renderList();
  }

  /** Those in no line-up come first; those who have to stay are grey. */
  private renderList(): void {
    const { tabType, listFmt } = this.view;
    const tab = tabType.selectedIndex;
    // Tab 0 takes camps 0 to 3. Later tabs take one camp each, shifted by one: tab 2 takes
    // `campArr[1]`.
    const isMeant = ({ Camp }: Card) =>
      tab === 0 ? Camp < commonCamps : Camp === CardCamp.campArr[tab - 1];
    const cards = CardTool.getCardsByCamp(CardCamp.ALL, star).filter(isMeant);
    // The team flag weighs most, then camp, then card id. Keys [0, 3, 50] and [1, 1, 20] keep that
    // order, since 0 comes before 1 whatever follows.
    const order = (card: Card) => [Number(CardTool.isInTeam(card.OnlyID)), card.Camp, card.CardID];
    cards.sort((a, b) => compare(order(a), order(b)));
    listFmt.array = cards;
  }

  private exchange(): void {
    if (!this.chosen) return;
    const { OnlyID } = this.chosen;
    // `given` changes only when the request was sent. Otherwise a later answer to an earlier
    // request would be tied to the wrong hero.
    if (this.ask({ cardonlyid: OnlyID })) this.given = OnlyID;
  }

  private ask(body: Partial<netData.pbExchangeHero>): boolean {
    // One message serves three purposes: a hero's id asks for an exchange, `issave` keeps the
    // result and `iscancel` refuses it. The defaults fill in whatever the caller leaves out.
    const whole = { cardonlyid: 0, issave: false, iscancel: false, ...body };
    return this.sendRpcNotice(WishCmd.REQ_TRANS, whole);
  }
}

function describe(card: Card, name: Label, level: Label, stars: List): void {
  name.text = card.Name;
  name.color = QualityType.getColor(card.Quality);
  level.text = `${card.Level}级`;
  showStars(stars, card.Star);
}

/** By the first number that differs. */
function compare(a: readonly number[], b: readonly number[]): number {
  // For [0, 2, 7] and [0, 1, 9] the differences are 0, 1 and -2; the first that is not zero is 1,
  // so the first card goes later. Equal keys give 0. Both keys must have the same length.
  return a.map((value, index) => value - b[index]!).find((way) => way !== 0) ?? 0;
}
