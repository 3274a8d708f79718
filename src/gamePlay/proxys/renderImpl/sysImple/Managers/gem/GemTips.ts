import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { fuwentipsUI } from '#src/gamePlay/ui/kit/fuwentipsUI';
import { itemOfEntry } from '../item/itemOfEntry';
import { showTipHead } from '../tips/showTipHead';
import { TipsBase } from '../tips/TipsBase';
import type { GemAttrInfo } from './GemAttrTpl';
import { GemOperPanel } from './GemOperPanel';
import { GemOperType } from './GemOperType';
import { type Gem, skillsOf } from './shared/Gem';

/** The tip of a gem: of one in the player's bag, which can be worked on, or of any by its item. */
export class GemTips extends TipsBase<Gem | ItemRecord, fuwentipsUI> {
  constructor() {
    super(fuwentipsUI, '', false);
  }

  override initPanel(): void {
    const { labCPName, labAttrTitle, labSkillType, btnMelt, btnAct, btnSkill, btnRoll, boxAct } =
      this.view;
    this.place({ free: true });
    labCPName.text = '评分: ';
    labAttrTitle.text = '宝石属性';
    labSkillType.text = '宝石技能';
    btnMelt.label = '分 解';
    btnAct.skin = 'ui/baseUI/sbtn_blue.png';
    btnSkill.visible = false;
    btnRoll.visible = false;
    boxAct.height = 115;
    this.onClick({
      btnAct: () => this.work(this.row.isRefine ? GemOperType.RECAST : GemOperType.REFINE),
      btnMelt: () => this.work(GemOperType.MELT),
    });
  }

  override renderInfo(): void {
    const { row, view } = this;
    const skills = skillsOf(row);
    showTipHead(view, itemOfEntry(this._info));
    view.labType.text = row.typeName;
    view.labCP.text = row.score;
    view.boxAttr.visible = row.attr.length > 0;
    view.listAttr.array = row.attr;
    view.boxSkill.visible = skills.length > 0;
    view.listSkill.array = skills;
    view.btnAct.label = row.isRefine ? '重 铸' : '神 炼';
    view.boxAct.visible = this.gem !== null;
  }

  private get gem(): Gem | null {
    return 'tpl' in this._info ? this._info : null;
  }

  private get row(): GemAttrInfo {
    return rowOf(this._info)!;
  }

  private work(mode: number): void {
    GemOperPanel.getMe().openByIndex(mode, this.gem!);
    this.closeMe();
  }
}

/** The row that a gem of the bag brings, or else the one with the number of the item. */
export function rowOf(gem: Gem | ItemRecord): GemAttrInfo | null {
  return 'tpl' in gem ? gem.tpl : TplTable.getTbl(TplType.GEM_ATTR).getTplInfo(gem.dwBaseId);
}
