import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CellInfo } from './DomainInfoTpl';

/** A cell of the map, and who holds it; null when it is free. */
export interface MapPlace {
  row: CellInfo;
  holder: netData.pbTerritoryCellSimpleInfo | null;
}

/** The same with all that is known of its holder. */
export interface Target {
  row: CellInfo;
  held: netData.pbTerritoryCellDetail | null;
}

/** Undefined for a cell that the tables do not know. */
export function cellRow(area: number, place: number): CellInfo | undefined {
  return TplTable.getTbl(TplType.DOMAIN_INFO).getTplUnits({ type: area, pos: place })[0];
}

/** The cells of an area by their places, with those who hold them. */
export function placesOf({ areatype, infos }: netData.pbTerritoryUIList): Map<number, MapPlace> {
  const rows = TplTable.getTbl(TplType.DOMAIN_INFO).getTplUnits({ type: areatype });
  const holders = new Map(infos.map((info) => [info.cellindex, info]));
  return new Map(rows.map((row) => [row.pos, { row, holder: holders.get(row.pos) ?? null }]));
}

/** Whether the map still shows the cell as it is. */
export function isUpToDate({ holder }: MapPlace, held: Target['held']): boolean {
  if (!holder) return true;
  if (!held) return false;
  const found = held.formulaitems.map(({ itemid }) => itemid);
  return (
    holder.playername === held.playername &&
    holder.headid === held.headid &&
    holder.snatchstarttime === held.snatchstarttime &&
    found.join() === holder.itemids.join()
  );
}
