import type { ViewType } from '#src/game/bry/render/sysTools/comp/UIApe';
import type { kfltjiesuanUI } from '#src/gamePlay/ui/crossServer/kfltjiesuanUI';
import { SysRef } from '../../../../SysRef';
import { showResult } from '../../../combat/shared/showResult';
import { showStatisticsOfSeries } from '../../../combat/shared/showStatistics';
import { MapActType } from '../../../Others/MapActType';
import { TipsBase } from '../../../tips/TipsBase';
import type { RollCard } from '../RingStore';
import type { Battle } from '../ringSeries';

/** A series with its battles. */
export interface PlayedSeries {
  res: netData.pbLeiTaiQueryFightRet;
  battle: readonly Battle[];
}

/** How a series has ended, and the three cards that follow it. */
export abstract class SeriesPanel extends TipsBase<PlayedSeries, kfltjiesuanUI> {
  private cards: readonly RollCard[] = [];

  constructor(uiClass: ViewType<kfltjiesuanUI>) {
    super(uiClass, 'kuafuleitai.json');
  }

  showSeries(series: PlayedSeries): void {
    showResult(this, MapActType.CS_ARENA, () => {
      this._info = series;
    });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnStatistics: this.showStatistics,
      btnDone: this.closeMe,
    });
  }

  override preOpen(): void {
    this.cards = [];
  }

  /** The cards may come before the panel opens, and later. */
  refresh(): void {
    if (this.isOpen) this.renderInfo();
  }

  override renderInfo(): void {
    const { res } = this._info;
    const news = SysRef.csArenaManager.getRollPrize(res.resultid);
    if (news.length > 0) this.cards = news;
    const { boxRes, listRoll, labFree, labPrice } = this.view;
    boxRes.dataSource = res;
    listRoll.array = [...this.cards];
    labFree.visible = this.isUntouched;
    labPrice.text = `此后每张${SysRef.csArenaManager.cardPrice}元宝`;
    labPrice.visible = this.cards.length > 0;
  }

  /** Whoever leaves without having turned a card gets the free one. */
  override afterClose(): void {
    if (this.isUntouched) SysRef.csArenaManager.turnCard(this.cards[0]!);
  }

  private get isUntouched(): boolean {
    return this.cards[0]?.state === 0;
  }

  private showStatistics(): void {
    const fights = this._info.battle.flatMap(({ fightresult }) => fightresult ?? []);
    if (fights.length > 0) showStatisticsOfSeries(fights);
  }
}
