/*
 * Copies the look of a creature field by field into the names that the client uses, for example
 * nowhp to dwCurHP and HeadId to head, without converting or checking a value.
 */
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { FeatureInfo } from '../materias/FeatureInfo';

/** Makes the client's record of the look of a creature. */
export class FeatureCus implements ICmdCustomizer {
  customizeBody(body: netData.stCretFeature): FeatureInfo {
    // Sex, job and models go one level deeper, under Feature. arModels is the resfeature of the
    // message itself, not a copy.
    return {
      btCretType: body.btCretType,
      i64OnlyId: body.dwOnlyID,
      szGuildName: body.szClanName,
      dwGuildId: body.ClanID,
      btVipLev: body.VIPLevel,
      dwCurHP: body.nowhp,
      dwMaxHP: body.maxhp,
      dwLevel: body.level,
      nTitleID: body.TitleID,
      dwMasterTmpID: body.mastertempid,
      nCardLev: body.cardLev,
      bMainRole: body.isPlayer,
      dwCurMP: body.nowMP,
      dwMaxMP: body.maxMP,
      head: body.HeadId,
      model: body.BodyId,
      Feature: { sex: body.sex, job: body.job, arModels: body.resfeature },
    };
  }
}
