import { create, type Point, type Sprite, timer, tweener } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { requestWithoutSchema } from '#src/game/bry/netconnection/business/request';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { BehaveDestIdType } from '#src/gamePlay/proxys/logicImpl/behave/BehaveDestIdType';
import { BehaveType } from '#src/gamePlay/proxys/logicImpl/behave/BehaveType';
import { avatarCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { FightNotice } from '#src/gamePlay/proxys/logicImpl/fightNotice/FightNotice';
import type { BehaveRequest } from '#src/gamePlay/proxys/logicImpl/materias/CretAI';
import type { DropItem } from '#src/gamePlay/proxys/logicImpl/materias/DropItem';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';

/** Something on the map that can be gathered: by its own id, or by that of its kind. */
interface Stuff {
  thex: number;
  they: number;
  id?: number;
  monid?: number;
}

/** Values that a flight reaches beside its place; `delay` holds it back. */
type FlightValues = { [property: string]: number };

interface Flight {
  dwMapId: number;
  dwNpcId: number;
  wCurX: number;
  wCurY: number;
  bFly: boolean;
  bCancel: boolean;
  bElite: boolean;
  bDestIsSafe: boolean;
  dwTargetType: number;
}

const flight = requestWithoutSchema<Flight>('028d');

type Fallen = DropItem & { bFreshDrop?: boolean };

const restTime = 2000;
const bulgeTime = 500;

/** Orders to the player's role on the world map, and items that fly from there. */
export class UIUtils {
  // ---- orders ----

  static findRoad(mapID: number, gridX = -1, gridY = -1): void {
    order({
      dwType: BehaveType.MOVE,
      dwMapId: mapID,
      dwGridX: gridX,
      dwGridY: gridY,
      dwDestIdType: BehaveDestIdType.TEMPLATE,
    });
  }

  static findByNpc(npcId: number): void {
    order({
      dwType: BehaveType.VISIT_NPC,
      dwBaseId: npcId,
      dwDestIdType: BehaveDestIdType.TEMPLATE,
    });
  }

  static huntMonByTplID(mapID: number, monsterTplID: number): void {
    order({
      dwType: BehaveType.AUTO_HUNT,
      dwMapId: mapID,
      dwBaseId: monsterTplID,
      dwDestIdType: BehaveDestIdType.TEMPLATE,
    });
  }

  static findRoadAutoHunt(
    mapID: number,
    gridX = -1,
    gridY = -1,
    monsterTplID = 0,
    attackAlonePath = false,
  ): void {
    order({
      dwType: BehaveType.AUTO_HUNT,
      dwMapId: mapID,
      dwGridX: gridX,
      dwGridY: gridY,
      dwBaseId: monsterTplID,
      dwDestIdType: BehaveDestIdType.TEMPLATE,
      atkAlonePath: attackAlonePath,
    });
  }

  /** Walks to one of the two hunting grounds of the player's level, where its row has them. */
  static findRoadByXY(): void {
    const row = TplTable.getTbl(TplType.EXP).getTplInfo(MyLogicData.getLevel());
    const { firstPos, secendPos } = (row ?? {}) as { firstPos?: string; secendPos?: string };
    const place = Math.random() < 0.5 ? firstPos : secendPos;
    if (!place) return;
    const [dwMapId, dwGridX, dwGridY] = StrTools.splitAsInt(place, '|');
    order({ dwType: BehaveType.MOVE, dwGridX, dwGridY, dwMapId });
  }

  static attackTarget(tmpID: number): void {
    order({
      dwType: BehaveType.ATTACK,
      dwMapId: MyLogicData.getMapId(),
      dwTargetTmpId: tmpID,
      dwDestIdType: BehaveDestIdType.TEMP,
    });
  }

  static stuffTarget({ thex, they, id, monid }: Stuff): void {
    if (BRYRender.logicLeader.logic?.StuffPicking) return;
    MyLogicData.data.operRole?.ai?.changeBehave({
      dwType: BehaveType.PICK_STUFF,
      dwGridX: thex,
      dwGridY: they,
      dwTargetTmpId: id || monid,
      dwDestIdType: id ? BehaveDestIdType.TEMP : BehaveDestIdType.TEMPLATE,
    });
  }

  static playerStopKill(): void {
    order(null);
  }

  static stopAttack(): void {
    order(null);
    BRYRender.logicLeader.handleMapCommand(FightNotice.LOGIC_SET_TARGET, { targetTmpId: 0 });
  }

  static playerStopMove(): void {
    const id = MyLogicData.data.operRole?.tmpID;
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, dir: -1, point: [], moveType: 'run' });
  }

  static autoHunting(): void {
    if (!MyLogicData.role.ai?.autoHunting) hunt(true);
  }

  static toggleAutoHunting(): void {
    hunt(!MyLogicData.data.operRole?.ai?.autoHunting);
  }

  /** Asks the server to put the player next to an NPC, where the NPC's row has a place for it. */
  static transmitToNpc(npcId: number): void {
    const row = TplTable.getTbl<{ templateInfo?: NPCPlace }>(TplType.NPC).getTplInfo(npcId);
    if (!row?.templateInfo) return;
    const { mapId, gridX, gridY } = row.templateInfo;
    SysRef.sendRpcNotice(flight, {
      dwMapId: mapId,
      dwNpcId: npcId,
      wCurX: gridX,
      wCurY: gridY,
      bFly: false,
      bCancel: false,
      bElite: false,
      bDestIsSafe: false,
      dwTargetType: 1,
    });
  }

  static getActivityID(mapID: number): number {
    const row = TplTable.getTbl<{ actID: number }>(TplType.MAP).getTplInfo(mapID);
    return row?.actID ?? -1;
  }

  /** A whole number between the two, both included. */
  static getRandom(start: number, end: number): number {
    return MyMath.getRandomInt(start, end);
  }

  // ---- flights ----

  /** Shows rewards as if they dropped in a square on the map, and lets them fly to the role. */
  static showFakeDropItems(
    items: readonly ItemRecord[],
    dropGrid: Point,
    callBack?: ((items: readonly ItemRecord[]) => void) | null,
  ): void {
    const side = squareSide(items.length);
    const middle = (side - 1) / 2;
    const drops = items.map((item, index) => {
      const drop: Fallen = Object.assign(item, {
        dwItemTmpId: item.dwBaseId + Math.random(),
        dwCurx: dropGrid.x + (index % side) - middle,
        dwCury: dropGrid.y + Math.floor(index / side) - middle,
      });
      avatarCommand(BRYAvatarNotice.AVATAR_DROP_ITEM, { bFreshDrop: true, item: drop });
      return drop;
    });
    timer.once(restTime, UIUtils, UIUtils.collectDrops, [drops], false);
    if (callBack) timer.once(restTime + 1000, null, callBack, [items], false);
  }

  /** Flies a display to the middle of another one and takes it away there. */
  static fly2(
    img: Sprite,
    target: Sprite | null | undefined,
    attachObj?: Sprite | null,
    tweenProps?: FlightValues | null,
    origPos?: Point | null,
  ): void {
    if (!target) return;
    const layer = attachObj ?? BRYRender.myMain;
    const start = origPos ?? img.toStage(0, 0);
    const { delay, ...values } = tweenProps ?? {};
    const end = () => img.removeSelf();
    layer.addChild(img).pos(start.x, start.y);
    tweener.to(img, { ...middleIn(layer, target), ...values }, 800, { delay, end });
  }

  /** Flies an icon on a bulged way; at its end it shrinks, unless the callback removes it. */
  static flyIcon2Target(
    imgRes: string,
    orig: Sprite,
    target: Sprite,
    callBack: (icon: Sprite, target: Sprite) => void = UIUtils.flyComplete,
    attachObj?: Sprite | null,
  ): void {
    const layer = attachObj ?? BRYRender.myMain;
    const icon = create(IconApe, imgRes, false, true, true);
    icon.anchorX = 0.5;
    icon.anchorY = 0.5;
    const start = orig.toNode(layer, 0, 0);
    const goal = middleIn(layer, target);
    const bulge = ((goal.x - start.x) * UIUtils.getRandom(-12, 12)) / 10;
    layer.addChild(icon).pos(start.x, start.y);
    const step = (done: number) => {
      icon.x += bulge * bulgeAt(done);
    };
    const end = () => {
      const gone = () => icon.removeSelf();
      tweener.to(icon, { scaleX: 0.2, scaleY: 0.2 }, 200, { end: gone });
      callBack(icon, target);
    };
    tweener.to(icon, goal, bulgeTime, { step, end });
  }

  /** Flies an icon from its place, or a point of the stage, to the bag in the bottom bar. */
  static flyItem2Bag(icon: Sprite, origPos?: Point | null): void {
    const bag = SysRef.funEntranceManager?.view?.btnBag;
    if (!bag) return;
    const layer = BRYRender.myTips;
    const start = origPos ?? icon.toStage(0, 0);
    const { x, y } = middleIn(layer, bag);
    const goal = { x: x - icon.width / 2, y: y - icon.height / 2 };
    layer.addChild(icon).pos(start.x, start.y);
    tweener.to(icon, goal, 1000, { end: () => UIUtils.flyComplete(icon) });
  }

  static flyItem2BagbyId(itemId: number, origPos?: Point | null): void {
    const row = itemOf(itemId).baseInfo;
    if (!row) return;
    const icon = create(IconApe, `${row.icon}.png`, false, false);
    icon.size(74, 74);
    icon.input = 'off';
    UIUtils.flyItem2Bag(icon, origPos);
  }

  static flyComplete(icon: Sprite, _ape?: Sprite): void {
    icon.removeSelf();
  }

  private static collectDrops(drops: readonly Fallen[]): void {
    const { scene, data } = ModelRoot;
    const role = scene?.getRole(data.operRole?.tmpID ?? 0);
    for (const drop of drops) {
      const shown = scene?.getDropItem(drop.dwItemTmpId);
      if (!scene || !shown) continue;
      const start = shown.toStage(shown.width / 2, shown.height / 2);
      UIUtils.fly2(scene.makeDropItem(drop), role, null, null, start);
      avatarCommand(BRYAvatarNotice.AVATAR_REMOVE_MUDULE, {
        id: drop.dwItemTmpId,
        cretType: CretType.DROPITEMS,
      });
    }
  }
}

interface NPCPlace {
  mapId: number;
  gridX: number;
  gridY: number;
}

/** Gives the role a new order on the map; none cancels the present one. */
function order(request: BehaveRequest | null): void {
  BRYRender.logicLeader.handleMapCommand(LogicNotice.LOGIC_CHANGE_BEHAVE, request);
}

function hunt(flag: boolean): void {
  BRYRender.logicLeader.handleUICommand(FightNotice.LOGIC_START_AUTO_HUNTING, { flag });
}

function squareSide(count: number): number {
  const side = Math.ceil(Math.sqrt(count));
  return Math.max(side + (side % 2), 3);
}

/** The middle of a display as a point of a layer. */
function middleIn(layer: Sprite, display: Sprite): Point {
  return display.toNode(layer, display.width / 2, display.height / 2);
}

/** Share of the bulge at a part of the way: none at both ends, most in the middle. */
function bulgeAt(done: number): number {
  const fromEnd = 0.5 - Math.abs(0.5 - done);
  return 1 - (1 - fromEnd) ** 5;
}
