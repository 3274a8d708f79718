import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { jinengtips1UI } from '#src/gamePlay/ui/tips/jinengtips1UI';
import type { SkillInfo } from '../combat/tpl/SkillTpl';
import { QualityType } from '../item/QualityType';
import { TipsBase } from './TipsBase';

export interface TippedSkill {
  baseInfo: SkillInfo;
  /** Whether the skill is active already. */
  act?: boolean;
}

const rowHeight = 88;

/** The tip of a skill: what it does, the statuses that it gives, what it takes to raise it. */
export class SkillTips extends TipsBase<TippedSkill, jinengtips1UI> {
  constructor() {
    super(jinengtips1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { imgCtn, labName, labLev, labType, boxDesc, htmlDesc } = this.view;
    const { resID, name, level, typeName, effDesc, quality } = this._info.baseInfo;
    imgCtn.resID = resID;
    labName.text = name;
    labName.color = QualityType.getColor(quality);
    labLev.text = `${level}级`;
    labLev.x = labName.x + labName.textWidth + 10;
    labType.text = typeName;
    htmlDesc.innerHTML = StrTools.formatHTML(effDesc);
    boxDesc.height = htmlDesc.y + htmlDesc.contentHeight + 20;
    this.showBuffs();
    this.showCondition();
  }

  private showBuffs(): void {
    const { boxBuff, listBuff } = this.view;
    const statuses = TplTable.getTbl(TplType.STATUS);
    const gifts = StrTools.splitAsInts(this._info.baseInfo.showBuff).filter(([id]) => id);
    const rows = gifts.flatMap(([id = 0, level = 1]) => statuses.getTplInfo(id)?.[level] ?? []);
    listBuff.array = rows;
    boxBuff.height = rows.length * rowHeight;
    boxBuff.visible = rows.length > 0;
  }

  private showCondition(): void {
    const { boxUp, htmlUp } = this.view;
    const { upDesc, alvieDesc } = this._info.baseInfo;
    const text = this._info.act === false ? alvieDesc : upDesc;
    boxUp.visible = text !== '0';
    htmlUp.innerHTML = StrTools.formatHTML(text);
  }
}
