import { numbered } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { chaofanduanwei2UI } from '#src/gamePlay/ui/kingsRoad/chaofanduanwei2UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { KingsRoadCmd } from './KingsRoadCmd';
import { KROperType } from './KROperType';
import { ShownSeason } from './ShownSeason';

/** The row of the global constants that has the titles of the places. */
const titlesRow = 315;

/** The six best players of a season. */
export class KRTopPlayerPanel extends ManagerBase<chaofanduanwei2UI> {
  private season!: ShownSeason;

  constructor() {
    super(chaofanduanwei2UI, 'chaofanduanwei.json');
  }

  override initManager(): void {
    this.hear(KingsRoadCmd.INFO_TOP_PLAYER, this.show);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.season = new ShownSeason(this.view, SysRef.krManager.curSeason - 1, () => this.ask());
  }

  override afterOpen(): void {
    this.season.show();
    this.ask();
  }

  /** Their ids, the first place first. */
  private get topTitles(): number[] {
    const { desc = '' } = TplTable.getTbl(TplType.GAME_PLAY).getTplInfo(titlesRow) ?? {};
    return desc.split('|').map(Number);
  }

  private ask(): void {
    SysRef.krManager.sendOper(KROperType.TOP_PLAYER, this.season.number);
  }

  private show({ infos }: netData.stReturnDuanweiTopRank): void {
    if (!this.view) return;
    const { topTitles } = this;
    for (const [place, box] of numbered(this.view, 'boxTop').entries()) {
      const info = infos[place];
      box.dataSource = info && { ...info, title: topTitles[place] ?? 0 };
    }
  }
}
