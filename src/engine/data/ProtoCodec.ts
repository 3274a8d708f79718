import protobuf, { type Type } from 'protobufjs';
import { guarded } from '../core/errors';
import { fetchFile } from '../net/fetchFile';
import { MessageShape, type NameFilter, type ProtoBody } from './MessageShape';

/**
 * Turns messages into bytes and back, by schemas that are added while the program runs.
 *
 * Fields of type "bytes" are texts. 64-bit values are numbers when these are exact, else their
 * decimal texts; both forms can be encoded.
 */
export class ProtoCodec {
  /** Gives the address of a schema file, from the address of the one that asks for it, if any. */
  resolvePath: (origin: string, name: string) => string = (_origin, name) => name;

  private readonly root = new protobuf.Root();
  /** Those found before: looking a name up takes longer than decoding a small message. */
  private readonly types = new Map<string, Type>();
  /** The imports of each file that was asked for, by its address. */
  private readonly files = new Map<string, Promise<string[]>>();

  /** Adds the text of a schema file and returns the names of the files that it imports. */
  add(fileName: string, text: string): string[] {
    Object.assign(protobuf.parse, { filename: fileName }); // named by its errors
    return protobuf.parse(text, this.root, { keepCase: true }).imports ?? [];
  }

  /** Fetches a schema file with all that it imports; each file is fetched and added once. */
  load(name: string, done: (loaded: boolean) => void): void {
    this.fetchAll('', name, new Set()).then(
      () => guarded(() => done(true)),
      () => guarded(() => done(false)),
    );
  }

  has(typeName: string): boolean {
    return this.find(typeName) !== null;
  }

  /** Says what is wrong with a body, or null when it can be encoded. */
  verify(typeName: string, body: ProtoBody): string | null {
    const type = this.type(typeName);
    return type.verify(MessageShape.of(type).write(body));
  }

  /** The first value of a body that no field takes, or null. Encoding leaves it out. */
  strayIn(typeName: string, body: ProtoBody): string | null {
    return MessageShape.of(this.type(typeName)).strayIn(body);
  }

  encode(typeName: string, body: ProtoBody, names?: NameFilter): Uint8Array {
    const type = this.type(typeName);
    return type.encode(MessageShape.of(type).write(body, names)).finish();
  }

  /** Every field is present: absent ones have their defaults, absent messages are null. */
  decode(typeName: string, bytes: Uint8Array = new Uint8Array(0), names?: NameFilter): ProtoBody {
    const type = this.type(typeName);
    return MessageShape.of(type).read(type.decode(bytes), names);
  }

  private find(typeName: string): Type | null {
    const known = this.types.get(typeName);
    if (known) return known;
    const type = this.root.lookup(typeName, [protobuf.Type]) as Type | null;
    if (type) this.types.set(typeName, type);
    return type;
  }

  private type(typeName: string): Type {
    const type = this.find(typeName);
    if (!type) throw new Error(`No schema defines the message ${typeName}`);
    return type;
  }

  private async fetchAll(origin: string, name: string, seen: Set<string>): Promise<void> {
    const url = this.resolvePath(origin, name);
    if (seen.has(url)) return;
    seen.add(url);
    const imports = await this.fetchOnce(url);
    await Promise.all(imports.map((one) => this.fetchAll(url, one, seen)));
  }

  private fetchOnce(url: string): Promise<string[]> {
    const running = this.files.get(url);
    if (running) return running;
    const file = this.fetch(url);
    this.files.set(url, file);
    file.catch(() => this.files.delete(url));
    return file;
  }

  private async fetch(url: string): Promise<string[]> {
    return this.add(url, await fetchFile(url, (response) => response.text()));
  }
}
