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
  private _points: Uint8Array | null = null;
  /** Whether one can walk on each cell right now. */
  private _moveAttrs: boolean[] = [];
  private readonly _npcInMap = new Map<number, NPCPlace>();
  /** The cells on which NPCs stand, and those around them. */
  private readonly _maskPlayerIndices = new Set<number>();
  /** Temporary ids of those who stand in the way, by cell. */
  private readonly _collideCrets = new Map<number, Set<number>>();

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

  get gcount(): number {
    return this.grid.count;
  }

  get twidth(): number {
    return this.clips.cellWidth;
  }

  get theight(): number {
    return this.clips.cellHeight;
  }

  get tcols(): number {
    return this.clips.cols;
  }

  get trows(): number {
    return this.clips.rows;
  }

  get tcount(): number {
    return this.clips.count;
  }

  set data(bytes: Uint8Array) {
    this.setDatadata(bytes);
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
    this._points = flags;
    this._moveAttrs = Array.from(flags, (flag) => (flag & MapGridType.BLOCKED) === 0);
    return this;
  }

  dispose(): void {
    this._points = null;
    this._moveAttrs = [];
  }

  // ---- cells ----

  canMove(x: number, y: number): boolean {
    return this.grid.holds(x, y) && (this._moveAttrs[this.grid.idOf(x, y)] ?? false);
  }

  /** Whoever stands there is half hidden by the picture. */
  isMasked({ x, y }: Point): boolean {
    return this.hasFlag(x, y, MapGridType.MASKED);
  }

  /** Nobody is in the way of others there. */
  isSafeSpot(x: number, y: number): boolean {
    return this.hasFlag(x, y, MapGridType.SAFE);
  }

  isSafeIndex(cell: number): boolean {
    const { x, y } = this.grid.cellOf(cell);
    return this.isSafeSpot(x, y);
  }

  /** Whether players who stand there would hide an NPC. */
  maskPlayer(x: number, y: number): boolean {
    return this.isSafeSpot(x, y) && this._maskPlayerIndices.has(this.grid.idOf(x, y));
  }

  getGridPoint(pixelX: number, pixelY: number): Point {
    return this.grid.at(pixelX, pixelY);
  }

  getGridId(pixelX: number, pixelY: number): number {
    const { x, y } = this.getGridPoint(pixelX, pixelY);
    return this.getGridIdByPoint(x, y);
  }

  getGridIdByPoint(x: number, y: number): number {
    return this.grid.idOf(x, y);
  }

  getGridPointById(cell: number): Point {
    return this.grid.cellOf(cell);
  }

  grid2Pix(x: number, y: number): Point {
    return this.grid.centre(x, y);
  }

  /** The same for a place within a cell. */
  gridToPix(x: number, y: number): Point {
    return this.grid2Pix(Math.floor(x), Math.floor(y));
  }

  /** The first walkable cell that has no walkable one beside it is an error of whoever drew the map. */
  checkIsolatedCoord(): void {
    for (let cell = 0; cell < this.gcount; cell++) {
      const { x, y } = this.getGridPointById(cell);
      const beside = [this.canMove(x - 1, y), this.canMove(x + 1, y)];
      beside.push(this.canMove(x, y - 1), this.canMove(x, y + 1));
      if (!this.canMove(x, y) || beside.includes(true)) continue;
      throw new Error(`有被不可行走点夹起来的可行走点，坐标x=${x}y=${y}`);
    }
  }

  /** The pixels of a way from one cell to another, both included; null when there is none. */
  handleRoutine(start: Point | null, target: Point | null): Point[] | null {
    return start && target && this._points ? this.handleRoutineC(start, target) : null;
  }

  handleRoutineC(start: Point, target: Point): Point[] | null {
    return findRoute(this, start, target);
  }

  // ---- the pictures ----

  getClipPoint(pixelX: number, pixelY: number): Point {
    return this.clips.at(pixelX, pixelY);
  }

  getClipId(pixelX: number, pixelY: number): number {
    const { x, y } = this.getClipPoint(pixelX, pixelY);
    return this.getClipIdByPoint(x, y);
  }

  getClipIdByPoint(x: number, y: number): number {
    return this.clips.idOf(x, y);
  }

  getClipPointById(clip: number): Point {
    return this.clips.cellOf(clip);
  }

  // ---- who stands where ----

  handleCretAdded(tmpID: number): void {
    const cell = this.blockedCell(tmpID);
    if (cell !== null) this.addCollideCret(cell, tmpID);
  }

  /** Called while the creature still has its old place. */
  handleCretRemove(tmpID: number): void {
    const cell = this.blockedCell(tmpID);
    if (cell !== null) this.removeCollideCret(cell, tmpID);
  }

  /** Takes the NPCs of the entered map. Whoever was in the way before is not any more. */
  changeMapNPCInfos(list: readonly NPCPlace[]): void {
    const left = [...this._npcInMap.keys(), ...this._collideCrets.keys()];
    this._npcInMap.clear();
    this._maskPlayerIndices.clear();
    this._collideCrets.clear();
    for (const cell of left) this.free(cell);
    for (const npc of list) this.addNPC(npc);
  }

  private addNPC(npc: NPCPlace): void {
    const { gridX, gridY } = npc;
    const cell = this.grid.idOf(gridX, gridY);
    this._npcInMap.set(cell, npc);
    this._moveAttrs[cell] = false;
    for (let x = gridX - 1; x <= gridX + 1; x++) {
      for (let y = gridY - 1; y <= gridY + 1; y++) {
        if (this.grid.holds(x, y)) this._maskPlayerIndices.add(this.grid.idOf(x, y));
      }
    }
  }

  private addCollideCret(cell: number, tmpID: number): void {
    const there = this._collideCrets.get(cell) ?? new Set();
    this._collideCrets.set(cell, there.add(tmpID));
    this._moveAttrs[cell] = false;
  }

  private removeCollideCret(cell: number, tmpID: number): void {
    const there = this._collideCrets.get(cell);
    there?.delete(tmpID);
    if (there?.size === 0) this.free(cell);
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
    if (!this._points || !this.grid.holds(x, y)) return false;
    return (this._points[this.grid.idOf(x, y)]! & flag) !== 0;
  }

  private free(cell: number): void {
    const blocked = ((this._points?.[cell] ?? MapGridType.BLOCKED) & MapGridType.BLOCKED) !== 0;
    this._moveAttrs[cell] = !blocked && !this._npcInMap.has(cell);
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
