import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { tujianUI } from '#src/gamePlay/ui/card/tujianUI';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { Card } from '../cardBase/Card';
import { CardCmd } from '../cmd/CardCmd';
import { CardCamp } from '../type/CardCamp';
import { CardLegendTip } from './CardLegendTip';
import { CardLibraCmd } from './CardLibraCmd';
import type { LibraRow } from './CardLibraGrid';
import { type CardLibraInfo, CardLibraTpl } from './CardLibraTpl';

const done = 0;

/** The encyclopedia of heroes: which the player has had, and what they still give. */
export class CardLibraryManager extends ManagerBase<tujianUI> {
  /** Whether the reward was taken, by the template ids of the heroes that the player has had. */
  private _logs = new Map<number, boolean>();

  constructor() {
    super(tujianUI, 'kapai.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.LIBRA_RWD, CardLibraTpl);
    this.hear(CardLibraCmd.MSG_INFO, this.takeLog);
    this.hear(CardLibraCmd.RET_GET, this.takeReward);
    this.onCall(CardCmd.BAG_REFRESH, this.lightOwned);
    this.bePageOf(SysRef.cardFrame, 'tabCardFunc', 1, 'boxContent');
  }

  /** Whether the player has ever had the hero. */
  isLit(id: number): boolean {
    return this._logs.has(id);
  }

  /** Whether its reward waits. */
  isTip(id: number): boolean {
    return this._logs.get(id) === false && !!rowOf(id)?.yb;
  }

  /** Whether its reward was taken. */
  hasGet(id: number): boolean {
    return this._logs.get(id) === true;
  }

  private takeLog({ log }: netData.stSyncHeroTujianLog): void {
    this._logs = new Map(log.map(({ itemid, itemcount }) => [itemid, itemcount === 1]));
    if (this.view) this.renderPanel();
    this.checkTip();
  }

  /** New heroes count before the server says so. */
  private lightOwned(): void {
    for (const { CardID } of SysRef.cardBagManager.Cards) {
      if (!this._logs.has(CardID)) this._logs.set(CardID, false);
    }
    this.checkTip();
  }

  private takeReward({ retcode, heroId }: netData.stQueryGetHeroTujianPrize): void {
    SendMsgTools.msgByOper(CardLibraCmd.RET_GET, retcode);
    if (retcode === done) {
      this._logs.set(heroId, true);
      CardLegendTip.getMe().refresh();
      doors.refreshHeroLegend?.();
      this.view?.listItems.refresh();
    }
    this.checkTip();
  }

  // ---- the page ----

  override initPanel(): void {
    this.place({ free: true });
    this.view.tabBelong.on('change', this, this.renderPanel);
  }

  override afterOpen(): void {
    this.view.tabBelong.selectedIndex = 0;
    this.renderPanel();
    this.checkTip();
  }

  private renderPanel(): void {
    const { tabBelong, listItems, labLit } = this.view;
    const camp = CardCamp.campArr[tabBelong.selectedIndex];
    const table = TplTable.getTbl(TplType.LIBRA_RWD);
    const rows = camp === undefined ? [] : table.getTplUnits({ camp }).map(shown);
    rows.sort((a, b) => b.card.Star - a.card.Star);
    rows.forEach(({ card }, index) => {
      card.Prev = rows[index - 1]?.card ?? null;
      card.Next = rows[index + 1]?.card ?? null;
    });
    listItems.array = rows;
    const all = table.getTplUnits();
    labLit.text = `已点亮 ${all.filter(({ id }) => this.isLit(id)).length}/${all.length}`;
  }

  protected override checkTip(): void {
    const waiting = [...this._logs.keys()].filter((id) => this.isTip(id));
    RDBinder.sendTip(this, RDType.CARD, waiting.length > 0);
    RDBinder.sendTip(this, RDType.CARD_LIBRA, waiting.length > 0);
    if (!this.view) return;
    const camps = new Set(waiting.map((id) => rowOf(id)!.camp));
    this.view.tabBelong.items.forEach((button, index) => {
      button.childByName('tip')!.visible = camps.has(CardCamp.campArr[index]!);
    });
  }
}

function rowOf(id: number): CardLibraInfo | null {
  return TplTable.getTbl(TplType.LIBRA_RWD).findTplInfo(id);
}

function shown(row: CardLibraInfo): LibraRow {
  return { row, card: new Card({ cardid: row.id, lev: row.lev, insqua: row.grade }) };
}
