import type { Label } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../SysRef';
import { ChatType } from '../chat/ChatType';
import type { PMTarget } from '../chat/PMTargets';

/** A channel on which a battle can be shared. */
export interface Share {
  type: number;
  floor: number;
  target?: PMTarget;
}

/** The text of lines that share a battle of the tower. */
const towerShare = '1';

const channels: Readonly<Record<number, string>> = {
  [ChatType.WORLD]: '世界频道',
  [ChatType.GUILD]: '家族频道',
};

/** A tap shares the player's battle there. */
export class ShareItem extends Cell<Share, { labShare: Label }> {
  override built(): void {
    super.built();
    this.on('click', this, this.share);
  }

  protected override showRecord({ type, target }: Share): void {
    this.controls.labShare.text = channels[type] ?? target?.szName ?? '';
  }

  private share(): void {
    const { type, floor, target } = this.dataSource!;
    const video = SysRef.practiceTower.getSelfVideo(floor);
    if (!video) return;
    SysRef.chatManager.share({
      btChatType: type,
      szName: LoginInfo.loginRole,
      szChatMsg: towerShare,
      i64parm1: video.fightid,
      i32parm1: floor,
      ...(target && { dwDestOnlyId: target.dwOnlyId, szTargetName: target.szName }),
    });
  }
}
