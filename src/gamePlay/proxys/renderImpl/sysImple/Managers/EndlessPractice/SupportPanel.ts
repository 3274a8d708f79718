import { looseEquals } from '#engine';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { fubenshilian3UI } from '#src/gamePlay/ui/EndlessPractice/fubenshilian3UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ExpdCmd } from '../training/expedition/ExpdCmd';
import type { Support } from './SupportMeBox';
import { SupportType } from './SupportType';

type Lent = netData.stDispatchAndHireSimpleData;

/** How much stronger than the player's best a hired hero may be, in ten-thousandths. */
const ratio = 172;

/** Heroes of friends for the endless trial, and the player's own for theirs. */
export class SupportPanel extends ManagerBase<fubenshilian3UI> {
  /** The server has answered which heroes can be hired. */
  private isTold = false;

  /** Heroes that can be hired, and the owners of those that were hired today. */
  private lentToMe: Lent[] = [];
  meHire: netData.Id[] = [];

  /** Heroes that the player lends today. */
  meSupport: Lent[] = [];

  private tab: number = SupportType.SUPPORT_ME;

  constructor() {
    super(fubenshilian3UI);
  }

  override initManager(): void {
    this.hear(ExpdCmd.MSG_ALLINFO, this.takePage);
    this.hear(ExpdCmd.MSG_DISPATCH_INFO, this.takeOne);
    this.hear(LogicCmd.DAY_PASSED, this.beginDay);
  }

  openByIndex(index: number): void {
    this.tab = index;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.tabSupport.on('change', this, this.askPage);
    RDBinder.bindRD(this.view.imgTipSupport, RDType.ENDLESS_SUPPORT_TAB);
  }

  override afterOpen(): void {
    this.view.tabSupport.selectedIndex = this.tab;
    this.draw();
  }

  /** Every opening asks anew. */
  override afterClose(): void {
    this.view.tabSupport.selectedIndex = -1;
  }

  /** Nobody has hired or lent anybody yet. */
  private beginDay(): void {
    this.isTold = false;
    this.lentToMe = [];
    this.meHire = [];
    this.meSupport = [];
    this.changed();
    if (this.isOpen) this.askPage();
  }

  private askPage(): void {
    const pageId = this.view.tabSupport.selectedIndex;
    if (pageId < 0) return;
    this.tab = pageId;
    this.draw();
    this.sendRpcNotice(ExpdCmd.MSG_ALLINFO, { fromType: 0, pageId, infos: [], hireLog: [] });
  }

  private takePage(page: netData.stReturnAllMyDispatchAndHireSimpleData): void {
    const { fromType, pageId, infos, hireLog } = page;
    if (fromType !== 0) return;
    if (pageId === SupportType.SUPPORT_ME) {
      this.isTold = true;
      this.lentToMe = infos;
      this.meHire = hireLog.map(({ onlyId }) => onlyId);
    } else {
      this.meSupport = infos;
    }
    this.changed();
  }

  /** The ids of heroes are unique in their owner's bag only. */
  private takeOne({ fromType, pageId, info }: netData.stSyncSingleDispatchInfo): void {
    if (fromType !== 0 || !info) return;
    if (pageId === SupportType.SUPPORT_ME) {
      const isIt = (one: Lent) =>
        one.cardonlyid === info.cardonlyid && looseEquals(one.onlyId, info.onlyId);
      if (!this.lentToMe.some(isIt)) this.lentToMe.push(info);
      this.meHire.push(info.onlyId);
    } else {
      this.meSupport.push(info);
    }
    this.changed();
  }

  private changed(): void {
    this.draw();
    SysRef.endlessPractice.checkTip();
  }

  private draw(): void {
    if (!this.isOpen) return;
    const { listMySupport, labState } = this.view;
    const hires = this.tab === SupportType.SUPPORT_ME;
    const rows = hires ? this.hireable : this.lendable;
    listMySupport.array = rows;
    this.view.imgNul.visible = this.isTold && rows.length === 0;
    if (hires) labState.text = '超出英雄120%战斗力的支援英雄不可选择';
    else if (this.meSupport.length > 0) labState.text = '今日派遣';
    else labState.text = '每日派遣支援英雄可获得奖励，若英雄被使用自己可获得友情点';
  }

  private get hireable(): Support[] {
    const best = Math.max(0, ...SysRef.cardBagManager.Cards.map(({ Cp }) => Cp));
    const limit = (best * constantOf(ratio)) / 10_000;
    const rows = this.lentToMe.toSorted((a, b) => Number(b.scoreVal) - Number(a.scoreVal));
    return rows.map(({ cardid, cardonlyid: cardonlyId, onlyId, scoreVal, szName }) => ({
      card: CardTool.genCard(cardid, 0),
      power: Number(scoreVal),
      owner: `来自好友 ${szName}`,
      tooStrong: Number(scoreVal) > limit,
      taken: this.meHire.some((id) => looseEquals(id, onlyId)),
      closed: this.meHire.length > 0,
      words: ['招募', '已招募'],
      choose: () =>
        this.sendRpcNotice(ExpdCmd.REQ_HIRE, { onlyId, cardonlyId, fromType: 0, myscoreVal: 0 }),
    }));
  }

  private get lendable(): Support[] {
    const rows = SysRef.cardBagManager.Cards.toSorted((a, b) => b.Cp - a.Cp);
    const lent = ({ OnlyID }: Card) => this.meSupport[0]?.cardonlyid === OnlyID;
    rows.sort((a, b) => Number(lent(b)) - Number(lent(a)));
    return rows.map((card) => ({
      card,
      power: card.Cp,
      owner: '',
      tooStrong: false,
      taken: lent(card),
      closed: this.meSupport.length > 0,
      words: ['支援', '已支援'],
      choose: () =>
        this.sendRpcNotice(ExpdCmd.REQ_DISPATCH, { cardonlyId: card.OnlyID, fromType: 0 }),
    }));
  }
}
