import { Texture } from 'pixi.js';
import { ByteArray } from '../data/ByteArray';
import { fetchFile } from '../net/fetchFile';
import type { Loader } from './Loader';
import type { LoadRequest } from './LoadRequest';

/** Fetches the files of one request. */
export class Download {
  /** The file that was asked for last, and whether all of it has come. */
  address = '';
  arrived = false;

  constructor(
    private readonly loader: Loader,
    private readonly request: LoadRequest,
  ) {}

  get url(): string {
    return this.request.url;
  }

  /** The address of another file in the same folder. */
  beside(name: string): string {
    return this.url.replace(/[^/]*$/, () => name);
  }

  async bytes(url = this.url): Promise<Uint8Array<ArrayBuffer>> {
    const { signal, fresh } = this.request;
    const cache = fresh ? 'reload' : undefined;
    this.address = this.loader.addressOf(url);
    this.arrived = false;
    this.request.report(0);
    const resting = (pause: Promise<void>) => this.loader.letOthersLoad(pause);
    const read = (response: Response) => this.readBody(response);
    const body = await fetchFile(this.address, read, { signal, cache, resting });
    this.arrived = true;
    return body;
  }

  async text(url?: string): Promise<string> {
    return new TextDecoder().decode(await this.bytes(url));
  }

  async texture(url = this.url): Promise<Texture> {
    const source = await this.loader.decodeImage(await this.bytes(url));
    return new Texture({ source, label: url });
  }

  private async readBody(response: Response): Promise<Uint8Array<ArrayBuffer>> {
    const received = new ByteArray();
    if (!response.body) return received.toUint8Array();
    const reader = response.body.getReader();
    const total = Number(response.headers.get('content-length'));
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      received.writeBytes(part.value);
      // The length counts packed bytes when the server packs the answer. Some do not tell it then.
      this.request.report(total ? Math.min(received.length / total, 1) : 0);
    }
    if (!total) this.request.report(1);
    return received.toUint8Array();
  }
}
