import { clock } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UINotice } from '#src/game/bry/render/UINotice';
import { EventSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/EventSoundRes';
import { PfApi } from '#src/pf/PfApi';
import { Constant } from '../Constant';
import type { LevelUp } from '../calls';
import { avatarCommand, playSound, renderCommand } from '../commands';
import { CommonVK } from '../materias/CommonVK';
import type { Cret } from '../materias/Cret';
import { CretVK } from '../materias/CretVK';
import type { Data } from '../materias/Data';
import type { StatusRecord } from '../materias/StatusRecord';
import { BalanceType } from '../types/BalanceType';
import { WealthType } from '../types/WealthType';

interface Names {
  dwTmpId: number;
  szShowName: string;
  szGuildName: string;
  szTitle: string;
}

interface Health {
  dwtmpid: number;
  nNowHP: number;
  nMaxHp: number;
  nNowMp: number;
  nMaxMp: number;
  neigongvalue: number;
  neigongmax: number;
  mpdec: number;
  balancetype: number;
}

interface TargetInfo {
  dwTargetTmpId: number;
  szTargetName: string;
  dwLevel: number;
  dwClass: number;
}

/**
 * Keeps names, levels, life and statuses of the creatures on a map. Idle: it is for messages that no server
 * sends to this client.
 */
export class CretHandler {
  constructor(private readonly data: Data) {}

  handleLevelUp(body: netData.stCretLevelUp & { oldLev?: number }): void {
    const { dwTempID, dwLevel } = body;
    const cret = this.data.findCret(dwTempID);
    if (cret === this.data.mainRole) this.raiseRole(body);
    else cret?.sv(CretVK.LEVEL, dwLevel);
    if (cret) playSound(EventSoundRes.LEVEL_UP);
    if (this.data.isMyTarget(dwTempID)) renderCommand(UINotice.TARGET_INFO_CHANGE, { dwLevel });
    avatarCommand(BRYAvatarNotice.AVATAR_PLAYER_LEVUP, { id: dwTempID });
  }

  handleNameBack({ dwTmpId, szShowName, szGuildName, szTitle }: Names): void {
    const cret = this.data.findCret(dwTmpId);
    cret?.sv(CretVK.NAME, szShowName);
    if (cret === this.data.mainRole) renderCommand(UINotice.MASTER_NAME_CHANGE, { szShowName });
    const names = { szName: szShowName, szGuildName, szTitle };
    avatarCommand(BRYAvatarNotice.AVATAR_NAME_CHANGE, { dwTmpId, ...names });
  }

  handleHealthChange(body: Health): void {
    const cret = this.data.findCret(body.dwtmpid);
    if (!cret) return;
    const dwTmpId = body.dwtmpid;
    const change = body.nNowHP - (cret.curHP ?? 0);
    const life = { dwTmpId, dwCurHP: body.nNowHP, dwMaxHP: body.nMaxHp };
    Object.assign(cret.data, {
      curHP: body.nNowHP,
      maxHP: body.nMaxHp,
      curMP: body.nNowMp,
      maxMP: body.nMaxMp,
      curShield: body.neigongvalue,
      maxShield: body.neigongmax,
    });
    if (cret === this.data.mainRole) renderCommand(UINotice.TROOPS_HEALTH_CHANGE, { cret });
    if (this.isOperTarget(dwTmpId)) renderCommand(UINotice.TARGET_INFO_CHANGE);
    const balanceType = change > 0 ? BalanceType.HEAL : body.balancetype;
    avatarCommand(BRYAvatarNotice.AVATAR_CRETHP_CHANGE, {
      ...life,
      balanceType,
      pzHP: change,
      bFlyWordOnly: false,
    });
    const magic = { dwTmpId, dwCurMP: body.nNowMp, dwMaxMP: body.nMaxMp };
    avatarCommand(BRYAvatarNotice.AVATAR_CRETMP_CHANGE, magic);
    avatarCommand(BRYAvatarNotice.AVATAR_SHIELD_CHANGE, { dwTmpId });
    if (body.mpdec >= 0) return;
    const loss = { balanceType: BalanceType.DAMAGE, pzHP: -body.mpdec, bFlyWordOnly: true };
    avatarCommand(BRYAvatarNotice.AVATAR_CRETHP_CHANGE, { ...life, ...loss });
  }

  handleShieldChange(body: { tmpid: number; nowneigong: number; maxneigong: number }): void {
    const cret = this.data.findCret(body.tmpid);
    if (!cret) return;
    cret.sv(CretVK.CUR_SHIELD, body.nowneigong);
    cret.sv(CretVK.MAX_SHIELD, body.maxneigong);
    avatarCommand(BRYAvatarNotice.AVATAR_SHIELD_CHANGE, { dwTmpId: body.tmpid });
  }

  handleTargetInfoBroad(body: TargetInfo): void {
    const cret = this.data.crets[body.dwTargetTmpId];
    if (!cret) return;
    cret.sv(CretVK.NAME, body.szTargetName);
    cret.sv(CretVK.LEVEL, body.dwLevel);
    cret.feature!.Feature.job = body.dwClass;
    if (!this.isOperTarget(body.dwTargetTmpId)) return;
    renderCommand(UINotice.SHOW_TARGET_INFO, { serverInfo: body, cret });
  }

  handleStatusAttach(body: StatusRecord & { dwTargetTmpId: number }): void {
    this.data.findCret(body.dwTargetTmpId)?.attachState(body, true);
    this.showTargetStatus(body.dwTargetTmpId);
  }

  handleTargetStatusBroad(body: { dwTargetTmpId: number; arStates: StatusRecord[] }): void {
    this.data.findCret(body.dwTargetTmpId)?.refreshStates(body.arStates);
    this.showTargetStatus(body.dwTargetTmpId);
  }

  handleStatusDelete(body: { dwTmpId: number; dwStatusId: number }): void {
    const cret = this.data.findCret(body.dwTmpId);
    if (cret === this.data.mainRole) renderCommand(UINotice.UI_CLEAR_PLAYER_STATE, body);
    if (!cret?.states[body.dwStatusId]) return;
    avatarCommand(BRYAvatarNotice.AVATAR_REMOVE_STATE_BUFF, body);
    cret.deleteStatus(body.dwStatusId);
  }

  handlePKModeInit(body: { dwPKValue: number; btPKMode: number; openSrvPassedSec: number }): void {
    const role = this.data.mainRole;
    role.feature!.wPKValue = body.dwPKValue;
    this.data.sv(CommonVK.PK_MODE, body.btPKMode);
    this.data.openSrvSec = body.openSrvPassedSec;
    avatarCommand(BRYAvatarNotice.AVATAR_REFRESH_NAME_COLOR, { dwTmpId: role.tmpID });
    renderCommand(UINotice.SRV_OPEN_TIME_UPDATE, body);
  }

  handlePlayerNameGray({ dwTmpId, wGrayTime }: { dwTmpId: number; wGrayTime: number }): void {
    const feature = this.data.crets[dwTmpId]?.feature;
    if (!feature) return;
    Object.assign(feature, { lastGrayTime: clock.now, btGrayTime: wGrayTime });
    if (wGrayTime) avatarCommand(BRYAvatarNotice.AVATAR_REFRESH_NAME_COLOR, { dwTmpId });
  }

  handleFightState({ dwTmpId, fighting }: { dwTmpId: number; fighting: unknown }): void {
    this.data.findCret(dwTmpId)?.sv(CretVK.FIGHT_STATE, fighting);
  }

  handleAvatarPKValueChange({ dwTmpId }: { dwTmpId: number }): void {
    avatarCommand(BRYAvatarNotice.AVATAR_REFRESH_NAME_COLOR, { dwTmpId });
  }

  /** Ends the statuses and the grey name whose time is over. */
  updateCretStates(cret: Cret): void {
    for (const info of Object.values(cret.states)) {
      const { dwRestTime = 0, dwCreateTime = 0, dwStatusId } = info;
      const endless = dwRestTime === Constant.IFINIT_STATE_TIME;
      if (!endless && clock.now - dwCreateTime >= dwRestTime) cret.deleteStatus(dwStatusId);
    }
    cret.refreshControls();
    const feature = cret.feature;
    const { lastGrayTime = 0, btGrayTime = 0 } = feature ?? {};
    if (feature && lastGrayTime && clock.now - lastGrayTime >= btGrayTime * 1000) {
      feature.lastGrayTime = 0;
      avatarCommand(BRYAvatarNotice.AVATAR_REFRESH_NAME_COLOR, { dwTmpId: cret.tmpID });
    }
    avatarCommand(BRYAvatarNotice.AVATAR_ROLE_DYEING, {
      dwTmpId: cret.tmpID,
      dwDyeType: cret.dyeType,
    });
  }

  private isOperTarget(tmpId: number): boolean {
    return this.data.operRole?.targetID === tmpId;
  }

  private showTargetStatus(tmpId: number): void {
    if (!this.data.isMyRole(tmpId) && this.isOperTarget(tmpId))
      renderCommand(UINotice.UI_TARGET_STATUS_CHANGE);
  }

  private raiseRole(body: LevelUp): void {
    const { wealth, mainRole } = this.data;
    const { dwLevel, maxexp } = body;
    body.oldLev = wealth.level;
    wealth.sv(WealthType.LEVEL, dwLevel);
    wealth.sv(WealthType.MAX_EXP, maxexp);
    mainRole.sv(CretVK.LEVEL, dwLevel);
    const change = { type: WealthType.MAX_EXP, finalValue: maxexp };
    renderCommand(UINotice.UPDATE_WEALTH, change);
    renderCommand(UINotice.MASTER_EXP_CHANGE, change);
    renderCommand(UINotice.MASTER_LEVEL_CHANGE, body);
    const role = mainRole.name;
    BRYRender.logicLeader?.throwStatistics({
      event: HttpTestValue.EVENT_LEVEL_UP,
      level: dwLevel,
      role,
    });
    PfApi.getMe().sendLevelChange();
  }
}
