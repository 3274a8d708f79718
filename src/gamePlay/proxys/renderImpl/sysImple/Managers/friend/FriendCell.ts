import type { ScaleButton } from '#src/customUI/ScaleButton';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { PersonCell, type Relation } from './PersonCell';

/** A friend, who gets gifts, and letters or a farewell. */
export class FriendCell extends PersonCell<{ btnSendGift: ScaleButton; btnPM: ScaleButton }> {
  override built(): void {
    super.built();
    this.onTap(this.controls.btnSendGift, ({ szName }) => SysRef.friendManager.giveGifts([szName]));
    this.onTap(this.controls.btnPM, this.talkOrPart);
  }

  renderGiftState(): void {
    const { btnSendGift } = this.controls;
    btnSendGift.disabled = SysRef.friendManager.giftSent(this.dataSource?.szName ?? '');
  }

  protected override showRecord(friend: Relation): void {
    super.showRecord(friend);
    const sign = SysRef.friendManager.delMode ? 'sbtn_shanchu.png' : 'sbtn_siliao.png';
    this.controls.btnPM.skin = ResLoader.getFullResUrl('uiAtlasClip', 'haoyou', sign);
    this.renderGiftState();
  }

  private talkOrPart(friend: Relation): void {
    const { friendManager, chatManager } = SysRef;
    if (friendManager.delMode) {
      friendManager.checkDelFriend(friend);
      return;
    }
    const { dwOnlyId, szName, dwLevel, nSex, headId, headFrameId: headframeid } = friend;
    chatManager.checkAddPMTarget({ dwOnlyId, szName, dwLevel, nSex, headId, headframeid });
    chatManager.open4PM(dwOnlyId);
  }
}
