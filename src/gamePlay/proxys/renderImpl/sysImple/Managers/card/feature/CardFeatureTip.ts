import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yingxiongpifuUI } from '#src/gamePlay/ui/card/yingxiongpifuUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../../doors';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import { ItemTool } from '../../item/ItemTool';
import { QualityType } from '../../item/QualityType';
import { MessageBox } from '../../messageBox/MessageBox';
import { ShopType } from '../../shop/ShopType';
import { TipsBase } from '../../tips/TipsBase';
import type { Card } from '../cardBase/Card';
import type { DisplayRecord, HeroTpl } from '../cardBase/CardRecord';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import type { CardFeatureInfo } from '../tpl/CardFeatureTpl';
import { CardCamp } from '../type/CardCamp';
import { type HeroSkin, isOpen, restOf } from './HeroSkin';
import { SkinPreview } from './SkinPreview';

/** The ids of a hero's skins begin with its sign. */
const skinsPerHero = 1000;

/** Where skins come from, by their type, when the player has no item that unlocks them. */
const fromShop = 0;
const fromNowhere = 1;
const fromEvents = 2;

const hour = 3_600_000;
const day = 24 * hour;

/** The skins of heroes: which the player has, which are worn, and the screen that shows them. */
export class CardFeatureTip extends TipsBase<{ card: Card }, yingxiongpifuUI> {
  /** The ends of the skins that the player has, as the server tells them: 0 for none. */
  private _fashionTime = new Map<number, number>();

  /** Worn skins by the signs of heroes. */
  private _cardFashion = new Map<number, number>();

  private _activedOnce = new Set<number>();

  /** The player has just unlocked a skin, which the next list of the server will have. */
  private unlocked = false;

  /** A new skin that the screen has still to show, 0 for none. */
  private celebrated = 0;

  private preview!: SkinPreview;
  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '');

  constructor() {
    super(yingxiongpifuUI, 'yingxiong.json');
  }

  override initManager(): void {
    this.hear(CardCmd.MSG_FASHION, this.updateInfo);
    this.hear(CardCmd.RET_ACT_FASHION, ({ thecode }) => {
      SendMsgTools.msgByOper(CardCmd.RET_ACT_FASHION, thecode);
      this.unlocked = thecode === 0;
    });
    this.hear(CardCmd.RET_TAKE_FASHION, ({ thecode }) =>
      SendMsgTools.msgByOper(CardCmd.RET_TAKE_FASHION, thecode),
    );
    this.hear(CardCmd.RET_TAKE_OFF_FASHION, ({ thecode }) =>
      SendMsgTools.msgByOper(CardCmd.RET_TAKE_OFF_FASHION, thecode),
    );
    CardTool.bindBounsAttrByID(this.getAttrsByID, this);
    CardTool.bindBounsAttr(CardFeatureTip.getAttrsByObj);
    this.timer.timerListener = (rest: number) => this.showRest(rest);
  }

  static getAttrsByObj({ fashions = [] }: DisplayRecord): AttrEntry[] {
    return sumOf(fashions.map(({ itemid, itemcount }) => [itemid, itemcount]));
  }

  /** The model for battles of a hero, in the skin that heroes of its sign wear. */
  getModelS(tpl: HeroTpl): string | number {
    return this.wornBy(tpl)?.modelScene ?? tpl.sceneModel;
  }

  /** The same for panels. */
  getModelU(tpl: HeroTpl): string | number {
    return this.wornBy(tpl)?.modelUI ?? tpl.uiModel;
  }

  /** Whether the player has ever had the skin. */
  isActivedOnce(skin: number): boolean {
    return this._activedOnce.has(skin);
  }

  /** What an owned hero gains by all skins of its own that the player has. */
  getAttrsByID(onlyid: number): AttrEntry[] {
    const sign = CardTool.getCard(onlyid)?.Sign;
    return sumOf([...this._fashionTime].filter(([skin]) => signOf(skin) === sign));
  }

  private updateInfo(info: netData.pbSyncFashionInfo): void {
    const mapOf = (pairs: netData.stBaseItemInfo[]) =>
      new Map(pairs.map(({ itemid, itemcount }) => [itemid, itemcount]));
    const before = this._fashionTime;
    this._fashionTime = mapOf(info.cardselects);
    this._cardFashion = mapOf(info.fashions);
    this._activedOnce = new Set(info.acedfashions);
    CardTool.attrsChanged();
    doors.refreshHero?.();
    if (this.isOpen) this.renderInfo();
    if (this.unlocked) this.showNew(before);
    this.unlocked = false;
  }

  /** A new skin is an event: its hero shows itself in it. */
  private showNew(before: ReadonlyMap<number, number>): void {
    const skin = [...this._fashionTime].find(([id, end]) => before.get(id) !== end)?.[0];
    const [card] = skin ? CardTool.getCardsBySign(signOf(skin)) : [];
    if (!skin || !card) return;
    if (!this.isOpen || this._info.card.Sign !== card.Sign) this.open({ card });
    this.celebrated = skin;
    this.showCelebrated();
  }

  // ---- the screen ----

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.preview = new SkinPreview(view);
    view.listSkins.on('change', this, this.select);
    this.onClick({
      btnShop: openShop,
      btnObs: () => this.preview.observe(true),
      btnModel: () => {
        this.preview.showModel = !this.preview.showModel;
      },
      btnAdd: () => {
        this.preview.scale += 1;
      },
      btnRed: () => {
        this.preview.scale -= 1;
      },
      btnGet: this.onGet,
      btnDone: this.reqTake,
      btnOff: this.reqOff,
    });
  }

  /** Opens on what the hero wears. */
  override afterOpen(): void {
    const { listSkins } = this.view;
    this.fillList();
    const worn = listSkins.array!.findIndex((skin) => skin?.used);
    if (listSkins.selectedIndex === Math.max(worn, 0)) this.renderPanel();
    else listSkins.selectedIndex = Math.max(worn, 0);
    this.showCelebrated();
  }

  override afterClose(): void {
    this.timer.stopCount();
    this.preview.calm();
    doors.refreshHero?.();
  }

  /** The server has told skins. How the player looks at the selected one stays. */
  override renderInfo(): void {
    this.fillList();
    if (this.selected) this.showState(this.selected);
  }

  private fillList(): void {
    const { listSkins, labName, imgBg } = this.view;
    const { card } = this._info;
    labName.text = card.Name;
    imgBg.skin = ResLoader.getFullResUrl('uiCommon', CardCamp.getBgRes(card.Camp));
    listSkins.array = this.skinsOf(card);
  }

  /** The hero's own look, then its skins. */
  private skinsOf(card: Card): HeroSkin[] {
    const worn = this._cardFashion.get(card.Sign) ?? 0;
    const rows = TplTable.getTbl(TplType.CARD_FEATURE).getTplUnits({ sign: card.Sign });
    const skins = rows.map((row) => {
      const end = this._fashionTime.get(row.id);
      const time = end === undefined ? -1 : row.time ? end || -1 : 0;
      return { card, row, time, used: worn === row.id };
    });
    return [{ card, row: null, time: 0, used: worn === 0 }, ...skins];
  }

  private get selected(): HeroSkin | null | undefined {
    const { listSkins } = this.view;
    return listSkins.array?.[listSkins.selectedIndex];
  }

  private select(): void {
    this.preview.calm();
    this.renderPanel();
  }

  /** Shows the selected skin. */
  private renderPanel(): void {
    const skin = this.selected;
    if (!skin) return;
    const { labNameSkin, listAttr, labNil } = this.view;
    const { card, row } = skin;
    const attrs = row ? AttrType.splitAsPair(row.attrs, '|', '_') : [];
    labNameSkin.text = row?.name ?? '';
    listAttr.array = attrs;
    labNil.visible = !row;
    this.preview.show(row?.modelUI ?? card.Tpl.uiModel, row?.icon ?? card.Tpl.pic!, card.Quality);
    this.showState(skin);
  }

  private showState(skin: HeroSkin): void {
    const { labTime } = this.view;
    const open = isOpen(skin);
    this.timer.stopCount();
    this.showButtons(skin, open);
    labTime.text = open ? '永久' : '未解锁';
    labTime.color = open ? textColor.goodLight : textColor.badLight;
    if (open && skin.time > 0) this.timer.startCount(restOf(skin) * 1000);
  }

  private showButtons({ row, used }: HeroSkin, open: boolean): void {
    const { btnGet, btnDone, btnOff } = this.view;
    btnGet.visible = !open;
    btnDone.visible = open && !used;
    btnOff.visible = open && used && !!row;
  }

  /** What is left of a skin for a time. */
  private showRest(rest: number): void {
    const { labTime } = this.view;
    const format =
      rest > day ? '[day]天[hh]小时' : rest > hour ? '[hh]小时[mm]分钟' : '[mm]分钟[ss]秒';
    labTime.text = rest > 0 ? TimerServer.formatByMiniSec(format, rest, true) : '';
    labTime.color = rest > day ? textColor.goodLight : textColor.badLight;
    if (rest <= 0) this.showButtons(this.selected!, false);
  }

  /** The skin that has just come, once its hero is on the screen. */
  private showCelebrated(): void {
    if (!this.isOpen || !this.celebrated) return;
    const { listSkins } = this.view;
    const index = listSkins.array!.findIndex((skin) => skin?.row?.id === this.celebrated);
    this.celebrated = 0;
    if (index < 0) return;
    listSkins.selectedIndex = index;
    this.preview.celebrate();
  }

  // ---- getting, wearing, taking off ----

  /** By the item that unlocks the skin, if the player has one. */
  private onGet(): void {
    const { row } = this.selected!;
    const [unlocking] = TplTable.getTbl(TplType.ITEM).getTplUnits({ fashion: row!.id });
    const owned = unlocking && MyLogicData.data.bag.getItemsByBaseId(unlocking.id);
    const item = owned?.find((one) => !ItemTool.expired(one));
    if (!item) {
      this.showWay(row!);
      return;
    }
    const text = (words: string) => RTTool.cStr(words, textColor.sentence);
    const name = RTTool.cStr(unlocking!.name, QualityType.getColor(unlocking!.quality));
    MessageBox.showMsg(`${text('已拥有解锁道具，是否消耗')}${name}${text('解锁该皮肤？')}`, () =>
      this.sendRpcNotice(CardCmd.REQ_ACT_FASHION, { itemid: item.i64Id! }),
    );
  }

  private showWay({ type }: CardFeatureInfo): void {
    if (type === fromShop) MessageBox.showMsg('即将前往皮肤商店，是否确认前往', openShop);
    else if (type === fromNowhere) SendMsgTools.message('功能未实现');
    else if (type === fromEvents) SendMsgTools.message('请前往对应活动或玩法获取');
  }

  /** The hero's own look is worn by taking the skin off. */
  private reqTake(): void {
    const { card, row } = this.selected!;
    if (row) this.sendRpcNotice(CardCmd.REQ_TAKE_FASHION, { fashionindex: row.id });
    else this.takeOff(this._cardFashion.get(card.Sign) ?? 0);
  }

  private reqOff(): void {
    this.takeOff(this.selected!.row!.id);
  }

  private takeOff(fashionid: number): void {
    const heromark = this._info.card.Sign;
    this.sendRpcNotice(CardCmd.REQ_TAKE_OFF_FASHION, { heromark, fashionid });
  }

  /** The skin that shows: one that the player has, and whose time is not over. */
  private wornBy({ sign = 0 }: HeroTpl): CardFeatureInfo | null {
    const skin = this._cardFashion.get(sign);
    const end = skin ? this._fashionTime.get(skin) : undefined;
    if (!skin || end === undefined) return null;
    if (end > 0 && MyLogicData.data.serverNow > end) return null;
    return TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin);
  }
}

function openShop(): void {
  openManager(SysRef.shopManager, (shop) => shop.openByType(ShopType.SKIN));
}

function signOf(skin: number): number {
  return Math.floor(skin / skinsPerHero);
}

/** What skins add, with the ends of their time; those for a time only until then. */
function sumOf(skins: Iterable<readonly [skin: number, end: number]>): AttrEntry[] {
  const sum: AttrEntry[] = [];
  for (const [skin, end] of skins) {
    const row = TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin);
    if (!row || (row.time && end <= MyLogicData.data.serverNow)) continue;
    if (row.time) CardTool.attrsEndAt(end);
    AttrType.addAttrs(sum, AttrType.splitAsPair(row.attrs, '|', '_'));
  }
  return sum;
}
