import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { guildhongbao1UI } from '#src/gamePlay/ui/clan/guildhongbao1UI';
import { TipsBase } from '../../tips/TipsBase';
import { ClanCmd } from '../ClanCmd';
import { MyClanData } from '../MyClanData';
import type { RedBag } from './RedBags';

/** Who has had which part of a red bag; it closes when the bag expires. */
export class RedBagTip extends TipsBase<RedBag, guildhongbao1UI> {
  constructor() {
    super(guildhongbao1UI, 'guild.json');
  }

  override initManager(): void {
    this.hear(ClanCmd.RET_CLAN_ALL_MASS, () => {
      if (this.isOpen) this.view.listGrab.refresh();
    });
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { view } = this;
    const { redpackindex, delivername, deliversex, grabList, leftresnum, endtime } = this._info;
    const kind = TplTable.getTbl(TplType.CLAN_RED_BAG).getTplInfo(redpackindex);
    const title = kind ? `tx_hongbao${redpackindex}.png` : '';
    view.imgTitle.skin = title && ResLoader.getFullResUrl('uiAtlasClip', 'guild', title);
    view.labDesc.text = kind?.desc ?? '';
    view.labName.text = delivername;
    view.imgIcon.resID = SexType.toPortrait(deliversex);
    const parts = kind?.num ?? grabList.length;
    view.labNum.text = `${parts - grabList.length}/${parts}`;
    const grabs = [...grabList].sort((a, b) => b.amount - a.amount);
    view.listGrab.array = grabs.map((grab, index) => {
      return { grab, kind, top: leftresnum === 0 && index === 0 };
    });
    if (MyClanData.members.length === 0) this.sendRpcNotice(ClanCmd.REQ_CLAN_ALL_MASS);
    const rest = endtime - MyLogicData.data.serverNow;
    const ended = () => this.closeMe();
    countDown(view.labTime, rest * 1000, { format: '[hh]小时[mm]分', ended });
    if (rest <= 0) this.closeMe();
  }
}
