import { box, create, image, label, list, numbered, view } from '#engine';
import { rowsOf } from '#sandbox/tables';
import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';
import { avatarCommand, mapCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import type { bagUI } from '#src/gamePlay/ui/bags/bagUI';

const finishQuest = request('9.3', 'stQuestFinish');
const ready = request('2.5');
const pieces = message('3.41', 'stHeroPiecesInfo');
const worn = message(request('13.2', 'stOPCretsTitleShow'), 'stOPCretsTitleShow');

const wishCell = box({}, { imgGround: image(), labWish: label() });

class wishUI extends view('wish', {
  listWishes: list({ cell: wishCell }),
  btnWish1: box(),
  btnWish2: image(),
}) {}

/** The compiler finds the mistake in every line under a comment; it says so if one passes. */
export class Mistaken extends ManagerBase<bagUI> {
  override initManager(): void {
    this.hear(pieces, this.takePieces);
    this.hear(worn, (title) => this.sendRpcNotice(worn, title));
    // @ts-expect-error a handler of another message
    this.hear(message('3.42', 'stHeroPieceChange'), this.takePieces);
    // @ts-expect-error a message that no schema has
    this.hear(message('3.44', 'stHeroPieceInfo'), this.closeMe);
    // @ts-expect-error a code that is no message
    this.hear(ready, this.closeMe);
    // @ts-expect-error a call that nobody makes
    this.onCall('bagSlotChange', this.closeMe);
    // @ts-expect-error a call, which never comes as a notice
    this.onNotice('bagSlotsChange', this.closeMe);
    // @ts-expect-error a handler of another call
    this.onCall('vipLevChange', this.takePieces);
  }

  override initPanel(): void {
    // @ts-expect-error a control that the view lacks
    this.onClick({ btnClose: this.closeMe, btnClosed: this.closeMe });
  }

  follow(): void {
    const { btnClose, listItems } = this.view;
    btnClose.on('click', this, ({ stageX }) => this.goTo(stageX));
    listItems.on('change', this, this.closeMe);
    // @ts-expect-error a misspelt event
    listItems.on('chnage', this, this.closeMe);
    // @ts-expect-error an event of other controls
    btnClose.on('change', this, this.closeMe);
    // @ts-expect-error a handler of something else than the pointer
    btnClose.on('click', this, (sum: Date) => this.goTo(sum.getTime()));
  }

  show(id: number): void {
    avatarCommand('changeAlpha', { id, alpha: 1 });
    // @ts-expect-error a command that no figure follows
    avatarCommand('changeAlhpa', { id, alpha: 1 });
    // @ts-expect-error a misspelt field
    avatarCommand('changeAlpha', { id, alhpa: 1 });
    // @ts-expect-error a command to the figures
    mapCommand('changeAlpha', { id, alpha: 1 });
  }

  send(): void {
    this.sendRpcNotice(finishQuest, { tasktype: 1, taskid: 2 });
    this.sendRpcNotice(ready);
    // @ts-expect-error a misspelt field
    this.sendRpcNotice(finishQuest, { tasktype: 1, taskId: 2 });
    // @ts-expect-error a missing field
    this.sendRpcNotice(finishQuest, { tasktype: 1 });
    // @ts-expect-error a code that is no request
    this.sendRpcNotice('9.3', { tasktype: 1, taskid: 2 });
    // @ts-expect-error a call with the body of another
    this.call('vipLevChange', { level: 3 });
    // @ts-expect-error a notice without its body
    this.sendNotice('changeState');
  }

  fill(): void {
    const wishes = create(wishUI);
    const { listWishes } = wishes;
    const [, second] = numbered(wishes, 'btnWish');
    second.skin = 'wish.png';
    // @ts-expect-error no control has such a name
    numbered(wishes, 'btnWsh');
    // @ts-expect-error one more than there are
    numbered(wishes, 'btnWish')[2];
    listWishes.array = ['a'].map((labWish) => ({ labWish, id: 1 }));
    // @ts-expect-error a misspelt control of the cell
    listWishes.array = [{ labWsh: 'a' }];
    // @ts-expect-error rows that leave a text of the cell empty
    listWishes.array = ['a'].map((labWsh) => ({ labWsh, imgGround: 'a.png' }));
  }

  read(): number {
    const row = rowsOf('mydb_task_tbl').get(1)!;
    // @ts-expect-error a misspelt column
    return Number(row.任务Id);
  }

  private goTo(_x: number): void {}

  private takePieces(_body: netData.stHeroPiecesInfo): void {}
}
