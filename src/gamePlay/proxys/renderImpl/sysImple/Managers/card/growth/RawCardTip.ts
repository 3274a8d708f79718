/*
 * Shows a hero from the record given to `open`, without asking whether the player owns it. Power,
 * tier and attributes come from that record.
 */
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { yingxiongshendian3UI } from '#src/gamePlay/ui/card/yingxiongshendian3UI';
import { TipsBase } from '../../tips/TipsBase';
import type { Card } from '../cardBase/Card';
import { heroSkills } from '../cardBase/heroSkills';
import { CardJob } from '../type/CardJob';

/** A hero that could come of a star: its attributes and skills. */
export class RawCardTip extends TipsBase<Card, yingxiongshendian3UI> {
  constructor() {
    super(yingxiongshendian3UI);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { view, _info: card } = this;
    view.labCP.text = StrTools.getShortStr(card.Cp);
    view.labName.text = card.Name;
    view.labType.text = CardJob.getName(card.job);
    view.labGrade.text = `${card.Insqua}阶`;
    // Rounded for display in new objects; the attributes of the hero stay exact.
    view.listAttr.array = card.Attrs.map(({ type, value }) => ({ type, value: Math.round(value) }));
    view.boxCard.dataSource = card;
    // The skills are taken from the template, not from the hero's own state.
    view.listSkill.array = heroSkills(card.Tpl);
  }
}
