import {
  field,
  head,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const yes = (column: string) => field(column, (cell) => !!Number.parseInt(cell, 10));

const fields = {
  id: int('MapID'),
  /** The whole cell; `name` is its part before the first underscore. */
  origName: text('MapName'),
  name: head('MapName'),
  /** Names the record of cells and the folder of pictures. */
  resID: text('MapFileName'),
  type: int('MapType'),
  resMapID: int('ResurPointMapID'),
  resCoordX: int('ResurPointX'),
  resCoordY: int('ResurPointY'),
  serverIndex: int('MapServerIndex'),
  /** Cells "x,y" between semicolons, or "0". */
  huntRoutine: text('路点|Theroadpoint'),
  reqLev: int('等级限制'),
  transType: int('传送类型'),
  transCoordX: int('传送点坐标X'),
  transCoordY: int('传送点坐标Y'),
  reqVIP: int('地图VIP需求'),
  huntLev: text('地图练级等级区间|LevelRange'),
  desc: text('地图概述|Desc'),
  reliveCD: int('原地复活CD时间'),
  spType: int('特殊地图标示'),
  dungeonType: int('副本类型1'),
  canGotoOtherFB: yes('是否可以传入其他副本|Crfb'),
  canReturnTown: yes('回城限制'),
  resAtDiePlace: yes('原地复活'),
  canPopEvent: int('是否活动弹框|Bombbox'),
  actID: int('活动地图类型'),
  transCD: int('BOSS地图传送CD'),
  returnMainTown: int('退出副本回主城'),
  /** Whether monsters and pets are in the way. */
  collideMon: int('怪物是否碰撞|Impact'),
  collideRole: int('人与人是否碰撞'),
  radarRes: text('对应当前地图ID|MinimapID'),
  screening: int('是否提示玩家屏蔽'),
  /** Whether the player moves the role by clicks. */
  canOperMove: int('可手动移动'),
  autoHunt: int('是否自动挂机'),
  enterTipRes: text('BOSS房间提示'),
  mapMusic: text('背景音乐'),
  /** Whether each role of the player hunts for itself. */
  troopsAtkSameAim: int('多角色独立挂机'),
  paragLower: int('转生等级'),
  paragUpper: int('转生等级上限'),
};

export type MapInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_mapinfo_tbl: MapInfo;
  }
}

/** Decoder of the maps. */
export class MapTpl extends recordsOf(fields) {}
