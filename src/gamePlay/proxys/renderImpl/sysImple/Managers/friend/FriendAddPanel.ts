import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { haoyou1UI } from '#src/gamePlay/ui/friend/haoyou1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { FriendCmd } from './FriendCmd';
import type { Relation } from './PersonCell';
import { RelationType } from './RelationType';

const mostFriends = 29;

/** Finds new friends: by their names, or among those whom the server recommends. */
export class FriendAddPanel extends ManagerBase<haoyou1UI> {
  private _arr: readonly Relation[] = [];
  private _recArr: Relation[] = [];

  constructor() {
    super(haoyou1UI);
  }

  override initManager(): void {
    this.hear(FriendCmd.UPDATE_REC_LIST, this.takeList);
  }

  /** Takes the friends, whom it counts; with `refresh` it only draws them anew. */
  showMe(friends: readonly Relation[], refresh = false): void {
    this._arr = friends;
    if (refresh) this.renderRecList();
    else this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnAdd: this.askByName,
      btnRefreshRec: () => this.sendRpcNotice(FriendCmd.REQ_REFRESH_REC),
      btnAddAllRec: () => {
        SysRef.friendManager.addFriendFromRec();
        this.closeMe();
      },
    });
  }

  override afterOpen(): void {
    this.view.inputName.text = '';
    this.renderRecList();
  }

  private takeList({ _infos }: netData.stReturnRecommendRelation): void {
    this._recArr = _infos;
    if (this.isOpen) this.renderRecList();
  }

  private renderRecList(): void {
    const { listRecFriends, labFriendNum1, btnAddAllRec, labNoRecTip } = this.view;
    const friends = this._arr.map(({ szName }) => szName);
    const strangers = this._recArr.filter(({ szName }) => !friends.includes(szName));
    listRecFriends.array = strangers;
    labFriendNum1.text = `好友数 ${this._arr.length}/${constantOf(mostFriends)}`;
    btnAddAllRec.visible = strangers.length > 0;
    labNoRecTip.visible = strangers.length === 0;
  }

  private askByName(): void {
    const { text } = this.view.inputName;
    if (text === '') {
      SendMsgTools.message('请先输入玩家名字');
      return;
    }
    SysRef.friendManager.addRelationReq(RelationType.FRIEND, text);
    this.closeMe();
  }
}
