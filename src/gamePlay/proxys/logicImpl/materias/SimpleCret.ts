import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CretTpl } from './CretTpl';
import type { MapLocation } from './CretValues';
import { Record } from './Record';

interface SimpleValues {
  tmpId?: number;
  baseId?: number;
  location?: MapLocation;
  dir?: number;
}

/** A creature of a map that is drawn as an effect alone. */
export class SimpleCret extends Record<SimpleValues> {
  get tmpID(): number | undefined {
    return this.v('tmpId');
  }

  get location(): MapLocation | undefined {
    return this.v('location');
  }

  get dir(): number | undefined {
    return this.v('dir');
  }

  getTplInfo(): CretTpl | null {
    return TplTable.getTbl(TplType.MONSTER).getTplInfo(this.v('baseId') ?? 0);
  }
}
