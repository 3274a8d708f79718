/*
 * Fills one row of the list of private talks from a partner's record and lets the player end that
 * talk. The row removes nothing itself: the cross passes the partner's id to the chat manager,
 * which changes the list and draws it again on a later tick.
 */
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

/** Somebody with whom the player talks in private; the cross ends that. */
export class ChatPMCell extends Cell<PMTarget, Controls> {
  override built(): void {
    super.built();
    this.controls.imgClose.on('click', this, this.drop);
  }

  protected override showRecord(target: PMTarget): void {
    const { imgPort, imgBorder, labName, labLev, tip } = this.controls;
    const { chatManager } = SysRef;
    // The portrait last heard in chat wins; `getHead` gives 0 when none is known, and then the
    // record's own `headId` is used.
    imgPort.resID = FeatureTool.getIcon(chatManager.getHead(target) || target.headId, target.nSex);
    FeatureTool.setCosPortBorder(imgBorder, target.headframeid);
    labName.text = StrTools.cutSrvSuffix(target.szName);
    labLev.text = target.dwLevel || '?';
    tip.visible = target.unread > 0;
  }

  private drop(info: PointerInfo): void {
    // Keeps the click from reaching the row as well, which would select the partner who is being
    // dropped.
    info.stop();
    SysRef.chatManager.checkDelPMTarget(this.dataSource!.dwOnlyId);
  }
}
