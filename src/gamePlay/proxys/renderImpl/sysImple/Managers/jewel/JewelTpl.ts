import {
  int,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('异宝ID'),
  name: text('异宝名称_su8'),
  /** 0 for every hero, 1 for those of a camp, others for one hero. */
  type: int('异宝类型'),
  desc: text('类型描述_su8'),
  camp: int('阵营绑定'),
  /** Sign of the one hero. */
  card: int('英雄绑定'),
  rank: int('评分'),
  quality: int('异宝品质'),
  backItem: text('分解获得'),
  isBuff: int('是否强化效果'),
  buffDesc: textOrNone('强化效果激活文本_su8'),
};

export type JewelInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yibao_tbl_utf8: JewelInfo;
  }
}

/** Decoder of the jewels that heroes wear. */
export class JewelTpl extends recordsOf(fields) {}
