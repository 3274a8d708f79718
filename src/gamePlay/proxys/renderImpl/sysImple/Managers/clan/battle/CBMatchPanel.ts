import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guildwar6UI } from '#src/gamePlay/ui/clan/guildwar6UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { MyClanData } from '../MyClanData';
import { CBInfoType } from './CBInfoType';
import type { WarMember } from './CBMemCell';
import { CBTargetPanel } from './CBTargetPanel';
import { ClanBattleCmd } from './ClanBattleCmd';
import { OnlineActType } from './OnlineActType';

type Battlefield = netData.stReturnQueryEnterBattle;

/** Constant: the status that is the clan's buff. */
const buffStatus = 65;

const [ownTab, foeTab] = [0, 1];

/** Why there is no battlefield, from the second reason on; the first is a row of a table. */
const reasons = [
  '本次轮空',
  '本日加入公会的玩家不能参加',
  '本次挑战已结束',
  '现在不是可挑战时间',
  '您的公会没有资格参赛',
];

/** The battlefield of a round: both clans with those who stand for them. */
export class CBMatchPanel extends ManagerBase<guildwar6UI> {
  private info: Battlefield | null = null;

  constructor() {
    super(guildwar6UI, 'guildWar.json');
  }

  override initManager(): void {
    this.hear(ClanBattleCmd.RET_BATTLE_INFO, this.takeBattlefield);
    this.hear(ClanBattleCmd.RET_FOE_PLAYER_INFO, (target) =>
      CBTargetPanel.getMe().showTarget(target),
    );
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    view.boxBattleInfo.visible = false;
    view.tabTargetType.selectedIndex = ownTab;
    view.tabTargetType.on('change', this, this.typeChange);
    view.listMember.selectEnable = true;
    view.listMember.on('change', this, this.memSelected);
  }

  override afterOpen(): void {
    SysRef.clanBattleManager.reqUIInfo(CBInfoType.BATTLE);
  }

  private takeBattlefield(info: Battlefield): void {
    const { view } = this;
    const reason = reasonOf(info.cantType);
    if (!view || reason === null) return;
    view.boxBattleInfo.visible = reason === '';
    view.labInvalidDesc.text = reason;
    if (reason !== '') return;
    this.info = info;
    view.labBuffDesc.innerHTML = StrTools.formatHTML(buffText(info.buffLev));
    view.labMyClanName.text = MyClanData.ClanName;
    view.labFoeClanName.text = SysRef.clanBattleManager.sumInfo?.szDstClanName ?? '';
    view.labMyStar.text = `${info.myClanstarVal}星`;
    view.labFoeStar.text = `${info.tarClanstarVal}星`;
    this.typeChange();
  }

  typeChange(): void {
    const { tabTargetType, listMember } = this.view;
    const showsFoes = tabTargetType.selectedIndex === foeTab;
    const members = (showsFoes ? this.info?.tarInfos : this.info?.myInfos) ?? [];
    listMember.array = members.map(memberOf);
    listMember.scrollTo(0);
  }

  /** Only opponents can be challenged. */
  memSelected(): void {
    const { tabTargetType, listMember } = this.view;
    const { selectedIndex } = listMember;
    if (selectedIndex < 0) return;
    listMember.selectedIndex = -1;
    if (tabTargetType.selectedIndex !== foeTab) return;
    SysRef.clanBattleManager.reqUIInfo(CBInfoType.FOE_PLAYER, selectedIndex + 1);
  }
}

/** Empty while there is a battlefield, null for what nobody knows. */
function reasonOf(cantType: number): string | null {
  if (cantType === 0) return '';
  if (cantType > 1) return reasons[cantType - 2] ?? null;
  const activity = TplTable.getTbl(TplType.ONLINE_ACT).getTplInfo(OnlineActType.CLAN_BATTLE);
  return activity?.timeDesc || '公会战尚未开放';
}

function buffText(level: number): string {
  const levels = TplTable.getTbl(TplType.STATUS).getTplInfo(constantOf(buffStatus));
  return levels?.[level]?.desc ?? '';
}

/** Name and power of a robot stand in the table. */
function memberOf(member: netData.stClanBattleMemberInfo, index: number): WarMember {
  if (member.robotId === 0) return { ...member, index };
  const robot = TplTable.getTbl(TplType.CLAN_BATTLE).getTplInfo(member.robotId);
  const [szName, scoreVal] = [robot?.robotName ?? '虚位以待', robot?.robotCP ?? 0];
  return { ...member, index, szName, scoreVal };
}
