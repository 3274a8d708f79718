import type { Point } from '#engine';
import type { UINotice } from '#src/game/bry/render/UINotice';

/** What the screens are told when a map has been entered. */
export interface StageSwitch {
  mapName?: string;
  mapId: number;
  /** None of these are known of the maps of this build. */
  bigMapW?: number;
  bigMapH?: number;
  npcs: readonly object[];
  gates: readonly object[];
  monsters: readonly object[];
  mapType?: number;
}

declare module '#src/game/bry/render/CallBodies' {
  /** The calls by which the map side tells the screens where the player walks. */
  interface CallBodies {
    [UINotice.MAP_SWITCH_STAGE]: StageSwitch;
    [UINotice.UI_SHOW_ROUTINE]: readonly Point[];
    [UINotice.UI_SHOW_AUTO_HUNTING]: { flag: boolean };
    [UINotice.UI_SHOW_PATH_FINDING_EFFECT]: null;
    /** 'fromMapClick' when the player has chosen another way. */
    [UINotice.UI_CLEAR_PATH_FINDING_EFFECT]: 'fromMapClick' | null;
  }
}
