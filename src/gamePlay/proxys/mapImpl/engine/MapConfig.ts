import type { Point } from '#engine';
import type { NPCInfo } from '#src/game/resource/pattern/resource/templates/NPCTpl';
import type { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { CellGrid } from './CellGrid';
import { MapGridType } from './MapGridType';
import { findRoute } from './path/findRoute';

/** Bytes before the first cell, and of each cell. */
const headerLength = 12;
const cellLength = 4;

const fileFlags = MapGridType.BLOCKED | MapGridType.MASKED | MapGridType.SAFE;

type NPCPlace = Pick<NPCInfo, 'gridX' | 'gridY'>;

/** The measures of the shown map, and where on it one can walk right now. */
export class MapConfig {
  id = 0;
  width = 1;
  height = 1;

  /** What one walks on. */
  grid = new CellGrid(1, 1, 54, 36);

  /** The pictures of which the map is made. */
  clips = new CellGrid(1, 1, 1, 1);

  /** What the file says of each cell; none before the first map. */
  private flags: Uint8Array | null = null;
  private walkable: boolean[] = [];
  private readonly npcs = new Map<number, NPCPlace>();
  /** Temporary ids of those who stand in the way, by cell. */
  private readonly colliders = new Map<number, Set<number>>();

  get gwidth(): number {
    return this.grid.cellWidth;
  }

  get gheight(): number {
    return this.grid.cellHeight;
  }

  get cols(): number {
    return this.grid.cols;
  }

  get rows(): number {
    return this.grid.rows;
  }

  /** Reads the record of a map. A broken one is refused: the answer is null, and nobody can walk. */
  setDatadata(bytes: Uint8Array): this | null {
    this.dispose();
    if (!this.readHeader(bytes)) {
      Logger.getMe().error(`地图配置数据有误:${this.id}`, this);
      return null;
    }
    const flags = new Uint8Array(this.grid.count);
    for (let cell = 0; cell < flags.length; cell++) {
      flags[cell] = bytes[headerLength + cell * cellLength]! & fileFlags;
    }
    this.flags = flags;
    this.walkable = Array.from(flags, (flag) => (flag & MapGridType.BLOCKED) === 0);
    return this;
  }

  dispose(): void {
    this.flags = null;
    this.walkable = [];
  }

  // ---- cells ----

  canMove(x: number, y: number): boolean {
    return this.grid.holds(x, y) && (this.walkable[this.grid.idOf(x, y)] ?? false);
  }

  /** Whoever stands there is half hidden by the picture. */
  isMasked({ x, y }: Point): boolean {
    return this.hasFlag(x, y, MapGridType.MASKED);
  }

  /** Nobody is in the way of others there. */
  isSafeSpot(x: number, y: number): boolean {
    return this.hasFlag(x, y, MapGridType.SAFE);
  }

  getGridPoint(pixelX: number, pixelY: number): Point {
    return this.grid.at(pixelX, pixelY);
  }

  grid2Pix(x: number, y: number): Point {
    return this.grid.centre(x, y);
  }

  /** The same for a place within a cell. */
  gridToPix(x: number, y: number): Point {
    return this.grid2Pix(Math.floor(x), Math.floor(y));
  }

  /** The pixels of a way from one cell to another, both included; null when there is none. */
  handleRoutine(start: Point | null, target: Point | null): Point[] | null {
    return start && target && this.flags ? findRoute(this, start, target) : null;
  }

  // ---- who stands where ----

  handleCretAdded(tmpID: number): void {
    const cell = this.blockedCell(tmpID);
    if (cell === null) return;
    const there = this.colliders.get(cell) ?? new Set();
    this.colliders.set(cell, there.add(tmpID));
    this.walkable[cell] = false;
  }

  /** Called while the creature still has its old place. */
  handleCretRemove(tmpID: number): void {
    const cell = this.blockedCell(tmpID);
    const there = cell === null ? null : this.colliders.get(cell);
    if (!there) return;
    there.delete(tmpID);
    if (there.size === 0) this.free(cell!);
  }

  /** Takes the NPCs of the entered map. Whoever was in the way before is not any more. */
  changeMapNPCInfos(list: readonly NPCPlace[]): void {
    const left = [...this.npcs.keys(), ...this.colliders.keys()];
    this.npcs.clear();
    this.colliders.clear();
    for (const cell of left) this.free(cell);
    for (const npc of list) {
      const cell = this.grid.idOf(npc.gridX, npc.gridY);
      this.npcs.set(cell, npc);
      this.walkable[cell] = false;
    }
  }

  private readHeader(bytes: Uint8Array): boolean {
    if (bytes.length < headerLength) return false;
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    const [id, width, height, clipWidth, clipHeight] = [0, 2, 4, 6, 8].map((place) =>
      view.getInt16(place, true),
    ) as [number, number, number, number, number];
    const cellWidth = view.getInt8(10);
    const cellHeight = view.getInt8(11);
    this.id = id;
    if (Math.min(width, height, clipWidth, clipHeight, cellWidth, cellHeight) <= 0) return false;
    const grid = new CellGrid(width, height, cellWidth, cellHeight);
    if (bytes.length < headerLength + grid.count * cellLength) return false;
    this.width = width;
    this.height = height;
    this.grid = grid;
    this.clips = new CellGrid(width, height, clipWidth, clipHeight);
    return true;
  }

  private hasFlag(x: number, y: number, flag: number): boolean {
    if (!this.flags || !this.grid.holds(x, y)) return false;
    return (this.flags[this.grid.idOf(x, y)]! & flag) !== 0;
  }

  private free(cell: number): void {
    const blocked = ((this.flags?.[cell] ?? MapGridType.BLOCKED) & MapGridType.BLOCKED) !== 0;
    this.walkable[cell] = !blocked && !this.npcs.has(cell);
  }

  /** The cell on which a creature is in the way; none for one that is in nobody's way. */
  private blockedCell(tmpID: number): number | null {
    const cret = ModelRoot.data.crets[tmpID];
    if (!cret?.location) return null;
    const { wCurX, wCurY } = cret.location;
    return this.collides(cret, wCurX, wCurY) ? this.grid.idOf(wCurX, wCurY) : null;
  }

  private collides(cret: Cret, x: number, y: number): boolean {
    const { map } = ModelRoot.data;
    switch (cret.feature?.btCretType) {
      case CretType.PLAYER:
        return !this.isSafeSpot(x, y) && !ModelRoot.data.isMyRole(cret.tmpID!);
      case CretType.NPC:
        return true;
      case CretType.MONSTER:
      case CretType.PET:
        return !!map?.templateInfo?.collideMon;
      default:
        return false;
    }
  }
}
