/*
 * Describes the columns of the NPC table and lets the shared row decoder turn each row into one
 * record by its id.
 */
import { field, int, type RecordOf, recordsOf, text, textOrNone } from './fields';

/**
 * A column that the table lacks leaves a plain text field undefined, but gives '' for desContent
 * and dialog. For npcSpeak an empty cell reads as '0'.
 */
const fields = {
  id: int('NpcID'),
  NPCName: text('NpcName'),
  type: int('NpcType'),
  npcType: int('活动类型'),
  title: text('Title'),
  topEffectID: int('头顶特效'),
  desContent: field('NPC描述', (cell = '') => cell),
  isShowInMap: int('小地图是否显示NPC'),
  dialog: field('NpcDialog', (cell = '') => cell),
  mapName: text('MapName'),
  mapId: int('MapID'),
  modelId: text('ModelID'),
  headId: int('HeadID'),
  gridX: int('PointX'),
  gridY: int('PointY'),
  dir: int('Direct'),
  scriptId: int('ScriptID'),
  shopId: int('ShopID'),
  monsterName: text('MonsterName'),
  npcSpeak: textOrNone('NPC说话'),
  npcIcon: int('半身像'),
  gameActionID: int('行为'),
  proxyMonID: int('挂接怪物ID'),
  img: text('头顶称号'),
  scaleModel: int('模型控制'),
  deleted: int('deleted'),
};

export type NPCInfo = RecordOf<typeof fields>;

declare module './TplRecords' {
  interface TplRecords {
    mydb_npcgen_tbl: NPCInfo;
  }
}

/** Decoder of the NPCs. */
export class NPCTpl extends recordsOf(fields) {}
