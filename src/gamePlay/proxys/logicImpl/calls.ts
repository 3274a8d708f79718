import type { Point } from '#engine';
import type { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import type { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import type { UINotice } from '#src/game/bry/render/UINotice';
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
    [BRYMapNotice.MAP_MASTER_CREATED]: null;
    [UINotice.AVATAR_FEATURE_CHANGE]: object;
    [UINotice.MASTER_BASE_ATTRI_CHANGE]: CretAttr;
    [UINotice.MASTER_ABILITY_CHANGE]: { role: Role };
    [UINotice.UPDATE_PALYER_NAME]: { name: string };
    [UINotice.MASTER_NAME_CHANGE]: { szShowName: string };
    handleExpCost: { dwTmpId: number; i64Exp: number };

    [UINotice.UPDATE_WEALTH]: ValueChange;
    [UINotice.MASTER_EXP_CHANGE]: ValueChange | { dwTmpId: number; i64Exp: number };
    [UINotice.MASTER_LEVEL_CHANGE]: ValueChange | LevelUp;
    [UINotice.MASTER_RUNE_CHANGE]: ValueChange;
    [UINotice.MASTER_LADDERSCORE_CHANGE]: ValueChange;
    [UINotice.MASTER_DAILYSCORE_CHANGE]: ValueChange;
    [UINotice.MASTER_WARSCORE_CHANGE]: ValueChange;
    [UINotice.MASTER_DOMAIN_CHANGE]: ValueChange;
    [UINotice.VIDEO_LIKE]: ValueChange;
    [UINotice.TURNTABLE]: ValueChange;
    [UINotice.PLAYER_LEVEL_CHANGE]: { oldLv: number; curLv: number };
    [UINotice.VIP_LEV_CHANGE]: { value: number } | null;

    [UINotice.BAG_SLOTS_CHANGE]: null;
    [UINotice.PROPS_INIT_BACK]: BagRefresh;
    [UINotice.PROPS_ADD_BACK]: ItemUpdate;
    [UINotice.PROPS_DELETE_BACK]: ItemGone;
    [UINotice.BAG_DELETE_ICON]: ItemGone;
    [ItemNotice.ITEM_GET_FROM_VAULT]: { dwPage: number; i64Id: netData.Id; dwBaseId: number };
    [UINotice.UI_INIT_EQUIPMENT]: null;
    [UINotice.UI_EQUIP_ITEM]: { item: ItemRecord };
    [UINotice.UI_TAKE_OFF_ITEM]: { item: ItemRecord };
    [UINotice.UPDATE_HOTBAR_ITEM_COUNT]: readonly number[];
    [UINotice.SHOW_COOL_DOWN]: {
      arr: { dwBaseId: number; dwCD: number; bUsing: boolean }[];
      type: number;
    };
    [UINotice.UI_BAG_ITEMS_CD]: { i64Id?: netData.Id; dwCD: number }[];
    /** A thing that was picked up at a point of the stage. */
    itemFliesToBag: { icon: string; from: Point };
    /** Name of a sound effect. */
    playSound: string;
    [UINotice.SYSTEM_MESSAGE]: { szChatMsg: string };

    [BRYMapNotice.MAP_CREAT_MASTER]: null;
    [BRYMapNotice.MAP_CREATE_CRET]: { dwTmpId: number };
    [BRYMapNotice.REMOVE_CRET]: { dwTmpId: number };
    [UINotice.MASTER_SERVER_GRID_CHANGE]: null;
    [UINotice.MAP_CHANGE]: object | null;
    [BRYAvatarNotice.AVATAR_CHANGETYPE_MUDULE]: object;
    [UINotice.CRET_LIFE_STATE_CHANGE]: { cret: Cret; info: object };
    [UINotice.TROOPS_HEALTH_CHANGE]: { cret: Cret };
    [BRYAvatarNotice.AVATAR_ROLE_BEATEN]: object;
    [UINotice.SKILL_CHANT_SYNC]: { bStart: boolean; nTime?: number };

    [UINotice.SHOW_TARGET_INFO]: { serverInfo: object; cret: Cret };
    [UINotice.TARGET_INFO_CHANGE]: object | null;
    [UINotice.UI_TARGET_STATUS_CHANGE]: null;
    [UINotice.HIDE_TARGET_INFO_PANEL]: null;
    [UINotice.CLOSE_NPC_TALK]: null;
    [UINotice.UI_PLAYER_STATE]: object | undefined;
    [UINotice.UI_CLEAR_PLAYER_STATE]: object;
    [UINotice.SRV_OPEN_TIME_UPDATE]: object;
    [UINotice.UI_AUTO_HUNTING_SETTING_CHANGE]: object;
    [UINotice.INIT_SYS_CONFIG]: object;
  }
}
