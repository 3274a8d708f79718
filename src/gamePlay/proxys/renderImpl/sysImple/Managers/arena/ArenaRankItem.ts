import type { Box, Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { CardFormatType } from '../card/format/CardFormatType';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { PartnerPanel } from './PartnerPanel';
import type { Rival } from './rivals';

/** A rival on the challenge page. */
export interface RivalRow extends Rival {
  /** The player has free fights left today. */
  free: boolean;
  /** About as strong as the player, or stronger. */
  strong: boolean;
  challenge: () => void;
}

interface Controls {
  imgHead: IconApe;
  imgPortBorder: Picture;
  labName: Label;
  labLev: Label;
  labCP: Label;
  labScore: Label;
  btnCha: ScaleButton;
  /** What a challenge costs. */
  boxCharge: Box;
}

const calm = HTMLColor.NORMAL_COFFEE;

/** Somebody who can be challenged. */
export class ArenaRankItem extends Cell<RivalRow, Controls> {
  override built(): void {
    super.built();
    const { imgHead, btnCha } = this.controls;
    imgHead.on('click', this, this.lookAt);
    btnCha.on('click', this, () => this.dataSource?.challenge());
  }

  protected override showRecord(rival: RivalRow): void {
    const { imgHead, imgPortBorder, btnCha, boxCharge, ...labels } = this.controls;
    const { name, lev, power, points, head, look, robot, free, strong } = rival;
    labels.labName.text = name;
    labels.labLev.text = lev;
    labels.labCP.text = `战力: ${StrTools.getCurrencyStr(power)}`;
    labels.labCP.color = strong ? textColor.badLight : calm;
    labels.labScore.text = `积分: ${points}`;
    imgHead.resID = head;
    FeatureTool.setCosPortBorder(imgPortBorder, look?.headframeid ?? 0, look?.headframeendtime);
    if (robot) SysRef.othersManager.setBotPortBorder(imgPortBorder, robot.id, robot);
    btnCha.label = free ? '免费挑战' : '';
    boxCharge.visible = !free;
  }

  /** The popup shows the line-up of the arena. */
  private lookAt(): void {
    const { target, robot, lev, power } = this.dataSource!;
    if (!robot) {
      SysRef.othersManager.reqTargetInfo(target.onlyid, CardFormatType.ARENA);
      return;
    }
    CardFormatType.CURTYPE = CardFormatType.ARENA;
    const formations = robot.card.map(({ type: cardid }) => ({ cardid }));
    const simpledisplayinfo = { name: target.name, lev, fightscore: power, formations };
    PartnerPanel.getMe().showPanel({ botid: robot.id, simpledisplayinfo });
  }
}
