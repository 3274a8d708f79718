import { looseEquals, numbered } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { kuafujingji1UI } from '#src/gamePlay/ui/ladder/kuafujingji1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { askLadder } from './askLadder';
import { LadderCmd } from './LadderCmd';
import { NoticeType } from './NoticeType';

type Hero = netData.pbHeroInfo;

/** The hall of heroes: the first three of the ladder, to vote for. */
export class LadderDazenPanel extends ManagerBase<kuafujingji1UI> {
  private heroes: readonly Hero[] = [];

  constructor() {
    super(kuafujingji1UI, 'kuafu.json');
  }

  override initManager(): void {
    this.hear(LadderCmd.RET_VOTE, this.takeVote);
    this.hear(LadderCmd.MSG_TIME, this.showVotes);
  }

  showMe(heroes: readonly Hero[]): void {
    this.heroes = heroes;
    this.openMe();
  }

  override initPanel(): void {
    const { imgTip0, imgTip1, imtTip2 } = this.view;
    this.place({ free: true });
    RDBinder.bindRD(imgTip0, RDType.LADDER_VOTE_1);
    RDBinder.bindRD(imgTip1, RDType.LADDER_VOTE_2);
    RDBinder.bindRD(imtTip2, RDType.LADDER_VOTE_3);
    this.onClick({
      btnWorship0: () => this.vote(0),
      btnWorship1: () => this.vote(1),
      btnWorship2: () => this.vote(2),
    });
  }

  override afterOpen(): void {
    numbered(this.view, 'box').forEach((box, place) => {
      box.dataSource = { title: titleOf(place), hero: this.heroAt(place)?.display ?? undefined };
    });
    this.showVotes();
  }

  private heroAt(place: number): Hero | undefined {
    return this.heroes.find(({ therank }) => therank === place);
  }

  /** Also when the player's votes of the day have changed. */
  private showVotes(): void {
    if (!this.isOpen) return;
    const { view } = this;
    const { canVote } = SysRef.ladderManager.counts;
    const labels = numbered(view, 'labWorship');
    const buttons = numbered(view, 'btnWorship');
    for (const [place, button] of buttons.entries()) {
      const hero = this.heroAt(place);
      labels[place]!.text = String(hero?.votes ?? 0);
      button.disabled = !hero || !canVote;
    }
  }

  private vote(place: number): void {
    const hero = this.heroAt(place)?.display;
    if (hero) askLadder(NoticeType.REQ_VOTE, { parm3: hero.onlyId });
  }

  private takeVote({ thecode, targetonlyid, votetime }: netData.pbTianTiThumbRet): void {
    SendMsgTools.msgByOper(LadderCmd.RET_VOTE, thecode);
    if (thecode !== 0) return;
    // The ladder opens the hall with the same heroes again.
    const hero = this.heroes.find(({ display }) => looseEquals(display?.onlyId, targetonlyid));
    if (hero) hero.votes = votetime;
    this.showVotes();
  }
}

/** Empty where a row is missing. */
function titleOf(place: number): string {
  const row = TplTable.getTbl(TplType.LADDER_TITLE).getTplInfo(place);
  return (row && TplTable.getTbl(TplType.TITLE).getTplInfo(row.id)?.titleRes) ?? '';
}
