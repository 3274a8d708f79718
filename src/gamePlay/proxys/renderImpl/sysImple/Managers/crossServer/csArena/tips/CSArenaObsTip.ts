import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { kuafuleitai3UI } from '#src/gamePlay/ui/crossServer/kuafuleitai3UI';
import { SysRef } from '../../../../SysRef';
import { CardFormatType } from '../../../card/format/CardFormatType';
import { TipsBase } from '../../../tips/TipsBase';
import type { CSArenaBotInfo } from '../CSArenaBotTpl';
import { ownTeams, teamsOfPlayer, teamsOfRobot } from '../ringTeams';

/** A robot, or a player with the own teams, and the rank by which the challenge names him. */
type Opponent = { rank: number } & (
  | { bot: CSArenaBotInfo; display?: undefined }
  | { bot?: undefined; display: netData.stDisplayInfo }
);

/** Before a challenge: the three teams of both sides. */
export class CSArenaObsTip extends TipsBase<Opponent, kuafuleitai3UI> {
  constructor() {
    super(kuafuleitai3UI, 'kuafuleitai.json');
  }

  /** Series are not shown, only how they have ended. */
  get skip(): boolean {
    return this.view?.btnSkip.selected ?? false;
  }

  override initPanel(): void {
    const challenge = () => SysRef.csArenaManager.challenge(this._info.rank);
    this.place({ free: true });
    this.view.imgIcon.resID = SysRef.csArenaManager.ticket.icon;
    this.onClick({
      btnChlg: challenge,
      btnChlg2: challenge,
      btnFmt: () => {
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
