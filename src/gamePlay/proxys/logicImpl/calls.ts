import type { Point } from '#engine';
import type { BagRefresh } from './itemNotice/BagRefreshCus';
import type { ItemNotice } from './itemNotice/ItemNotice';
import type { ItemUpdate } from './itemNotice/ItemUpdateCus';
import type { CretAttr } from './logicNotice/CretAttrCus';
import type { Cret } from './materias/Cret';
import type { ItemRecord } from './materias/ItemRecord';
import type { Role } from './materias/Role';

/** A value of the player that has changed. */
export interface ValueChange {
  /** A `WealthType`. */
  type: number;
  finalValue: number;
  changed?: number;
}

/** The level has risen in play. */
export type LevelUp = netData.stCretLevelUp & { oldLev?: number };

/** An item that left a place. */
export interface ItemGone {
  /** A `BagType`; none for the bag. */
  dwPos?: number;
  i64Id?: netData.Id;
  dwBaseId: number;
  item: ItemRecord | null;
}

declare module '#src/game/bry/render/CallBodies' {
  /** The calls by which the logic layer tells the screens what has changed. */
  interface CallBodies {
    addMasterOk: null;
    avatarFeatureChange: object;
    masterBaseAttriChange: CretAttr;
    masterAbilityChange: { role: Role };
    updateplayername: { name: string };
    masterNameChange: { szShowName: string };
    handleExpCost: { dwTmpId: number; i64Exp: number };

    updateBagWealth: ValueChange;
    masterExpChange: ValueChange | { dwTmpId: number; i64Exp: number };
    masterLevelChange: ValueChange | LevelUp;
    masterRuneChange: ValueChange;
    masterLadderScoreChange: ValueChange;
    masterDailyScoreChange: ValueChange;
    masterWarScoreChange: ValueChange;
    masterDomainChange: ValueChange;
    masterVideoLikeChange: ValueChange;
    masterTurnTableChange: ValueChange;
    playerLevelChange: { oldLv: number; curLv: number };
    vipLevChange: { value: number } | null;

    bagSlotsChange: null;
    propsInitBack: BagRefresh;
    propsAddBack: ItemUpdate;
    propsDeleteBack: ItemGone;
    bagDeleteIcon: ItemGone;
    [ItemNotice.ITEM_GET_FROM_VAULT]: { dwPage: number; i64Id: netData.Id; dwBaseId: number };
    uiInitEquipment: null;
    uiEquipItem: { item: ItemRecord };
    uiTakeOffItem: { item: ItemRecord };
    updateHotbarItemCount: readonly number[];
    showCoolDown: { arr: { dwBaseId: number; dwCD: number; bUsing: boolean }[]; type: number };
    uiBagItemsCD: { i64Id?: netData.Id; dwCD: number }[];
    /** A thing that was picked up at a point of the stage. */
    itemFliesToBag: { icon: string; from: Point };
    /** Name of a sound effect. */
    playSound: string;
    systemMessage: { szChatMsg: string };

    createMaster: null;
    mapCreateCret: { dwTmpId: number };
    removeCret: { dwTmpId: number };
    masterServerGridChange: null;
    uiMapChange: object | null;
    changeTypeMudule: object;
    cretLifeStateChange: { cret: Cret; info: object };
    troopsHealthChange: { cret: Cret };
    avatarRoleBeaten: object;
    skillChantSync: { bStart: boolean; nTime?: number };

    showTargetInfo: { serverInfo: object; cret: Cret };
    targetInfoChange: object | null;
    targetStatusChange: null;
    hideTargetInfoPanel: null;
    closeNpcTalk: null;
    uiPlayerState: object | undefined;
    uiClearPlayerState: object;
    srvOpenTimeUpdaet: object;
    uiAutoHuntingSettingChange: object;
    initSysConfig: object;
  }
}
