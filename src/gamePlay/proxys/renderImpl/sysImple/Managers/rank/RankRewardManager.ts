/*
 * Lists the goals of one ranking with their first achievers, and claims rewards for the player.
 * Server messages fill two stores, `first` and `claimed`, which are kept while the window is
 * closed, and each of them redraws the list from both. Opening draws what is already known, then
 * asks for the first achievers, whose answer draws the list again.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { paihangjiangliUI } from '#src/gamePlay/ui/rank/paihangjiangliUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RankAchTpl } from './RankAchTpl';
import { RankRewardCmd } from './RankRewardCmd';

type Achiever = netData.pbChartAchPlayerInfo;

/** The goals that a whole server reaches: who was the first, and a reward for everybody. */
export class RankRewardManager extends ManagerBase<paihangjiangliUI> {
  private type = 0;

  /** Who was the first to reach each goal. */
  private first = new Map<number, Achiever | null>();

  /** The goals whose rewards the player has taken. */
  private claimed = new Set<number>();

  constructor() {
    super(paihangjiangliUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.RANK_ACH, RankAchTpl);
    this.hear(RankRewardCmd.RET_CHARTACH_SIMPLE, this.takeFirst);
    this.hear(RankRewardCmd.RET_CHARTACH_PRIZE, ({ prizegetlog }) => {
      this.claimed = new Set(prizegetlog);
      this.show();
    });
    const { REQ_CHARTACH_QUERY, CLAIM } = RankRewardCmd;
    SendMsgTools.addOperMsgHandler(REQ_CHARTACH_QUERY, (_code, result, body) => {
      // `nParam1` is the `opttype` that was asked and `nParam2` the goal, so a claim of goal 401
      // that succeeds has 0 and 401. Anything else leaves `claimed` as it was. `Number` matters
      // because the lookup in `show` compares strictly.
      if (result !== 0 || !body || Number(body.nParam1) !== CLAIM) return;
      this.claimed.add(Number(body.nParam2));
      this.show();
    });
  }

  /** The goals of a ranking, as `rankings` numbers them. */
  openWithType(type: number): void {
    // Set before opening, since `show` picks the goals by it.
    this.type = type;
    this.openMe();
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.RANK);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.show();
    this.view.listRank.scrollTo(0);
    this.ask(RankRewardCmd.FIRST);
  }

  private ask(opttype: number, chartachindex = 0): void {
    this.sendRpcNotice(RankRewardCmd.REQ_CHARTACH_QUERY, { opttype, chartachindex });
  }

  private takeFirst({ infos }: netData.pbChartAchSimpleInfo): void {
    // Replaces the whole map, so a goal missing from the answer loses its achiever.
    this.first = new Map(infos.map(({ chartachindex, playerinfo }) => [chartachindex, playerinfo]));
    this.show();
  }

  private show(): void {
    // Messages may come before there is a view; what they brought is stored and drawn by
    // `afterOpen`.
    if (!this.view) return;
    const { type, first, claimed } = this;
    const goals = TplTable.getTbl(TplType.RANK_ACH).getTplUnits({ type });
    this.view.listRank.array = goals.map((goal) => ({
      goal,
      first: first.get(goal.id) ?? null,
      claimed: claimed.has(goal.id),
      // Does not mark the goal as claimed; that waits for the server's result, handled in
      // `initManager`.
      take: () => this.ask(RankRewardCmd.CLAIM, goal.id),
    }));
  }
}
