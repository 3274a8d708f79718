import { int, type RecordOf, text } from '#src/game/resource/pattern/resource/templates/fields';
import { TplBase, type TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

const fields = {
  guideID: int('组ID'),
  prog: int('步骤'),
  type: int('引导类别'),
  toNextCD: int('自动下一步倒计时'),
  forceGuide: int('是否强制点击'),
  words: text('引导文字'),
  dir: int('对话框方向'),
  uiName: text('面板名'),
  compName: text('引导控件名'),
  selectIndex: int('选中索引'),
  itemID: int('道具id'),
  cellItem: text('list内控件名'),
  offX: int('x偏移'),
  offY: int('y偏移'),
  showSkipT: int('跳过时间'),
  sound: text('音频编号'),
  speakerName: text('引导师名称'),
  speakerPort: text('引导师头像'),
  deleted: int('deleted'),
  /** The step is only for who has this item, or with a minus for who has none. */
  held: int('持有道具'),
  /** With 1 the step is only for who has heroes for free places in the party. */
  needsRoom: int('队伍空位'),
};

export type GuideStep = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yindao_tbl: GuideStep[];
  }
}

/** Decoder of the tutorial: the rows of one number are the steps of one guide. */
export class GuideTpl extends TplBase {
  override getCustome(data: TplRow[]): Record<string, GuideStep[]> {
    const steps = data.map((row) => this.readRecord(row, fields));
    return steps[0] ? { [steps[0].guideID]: steps } : {};
  }
}
