import type { PointerInfo } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { shilianzhita2UI } from '#src/gamePlay/ui/practice/shilianzhita2UI';
import { SysRef } from '../../SysRef';
import { ChatType } from '../chat/ChatType';
import { ManagerBase } from '../ManagerBase';
import { openBeside } from '../Others/openBeside';
import type { FloorRecord } from './FloorRecord';
import type { Share } from './ShareItem';
import type { TowerFloor } from './towerFloors';

const rowHeight = 60;
const margin = 16;

/** Who has cleared a floor best; the player's own battle can be shared. */
export class PracticeTowerRecordPanel extends ManagerBase<shilianzhita2UI> {
  private records: readonly FloorRecord[] = [];
  private floor: TowerFloor | null = null;

  constructor() {
    super(shilianzhita2UI, 'shilianzhita.json');
  }

  showPanel(records: readonly FloorRecord[], floor: TowerFloor): void {
    this.records = records;
    this.floor = floor;
    this.openMe();
  }

  /** The server has told more of the floor. */
  update(records: readonly FloorRecord[], floor: number): void {
    if (this.floor?.index !== floor) return;
    this.records = records;
    if (this.isOpen) this.view.listView.array = [...records];
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.view.listView.array = [...this.records];
    this.view.boxShare.visible = false;
  }

  /** Offers the channels, and everybody with whom the player talks in private. */
  showShareBox(button: ScaleButton): void {
    const { boxShare, imgBG, listShare } = this.view;
    const { index } = this.floor!;
    const rows: Share[] = [{ type: ChatType.WORLD, floor: index }];
    if (MyLogicData.guildName) rows.push({ type: ChatType.GUILD, floor: index });
    for (const target of SysRef.chatManager.pmTargets) {
      rows.push({ type: ChatType.PRIVATE, floor: index, target });
    }
    listShare.array = rows;
    imgBG.height = boxShare.height = rows.length * rowHeight + 2 * margin;
    openBeside(boxShare, button);
  }

  override mouse_click(info: PointerInfo): void {
    const { boxShare } = this.view;
    const { x, y } = info.localIn(boxShare);
    const inside = x >= 0 && x <= boxShare.width && y >= 0 && y <= boxShare.height;
    if (!inside && !info.chain.some(({ name }) => name === 'btnShare')) boxShare.visible = false;
  }
}
