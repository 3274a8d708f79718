import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { yingxiongshendian3UI } from '#src/gamePlay/ui/yingxiongshendian3UI';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { TippedSkill } from '../../tips/SkillTips';
import { TipsBase } from '../../tips/TipsBase';
import type { Card } from '../cardBase/Card';
import { describe } from '../skill/SkillSlot';
import { CardJob } from '../type/CardJob';

/** A hero that could come of a star: its attributes and skills. */
export class RawCardTip extends TipsBase<Card, yingxiongshendian3UI> {
  constructor() {
    super(yingxiongshendian3UI, 'yingxiongshendian3');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { view, _info: card } = this;
    view.labCP.text = Math.round(card.Cp);
    view.labName.text = card.Name;
    view.labType.text = CardJob.getName(card.job);
    view.labGrade.text = `${card.Insqua}阶`;
    view.listAttr.array = card.Attrs.map(({ type, value }) => ({ type, value: Math.round(value) }));
    view.boxCard.dataSource = card;
    view.listSkill.array = skillsOf(card);
  }
}

/** All but the blow that every hero has, each once. */
function skillsOf({ Tpl, CardID }: Card): TippedSkill[] {
  const pairs = StrTools.splitAsInts(Tpl.skills);
  const levels = new Map(pairs.map(([id = 0, level = 1]) => [id, level]));
  if (levels.size < pairs.length) {
    Logger.getMe().error(`技能重复,机器人id->${CardID}`, 'RawCardTip');
  }
  const sorted = [...levels].sort(([a], [b]) => a - b).slice(1);
  return sorted.flatMap(([id, level]) => {
    const baseInfo = describe(id, level);
    return baseInfo ? [{ baseInfo, act: true }] : [];
  });
}
