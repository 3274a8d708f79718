import type { Label, PointerInfo, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { ClanCmd } from './ClanCmd';
import { isFull, joinState } from './joining';

interface Controls {
  name: RichLabel;
  master: Label;
  num: Label;
  condi1: Label;
  condi2: Label;
  btnApply: ScaleButton;
}

const [met, missed] = ['#4a78a8', '#d8402f'];

/** A clan that the player can join, and what that takes. */
export class ClanBox extends Cell<netData.stClanSynopsisForApply, Controls> {
  override built(): void {
    super.built();
    this.controls.btnApply.on('click', this, this.applyOrCancel);
  }

  protected override showRecord(offer: netData.stClanSynopsisForApply): void {
    const { name, master, num, condi1, condi2, btnApply } = this.controls;
    const { ClanInfo: clan, levLimit, combatLimit } = offer;
    if (!clan) return;
    const [level, power] = [MyLogicData.getLevel(), MyLogicData.getCP()];
    const lev = RTTool.cStr(`(${clan.clanLevel}级)`, textColor.onPaperSoft, 20);
    name.innerHTML = RTTool.cStr(clan.strClanName, textColor.onPaper) + lev;
    master.text = clan.strClanMasterName;
    num.text = `${clan.clanMember}/${clan.clanMemberMax}`;
    num.color = isFull(clan) ? missed : met;
    condi1.text = levLimit > 1 ? `等级:${levLimit}级` : '';
    condi1.color = level >= levLimit ? met : missed;
    condi2.text = combatLimit ? `战力:${StrTools.getCurrencyStr(combatLimit)}` : '';
    condi2.color = power >= combatLimit ? met : missed;
    const { text, open } = joinState(offer, level, power);
    btnApply.label = text;
    btnApply.disabled = !open;
  }

  private applyOrCancel(info: PointerInfo): void {
    info.stop();
    const { ClanInfo, apply } = this.dataSource ?? {};
    if (!ClanInfo) return;
    const { clanID } = ClanInfo;
    SysRef.sendRpcNotice(apply ? ClanCmd.REQ_CANCEL_JOIN : ClanCmd.REQ_CLAN_ADD, { clanID });
  }
}
