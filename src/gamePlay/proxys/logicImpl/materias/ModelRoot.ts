import type { CretAI } from './CretAI';
import type { Data } from './Data';
import type { MapScene } from './MapScene';
import type { Role } from './Role';

/** What the records of the model reach without importing what stands above them. */
export class ModelRoot {
  /** The root that holds all records; set when the logic layer starts. */
  static data: Data;

  /** Entered by the map side; none while no map can be entered. */
  static scene: MapScene | null = null;

  /** Makes the behaviour of the own role and lets it run; entered by the map side. */
  static makeAI: ((role: Role) => CretAI) | null = null;
}
