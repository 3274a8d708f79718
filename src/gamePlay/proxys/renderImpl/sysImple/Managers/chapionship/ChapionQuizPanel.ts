/*
 * Shows the fight that players can bet on, and lets the player bet, collect free coins and ask for
 * the list of bets. Server messages change the last bet, the coin count and the fight whose free
 * coins are gone; show() then draws the view from that state. The state is kept while there is no
 * view, and opening the panel draws it. The stake is handled by QuizPanel, which is opened from
 * here and closed when an answer or a bet update arrives, or when a refresh finds the betting
 * phase over.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { chapionship1UI } from '#src/gamePlay/ui/chapionship/chapionship1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { CoinType } from '../shop/CoinType';
import { ChapionShipCmd } from './ChapionShipCmd';
import { PeriodType } from './PeriodType';
import { QuizPanel } from './QuizPanel';
import { QuizRecordPanel } from './QuizRecordPanel';
import { RaceInfoType } from './RaceInfoType';
import { presentPhase, showOpening, showPhase } from './rounds';
import { type Fight, sidesOf } from './sides';

/**
 * Key of the constant, not the rate itself; the constant is in ten-thousandths, so 25000 would be
 * shown as 2.5.
 */
const payoutRate = 100;

/** Results of asking for the free coins. */
const [taken, takenBefore] = [0, 3];

/** The fight of the round on which everybody can bet. */
export class ChapionQuizPanel extends ManagerBase<chapionship1UI> {
  /** The bet that the server has told of last. */
  private lastBet: netData.pbClBetTotalSingle | null = null;

  /** The fight whose free coins the player has taken. */
  private emptied = 0;
  private coins = 0;

  constructor() {
    super(chapionship1UI, 'chapionship.json', false);
  }

  get coinNum(): number {
    return this.coins;
  }

  set coinNum(coins: number) {
    // Stored before the view is checked, as messages can bring a count while there is no view;
    // initPanel writes it to the label later.
    this.coins = coins;
    if (this.view) this.view.labCurrencyNum.text = StrTools.getCurrencyStr(coins);
  }

  /** Whether the fight still has its free coins. */
  get newFight(): boolean {
    return !!this.fight && this.fight.fightid !== this.emptied;
  }

  /** The server names the same fight again at a login, which does not bring back its coins. */
  set newFight(isNew: boolean) {
    // Only false changes state; true merely redraws. Since the id is stored, a fight with another
    // id counts as new without any reset.
    if (!isNew) this.emptied = this.fight?.fightid ?? 0;
    this.show();
  }

  override initManager(): void {
    this.bePageOf(SysRef.chapionShipManager, 'tabType', 1, 'boxContain');
    this.hear(ChapionShipCmd.MSG_UPDATE_QUIZ, this.takeBet);
    this.hear(ChapionShipCmd.REQ_ALLQUIZ_INFO, this.showBets);
    this.hear(ChapionShipCmd.MSG_QUIZ, this.takeAnswer);
    this.hear(ChapionShipCmd.MSG_QUIZ_RESULT, ({ curbetcoin }) => {
      this.coinNum = curbetcoin;
    });
    SendMsgTools.addOperMsgHandler(ChapionShipCmd.RET_GET_COIN, (_code, result, param) => {
      // Both results mean that the coins of this fight are gone, but only the first brings a new
      // count; without a parameter the old count stays.
      if (result !== taken && result !== takenBefore) return;
      if (result === taken) this.coinNum = Number(param?.nParam1 ?? this.coins);
      this.newFight = false;
    });
  }

  override initPanel(): void {
    const { btnEmbattle, boxTip, imgCurrency, labOdds } = this.view;
    btnEmbattle.visible = false;
    boxTip.visible = false;
    imgCurrency.resID = CoinType.getCoinResId(CoinType.JJ_POINT);
    labOdds.text = `赔率 ${constantOf(payoutRate) / 10_000}`;
    this.coinNum = this.coins;
    this.onClick({
      btnLeftQuiz: () => this.bet(0),
      btnRightQuiz: () => this.bet(1),
      btnQuiz: () => this.sendRpcNotice(ChapionShipCmd.REQ_ALLQUIZ_INFO),
      btnGetFree: () => this.sendRpcNotice(ChapionShipCmd.RET_GET_COIN),
    });
  }

  override afterOpen(): void {
    this.show();
  }

  refreshPanel(): void {
    if (!this.isTimeForBets) QuizPanel.getMe().closeMe();
    this.show();
  }

  /**
   * Writes the winner into the fight of the last bet itself, so the fallback of the fight getter
   * has it too. Nothing is redrawn here.
   */
  refreshLastInfo(results: readonly netData.pbClFightResultSingle[]): void {
    const fight = this.lastBet?.fightinfo;
    const result = results.find(({ fightid }) => fightid === fight?.fightid);
    if (result && fight) fight.winside = result.winside;
  }

  private get isTimeForBets(): boolean {
    return presentPhase()?.roundperiod === PeriodType.BET;
  }

  /** The fight that is offered, else that of the last bet. */
  private get fight(): Fight | null | undefined {
    return SysRef.chapionShipManager.raceInfo.get(RaceInfoType.QUIZ) ?? this.lastBet?.fightinfo;
  }

  private takeBet({ curbetcoin, betinfo }: netData.pbClUpdateBetInfo): void {
    QuizPanel.getMe().closeMe();
    // The bet has to be noted before show(), which reads it to lock the buttons and to offer the
    // free coins.
    if (betinfo) this.noteBet(betinfo);
    this.coinNum = curbetcoin;
    this.show();
  }

  private noteBet(bet: netData.pbClBetTotalSingle): void {
    const id = bet.fightinfo?.fightid ?? 0;
    this.lastBet = bet;
    if (bet.betinfo?.gotcoin) this.emptied = id;
    else if (this.emptied === id) this.emptied = 0;
  }

  private showBets(bets: netData.pbClMyAllBetInfo): void {
    this.coinNum = bets.curbetcoin;
    QuizRecordPanel.getMe().openPanel(bets);
  }

  private takeAnswer({ errcode, curbetcoin }: netData.pbClQueryBet): void {
    // The dialog closes and the count is updated whatever the code says, so a refused bet has to
    // be started again.
    SendMsgTools.msgByOper(ChapionShipCmd.MSG_QUIZ, errcode);
    this.coinNum = curbetcoin;
    QuizPanel.getMe().closeMe();
  }

  private show(): void {
    const { view, fight } = this;
    if (!view) return;
    const phase = presentPhase();
    showPhase(view);
    showOpening(view);
    view.boxMyRace.visible = !!fight;
    view.imgCup.visible = !fight;
    // Hidden also while there is no present phase, not just during preparation.
    view.boxEmbattle.visible = !!fight && !!phase && phase.roundperiod !== PeriodType.PREPARE;
    view.btnGetFree.visible = this.hasFreeCoins;
    view.btnQuiz.x = this.hasFreeCoins ? 480 : 350;
    if (fight) this.showFight(fight);
  }

  private get hasFreeCoins(): boolean {
    return this.isTimeForBets && this.newFight;
  }

  private showFight(fight: Fight): void {
    const { view } = this;
    const { othersManager } = SysRef;
    const [left, right] = sidesOf(fight);
    view.boxLeft.dataSource = left.team;
    view.boxRight.dataSource = right.team;
    view.boxWin.dataSource = left;
    view.boxLose.dataSource = right;
    view.labLeftName.text = othersManager.getPlatformName(left.name);
    view.labRightName.text = othersManager.getPlatformName(right.name);
    const { betinfo, fightinfo } = this.lastBet ?? {};
    // The last bet may belong to an earlier fight, so the ids must match and the stake must not be
    // 0. One bet then locks both sides.
    const hasBet = fightinfo?.fightid === fight.fightid && !!betinfo?.betnum;
    view.btnLeftQuiz.disabled = hasBet;
    view.btnRightQuiz.disabled = hasBet;
  }

  /**
   * The side is an index into sidesOf, 0 for left and 1 for right. Coins are checked first, so a
   * player without any is told of that even outside the betting phase; without a fight nothing
   * happens.
   */
  private bet(side: number): void {
    const { fight, coins: count } = this;
    if (count === 0) SendMsgTools.message('竞猜币不足');
    else if (!this.isTimeForBets) SendMsgTools.message('当前不在竞猜阶段');
    else if (fight) QuizPanel.getMe().open({ side, count, name: sidesOf(fight)[side]!.name });
  }
}
