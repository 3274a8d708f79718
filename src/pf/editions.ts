import { Global } from '#src/game/bry/bootstrap/Global';
import { PFApiKWTApp } from './PFApiKWTApp';
import { PfApiBrenmoor } from './PfApiBrenmoor';

/** The facades of the editions that have one of their own. */
export const editions = {
  [Global.CVER_BRENMOOR]: PfApiBrenmoor,
  [Global.CVER_BRENMOOR_TEST]: PfApiBrenmoor,
  [Global.CVER_KWT_APP]: PFApiKWTApp,
};
