import type { Label, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { agoText } from '../Others/agoText';

export type Relation = netData.stRelationInfo;

export interface PersonControls {
  imgPort: EditorImg;
  imgBorder: Picture;
  labLev: Label;
  labName: Label;
  labCP: Label;
  /** Whether he is in the game, or how long he is away. */
  labOffT?: Label;
}

/** Base of the cells for players whom one has to do with; a tap on the portrait shows the player. */
export abstract class PersonCell<C> extends Cell<Relation, PersonControls & C> {
  override built(): void {
    super.built();
    this.controls.imgPort.on('click', this, this.showPlayer);
  }

  /** Time goes on while the cell is shown. */
  renderOffT(): void {
    const { labOffT } = this.controls;
    if (!labOffT || !this.dataSource) return;
    const { btState, dwLastOnlineTime } = this.dataSource;
    const away = MyLogicData.data.serverNow - dwLastOnlineTime;
    labOffT.text = btState ? '在线' : agoText(away);
    labOffT.color = btState ? textColor.jade : textColor.faded;
  }

  protected override showRecord(one: Relation): void {
    const { imgPort, imgBorder, labLev, labName, labCP } = this.controls;
    imgPort.resID = FeatureTool.getIcon(one.headId, one.nSex);
    FeatureTool.setCosPortBorder(imgBorder, one.headFrameId, one.headFrameEndTime);
    labLev.text = one.dwLevel;
    labName.text = StrTools.cutSrvSuffix(one.szName);
    labCP.text = `战斗力：${StrTools.getShortStr(one.dwFightScore)}`;
    this.renderOffT();
  }

  /** Says what a tap on a button does to the one who is shown. */
  protected onTap(button: Sprite, run: (one: Relation) => void): void {
    button.on('click', this, () => {
      if (this.dataSource) run(this.dataSource);
    });
  }

  private showPlayer(): void {
    const { szName, dwOnlyId } = this.dataSource!;
    if (szName) SysRef.othersManager.reqTargetInfo(dwOnlyId);
  }
}
