import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { dreamlandzi2UI } from '#src/gamePlay/ui/rift/dreamlandzi2UI';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { FRiftEventPanel, tasksOf } from './FRiftEventPanel';
import { FRiftTaskType } from './FRiftTaskType';

/** A chest that a key opens. */
export class FRiftBoxPanel extends FRiftEventPanel<dreamlandzi2UI> {
  constructor() {
    super(dreamlandzi2UI, 'dreamland.json');
  }

  showBox(monsterId: number, index: number): void {
    this.openAt(monsterId, index);
  }

  override initPanel(): void {
    super.initPanel();
    const { labQuest, listItems } = this.view;
    const chests = tasksOf(FRiftTaskType.BOX);
    labQuest.innerHTML = StrTools.formatHTML(chests[0]?.quest ?? '');
    listItems.array = chests.map(({ rwdInfo }) => ItemTool.splitAsItem(rwdInfo));
    this.onClick({ btnOpen: this.unlock });
  }

  protected override refresh(): void {
    const { labKeyCnt } = this.view;
    const { keyCnt } = SysRef.fRiftManager;
    labKeyCnt.text = `${keyCnt}/1`;
    labKeyCnt.color = keyCnt > 0 ? textColor.goodLight : textColor.badLight;
  }

  /** Without a key the server says what is missing. */
  private unlock(): void {
    if (this.chosen) return;
    this.take();
    this.closeSoon();
  }
}
