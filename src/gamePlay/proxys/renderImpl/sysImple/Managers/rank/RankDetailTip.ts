import { paihangjiangli1UI } from '#src/gamePlay/ui/rank/paihangjiangli1UI';
import { TipsBase } from '../tips/TipsBase';
import { RankRewardCmd } from './RankRewardCmd';

/** Everybody who has reached a goal of the server, in that order. */
export class RankDetailTip extends TipsBase<{ index: number }, paihangjiangli1UI> {
  private achievers: netData.pbChartAchPlayerInfo[] = [];
  /** Whether the answer for the present goal is here. */
  private told = false;

  constructor() {
    super(paihangjiangli1UI);
  }

  override initManager(): void {
    this.hear(RankRewardCmd.RET_CHARTACH_SINGLE, this.takeAll);
  }

  override open(goal: { index: number }): void {
    this.achievers = [];
    this.told = false;
    const { REQ_CHARTACH_QUERY, ALL: opttype } = RankRewardCmd;
    this.sendRpcNotice(REQ_CHARTACH_QUERY, { opttype, chartachindex: goal.index });
    super.open(goal);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { listRank, labNobody } = this.view;
    labNobody.visible = this.told && this.achievers.length === 0;
    listRank.array = this.achievers.map((player, index) => ({ player, rank: index + 1 }));
    listRank.scrollTo(0);
  }

  /** The answer for a goal that was looked at before comes too late. */
  private takeAll({ chartachindex, playerinfos }: netData.pbChartAchSingleDetail): void {
    if (chartachindex !== this._info?.index) return;
    this.achievers = playerinfos;
    this.told = true;
    if (this.isOpen) this.renderInfo();
  }
}
