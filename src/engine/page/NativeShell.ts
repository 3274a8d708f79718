/** The bridge to native code. Texts go in and, where asked for, one text comes back. */
export interface NativeBridge {
  call(name: string, text?: string): void;
  callWithBack(callBack: (text: string) => void, name: string): void;
}

/** What the native app that can host the page puts into it as `nativeHost`. */
export interface NativeHost {
  createClass(name: string): NativeBridge;
  exit(): void;
  /** Called for every press of the device's back button. */
  onBack: (() => void) | null;
}

const silentBridge: NativeBridge = { call() {}, callWithBack() {} };

/** The native app around the page. In a plain browser there is none and every call does nothing. */
export class NativeShell {
  host: NativeHost | null = (globalThis as { nativeHost?: NativeHost }).nativeHost ?? null;

  get inside(): boolean {
    return this.host !== null;
  }

  /** A bridge object of a native class. */
  createBridge(className: string): NativeBridge {
    return this.host?.createClass(className) ?? silentBridge;
  }

  set onBack(handler: () => void) {
    if (this.host) this.host.onBack = handler;
  }

  exit(): void {
    this.host?.exit();
  }
}

export const nativeShell = new NativeShell();
