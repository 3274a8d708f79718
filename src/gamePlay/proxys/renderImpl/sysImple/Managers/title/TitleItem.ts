import type { Label, List, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { AttrType } from '../attr/AttrType';
import type { AttrCell } from '../Others/runtime/AttrCell';
import type { TitleInfo } from './TitleTpl';

export interface OwnTitle {
  row: TitleInfo;
  /** Whether the player has it, and wears it. */
  act: boolean;
  wear: boolean;
  /** The second in which it is over, -1 without one. */
  time: number;
}

interface Controls {
  imgTitle: IconApe;
  imgWear: IconApe;
  listAttr: List<AttrCell>;
  htmlAct: RichLabel;
  labTime: Label;
  btnWear: ScaleButton;
}

const hour = 3600;

/** A title, and the button that puts it on or leads to it. */
export class TitleItem extends Cell<OwnTitle, Controls> {
  override built(): void {
    super.built();
    this.controls.btnWear.on('click', this, this.press);
  }

  protected override showRecord({ row, act, wear, time }: OwnTitle): void {
    const { imgTitle, imgWear, listAttr, htmlAct, labTime, btnWear } = this.controls;
    imgTitle.resID = row.titleRes;
    imgTitle.gray = !act;
    listAttr.array = AttrType.splitAsPair(row.attr, '|', '_');
    htmlAct.innerHTML = row.appendDesc === '0' ? '' : StrTools.formatHTML(row.appendDesc);
    labTime.text = restOf(time);
    imgWear.resID = act ? (wear ? 'img_pdz.png' : '') : 'img_wjh.png';
    btnWear.label = act ? (wear ? '卸 下' : '佩 戴') : '获 取';
    const picture = act && !wear ? 'sbtn_red.png' : 'sbtn_blue.png';
    btnWear.skin = ResLoader.getFullResUrl('uiACBase', picture);
  }

  private press(): void {
    const { row, act } = this.dataSource!;
    const { openDay, gameActionID } = row;
    if (act) SysRef.titleManager.wear(row.id);
    else if (openDay && openDay !== MyLogicData.data.openSrvDay) SendMsgTools.message('活动未开启');
    else doors.doAction?.(gameActionID);
  }
}

/** Days and hours; the last hour counts whole. Empty also until the server has told its time. */
function restOf(end: number): string {
  const { srvSysSec = end } = MyLogicData.data;
  const rest = end - srvSysSec;
  if (rest <= 0) return '';
  if (rest <= hour) return '00天01小时';
  return TimerServer.formatByMiniSec('[day]天[hh]小时', rest * 1000, true);
}
