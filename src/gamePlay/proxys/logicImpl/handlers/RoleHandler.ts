/*
 * Stores each look that arrives for a known creature in the model and tells the screens and the
 * avatar side about it. The first look of the own role goes through `addRole`, which registers the
 * role in the shared `Data` and announces it. Once `roleAdded` is set, its looks are compared with
 * the previous one, as happens for other players, and only the differences are sent. A creature
 * must already be in `data.crets`, or its look is dropped.
 */
import { looseEquals } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { avatarCommand, renderCommand } from '../commands';
import type { CretFeature } from '../logicNotice/CretFeatureCus';
import { CommonVK } from '../materias/CommonVK';
import type { Cret } from '../materias/Cret';
import { CretVK } from '../materias/CretVK';
import type { Data } from '../materias/Data';
import type { FeatureInfo } from '../materias/FeatureInfo';
import { ModelRoot } from '../materias/ModelRoot';
import { RoleVK } from '../materias/RoleVK';
import { CretType } from '../types/CretType';
import { WealthType } from '../types/WealthType';

const lifeFields = ['dwCurHP', 'dwMaxHP', 'dwCurMP', 'dwMaxMP'] as const;

/** Brings the own role into the model, and keeps the looks of all creatures. */
export class RoleHandler {
  /** The own role is in the model. */
  roleAdded = false;

  constructor(private readonly data: Data) {}

  /** The look of a creature. */
  handleFeatureBack({ dwTmpId, feature }: CretFeature): void {
    if (!feature) return;
    const role = this.data.mainRole;
    // The own role is found by its lasting id, because `crets` has no entry for it until `addRole`
    // has run.
    const isOwn = looseEquals(feature.i64OnlyId, LoginInfo.loginOnlyID);
    const cret = isOwn ? role : this.data.crets[dwTmpId];
    if (!cret) return;
    // Read before `FEATURE` is overwritten below; otherwise `showChanges` would compare the new
    // look with itself and find no difference.
    const previous = cret.feature;
    cret.sv(CretVK.TEMP_ID, dwTmpId);
    cret.sv(CretVK.FEATURE, feature);
    cret.sv(CretVK.CUR_HP, feature.dwCurHP);
    cret.sv(CretVK.MAX_HP, feature.dwMaxHP);
    cret.sv(CretVK.CUR_MP, feature.dwCurMP);
    cret.sv(CretVK.LEVEL, feature.dwLevel);
    if (cret === role) {
      this.data.wealth.sv(WealthType.LEVEL, feature.dwLevel!);
      renderCommand(UINotice.AVATAR_FEATURE_CHANGE, feature);
    }
    // The first look of another creature has no previous one, so nothing is compared.
    if (cret === role && !this.roleAdded) this.addRole(dwTmpId, feature);
    else if (previous?.btCretType === CretType.PLAYER) this.showChanges(cret, previous, feature);
  }

  private addRole(tmpId: number, feature: FeatureInfo): void {
    const role = this.data.mainRole;
    const job = feature.Feature.job!;
    if (ModelRoot.scene) role.bindAI(ModelRoot.scene.makeAI(role));
    role.sv(RoleVK.CLASS, job);
    role.sv(CretVK.NAME, LoginInfo.loginRole);
    this.data.classes[job] = role;
    this.data.crets[tmpId] = role;
    const vipRows = TplTable.getTbl(TplType.VIP_CONFIG);
    this.data.sv(CommonVK.VIP_TPL, vipRows.getTplInfo(feature.btVipLev ?? 0));
    renderCommand(BRYMapNotice.MAP_CREAT_MASTER);
    renderCommand(UINotice.VIP_LEV_CHANGE);
    // Set last: if a step above throws, the next look of the own role tries again.
    this.roleAdded = true;
  }

  private showChanges(cret: Cret, old: FeatureInfo, now: FeatureInfo): void {
    const dwTmpId = cret.tmpID!;
    if (old.dwGuildId !== now.dwGuildId) {
      const guild = { dwTmpId, guildId: now.dwGuildId, guildName: now.szGuildName };
      // Without a guild only the creature id is sent, so leaving guild 7 (7 to 0) passes on
      // neither id nor name.
      avatarCommand(BRYAvatarNotice.AVATAR_SET_GUILD_INFO, now.dwGuildId ? guild : { dwTmpId });
    }
    this.showModels(cret, old, now);
    if (old.nTitleID !== now.nTitleID)
      avatarCommand(BRYAvatarNotice.AVATAR_CHANGE_PLAYER_TITLE, { dwTmpId });
    // The four values count as one group: if only `dwCurHP` falls from 100 to 90, both the HP and
    // the MP command go out. The early return also skips whatever follows, so unrelated checks
    // belong above it.
    if (lifeFields.every((field) => old[field] === now[field])) return;
    const { dwCurHP, dwMaxHP, dwCurMP, dwMaxMP } = now;
    avatarCommand(BRYAvatarNotice.AVATAR_CRETHP_CHANGE, { dwTmpId, dwCurHP, dwMaxHP });
    avatarCommand(BRYAvatarNotice.AVATAR_CRETMP_CHANGE, { dwTmpId, dwCurMP, dwMaxMP });
    if (cret === this.data.mainRole) renderCommand(UINotice.TROOPS_HEALTH_CHANGE, { cret });
  }

  private showModels(cret: Cret, old: FeatureInfo, now: FeatureInfo): void {
    // The index in the list is the model type: [1, 2] becoming [1, 3] sends type 1 with model 3
    // and leaves type 0 alone.
    for (const [type, model] of (now.Feature.arModels ?? []).entries()) {
      if (old.Feature.arModels?.[type] === model) continue;
      const body = { id: cret.tmpID, type, model, job: old.Feature.job };
      avatarCommand(BRYAvatarNotice.AVATAR_CHANGETYPE_MUDULE, body);
      if (cret === this.data.mainRole)
        renderCommand(BRYAvatarNotice.AVATAR_CHANGETYPE_MUDULE, body);
    }
  }
}
