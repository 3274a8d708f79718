/*
 * Fills the tip of a relic from its row and the player's record: the skill text, the attributes of
 * its present level and the skill's milestones. Each milestone lists all that it gives, not just
 * what is new, and whether the skill has reached it.
 */
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqitipsUI } from '#src/gamePlay/ui/relic/shenqitipsUI';
import { AttrType } from '../attr/AttrType';
import { showRows } from '../tips/showRows';
import { TipsBase } from '../tips/TipsBase';
import { growthRow } from './growthRow';
import { milestones, plainSkillText, type RelicWithRow, teamAttrs } from './skillText';

/** Room below the last line of the skill. */
const margin = 16;

/** Tells what a relic can do. */
export class RelicTips extends TipsBase<RelicWithRow, shenqitipsUI> {
  constructor() {
    super(shenqitipsUI, 'shenqi.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { view, _info: info } = this;
    const { tpl, data } = info;
    const { attrs } = growthRow(TplType.RELIC_UP, tpl.id, data.lev) ?? {};
    view.labName.text = tpl.name;
    view.labLev.text = `${data.lev}级`;
    view.imgIcon.resID = pictureFile(tpl.icon);
    view.htmlDesc.innerHTML = plainSkillText(info);
    // The skill text has to be in place by now, because its contentHeight sets the height: a y of
    // 40 and a content of 60 give 116.
    view.boxSkill.height = view.htmlDesc.y + view.htmlDesc.contentHeight + margin;
    showRows(view.boxBaseAttr, view.listAttr, AttrType.splitAsPair(attrs, '|', '_'));
    view.listSpAttr.array = milestones.map((level) => ({
      text: `技能等级${level}级`,
      attrs: teamAttrs(tpl, level),
      reached: data.skilllev >= level,
    }));
    view.boxRefineEff.visible = false;
  }
}
