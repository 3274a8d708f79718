import type { Label, Picture, PointerInfo, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import type { PMTarget } from './PMTargets';

interface Controls {
  imgPort: EditorImg;
  imgBorder: Picture;
  labName: Label;
  labLev: Label;
  /** Something that he said has not been read. */
  tip: Picture;
  imgClose: Sprite;
}

/** Room for a name, with the widths of full and of half characters. */
const nameRoom = 99;
const [full, half] = [22, 11];

/** Somebody with whom the player talks in private; the cross ends that. */
export class ChatPMCell extends Cell<PMTarget, Controls> {
  override built(): void {
    super.built();
    this.controls.imgClose.on('click', this, this.drop);
  }

  protected override showRecord(target: PMTarget): void {
    const { imgPort, imgBorder, labName, labLev, tip } = this.controls;
    const { chatManager } = SysRef;
    imgPort.resID = FeatureTool.getIcon(chatManager.getHead(target) || target.headId, target.nSex);
    FeatureTool.setCosPortBorder(imgBorder, target.headframeid);
    labName.text = cutName(StrTools.cutSrvSuffix(target.szName));
    labLev.text = target.dwLevel || '?';
    tip.visible = target.unread > 0;
  }

  private drop(info: PointerInfo): void {
    info.stop();
    SysRef.chatManager.checkDelPMTarget(this.dataSource!.dwOnlyId);
  }
}

/** The last character may stand in the place of the dots. */
function cutName(name: string): string {
  const chars = [...name];
  let width = 0;
  const end = chars.findIndex((char, index) => {
    width += char.codePointAt(0)! > 0xff ? full : half;
    return width >= nameRoom && chars.length - index >= 2;
  });
  return end < 0 ? name : `${chars.slice(0, end).join('')}…`;
}
