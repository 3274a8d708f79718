/*
 * Holds just the ids, place and direction of a map creature, under the same `CretVK` keys that
 * full creatures use, and finds its row in the monster table through the base id.
 */
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CretTpl } from './CretTpl';
import type { MapLocation } from './CretValues';
import { CretVK } from './CretVK';
import { Record } from './Record';

interface SimpleValues {
  [CretVK.TEMP_ID]?: number;
  [CretVK.BASE_ID]?: number;
  [CretVK.LOCATION]?: MapLocation;
  [CretVK.DIR]?: number;
}

/** A creature of a map that is drawn as an effect alone. */
export class SimpleCret extends Record<SimpleValues> {
  get tmpID(): number | undefined {
    return this.v(CretVK.TEMP_ID);
  }

  get location(): MapLocation | undefined {
    return this.v(CretVK.LOCATION);
  }

  get dir(): number | undefined {
    return this.v(CretVK.DIR);
  }

  getTplInfo(): CretTpl | null {
    // Searched anew at each call; a record without a base id asks for row 0, and callers must be
    // ready for null.
    return TplTable.getTbl(TplType.MONSTER).getTplInfo(this.v(CretVK.BASE_ID) ?? 0);
  }
}
