import { looseEquals } from '#engine';
import { guild7UI } from '#src/gamePlay/ui/clan/guild7UI';
import { ManagerBase } from '../ManagerBase';
import { ClanCmd } from './ClanCmd';

/** Who would like to join the clan. */
export class ClanApplyListPanel extends ManagerBase<guild7UI> {
  constructor() {
    super(guild7UI, 'guild.json');
  }

  override initManager(): void {
    this.hear(ClanCmd.RET_CLAN_APPLY, this.renderList);
    this.hear(ClanCmd.RET_CLAN_DEL_APPLY, this.dropApplicant);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.sendRpcNotice(ClanCmd.REQ_CLAN_APPLY, {});
  }

  /** Another officer may have answered. */
  private dropApplicant({ onlyId }: netData.stCertDeleteInviteUser): void {
    const shown = this.view?.listApply.array?.filter((one) => one !== null) ?? [];
    this.renderList({ msg: shown.filter(({ onlyid }) => !looseEquals(onlyid, onlyId)) });
  }

  /** The first who has applied comes first. */
  private renderList({ msg }: netData.stCertGetApplyPlayerRet): void {
    if (!this.view) return;
    this.view.listApply.array = [...msg].sort((a, b) => Number(a.dwHour) - Number(b.dwHour));
    this.view.labNoApplicants.visible = msg.length === 0;
  }
}
