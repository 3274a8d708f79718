import type { Point } from '#engine';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { doors } from '#src/gamePlay/proxys/renderImpl/sysImple/doors';
import { ItemType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemType';
import { AvatarProxy } from '../../avatarImpl/AvatarProxy';
import type { BehaveCmd } from '../../logicImpl/behave/BehaveCmd';
import { BehaveType } from '../../logicImpl/behave/BehaveType';
import { renderCommand, sendRequest } from '../../logicImpl/commands';
import { LogicEncodeCmd } from '../../logicImpl/logicNotice/LogicEncodeCmd';
import type { Cret } from '../../logicImpl/materias/Cret';
import type { DropItem } from '../../logicImpl/materias/DropItem';
import type { SkillRecord } from '../../logicImpl/materias/SkillRecord';
import { PickCfgEnum } from '../../logicImpl/types/PickCfgEnum';
import { isNear, stepFrom } from '../directions';
import { MapUtil } from '../engine/MapUtil';
import { LogicUtil } from '../LogicUtil';
import { AI } from './AI';
import { huntSpot } from './behaviours/hunting';

/** The place among the own roles that walks on the left behind the operated one. */
const leftPlace = 1;

/** The behaviour of one of the player's own roles: one is operated, the others follow it. */
export class RoleAI extends AI {
  /** Whether the player moves this one. */
  get operRole(): boolean {
    return this.data.operRole === this.cret;
  }

  override update(): void {
    const shown = AvatarProxy.getInstance().getRole(this.cret.tmpID);
    if (shown && this.data.operRole) super.update();
  }

  override get autoHunting(): boolean {
    return this._autoHunting;
  }

  override set autoHunting(value: boolean) {
    if (value === this._autoHunting) return;
    super.autoHunting = value;
    if (this.operRole) renderCommand(UINotice.UI_SHOW_AUTO_HUNTING, { flag: value });
    if (value) this.setPatrolPath(this.patrolText());
  }

  override checkPatrol(): boolean {
    return this.operRole ? super.checkPatrol() : this.checkFollowOperRole();
  }

  /** The others fight what the operated role fights, unless the map lets each one choose. */
  override getAutoHuntTarget(hunt: BehaveCmd): Cret | null {
    const { operRole, map } = this.data;
    if (this.operRole || map?.templateInfo?.troopsAtkSameAim) return super.getAutoHuntTarget(hunt);
    return operRole?.ai instanceof RoleAI ? operRole.ai.getAutoHuntTarget(hunt) : null;
  }

  override visitNPC(npc: Cret | null): void {
    if (!npc) return;
    this.cret.lockTarget(npc.tmpID!);
    const row = TplTable.getTbl(TplType.NPC).getTplInfo(npc.feature?.dwCretTypeId ?? 0);
    if (row && this.operRole) {
      const dwTmpId = npc.tmpID!;
      const { gameActionID, npcType, npcSpeak } = row;
      if (gameActionID) doors.doAction?.(gameActionID, { type: npcType });
      else if (npcSpeak !== '0') AvatarProxy.getInstance().roleChat({ dwTmpId, message: npcSpeak });
      else this.greet(npc);
    }
    this.endBehave();
  }

  /** Whether a dropped item is to be taken: the player wants it, may have it and can get to it. */
  needAIPick(drop: DropItem): boolean {
    const { data } = this;
    if (!data.pickEnumSet(PickCfgEnum.ITEMS) || !LogicUtil.freeForLoot(drop)) return false;
    const kind = ItemType.isEquip(drop) ? PickCfgEnum.EQUIPS : PickCfgEnum.OTHER_ITEM;
    if (!data.pickEnumSet(kind) || data.bag.full) return false;
    const here = this.here;
    return !!here && MapUtil.canMoveTo(here, { x: drop.dwCurx, y: drop.dwCury }, 0);
  }

  /** Stands beside the operated role, a little behind it. */
  override checkFollowOperRole(): boolean {
    const { operRole, operPrio } = this.data;
    const leader = AvatarProxy.getInstance().getRole(operRole?.tmpID);
    const here = this.here;
    if (this.operRole || !leader || !here) return false;
    const there = MapUtil.pix2Grid(leader, true);
    if (isNear(here, there, 1)) return false;
    const isLeft = operPrio?.indexOf(this.cret.index ?? -1) === leftPlace;
    const wanted = stepFrom(there, (leader.dir + (isLeft ? 5 : 3)) % 8);
    const cell = MapUtil.getCanMoveSpotAround(here, wanted);
    if (!cell) return false;
    this.unShiftBehave2Queue({ dwType: BehaveType.MOVE, dwGridX: cell.x, dwGridY: cell.y });
    return true;
  }

  /** The signs of an automatic walk are for the operated role alone. */
  override move2TaskPos(mapId: number, pos: Point, posCanMove = true, hideAuto = true): void {
    super.move2TaskPos(mapId, pos, posCanMove, hideAuto || !this.operRole);
  }

  /** Healing is for the main role. */
  protected override buffTarget(skill: SkillRecord): Cret {
    return skill.baseInfo?.isHeal ? this.data.mainRole : this.cret;
  }

  private greet({ tmpID: id, location }: Cret): void {
    const body = { id: id!, xDes: location!.wCurX, yDes: location!.wCurY };
    sendRequest(LogicEncodeCmd.LOGIC_VISIT_NPC_REQUEST, body);
  }

  /** The way of the map, or else the place of the hunt. */
  private patrolText(): string {
    const routine = this.data.map?.templateInfo?.huntRoutine;
    if (routine && routine !== '0') return routine;
    const spot = this.autoHuntCmd && huntSpot(this.autoHuntCmd);
    const { wCurX = 0, wCurY = 0 } = this.cret.location ?? {};
    return spot ? `${spot.x},${spot.y}` : `${wCurX},${wCurY}`;
  }
}
