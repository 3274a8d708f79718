import { numbered } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqi1UI } from '#src/gamePlay/ui/relic/shenqi1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { relicCount } from './Relics';

/** The text for a relic that is out of reach. */
const outOfReach = 1;

/** All relics; a tap brings one of them to the relic screen. */
export class RelicListManager extends ManagerBase<shenqi1UI> {
  constructor() {
    super(shenqi1UI, 'shenqi.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.boxes.forEach((box, place) => {
      box.on('click', this, () => this.choose(place + 1));
    });
  }

  override afterOpen(): void {
    const acting = SysRef.relicManager.Acting?.index;
    const rows = TplTable.getTbl(TplType.RELIC).getTplUnits();
    this.boxes.forEach((box, place) => {
      box.dataSource = { tpl: rows[place]!, select: place + 1 === acting };
    });
  }

  private get boxes() {
    return numbered(this.view, 'box');
  }

  private choose(index: number): void {
    const { relicManager } = SysRef;
    if (index > (relicManager.Acting?.index ?? relicCount)) {
      SendMsgTools.message(StrTools.getLocalText(outOfReach));
      return;
    }
    // It would lie under the relic screen, and show again when that closes.
    this.closeMe();
    relicManager.openByIndex(index);
  }
}
