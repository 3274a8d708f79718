import { clock, stage } from '#engine';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { FightNotice } from '#src/gamePlay/proxys/logicImpl/fightNotice/FightNotice';
import { ItemType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemType';
import { BehaveDestIdType } from '../behave/BehaveDestIdType';
import { BehaveType } from '../behave/BehaveType';
import { renderCommand, sendRequest } from '../commands';
import { LogicEncodeCmd } from '../logicNotice/LogicEncodeCmd';
import type { BehaveRequest } from '../materias/CretAI';
import type { Data } from '../materias/Data';
import { expired } from '../materias/itemState';
import { CretType } from '../types/CretType';
import type { ItemHandler } from './ItemHandler';

const escapeKey = 27;
const backquoteKey = 192;

interface ServerMove {
  btTargetType: number;
  dwMapId: number;
  dwX: number;
  dwY: number;
  dwTargetId: number;
}

/** Carries out what screens, the map, the keyboard and the server order the role to do. */
export class CommandHandler {
  private lastUse = 0;
  private masterCreated = false;

  constructor(
    private readonly data: Data,
    private readonly items: ItemHandler,
  ) {}

  handleUICommand(cmd: string, body?: unknown): void {
    const operRole = this.data.operRole;
    switch (cmd) {
      case LogicNotice.LOGIC_ITEM_USE_REQUEST:
        this.handleItemUseByOnlyId(body as { i64Id: netData.Id });
        break;
      case FightNotice.LOGIC_START_AUTO_HUNTING:
        this.hunt(body as { flag: boolean }, { fromUI: true });
        break;
      case LogicNotice.LOGIC_PICK_ALL_ITEMS:
        operRole?.pickAllItem();
        break;
      case LogicNotice.LOGIC_CHANGE_BEHAVE:
        this.changeBehave(body as BehaveRequest | null);
        break;
      case LogicNotice.LOGIC_PUSH_BEHAVE_2_QUEUE:
        operRole?.ai?.pushBehave2Queue(body as BehaveRequest);
        break;
      case LogicNotice.LOGIC_UNSHIFT_BEHAVE_2_QUEUE:
        operRole?.ai?.unShiftBehave2Queue(body as BehaveRequest);
        break;
      case FightNotice.LOGIC_SET_TARGET:
        this.lockTarget((body as { targetTmpId: number } | null)?.targetTmpId ?? 0);
        break;
    }
  }

  handleMapCommand(cmd: string, body?: unknown): void {
    switch (cmd) {
      case FightNotice.LOGIC_START_AUTO_HUNTING:
        this.hunt(body as { flag: boolean });
        break;
      case FightNotice.LOGIC_SET_TARGET: {
        const { targetTmpId, dClick } = body as { targetTmpId: number; dClick?: boolean };
        if (targetTmpId) this.playerClick(targetTmpId, dClick);
        else this.lockTarget(0);
        break;
      }
      case LogicNotice.LOGIC_CHANGE_BEHAVE:
        this.changeBehave(body as BehaveRequest | null);
        break;
      case LogicNotice.LOGIC_ITEM_PICK:
        this.data.operRole?.pickItem(body as { dwTmpId: number });
        break;
    }
  }

  /** Asks the server to use an item of the bag. */
  handleItemUseByOnlyId({ i64Id }: { i64Id: netData.Id }): void {
    if (clock.now < this.lastUse) return;
    this.lastUse = clock.now;
    const item = this.data.bag.items.get(i64Id);
    const row = item?.templateInfo;
    if (!item || !row) return;
    if (expired(item)) {
      renderCommand(UINotice.SYSTEM_MESSAGE, { szChatMsg: '物品已到使用期限' });
      return;
    }
    if (ItemType.isEquip(item)) return;
    if (this.data.wealth.level < row.reqLev) {
      SendMsgTools.message(`很抱歉，该物品需要人物达到${row.reqLev}级后才可使用`);
    } else {
      this.items.useItemRequest(item);
    }
  }

  playerClick(targetTmpId: number, _dClick?: boolean): void {
    const cret = this.data.crets[targetTmpId];
    const kinds = [CretType.PLAYER, CretType.MONSTER, CretType.PET];
    if (!cret || !kinds.some((kind) => CretType.isType(kind, cret))) return;
    this.data.operRole?.lockTarget(targetTmpId);
  }

  /** The master stands on the map: from now on the keys work. */
  startCommonLogic(): void {
    if (this.masterCreated) return;
    this.masterCreated = true;
    stage.on('keyDown', this, this.onKeyDown);
    renderCommand(BRYMapNotice.MAP_MASTER_CREATED);
  }

  onKeyDown({ keyCode }: { keyCode: number }): void {
    const operRole = this.data.operRole;
    if (!operRole) return;
    if (keyCode === escapeKey && operRole.chantting) {
      sendRequest(LogicEncodeCmd.LOGIC_CANCEL_CHANT);
    } else if (keyCode === escapeKey && operRole.targetID) {
      operRole.unLockTarget(true);
      this.changeBehave(null);
    } else if (keyCode === backquoteKey) {
      const near = operRole.ai?.getCretNearby();
      if (near?.tmpID) operRole.lockTarget(near.tmpID);
    }
  }

  /** Moves the role as the server orders. */
  handleServerMoveNAct(body: ServerMove): void {
    const { btTargetType, dwMapId, dwX: dwGridX, dwY: dwGridY, dwTargetId: dwBaseId } = body;
    const dwDestIdType = BehaveDestIdType.TEMPLATE;
    const hunt = { dwType: BehaveType.AUTO_HUNT };
    const operAI = this.data.operRole?.ai;
    switch (btTargetType) {
      case 0:
        operAI?.changeBehave({ dwType: BehaveType.MOVE, dwMapId, dwGridX, dwGridY, dwDestIdType });
        break;
      case 1:
        operAI?.changeBehave({ dwType: BehaveType.VISIT_NPC, dwMapId, dwBaseId, dwDestIdType });
        break;
      case 2:
        this.changeBehave({ ...hunt, dwMapId, dwBaseId, dwDestIdType });
        break;
      case 3:
        this.changeBehave({ ...hunt, dwMapId, dwGridX, dwGridY });
        break;
      case 6:
        this.changeBehave({ ...hunt, dwMapId });
        break;
      case 7:
        this.changeBehave({ ...hunt, dwMapId: this.data.map?.dwBaseId, dwGridX, dwGridY });
        break;
    }
  }

  /** Gives the own role a new order, or none. */
  changeBehave(request: BehaveRequest | null): void {
    this.data.mainRole.ai?.changeBehave(request);
  }

  private hunt({ flag }: { flag: boolean }, more: Partial<BehaveRequest> = {}): void {
    const dwMapId = this.data.map?.dwBaseId;
    this.changeBehave(flag ? { dwType: BehaveType.AUTO_HUNT, dwMapId, ...more } : null);
  }

  private lockTarget(tmpId: number): void {
    if (tmpId) this.data.operRole?.lockTarget(tmpId);
    else this.data.operRole?.unLockTarget(true);
  }
}
