import type { ProtoBody } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { CmdCustomizer } from './ICmdCustomizer';
import { knownNames } from './knownNames';
import { RpcFac } from './RpcFac';
import { nullCmd, requests } from './request';

/** Which message each request to the server is. */
export class RpcEncoderFac extends RpcFac {
  private static ins: RpcEncoderFac | null = null;

  constructor() {
    super(requests);
    if (RpcEncoderFac.ins) throw new Error('RpcEncoderFac is a singleton');
    RpcEncoderFac.ins = this;
  }

  /** Hears of a value that is not sent, for it is no field of its message. */
  tellStray: (text: string) => void = (text) => Logger.getMe().debug(text);

  /** There is none before the connection leader has started, which is the first to do so. */
  static getIns(): RpcEncoderFac {
    return RpcEncoderFac.ins!;
  }

  /** The path is "netData." and the name of the message, or "nullCmd" for an empty body. */
  registerEncoder(code: string, path: string, customizer?: CmdCustomizer): void {
    this.register(code, path, customizer);
  }

  /** None when the request cannot be sent. */
  getEncodeData(code: string, body: unknown): Uint8Array | null {
    const path = this.findPath(code);
    if (!path) return null;
    if (path === nullCmd) return new Uint8Array();
    const codec = this.findCodec(code, path);
    if (!codec) return null;
    const message = this.customize(code, body) as ProtoBody | null | undefined;
    if (!message) return new Uint8Array();
    if (codec.verify(path, message) !== null) {
      throw new Error(`cmd body verify failed, cmd:${code} cmdPath:${path}`);
    }
    const stray = codec.strayIn(path, message);
    if (stray) this.tellStray(`cmd body has no field ${stray}, cmd:${code} cmdPath:${path}`);
    return codec.encode(path, message, knownNames);
  }
}
