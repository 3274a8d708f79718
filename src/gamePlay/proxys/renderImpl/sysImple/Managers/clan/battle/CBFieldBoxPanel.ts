import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { guildwar3UI } from '#src/gamePlay/ui/clan/guildwar3UI';
import { ManagerBase } from '../../ManagerBase';
import type { FieldBox } from './CBFieldBoxCell';
import { ClanBattleCmd } from './ClanBattleCmd';

type Boxes = netData.stReturnClanBattleDropPrize;

/** The boxes that a round has left: every member opens one. */
export class CBFieldBoxPanel extends ManagerBase<guildwar3UI> {
  private boxes!: Boxes;

  constructor() {
    super(guildwar3UI, 'guildWar.json');
  }

  override initManager(): void {
    this.hear(ClanBattleCmd.RET_GET_BF_RWD, ({ index, item }) => {
      if (!this.isOpen || !item) return;
      this.view.listBox.replace(index - 1, { info: item, szName: LoginInfo.loginRole });
      this.view.labOpenedTip.visible = true;
    });
  }

  showBox(boxes: Boxes): void {
    this.boxes = boxes;
    this.openMe();
  }

  override initPanel(): void {
    const { listBox } = this.view;
    this.place({ free: true });
    listBox.selectEnable = true;
    listBox.on('change', this, this.openBox);
  }

  override afterOpen(): void {
    this.render();
  }

  private render(): void {
    const { view, boxes } = this;
    const slots = Array.from({ length: boxes.num }, (): FieldBox => ({ info: null, szName: '' }));
    for (const { dropPos, info, szName } of boxes.infos) {
      if (slots[dropPos - 1]) slots[dropPos - 1] = { info, szName };
    }
    view.listBox.array = slots;
    view.labOpenedTip.visible = slots.some(({ szName }) => szName === LoginInfo.loginRole);
    view.labBoxType.text = boxes.bWin ? '胜者宝箱' : '败者宝箱';
  }

  /** The server says whether the player may. */
  private openBox(): void {
    const { listBox } = this.view;
    const { selectedIndex } = listBox;
    const box = listBox.array?.[selectedIndex];
    listBox.selectedIndex = -1;
    if (!box || box.info) return;
    this.sendRpcNotice(ClanBattleCmd.REQ_GET_BF_RWD, { index: selectedIndex + 1, item: null });
  }
}
