/*
 * Adds to a creature what the player's side needs: equipment, picking up items, notices to the
 * screens and the sending of skill requests. Locking, unlocking and state changes run in the base
 * class first, and the screens are told afterwards. Target notices go out only for the role that
 * the player operates, so the other roles can change targets without touching the target display.
 * Skill use comes in through `useSkillReq`, which reports the position at once and leaves the
 * request itself to a timer.
 */
import { timer } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import { BehaveDestIdType } from '../behave/BehaveDestIdType';
import { BehaveType } from '../behave/BehaveType';
import { avatarCommand, mapCommand, renderCommand, sendRequest } from '../commands';
import { LogicCmd } from '../logicNotice/LogicCmd';
import { LogicEncodeCmd } from '../logicNotice/LogicEncodeCmd';
import { LifeState } from '../types/LifeState';
import { Cret } from './Cret';
import { CretVK } from './CretVK';
import type { DropItem } from './DropItem';
import { Equipment } from './Equipment';
import { ModelRoot } from './ModelRoot';
import { RoleVK } from './RoleVK';
import type { SkillRequest } from './SkillCaster';
import type { StatusRecord } from './StatusRecord';

/** A creature of the player's own side: the own role, or a hero of the team. */
export class Role extends Cret {
  stuffPicking = false;

  constructor(fellowID = 0) {
    super(fellowID);
    // A feature that the base constructor has stored is kept and only completed; a new one is made
    // when there is none.
    const feature = this.feature ?? { Feature: {} };
    feature.head = 0;
    feature.Feature.btSex = 0;
    this.sv(CretVK.SKILLS, Object.create(null));
    this.sv(RoleVK.EQUIPMENT, new Equipment());
    this.sv(CretVK.FEATURE, feature);
    this.sv(CretVK.NAME, '玩家未起名');
    this.sv(CretVK.LEVEL, 0);
  }

  get equipment(): Equipment {
    // The assertion holds once the constructor has run; code called from the base constructor
    // would still get undefined.
    return this.r(RoleVK.EQUIPMENT)!;
  }

  get roleClass() {
    return this.v(RoleVK.CLASS);
  }

  get hotBarItems() {
    return this.v(RoleVK.HOT_BAR_ITEMS);
  }

  get lastTargetID() {
    return this.v(RoleVK.LAST_TARGET_ID);
  }

  override attachState(info: StatusRecord, renderStates = false): void {
    // The base class goes first because the notice reads the entry back from `states` under the
    // status id.
    super.attachState(info, renderStates);
    renderCommand(UINotice.UI_PLAYER_STATE, this.states[info.dwStatusId]);
  }

  override lockTarget(targetID: number): boolean {
    const changed = super.lockTarget(targetID);
    if (changed && this.isOperated())
      avatarCommand(BRYAvatarNotice.AVATAR_SELECT_PLAYER, { tmpId: targetID });
    return changed;
  }

  override unLockTarget(clearLastID = false): void {
    super.unLockTarget(clearLastID);
    // The base class has dropped the target for every role by now; only the operated one also
    // clears the panel, the talk and the selection, where id 0 stands for nobody.
    if (!this.isOperated()) return;
    renderCommand(UINotice.HIDE_TARGET_INFO_PANEL);
    renderCommand(UINotice.CLOSE_NPC_TALK);
    avatarCommand(BRYAvatarNotice.AVATAR_SELECT_PLAYER, { tmpId: 0 });
  }

  /** Walks to a dropped item and picks it up. */
  pickItem({ dwTmpId }: { dwTmpId: number }): void {
    if (this.lifeState === LifeState.DEAD || !this.common.dropItems[dwTmpId]) return;
    const request = {
      dwType: BehaveType.PICK_GROUND_ITEM,
      dwTargetTmpId: dwTmpId,
      dwDestIdType: BehaveDestIdType.TEMP,
    };
    // During automatic hunting the request joins the queue instead of replacing the behaviour. A
    // role without an `ai` does nothing.
    if (this.ai?.autoHunting) this.ai.unShiftBehave2Queue(request);
    else this.ai?.changeBehave(request);
  }

  /** Asks for everything that lies around. */
  pickAllItem(): void {
    if (this.lifeState === LifeState.DEAD) return;
    // Sends one request per item without walking there first, unlike `pickItem`.
    for (const dropItem of Object.values(this.common.dropItems)) this.pickItemReq(dropItem);
  }

  pickItemReq(dropItem: DropItem | null): void {
    if (!dropItem) return;
    const body = { dwItemTmpId: dropItem.dwItemTmpId, bSpiritPet: false };
    sendRequest(LogicEncodeCmd.LOGIC_ITEM_PICK_REQUEST, body);
  }

  /** Stuff is not gathered any more. */
  pickStuffReq(_stuff: unknown): void {}

  /** Sends the request when the motion of the cast ends, so that the effect flies after it. */
  override useSkillReq(reqObj: SkillRequest, motionCD: number, now: number): void {
    const { tmpID = 0 } = this;
    const pos = ModelRoot.scene?.getRolePixPoint(tmpID);
    // Goes out before the skill request, which waits for the timer. A role that is not drawn has
    // no point and skips this.
    if (pos) mapCommand(BRYMapNotice.MAP_CHECK_SEND_MOVE_2_SERVER, { tmpID, pos });
    reqObj.opindex = this.index;
    super.useSkillReq(reqObj, motionCD, now);
    // The lower bound keeps the delay positive: a motion of 600 sends after 600 ms, one of 0 after
    // 1 ms.
    timer.once(Math.max(motionCD, 1), this, this.sendSkillReq, [reqObj], false);
  }

  private sendSkillReq(reqObj: SkillRequest): void {
    sendRequest(LogicCmd.REQ_USE_SKILL, reqObj);
  }

  private isOperated(): boolean {
    const id = this.common.operRole?.tmpID;
    // The test of `id` matters: with no operated role, a role that has no temporary id yet would
    // otherwise match, undefined being equal to undefined.
    return !!id && id === this.tmpID;
  }
}
