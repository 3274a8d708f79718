import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guild9UI } from '#src/gamePlay/ui/clan/guild9UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { ClanCmd } from './ClanCmd';
import { giftsIn } from './Gift';
import { passesGate } from './gate';
import { giftsLeft } from './giftsLeft';
import { MyClanData } from './MyClanData';

const help = 11;

/** Gold and ingots for the clan, a few times a day. */
export class ClanDonatePanel extends ManagerBase<guild9UI> {
  constructor() {
    super(guild9UI, 'guild.json');
  }

  override initManager(): void {
    this.onNotice(ClanCmd.CLAN_UPDATED, this.refresh);
    this.hear(ClanCmd.MSG_PLAYER_GIVE_TIMES, this.refresh);
  }

  override beforeOpen(): boolean {
    return passesGate();
  }

  override initPanel(): void {
    this.place({ friend: SysRef.clanManager });
    this.onClick({
      btnTip: () => IntroPanel.getMe().showIntro(help),
    });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  /** The clan has risen, or the player has donated. */
  private refresh(): void {
    if (this.isOpen) this.renderPanel();
  }

  private renderPanel(): void {
    const { labLev, labDesc, htmlDesc, listType } = this.view;
    const level = Number(MyClanData.ClanDB?.dwLevel ?? 0);
    const levels = TplTable.getTbl(TplType.CLAN_LEV);
    const next = levels.getTplInfo(level + 1);
    const left = giftsLeft();
    labLev.text = `${level}级`;
    labDesc.text = next ? `人数上限提升至${next.limit}人` : '';
    htmlDesc.innerHTML =
      RTTool.cStr('今日可捐献', textColor.sentence) +
      RTTool.cStr(left, left ? textColor.good : textColor.badLight) +
      RTTool.cStr('次，每日0点重置捐献次数', textColor.sentence);
    listType.array = giftsIn(levels.getTplInfo(level)?.payGet ?? '');
  }
}
