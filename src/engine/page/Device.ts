/** What kind of device and browser the client runs on, told by the browser's own name. */
export class Device {
  readonly isWindowsPhone: boolean;
  readonly isAndroid: boolean;
  readonly isIOS: boolean;
  readonly isTablet: boolean;
  readonly isSafari: boolean;
  readonly isWeixin: boolean;
  readonly isQQBrowser: boolean;
  readonly isMobileQQBrowser: boolean;

  /** Can be switched off, so that a desktop browser behaves as on a phone. */
  isDesktop: boolean;

  constructor({ userAgent, maxTouchPoints = 0 }: { userAgent: string; maxTouchPoints?: number }) {
    const has = (pattern: RegExp) => pattern.test(userAgent);
    this.isWindowsPhone = has(/Windows Phone/);
    this.isAndroid = has(/Android/) && !this.isWindowsPhone;
    // Tablets of this family call themselves desktop computers.
    const isDisguised = has(/Macintosh/) && maxTouchPoints > 1;
    this.isIOS = (has(/iPhone|iPad|iPod/) || isDisguised) && !this.isWindowsPhone;
    this.isTablet = isDisguised || has(/iPad/) || (this.isAndroid && !has(/Mobile/));
    this.isSafari = has(/Safari\//) && !has(/Chrom|CriOS|FxiOS|Edg|Android|QQ|MicroMessenger/);
    this.isWeixin = has(/MicroMessenger/);
    this.isMobileQQBrowser = has(/MQQBrowser/);
    this.isQQBrowser = has(/QQBrowser/) && !this.isMobileQQBrowser;
    this.isDesktop = !(this.isWindowsPhone || this.isAndroid || this.isIOS || has(/Mobile/));
  }
}

export const device = new Device(globalThis.navigator ?? { userAgent: '' });
