import type { CmdCustomizer } from './ICmdCustomizer';
import { knownNames } from './knownNames';
import { messages } from './message';
import { RpcFac } from './RpcFac';

/** Which message each code from the server stands for. */
export class RpcDecoderFac extends RpcFac {
  private static ins: RpcDecoderFac | null = null;

  /** Helps to find the message after which a stream went wrong. */
  private _lastCmd: string | null = null;

  constructor() {
    super(messages);
    if (RpcDecoderFac.ins) throw new Error('RpcDecoderFac is a singleton');
    RpcDecoderFac.ins = this;
  }

  /** There is none before the connection leader has started, which is the first to do so. */
  static getIns(): RpcDecoderFac {
    return RpcDecoderFac.ins!;
  }

  /** The path is "netData." and the name of the message. */
  registerDecoder(code: string, path: string, customizer?: CmdCustomizer): void {
    this.register(code, path, customizer);
  }

  /** Null for a message that is not known; without bytes every field has its default. */
  getDecodeData(code: string, bytes?: Uint8Array): unknown {
    const path = this.findPath(code);
    const codec = path && this.findCodec(code, path);
    if (!codec) return null;
    let message: unknown;
    try {
      message = codec.decode(path, bytes, knownNames);
    } catch (cause) {
      throw new Error(`解析出坑，上一个包:${this._lastCmd} 当前包：${code}`, { cause });
    }
    if (bytes) this._lastCmd = code;
    return this.customize(code, message);
  }
}
