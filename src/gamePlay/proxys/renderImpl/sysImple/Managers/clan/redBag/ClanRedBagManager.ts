import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { guildhongbaoUI } from '#src/gamePlay/ui/clan/guildhongbaoUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../../SysRef';
import { itemOf } from '../../item/itemOf';
import { ManagerBase } from '../../ManagerBase';
import { MessageBox } from '../../messageBox/MessageBox';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { moneyText } from '../../price/moneyText';
import { Price } from '../../price/Price';
import { EconomySrv } from '../../recharge/shared/EconomySrv';
import { RechargeType } from '../../recharge/shared/RechargeType';
import { CoinType } from '../../shop/CoinType';
import { ClanCmd } from '../ClanCmd';
import { passesGate } from '../gate';
import { ClanRBCmd } from './ClanRBCmd';
import { type ClanRedBagInfo, ClanRedBagTpl } from './ClanRedBagTpl';
import { RedBagCarousel } from './RedBagCarousel';
import { type RedBag, updateRedBags } from './RedBags';
import { RedBagTip } from './RedBagTip';

type Sender = netData.pbClanRedPackChartSingle;

/** Red bags that a clan can have at a time. */
const RB_MAX = 200;

const [sendTab, grabTab, rankTab] = [0, 1, 2];

const success = 0;

/** Gifts for money that members of a clan share. */
export class ClanRedBagManager extends ManagerBase<guildhongbaoUI> {
  private bags: RedBag[] = [];
  private listSize = 0;

  /** What the player has sent today, by kinds. */
  private sent: ReadonlyMap<number, number> = new Map();
  private senders: readonly Sender[] = [];
  private carousel!: RedBagCarousel;
  private readonly topIcon = new IconApe();

  constructor() {
    super(guildhongbaoUI, 'guild.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CLAN_RED_BAG, ClanRedBagTpl);
    this.hear(ClanRBCmd.MSG_INFO, this.updateInfo);
    this.hear(ClanRBCmd.MSG_MY_INFO, this.updateMyInfo);
    this.hear(ClanRBCmd.RET_SEND, this.takeSent);
    this.hear(ClanRBCmd.RET_GET, ({ errcode }) =>
      SendMsgTools.msgByOper(ClanRBCmd.RET_GET, errcode),
    );
    this.hear(ClanRBCmd.RET_RANK_LIST, this.updateRank);
    this.hear(ClanCmd.RET_EXITED, this.forgetBags);
    RedBagTip.getMe();
  }

  override beforeOpen(): boolean {
    return passesGate();
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ friend: SysRef.clanManager });
    RDBinder.bindRD(view.imgTip, RDType.CLAN_RED_BAG);
    this.carousel = new RedBagCarousel(
      view.listItem,
      view.btnPrev,
      view.btnNext,
      (moves) => {
        view.htmlDesc.visible = !moves;
      },
      () => this.renderPanel(),
    );
    this.carousel.show(TplTable.getTbl(TplType.CLAN_RED_BAG).getTplUnits());
    view.tabRedBag.on('change', this, this.showTab);
    view.listGet.selectEnable = true;
    view.listGet.on('change', this, this.chooseBag);
    this.topIcon.pos(8, 8);
    view.imgTopIcon.addChild(this.topIcon);
    this.onClick({
      btnRedBag: this.send,
      btnDetail: this.askForTop,
      imgIcon: () => Price.coin(this.carousel.kind?.resType ?? 0, 0).explain(),
    });
  }

  override afterOpen(): void {
    this.view.tabRedBag.selectedIndex = sendTab;
    this.showTab();
    this.renderPanel();
    this.renderList();
    this.renderRankPanel();
  }

  private showTab(): void {
    const { view } = this;
    const { selectedIndex } = view.tabRedBag;
    if (selectedIndex === rankTab) this.sendRpcNotice(ClanRBCmd.REQ_RANK_LIST, { infos: [] });
    view.boxSend.visible = selectedIndex === sendTab;
    view.boxGet.visible = selectedIndex === grabTab;
    view.boxRank.visible = selectedIndex === rankTab;
  }

  // ---- what the server tells ----

  private updateInfo(info: netData.pbClanRedPackInfo): void {
    this.bags = updateRedBags(this.bags, info, LoginInfo.loginRole);
    this.listSize = info.clanredpackcursize;
    this.renderList();
  }

  private forgetBags(): void {
    this.bags = [];
    this.renderList();
  }

  private updateMyInfo({ infos }: netData.pbClanRedPackPLayerInfo): void {
    this.sent = new Map(
      infos.map(({ redpackindex, delivertimes }) => [redpackindex, delivertimes]),
    );
    this.renderPanel();
  }

  private takeSent({ redpackindex, delivertimes, errcode }: netData.pbDeliverClanRedPack): void {
    SendMsgTools.msgByOper(ClanRBCmd.RET_SEND, errcode);
    if (errcode === success) this.sent = new Map(this.sent).set(redpackindex, delivertimes);
    this.renderPanel();
  }

  private updateRank({ infos }: netData.pbClanRedPackChartInfo): void {
    this.senders = [...infos].sort((a, b) => b.totalvalue - a.totalvalue);
    this.renderRankPanel();
  }

  // ---- sending ----

  private goodsOf({ gear }: ClanRedBagInfo) {
    const goods = TplTable.getTbl(TplType.RECHARGE).getTplUnits({
      chargeType: RechargeType.CLAN_RED_BAG,
    });
    return goods[gear - 1];
  }

  private leftToday({ id, time }: ClanRedBagInfo): number {
    return Math.max(0, time - (this.sent.get(id) ?? 0));
  }

  private renderPanel(): void {
    const { view, carousel } = this;
    const kind = view && carousel?.kind;
    if (!kind) return;
    view.labSum.text = StrTools.getCurrencyStr(kind.res);
    view.imgIcon.skin = CoinType.getCoinIcon(kind.resType);
    view.labNum.text = kind.num;
    view.labDesc.text = kind.desc;
    const goods = this.goodsOf(kind);
    view.btnRedBag.label = goods ? `${moneyText(goods.needMoney)}发红包` : '敬请期待';
    view.btnRedBag.disabled = !goods;
    const left = this.leftToday(kind);
    const text =
      RTTool.cStr('今日还可发：', HTMLColor.WORD_RICE, 22) +
      RTTool.cStr(left, left > 0 ? textColor.goodLight : textColor.badLight, 22);
    view.htmlDesc.innerHTML = RTTool.pStr(text, 'center');
    const rewards = StrTools.splitAsInts(kind.rwd).filter(([type]) => type);
    view.listRwd.array = rewards.map(([type = 0, count = 0]) =>
      itemOf(WealthType.getCurrencyIDByBaseInfo(type), count),
    );
  }

  /** What was paid for arrives as a message. */
  private send(): void {
    const { kind } = this.carousel;
    if (this.listSize >= RB_MAX) {
      const grab = () => {
        this.view.tabRedBag.selectedIndex = grabTab;
      };
      MessageBox.showMsg('当前家族红包列表已满，请先抢完当前红包', grab, { confirm: '抢红包' });
    } else if (kind && this.leftToday(kind) === 0) {
      SendMsgTools.message('今日发放红包次数已满，请明天再来');
    } else {
      const goods = kind && this.goodsOf(kind);
      if (goods) EconomySrv.gotoPrepay(goods);
    }
  }

  // ---- grabbing ----

  private renderList(): void {
    if (!this.view) return;
    this.view.listGet.array = this.bags;
    this.view.imgNull.visible = this.bags.length === 0;
  }

  private chooseBag(): void {
    const { listGet } = this.view;
    const bag = this.bags[listGet.selectedIndex];
    listGet.selectedIndex = -1;
    if (bag?.canGet) this.sendRpcNotice(ClanRBCmd.REQ_GET, { i64onlyid: bag.i64onlyid });
    else if (bag) RedBagTip.getMe().open(bag);
  }

  // ---- who has sent most ----

  private renderRankPanel(): void {
    const { view, senders } = this;
    if (!view) return;
    const [top] = senders;
    view.boxTop.visible = top !== undefined;
    this.topIcon.resID = top && SexType.toPortrait(top.btsex);
    view.labTopName.text = top ? top.playername : '虚位以待';
    view.btnDetail.visible = top !== undefined && top.playername !== LoginInfo.loginRole;
    view.listRank.array = senders.map((sender, index) => ({ ...sender, rank: index + 1 }));
  }

  private askForTop(): void {
    const [top] = this.senders;
    if (top) SysRef.othersManager.reqTargetInfo(top.dwonlyid);
  }
}
