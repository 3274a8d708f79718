import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yuanzheng6UI } from '#src/gamePlay/ui/heroExpd/yuanzheng6UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { CardCmd } from '../card/cmd/CardCmd';
import { AdvFmtType } from '../card/format/AdvFmtType';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { HExpdStageType } from './HExpdStageType';

type Foes = netData.stSyncExpeditionAdversaryData;

const team = AdvFmtType.HERO_EXPEDITION;

/** Who waits on a stage, and who would fight there. */
export class HExpdStagePanel extends ManagerBase<yuanzheng6UI> {
  private foes!: Foes;

  constructor() {
    super(yuanzheng6UI, 'yuanzheng.json');
  }

  override initManager(): void {
    this.onCall(CardCmd.FORMAT_REFRESH, this.showTeam);
  }

  showStageInfo(foes: Foes): void {
    this.foes = foes;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labRule.text = SysRef.heroExpdManager.rule;
    this.onClick({ btnChlg: this.fight, btnFmt: this.chooseTeam });
  }

  override afterOpen(): void {
    const { view, foes } = this;
    const open = SysRef.heroExpdManager.canMove(foes.subId, foes.pos);
    view.labStageName.text = `第${StrTools.num2Char(foes.pos + 1)}关`;
    view.labCP.text = StrTools.getShortStr(foes.scoreVal);
    view.listTargets.array = foes.infos.map(foeOf);
    view.listRwds.array = ItemTool.splitAsItems(this.rewards);
    view.btnChlg.visible = view.btnFmt.visible = open;
    view.labFar.visible = !open;
    this.showTeam();
  }

  /** Elites and bosses leave more; so do all while the event of the expedition runs. */
  private get rewards(): string {
    const { id, subId, pos } = this.foes;
    const row = TplTable.getTbl(TplType.HERO_EXPEDITION).getTplInfo(id);
    const kind = SysRef.heroExpdManager.map?.stageAt(subId, pos)?.nType;
    const event = SysRef.limitLoopExpedition?.getExtraNeedCountByExpedition() ?? 0;
    if (!row) return '';
    if (kind === HExpdStageType.MOB) return event ? row.mobRwdLoop : row.mobRwd;
    return event ? row.eliteRwdLoop : row.eliteRwd;
  }

  private get team(): Card[] {
    return SysRef.advFmtManager.getCardsOfType(team);
  }

  private showTeam(): void {
    if (!this.isOpen) return;
    this.view.listMyFmt.array = this.team;
    this.view.labNobody.visible = this.team.length === 0;
  }

  /** Without a team that one comes first. */
  private fight(): void {
    if (this.team.some(({ ext }) => ext?.hpnow !== 0)) this.move();
    else this.chooseTeam();
  }

  /** Heroes can have come since the server has told of the others. */
  private chooseTeam(): void {
    const { advFmtManager, heroExpdManager } = SysRef;
    const heroes = heroExpdManager.cardVec;
    advFmtManager.setCandi(team, heroes);
    advFmtManager.open4Fmt(team, heroes, () => this.move());
  }

  private move(): void {
    SysRef.heroExpdManager.sendMove2(this.foes.subId, this.foes.pos);
  }
}

function foeOf({ _info, robot, nowHP, maxHP }: Foes['infos'][number]): Card {
  const card = CardTool.genCard(_info!.cardid, _info!.lev);
  if (!robot) card.Data.insqua = _info!.insqua;
  card.ext = { hero: card.Data, hpnow: nowHP, hpMax: maxHP };
  return card;
}
