import type { Data } from './Data';
import type { MapScene } from './MapScene';

/** What the records of the model reach without importing what stands above them. */
export class ModelRoot {
  /** The root that holds all records; set when the logic layer starts. */
  static data: Data;

  /** Entered by the map side; none while no map can be entered. */
  static scene: MapScene | null = null;
}
