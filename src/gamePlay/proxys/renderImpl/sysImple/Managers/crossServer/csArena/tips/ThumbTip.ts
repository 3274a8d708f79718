import { looseEquals, numbered } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { kuafuleitai5UI } from '#src/gamePlay/ui/crossServer/kuafuleitai5UI';
import { SysRef } from '../../../../SysRef';
import { TipsBase } from '../../../tips/TipsBase';
import { askRing } from '../askRing';
import { CSArenaCmd } from '../CSArenaCmd';

type Row = netData.pbLeiTaiRankSingleInfo;

/** The three best of the ring, to give them a thumbs-up for prestige. */
export class ThumbTip extends TipsBase<void, kuafuleitai5UI> {
  private rows: Row[] | null = null;

  constructor() {
    super(kuafuleitai5UI, 'kuafuleitai.json');
  }

  override initManager(): void {
    this.hear(CSArenaCmd.RET_RANKS, this.takeRanks);
    this.hear(CSArenaCmd.RET_THUMB, this.takeThumb);
  }

  /** Somebody may be there to get one; robots get none. */
  get thumb(): boolean {
    return !this.rows || this.rows.slice(0, 3).some(({ sinfo }) => sinfo !== null);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    askRing(CSArenaCmd.TYPE_RANK);
    this.show();
  }

  /** Also when the player's thumbs-ups of the day have changed. */
  show(): void {
    if (!this.view) return;
    for (const [place, box] of numbered(this.view, 'box').entries()) {
      box.dataSource = this.rows?.[place];
    }
  }

  private takeRanks({ infos }: netData.pbLeiTaiQueryRankListRet): void {
    this.rows = infos;
    this.show();
    SysRef.csArenaManager.refreshThumbTip();
  }

  private takeThumb({ thecode, targetonlyid }: netData.pbLeiTaiThumRet): void {
    SendMsgTools.msgByOper(CSArenaCmd.RET_THUMB, thecode);
    if (thecode !== 0) return;
    const isMeant = ({ sinfo }: Row) => looseEquals(sinfo?.onlyId, targetonlyid);
    this.rows = (this.rows ?? []).map((row) =>
      isMeant(row) ? { ...row, thumnum: row.thumnum + 1 } : row,
    );
    this.show();
  }
}
