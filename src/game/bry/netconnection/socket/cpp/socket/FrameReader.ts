import { type ByteArray, reportError } from '#engine';
import { SocketUtil } from '../util/SocketUtil';

const headerLength = 6;
const packetHeadLength = 8;

/** The length of a compressed packet when it is inflated, and the head of its zlib stream. */
const compressedHeadLength = 6;

/** The first two bytes of a packet with a message, and those of a heartbeat. */
const messageMark = 0xfe00;
const heartbeat = 0xfffe;

/** No message comes near this length. */
const maxLength = 8 << 20;

/** What a frame says of itself; places are positions in the input. */
interface Frame {
  dataStart: number;
  dataLength: number;
  /** Where the next frame begins. */
  end: number;
  compressed: boolean;
  packetLength: number;
}

/**
 * Cuts the bytes from the server into packets, however the frames are spread over messages.
 *
 * A damaged frame is reported and skipped. Where its length makes no sense, or its end never comes,
 * reading goes on at the next message, since a server seldom begins one in the middle of a frame.
 */
export class FrameReader {
  /** Where the newest message begins in the input. */
  private messageStart = 0;

  constructor(private readonly input: ByteArray) {}

  /** A message that begins with a whole frame does not bring the rest of an earlier one. */
  startMessage(): void {
    const { input, messageStart } = this;
    const broken = messageStart > 0 && this.hasFrame(messageStart);
    if (broken) reportError(new Error('数据帧不完整'));
    input.position = broken ? messageStart : 0;
  }

  /** Fills the packet with the next one; false when the rest of its frame is still to come. */
  next(packet: ByteArray): boolean {
    const { input } = this;
    for (;;) {
      const start = input.position;
      const frame = this.readFrame(start);
      if (frame && !isSound(frame)) {
        reportError(new Error(`数据帧长度错误：${frame.dataLength}`));
        input.position = start < this.messageStart ? this.messageStart : input.length;
        continue;
      }
      if (!frame || input.length < frame.end) {
        input.position = start;
        return false;
      }
      if (this.readPacket(frame, packet)) return true;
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
    }
    this.messageStart = input.length;
  }

  /** Whether a whole frame begins there: other bytes must not pass for one. */
  private hasFrame(start: number): boolean {
    const { input } = this;
    const frame = this.readFrame(start);
    if (!frame || !isSound(frame) || frame.end > input.length) return false;
    input.position = frame.dataStart;
    const mark = input.readUnsignedShort();
    return frame.compressed || mark === messageMark || mark === heartbeat;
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

  /** The length by the packet's own head; a heartbeat has none and may have any. */
  private readPacketLength(dataLength: number): number {
    const { input } = this;
    if (dataLength >= 2 && input.readUnsignedShort() === heartbeat) return dataLength;
    if (dataLength < packetHeadLength) return -1;
    input.readShort();
    return packetHeadLength + SocketUtil.readInt(input);
  }

  private readPacket(frame: Frame, packet: ByteArray): boolean {
    const { input } = this;
    input.position = frame.dataStart;
    packet.clear();
    packet.writeBytes(input.readBytes(frame.dataLength));
    input.position = frame.end;
    if (!frame.compressed) return true;
    try {
      packet.inflate(frame.packetLength + 1);
      if (packet.length === frame.packetLength) return true;
      throw new Error('cmd package contente uncompress error!');
    } catch (error) {
      reportError(error);
      return false;
    }
  }
}

/** A zlib stream is hardly ever longer than what it holds; a plain packet is as long as it says. */
function isSound({ compressed, dataLength, packetLength }: Frame): boolean {
  if (packetLength < 0 || packetLength > maxLength) return false;
  return compressed ? dataLength <= 1.01 * packetLength + 64 : dataLength === packetLength;
}
