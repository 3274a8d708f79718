import { underFolder } from './underFolder';

type SettingName =
  | 'res'
  | 'resCfgVer'
  | 'loadUI'
  | 'cver'
  | 'urlVal'
  | 'uidWithOS'
  | 'serviceQQ'
  | 'lang'
  | 'cp_pfAPIHost'
  | 'dataHost'
  | 'errorLogPath'
  | 'sendPointPath'
  | 'commentURL'
  | 'recharge'
  | 'testRechargeHost'
  | 'clanScreens'
  | 'jewelWorkshop'
  | 'skinShop'
  | 'takeaway'
  | 'subPack'
  | 'pfApi'
  | 'gamePlayVer'
  | 'log'
  | 'debug'
  | 'cmdDebug';

/** The framework would read these too, which pages do not set. */
type FrameworkSetting = 'key' | 'plugins' | 'env' | 'type';

/** The page's boot settings, mostly texts. What is missing or empty is not set. */
export type BootSettings = Readonly<
  Partial<Record<SettingName | FrameworkSetting, string | number>>
>;

declare global {
  /** Set by the hosting page before the program runs. */
  var gameArgs: BootSettings | undefined;
  /** Address of a settings service whose answer replaces the page's own settings. */
  var gameArgsUrl: string | undefined;
}

/** Parts of the game that stay closed until the page's settings open them. */
export type ClosedPart = 'clanScreens' | 'jewelWorkshop' | 'recharge' | 'skinShop' | 'takeaway';

/**
 * Services answer with other things when they fail: with nothing, a list, an error and its log. Without the
 * address of the web API nobody can log in.
 */
export function isSettings(answer: unknown): answer is BootSettings {
  return !!(answer as BootSettings | null)?.cp_pfAPIHost;
}

/** Addresses made from the page's present settings; none where a part of one is not set. */
export class GameArgs {
  static get testAPIPath(): string | null {
    const host = GameArgs.setting('testRechargeHost');
    return host && `${host}/zvrAPI/tapPay`;
  }

  static get dataHost(): string | null {
    return GameArgs.setting('dataHost');
  }

  static get errorLogURL(): string | null {
    return GameArgs.underDataHost('errorLogPath');
  }

  static get statisticsURL(): string | null {
    return GameArgs.underDataHost('sendPointPath');
  }

  static opens(part: ClosedPart): boolean {
    return GameArgs.setting(part) === 'true';
  }

  private static underDataHost(key: SettingName): string | null {
    const host = GameArgs.dataHost;
    const path = GameArgs.setting(key);
    return host && path && underFolder(host, path);
  }

  private static setting(key: SettingName): string | null {
    return String(globalThis.gameArgs?.[key] ?? '') || null;
  }
}
