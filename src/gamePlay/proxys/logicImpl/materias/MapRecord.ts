import type { MapLocation } from './CretValues';

/** One effect that always plays on a map. */
export interface MapEffect {
  type: number;
  tmpId?: number;
  location?: MapLocation;
}

/** The map that the player is on. */
export interface MapRecord {
  dwBaseId?: number;
  dwCurLine?: number;
  btMapType?: number;
  templateInfo?: object | null;
  safeEffects?: MapEffect[];
  effects?: MapEffect[];
}
