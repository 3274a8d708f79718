import { guild5UI } from '#src/gamePlay/ui/clan/guild5UI';
import { ManagerBase } from '../ManagerBase';
import { ClanCmd } from './ClanCmd';
import { ClanRecruitPanel } from './ClanRecruitPanel';
import { chooseJoin, chosenJoin, offerJoinChoices } from './clanChoices';
import { MyClanData } from './MyClanData';

/** Lets officers say who can join the clan. */
export class ClanJoinReqPanel extends ManagerBase<guild5UI> {
  constructor() {
    super(guild5UI, 'guild.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    offerJoinChoices(this.view);
    this.onClick({
      btnConfirm: this.save,
      btnRecruit: () => ClanRecruitPanel.getMe().openMe(),
    });
  }

  override afterOpen(): void {
    if (MyClanData.ClanDB) chooseJoin(this.view, MyClanData.ClanDB);
  }

  /** What the player has left open stays as it is. */
  private save(): void {
    const clan = MyClanData.ClanDB;
    if (!clan) return;
    const { approval, level = clan.nLevLimit, power } = chosenJoin(this.view);
    const combat = power ?? Number(clan.nScoreValLimit);
    this.sendRpcNotice(ClanCmd.REQ_AUTOSET, { _AutoType: approval, combat, level });
  }
}
