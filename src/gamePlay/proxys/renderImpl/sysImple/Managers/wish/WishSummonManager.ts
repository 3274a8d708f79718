/*
 * Runs the page that spends an item on a wish for the camp behind a lantern. The selected tab is
 * the only state: it picks the kind of summon, the camp's name and its picture, and -1 means no
 * camp yet. `render` draws from it, and `reqSummon` turns it into a request to the summon manager.
 * Closing the surrounding window resets it through `onMasterClosed`.
 */
import { tweener } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { longshenjitan1UI } from '#src/gamePlay/ui/wish/longshenjitan1UI';
import { doors } from '../../doors';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { CardCamp } from '../card/type/CardCamp';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { openPointShop } from '../Others/openPointShop';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { PointTabType } from '../shop/PointTabType';
import { EventSoundRes } from '../sound/EventSoundRes';
import { SummonType } from '../summon/SummonType';
import { RwdPreviewPanel } from './RwdPreviewPanel';
import { showCounts } from './showCounts';

const one = 0;
const rules = 29;

/** Light that rises from the tree with a wish. */
const answered = '10030';

/**
 * Runs parallel to `SUMMON_INDEX` and to the tabs. All three must keep the same order, or a
 * lantern would show one camp and summon from another.
 */
const lands = [CardCamp.FIRE, CardCamp.WATER, CardCamp.WIND, CardCamp.RAIDEN, CardCamp.MOON];

/** Wishes for heroes of one camp. */
export class WishSummonManager extends ManagerBase<longshenjitan1UI> {
  /** The kinds of summons behind the lanterns. */
  static readonly SUMMON_INDEX: readonly number[] = [
    SummonType.WISH_FIRE,
    SummonType.WISH_WATER,
    SummonType.WISH_WIND,
    SummonType.WISH_THUNDER,
    SummonType.WISH_YINYANG,
  ];

  constructor() {
    super(longshenjitan1UI, 'longshenjitan.json');
  }

  override initManager(): void {
    this.bePageOf(SysRef.wishMan!, 'tabDragon', 0, 'boxContent');
  }

  override initPanel(): void {
    const { view } = this;
    const [lamp, jade, points] = SysRef.wishMan!.ITEM_COST;
    const explain = (id: number) => () => doors.showPlainItemTip?.(itemOf(id));
    const preview = () => RwdPreviewPanel.getMe().openMe();
    this.place({});
    this.onClick({
      btnDone: this.reqSummon,
      btnChance: preview,
      btnTip: () => IntroPanel.getMe().showIntro(rules),
      btnShop: () => openPointShop(PointTabType.WISH),
      btnStar: () => openManager(SysRef.starSummonMan),
      boxCost: explain(lamp!),
      boxCost0: explain(lamp!),
      boxCost1: explain(jade!),
      boxCost2: explain(points!),
    });
    view.tabType.on('change', this, this.render);
    showCounts(view, SysRef.wishMan!.ITEM_COST);
    // The price box beside the button shows the same item as `boxCost0`, the first in `ITEM_COST`.
    view.boxCost.dataSource = { dwBaseId: lamp! };
    RDBinder.bindRD(view.imgTip, RDType.WISHING);
  }

  override afterOpen(): void {
    this.render();
  }

  /** The next visit begins without a camp. */
  onMasterClosed(): void {
    // The window can close before this page was ever built, and then there is no view to reset.
    if (this.view) this.view.tabType.selectedIndex = -1;
  }

  reqSummon(): void {
    // Tab 3 gives `WISH_THUNDER`. With no tab selected, index -1 gives undefined and nothing is
    // sent.
    const kind = WishSummonManager.SUMMON_INDEX[this.view.tabType.selectedIndex];
    if (kind === undefined) return;
    // The check decides only about the light and the sound. The request is passed on in either
    // case, so a shortage is left to the summon manager.
    if (Price.item(SysRef.wishMan!.ITEM_COST[0]!, 1).enough) {
      ResGetTools.playSkEffect(this.view.boxEff, answered);
      SysRef.soundCtrl?.playEffectSound(EventSoundRes.SUMMON);
    }
    SysRef.summonManager?.ask(kind, one);
  }

  private render(): void {
    const { view } = this;
    const chosen = view.tabType.selectedIndex;
    const isChosen = chosen >= 0;
    view.btnDone.disabled = !isChosen;
    view.boxChoose.visible = !isChosen;
    view.boxTip.visible = view.boxCost.visible = view.imgLand.visible = isChosen;
    // Everything below indexes `lands` with the tab and needs a real camp.
    if (!isChosen) return;
    // The last lantern stands for two camps, so its name is written out. Its picture still comes
    // from the single entry `lands[4]`.
    const names = chosen === 4 ? '阴、阳' : CardCamp.getName2(lands[chosen]!);
    view.labDesc.text = `祈愿必得${names}系英雄、碎片或英雄卡`;
    view.imgLand.skin = `ui/common/${CardCamp.getBgRes(lands[chosen]!)}`;
    // Fades the new picture in from transparent each time the page is drawn with a camp.
    tweener.from(view.imgLand, { alpha: 0 }, 400, { replace: true });
  }
}
