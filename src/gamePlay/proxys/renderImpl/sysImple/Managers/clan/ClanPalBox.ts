import type { Label, Picture, PointerInfo } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ClanJobType } from './ClanJobType';
import { MyClanData } from './MyClanData';
import { offlineText } from './offlineText';

interface Controls {
  imgIcon: EditorImg;
  labLev: Label;
  labName: Label;
  labContr: Label;
  labCurContr: Label;
  labActiveLev: Label;
  labState: Label;
  imgJob: Picture;
  job: Label;
  btnOper: ScaleButton;
}

/** A member of the clan. A tap shows him; whoever stands above him can do more. */
export class ClanPalBox extends Cell<netData.simpleClanMember, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.showPlayer);
  }

  protected override showRecord(member: netData.simpleClanMember): void {
    const { controls } = this;
    const { cretName, power, online } = member;
    controls.imgIcon.resID = FeatureTool.getIcon(member.headId);
    controls.labLev.text = member.cretlevel;
    controls.labName.text = cretName;
    controls.labContr.text = member.conValTotal;
    controls.labCurContr.text = `今日贡献:${member.conValue}`;
    controls.labActiveLev.text = `活跃等级：${member.actLev}`;
    controls.job.text = ClanJobType.getJobName(power);
    controls.job.color = ClanJobType.getJobColor(power);
    controls.imgJob.skin = ClanJobType.getJobIcon(power);
    const away = MyLogicData.data.serverNow - member.offline;
    controls.labState.text = online ? '在线' : offlineText(away);
    controls.labState.color = online ? textColor.good : textColor.faded;
    controls.btnOper.visible = !isMe(member) && MyClanData.ClanPower > power;
  }

  private showPlayer(info: PointerInfo): void {
    const member = this.dataSource;
    if (!member || info.chain.includes(this.controls.btnOper)) return;
    info.stop();
    SysRef.othersManager.reqTargetInfo(member.onlyId);
  }
}

function isMe({ cretName }: netData.simpleClanMember): boolean {
  return cretName === LoginInfo.loginRole;
}
