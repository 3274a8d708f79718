import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { PK3UI } from '#src/gamePlay/ui/arena/PK3UI';
import { SysRef } from '../../../SysRef';
import { BattleResult } from '../../combat/shared/BattleResult';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';
import { rowWidth } from '../../Others/rowWidth';
import { EventSoundRes } from '../../sound/EventSoundRes';

const mostWidth = 533;

/** What a contest is called, and what its fights are about. */
interface Contest {
  /** A `MapActType`. */
  kind: number;
  name: string;
  stake: string;
}

/** How a challenge has ended. Each contest has its own, which says what has changed for both. */
export abstract class ContestRetPanel<Info> extends ManagerBase<PK3UI> {
  protected info!: Info;
  private readonly result = new BattleResult(this, () => this.view.labRest);

  constructor(private readonly contest: Contest) {
    super(PK3UI, 'pk.json', false);
  }

  showPanel(info: Info): void {
    this.result.open(this.contest.kind, () => {
      this.info = info;
    });
  }

  override initPanel(): void {
    const { view, contest } = this;
    this.place({ free: true });
    view.labTypeName.text = contest.name;
    view.labType.text = view.labRivalType.text = contest.stake;
    this.onClick({
      btnReturnArena: this.goBack,
      btnStatistics: () => this.result.showStatistics(),
      btnExit: this.closeMe,
    });
  }

  override afterClose(): void {
    this.result.leave();
  }

  /** Leads to the contest. */
  protected goBack(): void {
    this.result.goBack();
  }

  protected showOutcome(won: boolean, prizes: netData.stBaseItemInfo[]): void {
    const { imgState, listRwd, imgRwdGet, labNoRwd } = this.view;
    SysRef.soundCtrl?.playEffectSound(won ? EventSoundRes.SUCCESS : EventSoundRes.FAILED);
    const verdict = won ? 'img_chenggong.png' : 'img_shibai.png';
    imgState.skin = ResLoader.getFullResUrl('uiAtlasClip', 'pk', verdict);
    listRwd.width = Math.min(rowWidth(listRwd, prizes.length), mostWidth);
    listRwd.array = ItemTool.srv2Client(prizes, true);
    imgRwdGet.visible = prizes.length > 0;
    labNoRwd.visible = prizes.length === 0;
  }
}
