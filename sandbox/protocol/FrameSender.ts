import type { WebSocket } from 'ws';
import { makeFrame } from './frames';

/** A frame that is kept back for its successor leaves alone after this time. */
const longestWait = 20;

/**
 * Sends packets the way a real network delivers them: some compressed, some cut over two
 * messages, some two in one message.
 */
export class FrameSender {
  private count = 0;
  private kept: Buffer[] = [];

  constructor(private readonly socket: WebSocket) {}

  send(packet: Uint8Array): void {
    this.count++;
    this.kept.push(makeFrame(packet, this.count % 3 === 0));
    if (this.count % 5 === 0) setTimeout(() => this.flush(), longestWait).unref();
    else this.flush();
  }

  /** Bytes that need not make sense; they have a message of their own. */
  sendRaw(bytes: Uint8Array): void {
    this.flush();
    this.socket.send(bytes);
  }

  flush(): void {
    const bytes = Buffer.concat(this.kept.splice(0));
    if (bytes.length === 0) return;
    const cut = this.count % 7 === 0 ? bytes.length >> 1 : 0;
    if (cut > 0) this.socket.send(bytes.subarray(0, cut));
    this.socket.send(bytes.subarray(cut));
  }
}
