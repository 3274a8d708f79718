import type { Picture, Sprite } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { SysRef } from '../../SysRef';
import { ItemIconCell } from '../item/ItemIconCell';
import { takeTaps } from '../item/takeTaps';
import { OnlineCmd } from './OnlineCmd';
import type { OnlineInfo } from './OnlineTpl';

export interface OnlineRwd extends ItemRecord {
  tpl: OnlineInfo;
  canGet: boolean;
  hasGet: boolean;
}

interface Controls {
  imgIcon: Sprite;
  /** Says that the reward was taken. */
  labState: Sprite;
  imgTip: Picture;
}

/** Runs around a reward that can be taken. */
const shine = '10002';

/** A reward for time in the game: a tap takes it, or tells about its item. */
export class OnlineRwdBox extends ItemIconCell<OnlineRwd, Controls> {
  override built(): void {
    super.built();
    takeTaps(
      this,
      () => this.take(),
      () => isReady(this.dataSource!),
    );
  }

  protected override showRecord(reward: OnlineRwd): void {
    const { imgIcon, labState, imgTip } = this.controls;
    const ready = isReady(reward);
    this.showIcon(imgIcon, reward);
    labState.visible = reward.hasGet;
    imgTip.visible = ready;
    ResGetTools.showTipOperEff(imgIcon, ready, shine);
  }

  private take(): void {
    const { tpl } = this.dataSource!;
    SysRef.sendRpcNotice(OnlineCmd.REQ_RET_ONLINE_RWD, { prizeindex: tpl.id });
  }
}

const isReady = ({ canGet, hasGet }: OnlineRwd) => canGet && !hasGet;
