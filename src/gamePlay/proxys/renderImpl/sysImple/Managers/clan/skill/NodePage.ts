import { numbered } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import type { guildskillUI } from '#src/gamePlay/ui/clan/guildskillUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { AttrType } from '../../attr/AttrType';
import { type ClanSkills, SkillLine } from './ClanSkills';
import { SkillResetTip } from './SkillResetTip';
import { hasMore, pricesOf, showCost } from './showCost';
import { type SkillTier, skillTier } from './skillTier';

/** Constant: the price of a job's first reset. */
const firstReset = 216;

const growth = '20000502';
const [title, progress] = [HTMLColor.WORD_RICE, textColor.jade];

/** The nodes of a job: they are lit one after another, in tiers of six. */
export class NodePage {
  constructor(
    private readonly view: guildskillUI,
    private readonly skills: ClanSkills,
  ) {}

  private get boxes() {
    return numbered(this.view, 'box');
  }

  show(job: number): void {
    const { view, skills } = this;
    const order = skills.orderOf(job);
    const next = skills.node(job, 1);
    view.btnReset1.visible = order > 0;
    this.describe((next ?? skills.node(job))?.desc ?? '', order === 0);
    this.showTier(skillTier(order, next !== undefined), skills.iconsOf(job));
    const now = skills.attrsOf(job);
    view.listAttr.array = now;
    view.boxNext.visible = next !== undefined;
    view.imgFull.visible = next === undefined;
    view.btnUP.visible = next !== undefined;
    if (!next) return;
    view.listAttr2.array = AttrType.subAttr(next.attrs, now).filter(({ value }) => value !== 0);
    const prices = pricesOf(next.cost1);
    showCost(prices[0], view.labCost1);
    showCost(prices[1], view.labCost2);
    const affordable = prices.every(hasMore);
    view.btnUP.label = affordable ? '点 亮' : '消耗不足';
    view.btnUP.disabled = !affordable;
  }

  /** The text before the bracket is the name. */
  private describe(text: string, nothingLit: boolean): void {
    const [, name = text, rest = ''] = /^(.*?)([(（].*)$/.exec(text) ?? [];
    this.view.htmlDesc.innerHTML =
      RTTool.cStr(name, title) + RTTool.cStr(nothingLit ? ' ( 0/10 ) ' : rest, progress);
  }

  private showTier({ tier, lit, next }: SkillTier, icons: readonly string[]): void {
    const { boxes } = this;
    for (const [index, box] of boxes.entries()) {
      box.dataSource = { icon: icons[index] ?? '', text: `${tier}级`, lit: index < lit };
    }
    const { imgSelect } = this.view;
    const chosen = boxes[next];
    imgSelect.visible = chosen !== undefined;
    if (chosen) imgSelect.pos(chosen.x + 15, chosen.y);
  }

  reset(job: number): void {
    const tpl = this.skills.node(job);
    if (!tpl) return;
    const reset = this.skills.wasReset(SkillLine.NODES, job) ? 0 : constantOf(firstReset);
    SkillResetTip.getMe().open({ tpl, reset });
  }

  /** `place` is the node that was lit. */
  celebrate(place: number): void {
    const { boxes } = this;
    ResGetTools.playSkEffect(boxes.at((place % boxes.length) - 1)!, growth);
  }
}
