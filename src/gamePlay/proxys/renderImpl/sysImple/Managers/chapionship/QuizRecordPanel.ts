import { chapionship7UI } from '#src/gamePlay/ui/chapionship/chapionship7UI';
import { ManagerBase } from '../ManagerBase';

/** The player's bets, the latest first. */
export class QuizRecordPanel extends ManagerBase<chapionship7UI> {
  private bets: netData.pbClMyAllBetInfo | null = null;

  constructor() {
    super(chapionship7UI, 'chapionship.json');
  }

  openPanel(bets: netData.pbClMyAllBetInfo): void {
    this.bets = bets;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listRecord, imgNone } = this.view;
    const idOf = ({ fightinfo }: netData.pbClBetTotalSingle) => fightinfo?.fightid ?? 0;
    // Of a fight that the server has forgotten there is nothing to show.
    const placed = (this.bets?.betinfos ?? []).filter(
      (bet) => bet.betinfo?.betnum && bet.fightinfo,
    );
    listRecord.array = placed.toSorted((a, b) => idOf(b) - idOf(a));
    listRecord.scrollTo(0);
    imgNone.visible = placed.length === 0;
  }
}
