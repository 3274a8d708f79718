import { type ByteArray, reportError } from '#engine';
import { SocketUtil } from '../util/SocketUtil';

const headerLength = 6;
const packetHeadLength = 8;

/** The length of a compressed packet when it is inflated, and the head of its zlib stream. */
const compressedHeadLength = 6;

/** The first two bytes of a packet with a message, and those of a heartbeat, which says no more. */
const messageMark = 0xfe00;
const heartbeat = 0xfffe;

/** No message comes near this length. */
const maxLength = 8 << 20;

/** Deflate makes nothing smaller than this. */
const maxRatio = 1032;

/** What a frame says of itself; places are positions in the input. */
interface Frame {
  dataStart: number;
  dataLength: number;
  /** Where the next frame begins. */
  end: number;
  compressed: boolean;
  /** Negative where there is no packet. */
  packetLength: number;
}

/**
 * Cuts the bytes from the server into packets, however the frames are spread over messages.
 *
 * What a sound head announces belongs to its frame, whatever it looks like: players write texts that
 * look like frames. Where a head makes no sense, nothing tells any more where a frame begins, and
 * only a new connection is in step again.
 */
export class FrameReader {
  /** A head has made no sense: nothing more is read. */
  isLost = false;

  /** A message has begun like a frame since the rest of an earlier one is awaited. */
  private isDoubtful = false;

  /** Where the newest message begins in the input. */
  private messageStart = 0;

  constructor(private readonly input: ByteArray) {}

  /** Whether the rest of a frame is still to come, between two messages. */
  get isWaiting(): boolean {
    return this.input.length > 0;
  }

  /**
   * Whether the newest message has begun a frame or gone on with it. One that claims to be longer than
   * it is takes in others, which begin like frames.
   */
  get goesOn(): boolean {
    return this.isWaiting && !this.isDoubtful;
  }

  /** Fills the packet with the next one; false when the rest of its frame is still to come. */
  next(packet: ByteArray): boolean {
    const { input } = this;
    while (!this.isLost) {
      const start = input.position;
      const frame = this.readFrame(start);
      if (frame && !this.isTrue(frame)) {
        this.isLost = true;
        reportError(new Error(`数据帧长度错误：${frame.dataLength}`));
      } else if (!frame || frame.end > input.length) {
        input.position = start;
        return false;
      } else if (this.readPacket(frame, packet)) return true;
    }
    return false;
  }

  /** Keeps the beginning of an incomplete frame for the next message. */
  endMessage(): void {
    const { input, messageStart } = this;
    const { position } = input;
    const isRest = position === 0 && messageStart > 0;
    this.isDoubtful = isRest && (this.isDoubtful || this.beginsFrame(messageStart) === true);
    input.position = position;
    if (position > 0) {
      const rest = input.readBytes();
      input.clear();
      input.writeBytes(rest);
      input.position = 0;
    }
    this.messageStart = input.length;
  }

  /** Behind a frame that has taken in others none begins. */
  private isTrue(frame: Frame): boolean {
    if (!isSound(frame)) return false;
    return frame.end >= this.input.length || this.beginsFrame(frame.end) !== false;
  }

  /** Undefined while too few bytes are there to judge it. */
  private beginsFrame(place: number): boolean | undefined {
    const frame = this.readFrame(place);
    return frame ? isSound(frame) : undefined;
  }

  /** None while too few bytes are there to judge it. */
  private readFrame(start: number): Frame | null {
    const { input } = this;
    input.position = start;
    if (input.bytesAvailable < headerLength) return null;
    const dataLength = SocketUtil.readUInt(input);
    input.readByte();
    const compressed = input.readByte() !== 0;
    const headLength = compressed ? compressedHeadLength : Math.min(dataLength, packetHeadLength);
    if (input.bytesAvailable < headLength) return null;
    const dataStart = input.position + (compressed ? 4 : 0);
    return {
      dataStart,
      dataLength,
      end: start + 8 * Math.ceil((dataStart + dataLength - start) / 8),
      compressed,
      packetLength: compressed ? this.readRawLength() : this.readPacketLength(dataLength),
    };
  }

  /** The length before compression; none where no zlib stream follows. */
  private readRawLength(): number {
    const length = SocketUtil.readUInt(this.input);
    const head = this.input.readUnsignedShort();
    return (head & 0x0f00) === 0x0800 && head % 31 === 0 ? length : -1;
  }

  /**
   * The length by the packet's own head, in which a negative one stands for no body. Bytes without
   * the mark of a packet are one only where that fills the frame.
   */
  private readPacketLength(dataLength: number): number {
    const { input } = this;
    const mark = dataLength >= 2 ? input.readUnsignedShort() : 0;
    if (mark === heartbeat) return 2;
    if (dataLength < packetHeadLength) return -1;
    input.readShort();
    const length = packetHeadLength + Math.max(SocketUtil.readInt(input), 0);
    return mark === messageMark || length === dataLength ? length : -1;
  }

  /** A packet that cannot be unpacked is reported and left out. */
  private readPacket(frame: Frame, packet: ByteArray): boolean {
    const { input } = this;
    input.position = frame.dataStart;
    packet.clear();
    packet.writeBytes(input.readBytes(frame.dataLength));
    input.position = frame.end;
    if (!frame.compressed) return true;
    try {
      packet.inflate(frame.packetLength);
      if (packet.length === frame.packetLength) return true;
      throw new Error('cmd package contente uncompress error!');
    } catch (error) {
      reportError(error);
      return false;
    }
  }
}

/**
 * Whether the lengths can be true. A packet may have spare bytes behind it; a zlib stream is hardly
 * ever longer than what it holds.
 */
function isSound({ compressed, dataLength, packetLength }: Frame): boolean {
  if (packetLength < 0 || Math.max(packetLength, dataLength) > maxLength) return false;
  if (!compressed) return packetLength <= dataLength;
  return dataLength <= 1.01 * packetLength + 64 && packetLength <= maxRatio * dataLength;
}
