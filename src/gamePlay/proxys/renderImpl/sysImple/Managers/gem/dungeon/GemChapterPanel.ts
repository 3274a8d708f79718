import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guanfuxuanshang2UI } from '#src/gamePlay/ui/gemDungeon/guanfuxuanshang2UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';

/** The chapters of the gem dungeon. */
export class GemChapterPanel extends ManagerBase<guanfuxuanshang2UI> {
  constructor() {
    super(guanfuxuanshang2UI, 'guanfuxuanshang.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.listChapter.on('change', this, this.choose);
  }

  override afterOpen(): void {
    this.refresh();
  }

  refresh(): void {
    if (!this.isOpen) return;
    const { progress } = SysRef.gemInsManager;
    const chapters = TplTable.getTbl(TplType.GEM_CHAPTER).getTplUnits();
    this.view.listChapter.array = chapters.map((row) => ({
      row,
      open: row.chapter <= progress.furthest,
      got: progress.hasChapterReward(row.chapter),
      canGet: progress.isPerfect(row.chapter),
    }));
  }

  /** Nothing stays selected, so that the same row can be chosen again. */
  private choose(): void {
    const { listChapter } = this.view;
    const chosen = listChapter.array?.[listChapter.selectedIndex];
    listChapter.selectedIndex = -1;
    if (!chosen) return;
    if (!chosen.open) {
      SendMsgTools.message('请通关前置章节');
      return;
    }
    SysRef.gemInsManager.chapter = chosen.row.chapter;
    this.closeMe();
  }
}
