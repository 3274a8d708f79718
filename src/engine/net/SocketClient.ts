import { Dispatcher, type EventOf, type events } from '../core/Dispatcher';
import { reportError } from '../core/errors';
import { ByteArray } from '../data/ByteArray';
import { network } from './network';

const open = 1;
const closed = 3;

/**
 * One binary WebSocket connection at a time.
 *
 * Events: "open"; "message" after the message's bytes were added to the end of `input`; "error";
 * "close" with the platform's close event, if there was a connection or an attempt at all.
 */
export class SocketClient extends Dispatcher {
  declare readonly [events]: {
    open: undefined;
    message: undefined;
    error: undefined;
    close: CloseEvent | undefined;
  };

  /** What has arrived; whoever reads it clears it. */
  readonly input = new ByteArray();

  /** What the next `flush` sends. */
  readonly output = new ByteArray();

  private socket: WebSocket | null = null;

  get connected(): boolean {
    return this.socket?.readyState === open;
  }

  /** Whether there is a connection, or one is on its way. */
  get connecting(): boolean {
    return (this.socket?.readyState ?? closed) <= open;
  }

  connect(host: string, port: number): void {
    this.connectByUrl(`ws://${host}:${port}`);
  }

  /** Drops the connection or attempt that there is, without events, and starts a new one. */
  connectByUrl(url: string): void {
    const old = this.socket;
    this.socket = null;
    old?.close();
    this.input.clear();
    this.output.clear();
    const socket = this.open(url);
    if (!socket) return;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.raise(socket, 'open');
    socket.onmessage = ({ data }: MessageEvent<unknown>) => this.receive(socket, data);
    socket.onerror = () => this.raise(socket, 'error');
    socket.onclose = (event) => this.raise(socket, 'close', event);
    this.socket = socket;
  }

  close(): void {
    this.socket?.close();
  }

  /** Sends everything that was written to `output` as one message. */
  flush(): void {
    if (!this.connected || this.output.length === 0) return;
    this.socket?.send(this.output.toUint8Array());
    this.output.clear();
  }

  /** An address that the platform refuses is one where nobody answers. */
  private open(url: string): WebSocket | null {
    try {
      return network.openSocket(url);
    } catch (error) {
      reportError(error);
      this.eventGuarded('close');
      return null;
    }
  }

  /** Texts are no messages here. */
  private receive(socket: WebSocket, data: unknown): void {
    if (socket !== this.socket || !(data instanceof ArrayBuffer)) return;
    const { position } = this.input;
    this.input.position = this.input.length;
    this.input.writeBytes(new Uint8Array(data));
    this.input.position = position;
    this.raise(socket, 'message');
  }

  /** What a dropped connection still reports is nobody's business. */
  private raise(socket: WebSocket, type: EventOf<SocketClient>, data?: unknown): void {
    if (socket === this.socket) this.eventGuarded(type, data);
  }
}
