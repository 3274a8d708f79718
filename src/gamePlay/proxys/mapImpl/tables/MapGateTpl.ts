import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('ID'),
  mapId: int('SrcMapID'),
  gateX: int('SPointX'),
  gateY: int('SPointY'),
  /** Where it leads. */
  dMapId: int('DstMapID'),
  dGateX: int('DPointX'),
  dGateY: int('DPointY'),
  effID: int('传送门特效ID|PortalID'),
  iconID: int('传送ICON的ID'),
  type: int('特殊传送点'),
  deleted: int('delete'),
};

export type MapGateInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_mapgate_tbl: MapGateInfo;
  }
}

/** Decoder of the gates from map to map. */
export class MapGateTpl extends recordsOf(fields) {}
