import { inflate } from './inflate';

const encoder = new TextEncoder();
const decoder = new TextDecoder();

/**
 * A growing run of bytes with a position at which the next read or write happens. Numbers stand
 * most significant byte first. Reading past the end throws.
 */
export class ByteArray {
  position = 0;

  private bytes!: Uint8Array<ArrayBuffer>;
  private view!: DataView;
  private size: number;

  /** Starts with a copy of the given bytes. */
  constructor(source: Uint8Array | ArrayBuffer = new Uint8Array(0)) {
    this.store(new Uint8Array(source instanceof ArrayBuffer ? source.slice(0) : source));
    this.size = this.bytes.length;
  }

  get length(): number {
    return this.size;
  }

  /** Cuts the end off, or adds zero bytes there. */
  set length(length: number) {
    this.reserve(length);
    if (length < this.size) this.bytes.fill(0, length, this.size);
    this.size = length;
    this.position = Math.min(this.position, length);
  }

  get bytesAvailable(): number {
    return this.size - this.position;
  }

  clear(): void {
    this.length = 0;
  }

  readByte(): number {
    return this.view.getInt8(this.take(1));
  }

  readUnsignedByte(): number {
    return this.view.getUint8(this.take(1));
  }

  readShort(): number {
    return this.view.getInt16(this.take(2));
  }

  readUnsignedShort(): number {
    return this.view.getUint16(this.take(2));
  }

  readInt(): number {
    return this.view.getInt32(this.take(4));
  }

  readBoolean(): boolean {
    return this.readByte() !== 0;
  }

  /** A copy of the next bytes, of all that are left by default. */
  readBytes(length = this.bytesAvailable): Uint8Array<ArrayBuffer> {
    return this.next(length).slice();
  }

  /** A text in UTF-8 behind its length in 16 bits. */
  readUTF(): string {
    return this.readUTFBytes(this.readUnsignedShort());
  }

  readUTFBytes(length = this.bytesAvailable): string {
    return decoder.decode(this.next(length));
  }

  writeByte(value: number): void {
    const at = this.make(1);
    this.view.setInt8(at, value);
  }

  writeShort(value: number): void {
    const at = this.make(2);
    this.view.setInt16(at, value);
  }

  writeInt(value: number): void {
    const at = this.make(4);
    this.view.setInt32(at, value);
  }

  writeBoolean(value: boolean): void {
    this.writeByte(value ? 1 : 0);
  }

  /** Writes all bytes of a run; the position of a given `ByteArray` does not matter. */
  writeBytes(source: Uint8Array | ByteArray): void {
    const bytes = source instanceof ByteArray ? source.toUint8Array() : source;
    const at = this.make(bytes.length);
    this.bytes.set(bytes, at);
  }

  writeUTF(text: string): void {
    const bytes = encoder.encode(text);
    if (bytes.length > 0xffff) throw new RangeError('The text is too long for its 16-bit length');
    this.writeShort(bytes.length);
    this.writeBytes(bytes);
  }

  writeUTFBytes(text: string): void {
    this.writeBytes(encoder.encode(text));
  }

  /**
   * Puts what its zlib stream holds in the place of the stream; the position goes to 0. A stream with
   * more than `most` bytes is not read to its end.
   */
  inflate(most?: number): void {
    this.store(inflate(this.bytes.subarray(0, this.size), most));
    this.size = this.bytes.length;
    this.position = 0;
  }

  /** A copy of all bytes. */
  toUint8Array(): Uint8Array<ArrayBuffer> {
    return this.bytes.slice(0, this.size);
  }

  /** Moves on over bytes that are to be read and returns where they start. */
  private take(length: number): number {
    const start = this.position;
    if (!(length >= 0)) throw new RangeError(`There are no ${length} bytes to read`);
    if (length > this.size - start) throw new RangeError('Reading past the end of the bytes');
    this.position += length;
    return start;
  }

  private next(length: number): Uint8Array<ArrayBuffer> {
    const start = this.take(length);
    return this.bytes.subarray(start, start + length);
  }

  /** Moves on over bytes that are to be written and returns where they start; may move them all. */
  private make(length: number): number {
    const start = this.position;
    this.reserve(start + length);
    this.position += length;
    this.size = Math.max(this.size, this.position);
    return start;
  }

  private reserve(length: number): void {
    if (length <= this.bytes.length) return;
    const larger = new Uint8Array(Math.max(length, 2 * this.bytes.length, 64));
    larger.set(this.bytes.subarray(0, this.size));
    this.store(larger);
  }

  private store(bytes: Uint8Array<ArrayBuffer>): void {
    this.bytes = bytes;
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  }
}
