import { Ease, tweener } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { playSound } from '#src/gamePlay/proxys/logicImpl/commands';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { fuwen1UI } from '#src/gamePlay/ui/Rune/fuwen1UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { IntroPanel } from '../messageBox/IntroPanel';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { EventSoundRes } from '../sound/EventSoundRes';
import { TipsBase } from '../tips/TipsBase';
import type { RuneAttrInfo } from './RuneAttrTpl';
import { RuneCmd } from './RuneCmd';
import { isComplete, powerOf, type RuneItem } from './shared/Rune';

const help = 1012;
const successEffect = '1001';

/** Middles of the re-roll button: alone, and beside the other one. */
const middleX = 340;
const leftX = 220;

/** Rolls new lines and skills for a rune, which the player keeps or not. */
export class RuneChangePanel extends TipsBase<RuneItem, fuwen1UI> {
  /** Who wears the rune. */
  private card: Card | null = null;

  constructor() {
    super(fuwen1UI);
  }

  override initManager(): void {
    this.hear(RuneCmd.RET_CHANGE, this.takeResult);
  }

  showMe(item: RuneItem, card: Card | null = null): void {
    this.card = card;
    this.open(item);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnTip: () => IntroPanel.getMe().showIntro(help),
      btnRoll: this.roll,
      btnSave: () => this.ask(RuneCmd.OPER_KEEP),
      btnItemAdd: () => this.prices.item?.explain(),
      btnCoinAdd: () => this.prices.coin?.getMore(),
    });
  }

  // ---- what is shown ----

  override renderInfo(): void {
    const { boxItem, btnSave, btnRoll } = this.view;
    const { tmpattrs, tmpskills } = this._info;
    boxItem.dataSource = this._info;
    btnSave.visible = tmpattrs.length > 0 || tmpskills.length > 0;
    btnRoll.x = btnSave.visible ? leftX : middleX;
    this.showLines();
    this.showPrices();
    this.showSuper();
  }

  private showLines(): void {
    const { listAttr1, listSkill1, listAttr2, listSkill2, labAttrNil, labSkillNil } = this.view;
    const { attrs, skills, tmpattrs, tmpskills } = this._info;
    listAttr1.array = attrs;
    listSkill1.array = skills;
    listAttr2.array = tmpattrs.map((line, index) => ({
      ...line,
      color: trend(line, attrs[index]),
    }));
    listSkill2.array = tmpskills;
    listAttr2.visible = tmpattrs.length > 0;
    listSkill2.visible = tmpskills.length > 0;
    labAttrNil.visible = !listAttr2.visible;
    labSkillNil.visible = !listSkill2.visible;
  }

  private showPrices(): void {
    const { imgIconItem, labNumItem, imgIconCoin, labNumCoin } = this.view;
    const { item, coin } = this.prices;
    showPrice(item, labNumItem, imgIconItem);
    showPrice(coin, labNumCoin, imgIconCoin);
  }

  /** How far it is to the re-roll that brings the best of all. */
  private showSuper(): void {
    const { boxSuper, labCnt, proVal, labPro } = this.view;
    const { lev, superCnt } = this.row;
    const count = SysRef.runeManager.getValByQua(lev);
    boxSuper.visible = lev > 0 && superCnt > 0;
    labCnt.text = superCnt - count;
    proVal.value = Math.min(1, count / superCnt);
    labPro.text = `${count}/${superCnt}`;
  }

  private get row(): RuneAttrInfo {
    return TplTable.getTbl(TplType.FRUIT).getTplInfo(this._info.dwBaseId)!;
  }

  private get prices() {
    const { itemCost, srcCost } = this.row;
    return { item: Price.itemIn(itemCost), coin: Price.coinIn(srcCost) };
  }

  // ---- what is asked for ----

  private roll(): void {
    const { item, coin } = this.prices;
    if (item?.enough === false) {
      SendMsgTools.message(`物品不足,id->${item.id}`);
      item.getMore();
    } else if (coin?.enough === false) {
      SendMsgTools.message(`资源不足,类型->${coin.id}`);
      coin.getMore();
    } else {
      this.ask(RuneCmd.OPER_ROLL);
    }
  }

  private ask(optype: number): void {
    const { onlyid: amuletonlyid } = this._info;
    const inbag = SysRef.runeManager.exitBag(amuletonlyid);
    const cardonlyid = inbag ? 0 : (this.card?.OnlyID ?? 0);
    this.sendRpcNotice(RuneCmd.REQ_CHANGE, { optype, inbag, cardonlyid, amuletonlyid });
  }

  /** The screen may show another rune by now. */
  private takeResult(result: netData.pbQueryReburnAmuletRet): void {
    const { thecode, optype, target } = result;
    if (thecode !== 0 || !target || !isComplete(target)) return;
    if (target.onlyid !== this._info?.onlyid) return;
    this._info = target.data;
    if (!this.isOpen) return;
    this.renderInfo();
    this.celebrate(optype);
  }

  /** New lines flash up; better ones, and those that are kept, are a success. */
  private celebrate(optype: number): void {
    const { boxBefore, boxAfter } = this.view;
    const { attrs, tmpattrs } = this._info;
    ResGetTools.playSkEffect(optype === RuneCmd.OPER_KEEP ? boxBefore : boxAfter, successEffect);
    if (optype === RuneCmd.OPER_ROLL && powerOf(tmpattrs) <= powerOf(attrs)) return;
    playSound(EventSoundRes.ITEM_GOT);
    this.stamp();
  }

  private stamp(): void {
    const { imgSuccess } = this.view;
    imgSuccess.alpha = 1;
    imgSuccess.scale(2.4);
    tweener.to(imgSuccess, { scaleX: 1.2, scaleY: 1.2 }, 250, {
      ease: Ease.backOut,
      replace: true,
    });
    tweener.to(imgSuccess, { alpha: 0 }, 400, { delay: 1000 });
  }
}

/** Green and red tell whether a new line is better than the old one in its place. */
function trend({ type, value }: AttrEntry, old?: AttrEntry): string | undefined {
  if (old?.type !== type || old.value === value) return undefined;
  return value > old.value ? textColor.good : textColor.bad;
}
