import { Framework } from '#src/vemo/framework/Framework';

/** The edition of this run and the query text of its page. */
export class Global {
  static readonly CVER_INTERNAL = 'INTERNAL';
  static readonly CVER_BRENMOOR = 'BRENMOOR';
  static readonly CVER_BRENMOOR_TEST = 'BRENMOOR_TEST';
  static readonly CVER_PELLAM = 'PELLAM';
  static readonly CVER_KWT_APP = 'KWT';

  static CVER: string = Global.CVER_INTERNAL;
  static URL_VAL = '';

  /** Takes both from the boot settings; what is not set there ends empty. */
  static getInitInfo(): void {
    const framework = Framework.getInstance();
    Global.CVER = framework.getText('system.cver');
    Global.URL_VAL = framework.getText('system.urlVal');
  }
}
