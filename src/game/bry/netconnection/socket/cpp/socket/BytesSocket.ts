import { ByteArray, type events, timer } from '#engine';
import { SocketEvent } from '../../../events/SocketEvent';
import { SocketUtil } from '../util/SocketUtil';
import { BaseSocket } from './BaseSocket';
import { FrameReader } from './FrameReader';

/** Packets that can wait; what comes beyond them is dropped. */
const maxBuffers = 100;

/**
 * A frame of which nothing more has come for so many milliseconds has no rest: it would take in all
 * that follows. The connection is closed, and another one begins with a sound frame.
 */
const patience = 20_000;

/**
 * Frames what goes out, and cuts what comes in into packets. Whoever hears of one reads it at once:
 * its buffer is used again.
 */
export class BytesSocket extends BaseSocket {
  declare readonly [events]: {
    socket_heard: undefined;
    socket_bytes_update: ByteArray;
    socket_bytes_connect: undefined;
    socket_bytes_close: CloseEvent | undefined;
  };

  private readonly packet = new ByteArray();
  private frames: FrameReader | null = null;

  override initialize(): void {
    super.initialize();
    this.frames = null;
  }

  override writeInSocket(packet: ByteArray | null, isSend = true): void {
    if (!packet) return;
    if (this.connected) {
      this.client.output.writeBytes(this.makeSendBytes(packet));
      if (isSend) this.send();
    } else {
      this.keep(packet);
    }
  }

  /** The packet goes out with the next `sendBuffer`. */
  keep(packet: ByteArray): void {
    if (this._buffers.length < maxBuffers) this._buffers.push(packet);
  }

  makeSendBytes(packet: ByteArray): ByteArray {
    const frame = new ByteArray();
    SocketUtil.writeUInt(packet.length, frame);
    frame.writeShort(0);
    frame.writeBytes(packet);
    frame.length = 8 * Math.ceil(frame.length / 8);
    return frame;
  }

  override resolveSocketData(): void {
    const { frames, packet } = this;
    if (!frames) return;
    this.event(SocketEvent.SOCKET_HEARD);
    // Whoever handles a packet may close or reset the socket.
    while (this.connected && this.frames === frames && frames.next(packet)) {
      packet.position = 0;
      this.event(SocketEvent.SOCKET_BYTES_UPDATE, packet);
    }
    if (this.frames !== frames) return;
    frames.endMessage();
    if (frames.isLost) this.close();
    else if (!frames.isWaiting) timer.clear(this, this.close);
    else if (frames.goesOn) timer.once(patience, this, this.close);
  }

  override clearBuffer(): void {
    for (const packet of this._buffers) packet.clear();
    super.clearBuffer();
  }

  override dispose(): void {
    this.frames = null;
    timer.clear(this, this.close);
    super.dispose();
  }

  /** A fresh connection on the same object, whose own listeners and waiting packets stay. */
  reset(): void {
    const waiting = this._buffers;
    this.dispose();
    this.initialize();
    this._buffers = waiting;
  }

  protected override connectHandler(): void {
    this.frames = new FrameReader(this.client.input);
    timer.clear(this, this.close);
    super.connectHandler();
    this.event(SocketEvent.SOCKET_CONNECT);
  }

  protected override closeHandler(event?: CloseEvent): void {
    this.event(SocketEvent.SOCKET_CLOSE, event);
  }
}
