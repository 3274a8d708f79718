import { inflate } from '#engine';
import { BundleHeader, type HeaderData } from './BundleHeader';
import { BundleSymbolic } from './BundleSymbolic';
import { builtInEnvironment } from './builtInEnvironment';

/** "type" must be "env", "first" names the first totem; every other key is a bundle's entry. */
export type Environment = Readonly<Record<string, HeaderData | string>>;

/** Gets what the reader finds out. */
export interface EnvironmentTarget {
  envParsed(): void;
  envParsing(progress: number): void;
  envError(errorID: number, text: string): void;
}

/** Reads the bundle environment: the built-in one, or one that is delivered as data. */
export class FrameworkEnvConfiger {
  static readonly KEY_PATH_KEY = 'system.key';
  static readonly KEY_PATH_ENV = 'system.env';
  static readonly KEY_PATH_PLUGINS = 'system.plugins';
  static readonly KEY_PATH_DEBUG = 'system.debug';
  static readonly KEY_PATH_LOG = 'system.log';
  static readonly KEY_PATH_TYPE = 'system.type';

  path = '';
  firstTotem = '';
  readonly symbolics = new Map<string, BundleSymbolic>();

  constructor(private readonly target: EnvironmentTarget) {}

  load(envPath: string): void {
    this.path = envPath;
    this.symbolics.clear();
    this.parseObj(builtInEnvironment);
  }

  loaded(data: unknown): void {
    if (data) this.parse(data);
    else this.error(`无法加载配置文件资源！${this.path}`);
  }

  parse(data: unknown): void {
    if (data instanceof Uint8Array) this.parseBytes(data);
    else if (typeof data !== 'string') this.parseObj(data as Environment);
  }

  /** The block is a compressed JSON text. */
  parseBytes(bytes: Uint8Array): void {
    this.parseObj(JSON.parse(new TextDecoder().decode(inflate(bytes))));
  }

  parseObj({ type, first, ...entries }: Environment): void {
    if (type !== 'env') {
      this.error(`错误的配置文件！${this.path}`);
      return;
    }
    if (typeof first === 'string') this.firstTotem = first;
    for (const entry of Object.values(entries)) this.addEntry(entry as HeaderData);
    this.target.envParsed();
  }

  /** How much of a delivered environment has arrived, from 0 to 1. */
  progress(fraction: number): void {
    this.target.envParsing(fraction);
  }

  error(text: string): void {
    this.target.envError(11911, text);
  }

  private addEntry(entry: HeaderData): void {
    const header = new BundleHeader().setData(entry);
    const { symbolicName, path } = header;
    if (this.symbolics.has(symbolicName)) this.error(`模块代号重复！${header}`);
    else this.symbolics.set(symbolicName, new BundleSymbolic(symbolicName, path, header));
  }
}
