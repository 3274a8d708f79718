import { looseEquals } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { kuafuleitai3UI } from '#src/gamePlay/ui/crossServer/kuafuleitai3UI';
import { SysRef } from '../../../../SysRef';
import { CardFormatType } from '../../../card/format/CardFormatType';
import { TipsBase } from '../../../tips/TipsBase';
import type { CSArenaBotInfo } from '../CSArenaBotTpl';
import { CSArenaCmd } from '../CSArenaCmd';
import { ownTeams, teamsOfPlayer, teamsOfRobot } from '../ringTeams';

/** A robot, or a player with the own teams, and the rank by which the challenge names him. */
type Opponent = { rank: number } & (
  | { bot: CSArenaBotInfo; display?: undefined }
  | { bot?: undefined; display: netData.stDisplayInfo }
);

/** The result of a challenge to somebody who has left the ring. */
const gone = 3;

/** Before a challenge: the three teams of both sides. */
export class CSArenaObsTip extends TipsBase<Opponent, kuafuleitai3UI> {
  constructor() {
    super(kuafuleitai3UI, 'kuafuleitai.json');
  }

  /** Series are not shown, only how they have ended. */
  get skip(): boolean {
    return this.view?.btnSkip.selected ?? false;
  }

  /** Others are offered: those who are not among them any more can't be fought. */
  targetsChanged(): void {
    if (this.isOpen && !this.isOffered) this.closeMe();
  }

  private get isOffered(): boolean {
    const { bot, display, rank } = this._info;
    const targets = SysRef.csArenaManager.MyInfo?.targets ?? [];
    return targets.some((one) => {
      const isSame = bot
        ? one.botid === bot.id
        : looseEquals(one.target?.onlyId, display.simpleinfo?.onlyId);
      return isSame && one.rank === rank;
    });
  }

  /** The line-up may have taken its time. */
  private challenge(): void {
    if (this.isOffered) SysRef.csArenaManager.challenge(this._info.rank);
    else SendMsgTools.msgByOper(CSArenaCmd.RET_CHLG, gone);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.imgIcon.resID = SysRef.csArenaManager.ticket.icon;
    this.onClick({
      btnChlg: this.challenge,
      btnChlg2: this.challenge,
      btnFmt: () => {
        const challenge = () => this.challenge();
        SysRef.cardFormatManager.openID(CardFormatType.CSARENA_ATK, challenge, null, true);
      },
    });
  }

  override renderInfo(): void {
    const { view } = this;
    const { isFreeChlg, myPoint } = SysRef.csArenaManager;
    this.showOpponent();
    view.labName2.text = LoginInfo.loginRole;
    view.labLev2.text = MyLogicData.getLevel();
    view.labRank2.text = myPoint;
    view.listTeam2.array = ownTeams();
    view.btnChlg.visible = !isFreeChlg;
    view.btnChlg2.visible = isFreeChlg;
  }

  private showOpponent(): void {
    const { labName1, labLev1, listTeam1 } = this.view;
    const { bot, display, rank } = this._info;
    const { myname = '', lev = 0 } = display?.simpleinfo ?? {};
    labName1.text = bot ? bot.name : myname;
    labLev1.text = bot ? bot.level : lev;
    listTeam1.array = bot ? teamsOfRobot(bot, rank) : teamsOfPlayer(display);
  }
}
