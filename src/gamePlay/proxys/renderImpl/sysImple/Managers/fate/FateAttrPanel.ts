import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { yunshitips2UI } from '#src/gamePlay/ui/fate/yunshitips2UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { sumOf } from '../Rune/shared/Rune';
import { TipsBase } from '../tips/TipsBase';
import type { FateInfo } from './FateTpl';
import { powerOf } from './shared/Fortune';

/** What all fortunes of a hero give together. */
export class FateAttrPanel extends TipsBase<readonly FateInfo[], yunshitips2UI> {
  constructor() {
    super(yunshitips2UI, 'zhanbu.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { boxCP, boxAttr, listAttr, boxSkill, htmlSkill, boxNothing } = this.view;
    const rows = this._info;
    const blessings = rows.filter(({ showAttr, desc }) => showAttr === 1 && desc !== '0');
    boxCP.cp = powerOf(rows);
    listAttr.array = sumOf(rows.flatMap(({ attrs }) => attrs)).sort((a, b) => a.type - b.type);
    htmlSkill.innerHTML = blessings
      .map(({ desc }) => StrTools.formatHTML(desc, textColor.onPaper))
      .join('<br/>');
    boxAttr.visible = rows.length > 0;
    boxNothing.visible = rows.length === 0;
    boxSkill.visible = blessings.length > 0;
  }
}
