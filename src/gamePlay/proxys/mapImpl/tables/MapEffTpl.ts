import {
  int,
  listsOf,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('地图编号'),
  effectId: int('特效编号'),
  x: int('PointX'),
  y: int('PointY'),
  /** A `MapEffType`. */
  type: int('type'),
  level: int('level'),
  /** 0 below the roles, 1 among them, 2 above. */
  hidePlayer: int('HidePlayer'),
  desc: int('描述'),
  dir: int('faceto'),
  motion: text('动作'),
  deleted: int('deleted'),
};

/** An effect that always plays on its map; it gets its number when the map is entered. */
export type MapEffInfo = RecordOf<typeof fields> & { tmpId?: number };

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_MapEffect_tbl: MapEffInfo[];
  }
}

/** Decoder of the effects on maps: the list of each map. */
export class MapEffTpl extends listsOf(fields) {}
