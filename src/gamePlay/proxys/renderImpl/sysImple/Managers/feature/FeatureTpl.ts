import {
  int,
  ints,
  type RecordOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';
import { TplBase, type TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

const fields = {
  id: int('索引'),
  /** Picture of the portrait without its extension, "0" for none. */
  head: textOrNone('头像ID'),
  sceneModel: int('场景模型ID'),
  uiModel: int('面板模型ID'),
  /** Group of figures: by stars 0 to 2, 3 for skins. */
  type: int('星级类型'),
  attrs: text('是否增加属性'),
  reqVIP: int('解锁VIP等级'),
  reqFashion: ints('解锁需要时装', '|'),
  /** The hero that unlocks the row, and the star that the hero must have for the figure. */
  reqSign: int('解锁条件'),
  reqStar: int('解锁星级'),
};

type Columns = RecordOf<typeof fields>;

export interface FeatureInfo extends Omit<Columns, 'reqSign' | 'reqStar'> {
  req: [sign: number, star: number];
  /** Every player has it. */
  free: boolean;
  /** Id of the hero at the star, when both are wanted. */
  cardID?: string;
}

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_changeappearance_tbl: FeatureInfo;
  }
}

const skins = 3;

/** Decoder of the looks that players can take: portraits and figures. */
export class FeatureTpl extends TplBase {
  override getCustome(data: TplRow[]): Record<string, FeatureInfo> {
    const records: Record<string, FeatureInfo> = Object.create(null);
    for (const row of data) {
      const record = complete(this.readRecord(row, fields));
      records[record.id] = record;
    }
    return records;
  }
}

function complete({ reqSign, reqStar, ...columns }: Columns): FeatureInfo {
  const { reqVIP, type, reqFashion } = columns;
  const open = type === skins ? reqFashion.length === 0 : !reqSign;
  const cardID = reqSign && reqStar ? `${reqSign}${String(reqStar).padStart(2, '0')}` : undefined;
  return { ...columns, req: [reqSign, reqStar], free: !reqVIP && open, cardID };
}
