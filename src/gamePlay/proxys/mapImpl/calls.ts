import type { Point } from '#engine';

/** What the screens are told when a map has been entered. */
export interface StageSwitch {
  mapName?: string;
  mapId: number;
  mapType?: number;
}

declare module '#src/game/bry/render/CallBodies' {
  /** The calls by which the map side tells the screens where the player walks. */
  interface CallBodies {
    switch_stage: StageSwitch;
    showRoutine: readonly Point[];
    uiShowAutoHunting: { flag: boolean };
    /** 'fromMapClick' when the player has chosen another way. */
    uiClearPathFindingEffect: 'fromMapClick' | null;
  }
}
