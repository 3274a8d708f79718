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

/** Bytes behind its packet that a frame may promise before they are there. */
const maxSpare = 64;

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
 * A damaged frame is reported and skipped. Where its length makes no sense, reading goes on at the
 * next message, since a server seldom begins one in the middle of a frame. Only lengths count: bytes
 * that look like a frame may be what a player has written.
 */
export class FrameReader {
  /** Where the newest message begins in the input. */
  private messageStart = 0;

  /** Where the messages begin that have come since the first frame of the input waits for its rest. */
  private later: number[] = [];

  /** A frame that claimed to be longer than it was has taken whole messages with it. */
  hasLost = false;

  constructor(private readonly input: ByteArray) {}

  /** Whether the beginning of a frame is there and its rest is not, between two messages. */
  get isWaiting(): boolean {
    const frame = this.readFrame(0);
    this.input.position = 0;
    return frame !== null;
  }

  /**
   * Whether the newest message belongs to a frame that an earlier one has begun. Once a whole message
   * has come since, nothing tells the rest of that frame from pieces of others.
   */
  get goesOn(): boolean {
    const { position } = this.input;
    const isRest =
      this.beginsFrame(this.messageStart) === false &&
      !this.later.some((start, index) => this.isWholeMessage(start, this.later[index + 1]));
    this.input.position = position;
    return isRest;
  }

  /** Fills the packet with the next one; false when the rest of its frame is still to come. */
  next(packet: ByteArray): boolean {
    const { input } = this;
    for (;;) {
      const start = input.position;
      const frame = this.readFrame(start);
      if (frame && !(this.isSound(frame) && this.isWhole(frame, start))) {
        this.skip(start, input.length, new Error(`数据帧长度错误：${frame.dataLength}`));
        continue;
      }
      if (!frame || input.length < frame.end) {
        input.position = start;
        return false;
      }
      try {
        this.readPacket(frame, packet);
        return true;
      } catch (error) {
        this.skip(start, frame.end, error);
      }
    }
  }

  /** Keeps the beginning of an incomplete frame for the next message. */
  endMessage(): void {
    const { input } = this;
    if (input.position > 0) {
      const rest = input.readBytes();
      input.clear();
      input.writeBytes(rest);
      input.position = 0;
      this.later = [];
    }
    if (input.length > 0) this.later.push(input.length);
    this.messageStart = input.length;
  }

  /**
   * Whether the lengths can be true. A packet may have spare bytes behind it; a zlib stream is hardly
   * ever longer than what it holds.
   */
  private isSound({ compressed, dataLength, packetLength, end }: Frame): boolean {
    if (packetLength < 0 || Math.max(packetLength, dataLength) > maxLength) return false;
    if (compressed) {
      return dataLength <= 1.01 * packetLength + 64 && packetLength <= maxRatio * dataLength;
    }
    const spare = dataLength - packetLength;
    return spare >= 0 && (spare <= maxSpare || end <= this.input.length);
  }

  /**
   * A frame whose rest never came ends somewhere inside a later message, where no other begins, or has
   * filled up with messages that all begin like frames.
   */
  private isWhole({ end }: Frame, start: number): boolean {
    if (start >= this.messageStart || end > this.input.length) return true;
    if (this.later.length > 1 && this.later.every((one) => this.beginsFrame(one))) return false;
    return end === this.input.length || this.beginsFrame(end) !== false;
  }

  private isWholeMessage(start: number, end = this.input.length): boolean {
    const frame = this.readFrame(start);
    return frame !== null && this.isSound(frame) && frame.end <= end;
  }

  /** Undefined while too few bytes are there to judge it. */
  private beginsFrame(place: number): boolean | undefined {
    const frame = this.readFrame(place);
    return frame ? this.isSound(frame) : undefined;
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

  private readPacket(frame: Frame, packet: ByteArray): void {
    const { input } = this;
    input.position = frame.dataStart;
    packet.clear();
    packet.writeBytes(input.readBytes(frame.dataLength));
    input.position = frame.end;
    if (!frame.compressed) return;
    packet.inflate(frame.packetLength);
    if (packet.length !== frame.packetLength) {
      throw new Error('cmd package contente uncompress error!');
    }
  }

  /** Bytes of an earlier message that are no frame cost the newest one nothing. */
  private skip(start: number, end: number, error: unknown): void {
    reportError(error);
    const isOld = start < this.messageStart;
    this.hasLost ||= isOld && this.later.length > 1;
    this.input.position = isOld ? this.messageStart : end;
  }
}
