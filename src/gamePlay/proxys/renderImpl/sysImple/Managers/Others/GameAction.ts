import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import type { managerList } from '../../managerList';
import { openDoor, openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ClanCmd } from '../clan/ClanCmd';
import { PointTabType } from '../shop/PointTabType';
import { ShopType } from '../shop/ShopType';
import { ActionID } from './ActionID';
import { MapSwitchTool } from './MapSwitchTool';
import { openPointShop } from './openPointShop';

/** What goes with an action. */
export interface ActionInfo {
  /** What a link of a chat line says beside it. */
  value?: string;
  /** What the player hopes to get there. */
  wanted?: number;
  /** The item in which it lies until the player opens that. */
  holder?: number;
}

type Field = keyof typeof managerList;

/** Type of the records that a link names by their number alone. */
const sharedRecords = 16;

/** Type of the records of the tower. */
const towerBattles = 4;

/** Kind of the videos that are played from a link. */
const linkedVideo = 2;

const seasonResult = 49;

/** Actions that open a window, by its field in `SysRef`. */
const windows: { readonly [actionId: number]: Field | undefined } = {
  3: 'quickHuntManager',
  5: 'turnTableManager',
  [ActionID.ARENA]: 'arenaParPanel',
  [ActionID.PRACTICE_TOWER]: 'practiceTower',
  8: 'dailyInsManager',
  9: 'cardFormatManager',
  10: 'chapionShipManager',
  11: 'relicManager',
  13: 'ladderManager',
  [ActionID.WORKSHOP]: 'combineManager',
  15: 'clanSkillManager',
  17: 'cardBagManager',
  19: 'friendManager',
  20: 'runeForge',
  [ActionID.CLAN]: 'clanManager',
  22: 'clanBossManager',
  23: 'clanRedBagManager',
  24: 'rechargeManager',
  25: 'relicManager',
  27: 'wishSummonMan',
  [ActionID.DIVINATION]: 'divineManager',
  29: 'fRiftManager',
  [ActionID.RIFT]: 'riftManager',
  31: 'gemInsManager',
  32: 'clanBattleManager',
  33: 'krManager',
  34: 'endlessPractice',
  [ActionID.MYTH_SHOP]: 'mythShopManager',
  36: 'orderManager',
  38: 'stageRwdManager',
  45: 'relicRefineManager',
  47: 'heroExpdManager',
  50: 'dailyTaskManager',
  51: 'krManager',
  52: 'fRiftManager',
  [ActionID.WISH]: 'wishSummonMan',
  [ActionID.PALACE]: 'cardupstarMan',
  [ActionID.CROSS_SERVER]: 'csManager',
  86: 'jewCombMan',
  [ActionID.TRAINING]: 'trainingManager',
  105: 'fashionShopManager',
  109: 'levCrystalManager',
  110: 'cardBackMan',
  111: 'domainManager',
  112: 'fellowTransMan',
};

/** Actions that do something else, or open a window at a certain place. */
const steps: { readonly [actionId: number]: ((info: ActionInfo) => void) | undefined } = {
  2: () => openManager(SysRef.funEntranceManager, (bar) => bar.changeUI2CombatMode()),
  [ActionID.ADVANCED_SUMMON]: () => openSummon(3),
  12: () => openDoor('openRename'),
  16: () => openDoor('openClanDonation'),
  18: () => openManager(SysRef.shopManager, (shop) => shop.openByType(ShopType.SKILL)),
  26: openShop,
  37: () => openPointShop(PointTabType.EXPEDITION),
  39: () => openDailyIns(0),
  40: () => openDailyIns(1),
  41: () => openDailyIns(2),
  42: () => openDailyIns(3),
  43: () => openDailyIns(4),
  44: () => openDailyIns(5),
  46: () => openManager(SysRef.turnTableManager, (table) => table.openByIndex(1)),
  48: () => openSummon(2),
  53: () => openManager(SysRef.bagManager, (bag) => bag.openBag(4, 0)),
  [ActionID.FRAGMENTS]: openFragments,
  85: () => openManager(SysRef.csArenaManager, (arena) => arena.open2Msg()),
  103: raiseLevel,
  104: () => openManager(SysRef.shopManager, (shop) => shop.openByType(ShopType.GEM)),
  106: () => openManager(SysRef.bagManager, (bag) => bag.openBag(0, 0)),
  107: () => openManager(SysRef.bagManager, (bag) => bag.openBag(1, 0)),
  108: () => openDoor('openGemWorkshop'),
};

/** Items that give experience. */
const pills = [201001, 201002, 201003];

/** The number with which the value of a link begins, and one that is joined to it. */
const numbers = /^(\d+)(?:_(\d+))?/;

/** Actions about the number in the value, or the two numbers; without one most of them do nothing. */
const links: { readonly [actionId: number]: ((value: string, more?: string) => void) | undefined } =
  {
    [ActionID.JOIN_CLAN]: (clan) =>
      SysRef.sendRpcNotice(ClanCmd.REQ_CLAN_ADD, { clanID: Number(clan) }),
    [ActionID.SHARED_HERO]: (hero) => openDoor('showSharedHero', Number(hero)),
    [ActionID.PLAYER]: (player) =>
      openManager(SysRef.othersManager, (others) => others.reqTargetInfo(player)),
    90: (record) => replayVideo(sharedRecords, record),
    [ActionID.DUEL]: (duel) => replayDuel(Number(duel)),
    [ActionID.VIDEO]: (record, type) => {
      if (type) replayVideo(Number(type), record);
    },
    [ActionID.TOWER_VIDEO]: (record) => replayVideo(towerBattles, record),
  };

/** What actions that open a window at a certain place need. */
const needed: { readonly [actionId: number]: Field | undefined } = {
  [ActionID.ADVANCED_SUMMON]: 'summonManager',
  26: 'shopManager',
  48: 'summonManager',
};

/** Runs the numbered actions that tables, quests, items and chat links name. */
export class GameAction {
  /** Whether there is something to open yet. */
  static leadsSomewhere(actionID: number): boolean {
    const field = windows[actionID] ?? needed[actionID];
    return !field || Boolean(SysRef[field]);
  }

  /** Checks nothing: whether a window opens is its own matter. Unknown actions do nothing. */
  static doAction(actionID: number, info?: ActionInfo): true {
    const [, value, more] = info?.value?.match(numbers) ?? [];
    const field = windows[actionID];
    const link = value ? links[actionID] : undefined;
    if (link) link(value!, more);
    else if (field) openManager(SysRef[field]);
    else if (actionID === seasonResult) openDoor('showSeasonResult', value ?? 0);
    steps[actionID]?.(info ?? {});
    return true;
  }

  /** Asks the server to bring the player to an NPC of some map. */
  static transmit2VisitNPC(npcID: number): void {
    const npc = TplTable.getTbl(TplType.NPC).getTplInfo(npcID);
    if (!npc) return;
    const { mapId, gridX, gridY } = npc;
    MapSwitchTool.set2VisitNPC(mapId, npcID);
    const place = { param1: npcID, param2: gridX, param3: gridY };
    SysRef.sendRpcNotice(LogicCmd.REQ_TRANSMIT, { parmValue: mapId, flyType: 1, ...place });
  }
}

/** Pills raise the role at once; without any the adventure does. */
function raiseLevel(): void {
  const { bag } = MyLogicData.data;
  if (pills.some((pill) => bag.hasItemByBaseId(pill))) {
    openManager(SysRef.bagManager, (window) => window.openBag(0, 0));
  } else {
    openManager(SysRef.funEntranceManager, (bar) => bar.changeUI2CombatMode());
  }
}

/** New players have their first fragments in a gift, which they may not have opened. */
function openFragments({ holder }: ActionInfo): void {
  const isClosed = !!holder && MyLogicData.data.bag.hasItemByBaseId(holder);
  openManager(SysRef.bagManager, (bag) => bag.openBag(isClosed && !bag.canCombine ? 0 : 2, 0));
}

function openShop({ wanted }: ActionInfo): void {
  openManager(SysRef.shopManager, (shop) => (wanted ? shop.openForItem(wanted) : shop.openMe()));
}

function openSummon(kind: number): void {
  openManager(SysRef.summonManager, (summon) => summon.openByIndex(kind));
}

function openDailyIns(type: number): void {
  openManager(SysRef.dailyInsManager, (ins) => ins.openByType(type));
}

function replayVideo(type: number, record: string): void {
  // As a number a long id would be that of another record.
  const id = Number.isSafeInteger(Number(record)) ? Number(record) : record;
  openManager(SysRef.videoManager, (video) => video.replay(type, id, linkedVideo));
}

/** Plays a duel between friends again, as long as its result is kept. */
function replayDuel(index: number): void {
  const duel = SysRef.playerInter?.fightInfo[index];
  if (duel) SysRef.combatChlgManager.handleChlgCombat(duel.fightrecord, true);
}
