import { type LoadOptions, loader } from '#engine';
import { Leader } from '#src/vemo/framework/Leader';
import { Logger } from '#src/vemo/tools/log/Logger';
import { type ResTypeName, urlPatterns } from './urlPatterns';

type Name = string | number;

/**
 * Base of the resource leader. Its functions of the class name and request every file of the
 * client, so it imports nothing that stands on them.
 */
export abstract class ResLoader extends Leader {
  /** By resource type. The leader reads them from the framework's properties at its start. */
  protected static readonly patterns: Record<string, string> = { ...urlPatterns };

  abstract handleBootCommand(cmd: string, body?: unknown, type?: string): void;

  abstract handleLogicCommand(cmd: string, body?: unknown, type?: string): void;

  /** The address of a resource relative to the resource base, without its version. */
  static getFullResUrl(type: ResTypeName, id: Name, clip?: Name | null): string;
  static getFullResUrl(type: string, id: Name, clip?: Name | null): string | null;
  static getFullResUrl(type: string, id: Name, clip?: Name | null): string | null {
    const pattern = ResLoader.patterns[type];
    if (pattern === undefined) return null;
    const url = pattern.replace('{0}', () => String(id));
    const hasClip = clip !== undefined && clip !== null && clip !== '';
    return hasClip ? url.replace('{1}', () => String(clip)) : url.replace('/{1}', '');
  }

  /** The full address as the loader fetches it. */
  static getAbResUrl(type: ResTypeName, id: Name, clip?: Name | null): string;
  static getAbResUrl(type: string, id: Name, clip?: Name | null): string | null;
  static getAbResUrl(type: string, id: Name, clip?: Name | null): string | null {
    const url = ResLoader.getFullResUrl(type, id, clip);
    return url === null ? null : loader.basePath + loader.formatUrl(url);
  }

  /** Requests a resource once; returns its address, or nothing for an unknown type. */
  static loadRes<C, R>(
    callback: (this: C, result: R | null) => void,
    caller: C,
    type: string,
    id: Name,
    clip: Name | null | undefined,
    progress: ((this: C, fraction: number) => void) | null | undefined,
    kind: LoadOptions['type'],
    priority = 1,
    cached = true,
  ): string | null {
    const url = ResLoader.getFullResUrl(type, id, clip);
    if (url === null) {
      Logger.getMe().error(`wrong type, type:${type} id:${id} clip:${clip}`, caller);
      return null;
    }
    loader.load<R>(
      url,
      { type: kind, priority, cache: cached, progress: progress?.bind(caller) },
      callback.bind(caller),
    );
    return url;
  }

  static cancelLoad(type: string, id: Name, clip?: Name | null): void {
    const url = ResLoader.getFullResUrl(type, id, clip);
    if (url !== null) loader.cancel(url);
  }
}
