import type { Sprite } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { MapActType } from './MapActType';
import type { ActHideInfo } from './tpl/ActHideTpl';
import { UIUtils } from './UIUtils';

type Handler = () => void;

/** A window, or a piece of one. */
type HideTarget = ManagerBase | Sprite;

interface HideRule {
  tpl: ActHideInfo;
  targets: HideTarget[];
}

/** Knows what the player is doing (see `MapActType`) and what changes with it. */
export class MapSwitchTool {
  private static _lastActID = MapActType.MAIN_TOWN;
  private static readonly _inActHanlers = new Map<number, Handler[]>();
  private static readonly _outActHandlers = new Map<number, Handler[]>();

  /** The rules that something is bound to, by their ids. */
  private static readonly _actHideDic = new Map<number, HideRule>();

  /** NPCs by the maps on which the player will go to them. */
  private static readonly _toVisitNPC = new Map<number, number>();

  static get mapActID(): number {
    return MapSwitchTool._lastActID;
  }

  static isInAct(type: number): boolean {
    return MapSwitchTool._lastActID === type;
  }

  /** A battlefield has opened, with its row; or one or the idle adventure has opened or closed. */
  static handleMapChange(targetTpl: { mapActType: number; bgm: string } | null = null): void {
    const next = targetTpl?.mapActType ?? actWithoutBattle();
    const last = MapSwitchTool._lastActID;
    MapSwitchTool._lastActID = next;
    if (next !== last) {
      for (const leave of MapSwitchTool._outActHandlers.get(last) ?? []) leave();
      for (const enter of MapSwitchTool._inActHanlers.get(next) ?? []) enter();
      for (const { tpl, targets } of MapSwitchTool._actHideDic.values()) {
        for (const target of targets) showByRule(target, tpl);
      }
    }
    SysRef.soundCtrl?.checkPlayBGM(targetTpl);
    renderCommand(UINotice.MAP_CHANGE);
  }

  static addInOutActHandler(
    actID: number,
    inHandler: Handler | null = null,
    outHandler: Handler | null = null,
  ): void {
    if (inHandler) addOnce(MapSwitchTool._inActHanlers, actID, inHandler);
    if (outHandler) addOnce(MapSwitchTool._outActHandlers, actID, outHandler);
  }

  /** Shows or hides a window, or a piece of one, by a rule of the table from now on. */
  static bindHideInAct(target: HideTarget, hideID: number): void {
    const tpl = TplTable.getTbl(TplType.ACT_HIDE).getTplInfo(hideID);
    if (!tpl) return;
    const rule = MapSwitchTool._actHideDic.get(hideID) ?? { tpl, targets: [] };
    MapSwitchTool._actHideDic.set(hideID, rule);
    if (rule.targets.includes(target)) return;
    rule.targets.push(target);
    showByRule(target, tpl);
  }

  /** The player will walk to the NPC as soon as the map is entered. */
  static set2VisitNPC(mapID: number, npcID: number): void {
    MapSwitchTool._toVisitNPC.set(mapID, npcID);
  }

  /** The player has arrived somewhere at once. */
  static checkToVisitNPC(): void {
    const map = MyLogicData.getMapId();
    const npc = MapSwitchTool._toVisitNPC.get(map);
    if (npc === undefined) return;
    MapSwitchTool._toVisitNPC.delete(map);
    UIUtils.findByNpc(npc);
  }
}

function actWithoutBattle(): number {
  return SysRef.combatInfoManager?.autoHunting ? MapActType.AUTO_HUNT : MapActType.MAIN_TOWN;
}

function showByRule(target: HideTarget, { actList, showInAct }: ActHideInfo): void {
  const shown = actList.includes(MapSwitchTool.mapActID) === (showInAct === 1);
  if (target instanceof ManagerBase) target.hideMe(null, !shown);
  else target.visible = shown;
}

function addOnce(handlers: Map<number, Handler[]>, actID: number, handler: Handler): void {
  const list = handlers.get(actID) ?? [];
  handlers.set(actID, list);
  if (!list.includes(handler)) list.push(handler);
}
