import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { zhaohuan3UI } from '#src/gamePlay/ui/summon/zhaohuan3UI';
import { ManagerBase } from '../ManagerBase';
import type { SummonProInfo } from './SummonProTpl';
import { SummonType } from './SummonType';

/** The kinds behind the tabs. */
const kinds = [SummonType.BASE, SummonType.FRIENDSHIP, SummonType.ADVANCE, SummonType.INTEGRAL];

const columns = 4;
const rowHeight = 160;

/** What each summon can bring, by stars, and how likely it is. */
export class SummonProPanel extends ManagerBase<zhaohuan3UI> {
  constructor() {
    super(zhaohuan3UI, 'zhaohuan.json');
  }

  override initPanel(): void {
    const { tabSummonPro } = this.view;
    this.place({ free: true });
    tabSummonPro.on('change', this, this.render);
    tabSummonPro.selectedIndex = 0;
  }

  private render(): void {
    const type = kinds[this.view.tabSummonPro.selectedIndex];
    const rows = TplTable.getTbl(TplType.SUMMON_PRO).getTplUnits({ type });
    rows.sort((a, b) => a.order - b.order);
    for (const star of [5, 4, 3, 2, 1] as const) {
      this.showGroup(
        star,
        rows.filter((row) => row.star === star),
      );
    }
    this.view.boxList.layout();
    this.view.pShow.scrollTo(0);
  }

  private showGroup(star: 1 | 2 | 3 | 4 | 5, rows: readonly SummonProInfo[]): void {
    const { view } = this;
    const list = view[`listStar${star}`];
    const box = view[`boxStar${star}`];
    const lines = Math.ceil(rows.length / columns);
    box.visible = rows.length > 0;
    view[`labDesc${star}`].innerHTML = StrTools.formatHTML(
      rows[0]?.desc ?? '',
      textColor.onLacquer,
      24,
    );
    list.height = rowHeight * lines + list.spaceY * Math.max(0, lines - 1);
    list.array = rows.map((tpl) => ({
      dwBaseId: tpl.id,
      dwCount: tpl.count,
      tpl,
      summon: true,
    }));
    box.height = list.y + list.height + 5;
  }
}
