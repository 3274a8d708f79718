import { type Label, looseEquals, type Picture, type RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ChatItem } from './ChatItem';
import type { ChatLine } from './ChatLine';
import { ChatType } from './ChatType';

interface Controls {
  head: EditorImg;
  imgBorder: Picture;
  lev: Label;
  name: Label;
  /** The bubble around the words. */
  bg: Picture;
  msg: RichLabel;
}

/** The cell is as much higher than its words. */
const frameHeight = 100;

/** What a player says, in a bubble beside the portrait. */
export class ChatMsgBox extends Cell<ChatLine, Controls> {
  override built(): void {
    super.built();
    const { head, msg } = this.controls;
    msg.on('link', null, ChatItem.linkClick);
    head.on('click', this, this.showSpeaker);
  }

  protected override showRecord(line: ChatLine): void {
    const { head, imgBorder, lev, name, bg, msg } = this.controls;
    lev.text = line.nLev;
    name.text = ` ${homeOf(line)}${line.szName}`;
    head.resID = FeatureTool.getIcon(line.headId || SysRef.chatManager.getHead(line), line.cretSex);
    FeatureTool.setCosPortBorder(imgBorder, line.headframeid);
    msg.innerHTML = ChatItem.getFmtedMsg(line);
    bg.size(msg.contentWidth + 37, msg.contentHeight + 26);
    this.height = msg.contentHeight + frameHeight;
    // The player's own bubble ends at the portrait and grows to the left.
    if (bg.anchorX === 1) msg.x = bg.x - bg.width + 18;
  }

  private showSpeaker(): void {
    const { dwSrcOnlyId: id } = this.dataSource!;
    if (!looseEquals(id, 0)) SysRef.othersManager.reqTargetInfo(id);
  }
}

/** Where the speaker lives, on the channel for that. */
function homeOf({ btChatType, province }: ChatLine): string {
  if (btChatType !== ChatType.CITY) return '';
  const area = TplTable.getTbl(TplType.CITY).findTplInfo(province);
  return area ? `${area.province}  ${area.city} ` : '';
}
