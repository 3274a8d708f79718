import type { PointerInfo } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { kuafujingji2UI } from '#src/gamePlay/ui/ladder/kuafujingji2UI';
import { SysRef } from '../../SysRef';
import { ChatType } from '../chat/ChatType';
import { ManagerBase } from '../ManagerBase';
import { openBeside } from '../Others/openBeside';
import type { ShareRow } from './FightShares';
import type { ReportRow } from './LadderReportBox';
import { othersReport, ownReport } from './reports';

type Fight = netData.pbTiantiRecords;
type Records = Pick<netData.pbUpdateTiantiRecs, 'records' | 'rmbrecords'>;

const { GUILD, WORLD, CS, PRIVATE } = ChatType;

/** The player's fights on the ladder, and the latest ones of the first three. */
export class LadderReportPanel extends ManagerBase<kuafujingji2UI> {
  private records: Records = { records: [], rmbrecords: [] };

  constructor() {
    super(kuafujingji2UI, 'kuafu.json');
  }

  /** With `refresh` the open panel only shows other fights. */
  showMe(records: Records, refresh = false): void {
    this.records = records;
    if (refresh) this.show();
    else this.openMe();
  }

  override initPanel(): void {
    const { tabReport } = this.view;
    this.place({ free: true });
    tabReport.selectedIndex = 0;
    tabReport.on('change', this, this.showTab);
  }

  override afterOpen(): void {
    const { listReport, listDazen } = this.view;
    this.show();
    listReport.scrollTo(0);
    listDazen.scrollTo(0);
  }

  override afterClose(): void {
    this.hideShareBox();
  }

  override mouse_click({ target }: PointerInfo): void {
    const { boxShare } = this.view;
    if (target.name !== 'btnShare' && !target.isIn(boxShare)) this.hideShareBox();
  }

  private show(): void {
    const { listReport, listDazen } = this.view;
    const { records, rmbrecords } = this.records;
    listReport.array = latestFirst(records).map(
      (fight): ReportRow => ({
        fight,
        ...ownReport(fight),
        share: (button) => this.showShareBox(fight, button),
      }),
    );
    listDazen.array = latestFirst(rmbrecords).map(
      (fight): ReportRow => ({ fight, ...othersReport(fight) }),
    );
    this.showTab();
  }

  private showTab(): void {
    const { tabReport, listReport, listDazen, imgNothing } = this.view;
    const isOwn = tabReport.selectedIndex === 0;
    listReport.visible = isOwn;
    listDazen.visible = !isOwn;
    imgNothing.visible = (isOwn ? listReport : listDazen).array?.length === 0;
    this.hideShareBox();
  }

  /** Offers the channels, and everybody with whom the player talks. */
  private showShareBox(info: Fight, button: ScaleButton): void {
    const { boxShare, listShare } = this.view;
    const rows: ShareRow[] = [
      ...[GUILD, WORLD, CS].map((type) => ({ type, info })),
      ...SysRef.chatManager.pmTargets.map((data) => ({ type: PRIVATE, info, data })),
    ];
    listShare.array = rows.map((row) => ({ ...row, choose: () => this.share(row) }));
    listShare.scrollTo(0);
    openBeside(boxShare, button);
  }

  private hideShareBox(): void {
    this.view.boxShare.visible = false;
  }

  private share(row: ShareRow): void {
    SysRef.ladderManager.shares.share(row);
    this.hideShareBox();
  }
}

function latestFirst(fights: readonly Fight[]): Fight[] {
  return [...fights].sort((a, b) => b.thetime - a.thetime);
}
