import type { ProtoCodec } from '#engine';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { CmdCustomizer } from './ICmdCustomizer';

/** The message codes of one direction with their messages and reshapers. */
export abstract class RpcFac {
  private readonly _cmdPath = new Map<string, string>();
  private readonly _cmdCustomizer = new Map<string, CmdCustomizer>();

  protected register(code: string, path: string, customizer?: CmdCustomizer): void {
    if (this._cmdPath.has(code)) {
      throw new Error(`通信包注册冲突，包头：${code} 包路径：${path}`);
    }
    this._cmdPath.set(code, path);
    if (customizer) this._cmdCustomizer.set(code, customizer);
  }

  protected findPath(code: string): string | null {
    const path = this._cmdPath.get(code);
    if (path) return path;
    Logger.getMe().error(`cmd is not registered, cmd:${code}`);
    return null;
  }

  /** The codec, when a loaded schema defines the message. */
  protected findCodec(code: string, path: string): ProtoCodec | null {
    const codec = ResourceStored.pbRoot;
    if (codec?.has(path)) return codec;
    Logger.getMe().error(`cmd def is not found, cmd:${code} cmdPath:${path}`);
    return null;
  }

  protected customize(code: string, body: unknown): unknown {
    const customizer = this._cmdCustomizer.get(code);
    return customizer ? new customizer().customizeBody(body) : body;
  }
}
