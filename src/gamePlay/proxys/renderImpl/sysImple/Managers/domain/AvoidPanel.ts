import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { tishi5UI } from '#src/gamePlay/ui/domain/tishi5UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';
import { ManagerBase } from '../ManagerBase';
import { askDomain } from './askDomain';
import { DomainOperType } from './DomainOperType';

const minute = 60;
const hour = 60 * minute;

const ink = '#643d20';

/** Asks whether an item is to keep the player's cells safe. */
export class AvoidPanel extends ManagerBase<tishi5UI> {
  constructor() {
    super(tishi5UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnCancel: this.closeMe,
      btnConfirm: this.useItem,
    });
    const { name = '', quality = 0 } = itemOf(constantOf(221)).baseInfo ?? {};
    this.view.labContent.style = { fontSize: 24, leading: 10 };
    this.view.labContent.innerHTML = [
      RTTool.cStr('你即将使用', ink),
      RTTool.cStr(`[${name}] *1`, QualityType.getColor(quality)),
      RTTool.cStr('\u00a0'.repeat(9), ink),
      RTTool.cStr('获得', ink),
      RTTool.cStr(durationOf(constantOf(222)), textColor.good),
      RTTool.cStr('的避战效果', ink),
    ].join('');
  }

  private useItem(): void {
    askDomain(DomainOperType.REQ_ADD);
    this.closeMe();
  }
}

/** A time in seconds: "2小时", "1小时30分", "30分". */
export function durationOf(time: number): string {
  const hours = Math.floor(time / hour);
  const minutes = Math.floor((time % hour) / minute);
  const rest = minutes > 0 || hours === 0 ? `${minutes}分` : '';
  return hours > 0 ? `${hours}小时${rest}` : rest;
}
