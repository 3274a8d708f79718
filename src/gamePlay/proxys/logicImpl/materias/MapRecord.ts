import type { MapEffInfo } from '../../mapImpl/tables/MapEffTpl';
import type { MapInfo } from '../../mapImpl/tables/MapTpl';

/** The map that the player is on. */
export interface MapRecord {
  dwBaseId?: number;
  dwCurLine?: number;
  btMapType?: number;
  szMapName?: string;
  templateInfo?: MapInfo | null;
  safeEffects?: MapEffInfo[];
  effects?: MapEffInfo[];
}
