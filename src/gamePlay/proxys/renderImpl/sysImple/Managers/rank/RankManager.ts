import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { paihangUI } from '#src/gamePlay/ui/rank/paihangUI';
import { doors } from '../../doors';
import { openDoor, openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RankCmd } from './RankCmd';
import { RankTpl } from './RankTpl';
import { RankType } from './RankType';
import { growth, progress, rankings } from './rankings';
import { ownPlace, type Ranked, rankedOf } from './shared/Ranked';
import { showRanks } from './shared/showRanks';

/** The rank lists, one at a time. */
export class RankManager extends ManagerBase<paihangUI> {
  /** Whether the player has bowed to the first today, and how long no list can be made anew. */
  personal: netData.stPersonalRankData | null = null;

  private mainType = progress;
  private tab = 0;

  constructor() {
    super(paihangUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.RANK, RankTpl);
    this.hear(RankCmd.RET_RANK_INFO, this.takeList);
    this.hear(RankCmd.MSG_PERSON_INFO, (personal) => {
      this.personal = personal;
      this.refreshOwn();
    });
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refreshOwn);
    this.onCall(UINotice.MASTER_ABILITY_CHANGE, this.refreshOwn);
    this.hear(RankCmd.RET_DEV_RANK, ({ info: display }) => {
      if (!display) return;
      const { Tpl: tpl } = CardTool.getNewCard(display.cardid);
      doors.showOthersHero?.({ display, onlyId: display.cardonlyid, tpl });
    });
  }

  openByMainType(type: number): void {
    this.openTab(type, 0);
  }

  /** Opens the ranking of a `RankType`. */
  openWithIndex(kind: number): void {
    for (const type of [progress, growth]) {
      const tab = rankings[type]!.findIndex((one) => one.kind === kind);
      if (tab >= 0) this.openTab(type, tab);
    }
  }

  private openTab(type: number, tab: number): void {
    this.mainType = type;
    this.tab = tab;
    this.openMe();
  }

  // ---- the window ----

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.RANK);
  }

  override initPanel(): void {
    const { tabRank1, tabRank2 } = this.view;
    this.place({ friend: SysRef.rankentranManager });
    this.onClick({ btnReward: this.openRewards });
    for (const bar of [tabRank1, tabRank2]) {
      bar.on('change', this, () => this.select(bar.selectedIndex));
    }
  }

  override afterOpen(): void {
    const { tabRank1, tabRank2 } = this.view;
    tabRank1.visible = this.mainType === progress;
    tabRank2.visible = this.mainType === growth;
    const bar = tabRank1.visible ? tabRank1 : tabRank2;
    if (bar.selectedIndex === this.tab) this.select(this.tab);
    else bar.selectedIndex = this.tab;
  }

  private get ranking() {
    return rankings[this.mainType]![this.tab]!;
  }

  private select(tab: number): void {
    this.tab = tab;
    const { kind, caption, achievements } = this.ranking;
    this.view.labValue.text = caption;
    this.view.btnReward.visible = achievements !== undefined;
    this.showRows([], '');
    if (kind === RankType.ARENA) openDoor('askArenaRanks');
    else if (kind === RankType.ENDLESS) openDoor('askTowerRanks');
    else this.sendRpcNotice(RankCmd.REQ_RANK_INFO, { _type: kind });
  }

  /**
   * Shows a list, and the own value and place for whoever is not in it. One of another kind than the
   * selected comes too late.
   */
  showRows(rows: readonly Ranked[], own: string, kind = this.ranking.kind, place = 0): void {
    if (this.isOpen && kind === this.ranking.kind) showRanks(this.view, rows, own, place);
  }

  /** Others ask for lists too: theirs are not for this window, nor is that of the endless trial. */
  private takeList(list: netData.stQueryRank_Ret): void {
    const { retmsgValid, _type: kind, cardInfo } = list;
    if (!retmsgValid || kind !== this.ranking.kind || kind === RankType.ENDLESS) return;
    const rows = rankedOf(list, ({ dwValue }) => valueText(kind, dwValue));
    const heroes = cardInfo.map(({ itemid, itemcount }, index) => ({
      card: CardTool.genCard(itemid, itemcount),
      show: () => this.askHero(rows[index]!),
    }));
    const all = rows.map((row, index) => ({ ...row, hero: heroes[index] }));
    this.showRows(all, ownValue(kind));
  }

  /** Whoever is not in the list sees the own value as it is now. */
  private refreshOwn(): void {
    const own = this.isOpen && ownValue(this.ranking.kind);
    if (!own) return;
    const { boxMine, listRank } = this.view;
    const rows = (listRank.array ?? []).filter((row) => row !== null);
    boxMine.dataSource = ownPlace(rows, own);
  }

  private askHero({ guid: userOnlyId = 0 }: Ranked): void {
    this.sendRpcNotice(RankCmd.REQ_DEV_RANK, { nType: this.ranking.kind, userOnlyId, info: null });
  }

  private openRewards(): void {
    const { achievements = 0 } = this.ranking;
    openManager(SysRef.rankRewardManager, (rewards) => rewards.openWithType(achievements));
  }
}

function valueText(kind: number, value: number): string {
  return StrTools.getCurrencyStr(value) + RankType.getUnit(kind);
}

/** What the player has of it; nothing is told of heroes. */
function ownValue(kind: number): string {
  if (kind === RankType.CP) return valueText(kind, MyLogicData.getCP());
  if (kind === RankType.LEVEL) return valueText(kind, MyLogicData.getLevel());
  if (kind === RankType.STAGE) {
    return valueText(kind, SysRef.stageRwdManager?.insInfo?.finishedroundindex ?? 0);
  }
  return '';
}
