import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import type { CallBodies, CallName } from '#src/game/bry/render/CallBodies';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/AttrType';
import { EventSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/EventSoundRes';
import { PfApi } from '#src/pf/PfApi';
import type { ValueChange } from '../calls';
import { avatarCommand, playSound, renderCommand } from '../commands';
import { attributesOf } from '../logicNotice/attributesOf';
import type { CretAttr } from '../logicNotice/CretAttrCus';
import { CommonVK } from '../materias/CommonVK';
import { CretVK } from '../materias/CretVK';
import type { Data } from '../materias/Data';
import { WealthType } from '../types/WealthType';

/** Where the base values of the role go; the first three before all else. */
const wealthFields: readonly (readonly [type: number, field: keyof CretAttr])[] = [
  [WealthType.LEVEL, 'dwLevel'],
  [WealthType.CUR_EXP, 'i64CurExp'],
  [WealthType.MAX_EXP, 'i64MaxExp'],
  [WealthType.GOLD, 'dwGold'],
  [WealthType.YB, 'dwYB'],
  [WealthType.FRIEND_POINT, 'dwFriendPoint'],
  [WealthType.ORDER_ENERGY, 'dwEnergy'],
  [WealthType.HERO_EXPD_POINT, 'EPVal'],
  [WealthType.JJ_POINTS, 'jjPt'],
  [WealthType.YZ_POINTS, 'yzPt'],
  [WealthType.FELLOW_SPIRIT, 'fSpirit'],
  [WealthType.FUND_CHAP, 'fund2'],
  [WealthType.FUND_WING, 'fund3'],
  [WealthType.FUND_BEAM, 'fund4'],
  [WealthType.EXPERIENCE, 'experience'],
  [WealthType.PREST, 'prest'],
  [WealthType.CARD_SOUL, 'cardSoul'],
  [WealthType.WISH_POINT, 'wishPoint'],
  [WealthType.KR_RANK, 'krRank'],
  [WealthType.TURNTABLE, 'zpPoint'],
];

type ValueCall = {
  [N in CallName]: ValueChange extends CallBodies[N] ? N : never;
}[CallName];

/** The call that the screens get when a value of the type changes. */
const changeCalls: { readonly [type: number]: ValueCall | undefined } = {
  [WealthType.CUR_EXP]: UINotice.MASTER_EXP_CHANGE,
  [WealthType.MAX_EXP]: UINotice.MASTER_EXP_CHANGE,
  [WealthType.LEVEL]: UINotice.MASTER_LEVEL_CHANGE,
  [WealthType.RUNE_SCORE]: UINotice.MASTER_RUNE_CHANGE,
  [WealthType.LADDER_SCORE]: UINotice.MASTER_LADDERSCORE_CHANGE,
  [WealthType.DAILY_SCORE]: UINotice.MASTER_DAILYSCORE_CHANGE,
  [WealthType.WAR_SROCE]: UINotice.MASTER_WARSCORE_CHANGE,
  [WealthType.DOMAIN]: UINotice.MASTER_DOMAIN_CHANGE,
  [WealthType.VIDEO_LIKE]: UINotice.VIDEO_LIKE,
  [WealthType.TURNTABLE]: UINotice.TURNTABLE,
};

/** Keeps the level, the currencies, the attributes and the VIP level of the own role. */
export class ValueHandler {
  private roleReported = false;

  /** The level that the screens know of; 0 before the first one. */
  private level = 0;

  constructor(private readonly data: Data) {}

  handleBaseAttrChange(body: CretAttr): void {
    this.showLife(body);
    const { mainRole, wealth } = this.data;
    mainRole.sv(CretVK.CUR_HP, body.nCurHP);
    mainRole.sv(CretVK.CUR_MP, body.nCurMP);
    for (const [type, field] of wealthFields) wealth.sv(type, body[field] as number);
    this.storeRoleFacts(body);
    renderCommand(UINotice.MASTER_BASE_ATTRI_CHANGE, body);
    if (!this.roleReported) PfApi.getMe().sendRoleInfo();
    this.roleReported = true;
    this.tellMissedLevels(body.dwLevel!);
  }

  handleAbilityChange(body: netData.stCertAbility): void {
    const role = this.data.mainRole;
    const ability = attributesOf(body.Ability);
    const maxHP = ability[AttrType.MAX_HP];
    MyLogicData.Ability = body;
    if (role.maxHP !== maxHP) {
      const life = { dwTmpId: role.tmpID, dwMaxHP: maxHP, dwCurHP: role.curHP };
      avatarCommand(BRYAvatarNotice.AVATAR_CRETHP_CHANGE, life);
    }
    role.sv(CretVK.COMBAT_POWER, body.FightScore);
    role.sv(CretVK.ABILITY, ability);
    role.sv(CretVK.SYS_ATTR_RATE, undefined);
    role.sv(CretVK.MAX_HP, maxHP);
    renderCommand(UINotice.MASTER_ABILITY_CHANGE, { role });
  }

  handleWealthChange(body: netData.stCretValueChange): void {
    const { type, changed, finalValue } = body;
    this.data.wealth.sv(type, finalValue);
    if (type === WealthType.LEVEL) this.changeLevel(finalValue, changed);
    renderCommand(UINotice.UPDATE_WEALTH, body);
    const call = changeCalls[type];
    if (call) renderCommand(call, body);
    if (type === WealthType.LEVEL) playSound(EventSoundRes.LEVEL_UP);
    SendMsgTools.messageWealth(type, changed);
  }

  handleVipLevChange({ dwVipLevel }: netData.stVipLevelYB): void {
    if (this.data.vipTpl?.level === dwVipLevel) return;
    const rows = TplTable.getTbl(TplType.VIP_CONFIG);
    this.data.sv(CommonVK.VIP_TPL, rows.getTplInfo(dwVipLevel));
    this.data.mainRole.feature!.btVipLev = dwVipLevel;
    renderCommand(UINotice.VIP_LEV_CHANGE, { value: dwVipLevel });
  }

  /** After a lost connection the role may have a higher level than before. */
  private tellMissedLevels(finalValue: number): void {
    const changed = finalValue - this.level;
    if (this.level > 0 && changed > 0) {
      this.handleWealthChange({ type: WealthType.LEVEL, changed, finalValue });
    }
    this.level = finalValue;
  }

  private showLife({ nCurHP, nCurMP }: CretAttr): void {
    const { ability, curHP, curMP, maxMP } = this.data.mainRole;
    if (!ability) return;
    const dwMaxHP = ability[AttrType.MAX_HP];
    if (nCurHP !== curHP)
      avatarCommand(BRYAvatarNotice.AVATAR_HP_CHANGE, { dwMaxHP, dwCurHP: nCurHP });
    if (nCurMP !== curMP)
      avatarCommand(BRYAvatarNotice.AVATAR_MP_CHANGE, { dwMaxMP: maxMP, dwCurMP: nCurMP });
  }

  private storeRoleFacts(body: CretAttr): void {
    const data = this.data;
    data.PlatForm = { platform: body.platform, zoneid: body.zoneid };
    data.srvSysSec = body.dwSvrTime;
    data.srvRunMiniSec = body.i64SvrRunT;
    data.CreateRole = body.nRoleCreateT;
    data.OnlyId = body.onlyid;
    data.RenameTime = body.renameTime;
    data.BagSize = body.cardBagSize;
    data.BagBuyTime = body.cardBagBuyTime;
    data.worldLev = body.worldLev;
    data.IsPointGold = body.oamidasisopen;
  }

  private changeLevel(level: number, changed: number): void {
    this.level = level;
    this.data.mainRole.sv(CretVK.LEVEL, level);
    const row = TplTable.getTbl(TplType.EXP).getTplInfo(level);
    if (row) {
      const finalValue = row.lvlUpExp;
      this.data.wealth.sv(WealthType.MAX_EXP, finalValue);
      renderCommand(UINotice.MASTER_EXP_CHANGE, { type: WealthType.MAX_EXP, finalValue });
    }
    renderCommand(UINotice.PLAYER_LEVEL_CHANGE, { oldLv: level - changed, curLv: level });
    PfApi.getMe().sendLevelChange();
  }
}
