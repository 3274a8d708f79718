import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { buildSettings } from '#src/pf/buildSettings';

export class PreLoginCus implements ICmdCustomizer {
  customizeBody(): netData.stUserPreLogin {
    const { clientCheckValue } = buildSettings;
    return { dwCheckCode: clientCheckValue, fclientver: clientCheckValue };
  }
}
