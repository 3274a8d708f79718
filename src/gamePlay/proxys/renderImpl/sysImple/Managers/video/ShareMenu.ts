import type { PointerInfo, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { SysRef } from '../../SysRef';
import { ChatType } from '../chat/ChatType';
import { openBeside } from '../Others/openBeside';
import { FightType } from './FightType';
import { VideoCmd } from './VideoCmd';
import { VideoOperType } from './VideoOperType';

type Briefing = netData.pbFightBriefing;

/** The controls that `shareMenu` of the layouts makes. */
interface MenuView extends Sprite {
  imgOpt: Sprite;
  btnjob1: ScaleButton;
  btnjob2: ScaleButton;
  btnjob3: ScaleButton;
}

const heights = { two: 159, three: 243 };

/** The choice of a channel into which a battle video is shared. */
export class ShareMenu {
  private video: Briefing | null = null;

  constructor(private readonly view: MenuView) {
    view.btnjob1.on('click', this, () => this.share(ChatType.WORLD));
    view.btnjob2.on('click', this, () => this.share(ChatType.GUILD));
    view.btnjob3.on('click', this, () => this.share(ChatType.CS));
    view.on('click', this, this.tapped);
  }

  open(video: Briefing, button: Sprite): void {
    const { imgOpt, btnjob3 } = this.view;
    const isLadder = video.resulttype === FightType.LADDER;
    this.video = video;
    btnjob3.visible = isLadder;
    imgOpt.height = isLadder ? heights.three : heights.two;
    openBeside(imgOpt, button);
  }

  close(): void {
    this.video = null;
    this.view.imgOpt.visible = false;
  }

  private tapped({ target }: PointerInfo): void {
    if (target.name !== 'btnShare' && !target.isIn(this.view.imgOpt)) this.close();
  }

  private share(channel: number): void {
    const { video } = this;
    if (!video) return;
    if (channel === ChatType.GUILD && !MyLogicData.guildName) {
      SendMsgTools.message('暂无家族');
      return;
    }
    const { resulttype, fightindex, leftPlayer, rightPlayer } = video;
    this.close();
    SysRef.sendRpcNotice(VideoCmd.REQ_OPER, {
      opttype: VideoOperType.REQ_SHARE,
      fightresulttype: resulttype,
      playeronlyid: 0,
      recordindex: fightindex,
      chattype: channel,
      strvsinfo: `录像馆${leftPlayer?.name}vs${rightPlayer?.name}`,
    });
  }
}
