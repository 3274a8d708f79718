import { clock, numbered, type Sprite, timer } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { dreamland1UI, slots, spots } from '#src/gamePlay/ui/rift/dreamland1UI';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { FunID } from '../../funcOpen/FunID';
import { ItemIcons } from '../../item/ItemIcons';
import { itemOf } from '../../item/itemOf';
import { ManagerBase } from '../../ManagerBase';
import { IntroPanel } from '../../messageBox/IntroPanel';
import { MessageBox } from '../../messageBox/MessageBox';
import { MythShopCmd } from '../../mythShop/MythShopCmd';
import { MythShopType } from '../../mythShop/MythShopType';
import { offersOf } from '../../mythShop/shared/Offer';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { AutoTakes } from './AutoTakes';
import type { EventGrid } from './EventGrid';
import { emFdlCodeRet } from './emFdlCodeRet';
import { FRiftChlgPanel } from './FRiftChlgPanel';
import { FRiftCmd } from './FRiftCmd';
import { FRiftCombatField } from './FRiftCombatField';
import { FRiftEventTpl } from './FRiftEventTpl';
import { FRiftExpelPanel } from './FRiftExpelPanel';
import { FRiftFloor, isDead } from './FRiftFloor';
import { FRiftFloorRwdPanel } from './FRiftFloorRwdPanel';
import { FRiftHealPanel } from './FRiftHealPanel';
import { FRiftKillingRwdPanel } from './FRiftKillingRwdPanel';
import { FRiftKillingRwdTpl } from './FRiftKillingRwdTpl';
import { FRiftMerchantPanel } from './FRiftMerchantPanel';
import { FRiftPanel } from './FRiftPanel';
import { FRiftRankPanel } from './FRiftRankPanel';
import { FRiftShopPanel } from './FRiftShopPanel';
import { FRiftTaskTpl } from './FRiftTaskTpl';
import { FRiftTpl } from './FRiftTpl';
import { leftOf, merchantCalls } from './supplies';
import { TroopChoice } from './TroopChoice';
import { stands, type Trooper } from './Trooper';

const help = 22;

/** Kinds of offers: what has changed, the shop, a stall on the way, the merchant who was called. */
const changed = 0;
const shop = 1;

const tipTime = 500;

/** The dreamland: one floor after another, with guards, what they keep, and a boss. */
export class FRiftManager extends ManagerBase<dreamland1UI> {
  /** What the server has told last. */
  private info: netData.stSyncFdlInfo | null = null;

  /** When everything begins anew, as a time of `clock`. */
  private resetTime = 0;

  /** The number of the floor that is played, 0 when all begins anew. After the last one that stays shown. */
  private playing = 0;
  private shown: FRiftFloor | null = null;

  /** None before the server has told it; empty while nobody has set out. */
  private party: readonly Trooper[] | null = null;
  private choice: TroopChoice | null = null;

  /** What each guard watches over. */
  private places: readonly EventGrid[][] = [];
  private readonly takes = new AutoTakes();

  /** The boss was seen alive, so its death is news. */
  private bossSeen = false;

  constructor() {
    super(dreamland1UI, 'dreamland.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.FOOD_RIFT, FRiftTpl);
    this.registerTplParser(TplType.FOOD_RIFT_EVENT, FRiftEventTpl);
    this.registerTplParser(TplType.FOOD_RIFT_KILLING_RWD, FRiftKillingRwdTpl);
    this.registerTplParser(TplType.FRIFT_TASK, FRiftTaskTpl);
    this.hear(FRiftCmd.INFO_RIFT, this.takeInfo);
    this.hear(FRiftCmd.INFO_FLOOR_RWDS, (gains) => {
      FRiftFloorRwdPanel.getMe().showRwds(gains);
    });
    this.hear(MythShopCmd.INFO_MYTH_GOODS, this.takeOffers);
    this.combatField.endOpenPanel = this;
    SendMsgTools.addOperMsgHandler(FRiftCmd.RET_CODE, this.tellFind);
    for (const code of [FRiftCmd.RET_CODE, FRiftCmd.RET_OPER]) {
      SendMsgTools.addOperMsgHandler(code, this.showFind);
    }
  }

  // ---- the state, for the windows over the floor ----

  get combatField(): FRiftCombatField {
    return FRiftCombatField.getMe();
  }

  /** None before the first message. */
  get state(): netData.stSyncFdlInfo | null {
    return this.info;
  }

  get floor(): FRiftFloor | null {
    return this.shown;
  }

  get troops(): readonly Trooper[] {
    return this.party ?? [];
  }

  /** The party that has set out; nobody when everything has begun anew. */
  set troopsInfo(party: readonly Trooper[]) {
    this.party = party;
    if (party.length === 0) {
      this.playing = 0;
      this.closeAll();
    }
    this.refresh();
  }

  get keyCnt(): number {
    return this.info?.keyNum ?? 0;
  }

  // ---- messages ----

  private takeInfo(info: netData.stSyncFdlInfo): void {
    if (!this.info) timer.loop(tipTime, this, this.checkTip);
    this.info = info;
    this.resetTime = clock.present + 1000 * info.verTime;
    this.enter(info.nIndex + 1);
    this.shown?.update(info.monsters);
    if (this.shown) this.takes.plan(info.events);
    this.refresh();
  }

  private enter(number: number): void {
    if (number === this.playing) return;
    this.playing = number;
    const table = TplTable.getTbl(TplType.FOOD_RIFT);
    const row = table.findTplInfo(number) ?? (this.shown ? null : table.findTplInfo(number - 1));
    if (!row) return;
    this.shown = new FRiftFloor(row);
    this.bossSeen = false;
  }

  private takeOffers({ nType, nStype, goods }: netData.stSyncRsGoods): void {
    if (nType !== MythShopType.FOOD_RIFT) return;
    const [stall, store] = [FRiftMerchantPanel.getMe(), FRiftShopPanel.getMe()];
    const offers = offersOf(goods);
    if (nStype === changed) {
      if (stall.isOpen) stall.openWidthGoods(offers, true);
      else if (store.isOpen) store.openWidthGoods(offers);
    } else if (nStype === shop) {
      stall.closeMe();
      store.openWidthGoods(offers);
    } else {
      store.closeMe();
      stall.openWidthGoods(offers);
    }
  }

  private readonly tellFind: OperHandler = (_code, result, param) => {
    const item = Number(param?.nParam1 ?? 0);
    if (result !== emFdlCodeRet.COLLECT || !item) return;
    SendMsgTools.messageItem(itemOf(item, param?.nParam4));
  };

  private readonly showFind: OperHandler = (_code, result, param) => {
    if (result !== emFdlCodeRet.COLLECT || !this.isOpen || !param) return;
    const { nParam1: item, nParam2: guard, nParam3: index } = param;
    const slot = this.shown?.guards.findIndex(({ id }) => id === guard) ?? -1;
    const place = this.places[slot]?.[index ?? 0];
    if (place) ItemIcons.flyIconApe2Ape(Number(item), place, this.view.listFellows);
  };

  protected override checkTip(): void {
    const open = SysRef.funcopenManager.sysAvailable(FunID.FOOD_RIFT);
    const reward = open && FRiftKillingRwdPanel.getMe().canGetRwd();
    const next = TplTable.getTbl(TplType.FOOD_RIFT).findTplInfo((this.info?.nIndex ?? 0) + 1);
    const { party } = this;
    const ready = open && !!next && !!party && (party.length === 0 || party.some(stands));
    RDBinder.sendTip(this, RDType.FOOD_RIFT_KILLING_RWD, reward);
    RDBinder.sendTip(this, RDType.RIFT, reward || ready);
    RDBinder.sendTip(this, RDType.FOOD_RIFT, reward || ready);
  }

  // ---- the window ----

  override beforeOpen(): boolean {
    if (!SysRef.funcopenManager.panelCanOpen(FunID.FOOD_RIFT)) return false;
    return !SysRef.fRiftSetOutManager.checkOpen4SetOut();
  }

  override initPanel(): void {
    const { view } = this;
    this.choice = new TroopChoice(view.listFellows);
    this.places = slots.map((slot) => spots.map((spot) => view[`boxDistrict${slot}_${spot}`]));
    RDBinder.bindRD(view.imgTipKillingRwd, RDType.FOOD_RIFT_KILLING_RWD);
    this.onClick({
      btnIntro: () => IntroPanel.getMe().showIntro(help),
      btnRank: () => FRiftRankPanel.getMe().ask(),
      btnKillingRwd: () => FRiftKillingRwdPanel.getMe().checkGetRwdOrShowDetail(),
      btnHealPot: () => FRiftHealPanel.getMe().openMe(),
      btnExpel: () => FRiftExpelPanel.getMe().openMe(),
      btnMerchant: () => this.sendRpcNotice(FRiftCmd.REQ_MERCHANT),
      btnGoods: this.askForShop,
      imgKeys: () => SendMsgTools.message('钥匙藏在守卫身边的草丛里，可用来打开宝箱'),
      btnSub1: () => this.checkChlgFoe(0),
      btnSub2: () => this.checkChlgFoe(1),
      btnSub3: () => this.checkChlgFoe(2),
      btnSub4: () => this.checkChlgFoe(3),
      btnBoss: this.tapBoss,
      imgBuffList: this.showBuffs,
    });
  }

  override afterOpen(): void {
    this.refresh();
  }

  /** The menu of the adventures is where the player came from. */
  override dismiss(): void {
    this.closeMe();
    SysRef.riftManager.openMe();
  }

  /** The floor, and all that is open over it. */
  private closeAll(): void {
    for (const window of UIStage.getInstance().openManagers) {
      if (window === this || window instanceof FRiftPanel) window.closeMe();
    }
  }

  private refresh(): void {
    if (this.isOpen && this.info && this.shown) this.render(this.info, this.shown);
    FRiftChlgPanel.getMe().refreshOpen();
    FRiftHealPanel.getMe().refreshOpen();
    FRiftExpelPanel.getMe().refreshOpen();
    FRiftKillingRwdPanel.getMe().refreshOpen();
  }

  private render(info: netData.stSyncFdlInfo, floor: FRiftFloor): void {
    const { view } = this;
    view.labFloor.text = `第${floor.row.id}层`;
    countDown(view.labResetT, this.resetTime - clock.now, { format: '[hour]:[mm]:[ss]' });
    const goal = FRiftKillingRwdPanel.getMe().getCurShowReqNum();
    view.labKilledNum.text = `${info.tVal?.itemid ?? 0}/${goal}`;
    view.labHealPotNum.text = FRiftHealPanel.getMe().getRestPotNum();
    view.labExpelPotNum.text = FRiftExpelPanel.getMe().getRestPotNum();
    view.labMerchantNum.text = leftOf(info.trVal, merchantCalls);
    view.labKeyNum.text = info.keyNum;
    view.imgBuffList.visible = info.buffs.length > 0;
    this.choice!.show(this.troops);
    this.renderGuards(info, floor);
    this.renderBoss(floor);
  }

  private renderGuards({ events }: netData.stSyncFdlInfo, { guards }: FRiftFloor): void {
    for (const [slot, portrait] of numbered(this.view, 'foe').entries()) {
      const guard = guards[slot]!;
      portrait.dataSource = guard;
      (portrait.parent as Sprite).visible = !isDead(guard);
      const found = events.find(({ monId }) => monId === guard.id)?.infos ?? [];
      for (const [index, place] of this.places[slot]!.entries()) {
        const event = found[index] ?? null;
        place.dataSource = { monsterId: guard.id, index, event, covered: !isDead(guard) };
      }
    }
  }

  /** A statue until the guards are dead, and the way on when it is dead itself. */
  private renderBoss({ boss, allSubDead, bossDead }: FRiftFloor): void {
    const { foeBoss, imgBossDeco } = this.view;
    const awake = allSubDead && !bossDead;
    foeBoss.visible = awake;
    foeBoss.dataSource = boss;
    imgBossDeco.visible = !awake;
    imgBossDeco.skin = `ui/dreamland/${bossDead ? 'img_chuansong' : 'img_diaoxiang'}.png`;
    if (bossDead && this.bossSeen) SendMsgTools.message('挑战boss成功，下一层入口已出现');
    this.bossSeen = !bossDead;
  }

  // ---- what the player does ----

  /** The guards have the numbers 0 to 3, the boss has 4. */
  checkChlgFoe(foeIndex: number): void {
    const foe = this.shown?.foes[foeIndex];
    if (!foe) return;
    if (!this.troops.some(stands)) SendMsgTools.message('当前无可出战伙伴');
    else FRiftChlgPanel.getMe().open4Chlg(foe, this.view.listFellows.selectedIndex);
  }

  private tapBoss(): void {
    const { allSubDead, bossDead, guards } = this.shown ?? {};
    if (bossDead) {
      MessageBox.showMsg('进入下一层后将无法返回，确定进入？', () => {
        this.sendRpcNotice(FRiftCmd.REQ_GO2_NEXT_FLOOR);
      });
    } else if (allSubDead) {
      this.checkChlgFoe(guards!.length);
    } else {
      SendMsgTools.message('需要击杀全部守卫才可挑战boss');
    }
  }

  private askForShop(): void {
    const nothing = { goods: [], nStype: 0, parm1: 0, parm2: 0, parm3: 0 };
    this.sendRpcNotice(MythShopCmd.REQ_MYTH_GOODS, { nType: MythShopType.FOOD_RIFT, ...nothing });
  }

  private showBuffs(): void {
    const statuses = TplTable.getTbl(TplType.STATUS);
    const buffs = (this.info?.buffs ?? []).map(({ itemid, itemcount }) => ({
      dwStatusId: itemid,
      dwLevel: itemcount,
      templateInfo: statuses.getTplInfo(itemid)?.[itemcount],
    }));
    doors.explainStatuses?.(buffs);
  }
}
