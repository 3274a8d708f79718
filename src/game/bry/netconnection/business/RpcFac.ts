import type { ProtoCodec } from '#engine';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { Logger } from '#src/vemo/tools/log/Logger';
import { type Codec, enterCodec } from './Codec';
import type { CmdCustomizer } from './ICmdCustomizer';

/** The message codes of one direction with their messages and reshapers. */
export abstract class RpcFac {
  constructor(private readonly codecs: Map<string, Codec>) {}

  protected register(code: string, path: string, customizer?: CmdCustomizer): void {
    enterCodec(this.codecs, code, { path, customizer });
  }

  /** The message that a code stands for, if any. */
  pathOf(code: string): string | null {
    return this.codecs.get(code)?.path ?? null;
  }

  protected findPath(code: string): string | null {
    const path = this.pathOf(code);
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
    const customizer = this.codecs.get(code)?.customizer;
    return customizer ? new customizer().customizeBody(body as never) : body;
  }
}
