import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guildwar7UI } from '#src/gamePlay/ui/clan/guildwar7UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { CardTool } from '../../card/cardBase/CardTool';
import { ManagerBase } from '../../ManagerBase';
import { DisTool } from '../../Others/DisTool';
import { ClanBattleCmd } from './ClanBattleCmd';
import type { ClanBattleInfo } from './ClanBattleTpl';
import { MAX_STAR } from './showStars';

type Target = netData.stClanBattleReturnMemberDis;

/** Constants: the challenges of a round, and the opponent's power by difficulties. */
const [challenges, simpleRate, normalRate, hardRate] = [61, 67, 68, 69];

const pursuit = 0;

/** Somebody of the opposing clan, and how hard the player wants it. */
export class CBTargetPanel extends ManagerBase<guildwar7UI> {
  private target!: Target;

  constructor() {
    super(guildwar7UI, 'guildWar.json');
  }

  showTarget(target: Target): void {
    this.target = target;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnChlgSimple: () => this.challenge(1),
      btnChlgNormal: () => this.challenge(2),
      btnChlgHard: () => this.challenge(3),
      btnPursuitChlg: () => this.challenge(pursuit),
    });
  }

  override afterOpen(): void {
    this.render();
  }

  private challenge(battleType: number): void {
    const { tarPosVal } = this.target;
    const who = { onlyId: 0, clanId: 0, myInfo: null };
    this.sendRpcNotice(ClanBattleCmd.REQ_CHLG, { ...who, tarPosVal, battleType });
  }

  private render(): void {
    const { view, target } = this;
    const { robotId, info, starVal, battleVal } = target;
    const row = rowOf(target);
    view.labName.text = robotId ? (row?.robotName ?? '虚位以待') : (info?.simpleinfo?.myname ?? '');
    const power = robotId ? row?.robotCP : info?.formationOnlyIds[0]?.scoreVal;
    view.labCP.text = StrTools.getCurrencyStr(Number(power ?? 0));
    view.listCard.array = robotId
      ? (row?.cardInfo ?? []).map((id) => CardTool.genCard(id, 0))
      : info
        ? DisTool.getFormatInfo(info, 0)
        : [];
    view.labRestT.text = `${battleVal}/${constantOf(challenges)}`;
    view.boxStarChlg.visible = starVal < MAX_STAR;
    view.btnPursuitChlg.visible = starVal >= MAX_STAR;
    view.btnChlgSimple.disabled = starVal >= 3;
    view.btnChlgNormal.disabled = starVal >= 2;
    view.btnChlgHard.disabled = starVal >= 1;
    this.describe(row);
  }

  private describe(row: ClanBattleInfo | undefined): void {
    const { labDescSimple, labDescNormal, labDescHard } = this.view;
    const { simpleContr = 0, normalContr = 0, hardContr = 0 } = row ?? {};
    labDescSimple.innerHTML = difficulty('简单', simpleRate, 1, simpleContr);
    labDescNormal.innerHTML = difficulty('中等', normalRate, 2, normalContr);
    labDescHard.innerHTML = difficulty('困难', hardRate, 3, hardContr);
  }
}

/** The robot's own row, or that of the position in a clan of this level. */
function rowOf({ robotId, tarClanLev, tarPosVal }: Target): ClanBattleInfo | undefined {
  const rows = TplTable.getTbl(TplType.CLAN_BATTLE);
  if (robotId) return rows.getTplInfo(robotId) ?? undefined;
  return rows.getTplUnits({ clanLev: tarClanLev, pos: tarPosVal })[0];
}

function difficulty(name: string, rate: number, stars: number, merit: number): string {
  const power = constantOf(rate) / 100;
  const text = `${name}难度：对手战斗力为${power}%，挑战成功可点亮${stars}颗星及${merit}点功勋`;
  return RTTool.cStr(text, textColor.sentence, 20);
}
