import { type Buildable, type ByteArray, Dispatcher, SocketClient } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Logger } from '#src/vemo/tools/log/Logger';

/** The WebSocket with its address, and the packets that wait for whom they are meant. */
export class BaseSocket extends Dispatcher implements Buildable {
  protected client!: SocketClient;

  /** Unframed, oldest first. */
  protected _buffers: ByteArray[] = [];

  constructor(
    public host = '',
    public port = 0,
  ) {
    super();
  }

  setUp(): void {
    this.initialize();
  }

  get connected(): boolean {
    return this.client.connected;
  }

  get connecting(): boolean {
    return this.client.connecting;
  }

  initialize(): void {
    this.client = new SocketClient()
      .on('open', this, this.connectHandler)
      .on('close', this, this.closeHandler)
      .on('error', this, this.ioErrorHandler)
      .on('message', this, this.socketDataHandler);
  }

  /** Does nothing while connected; an attempt that is still under way is dropped silently. */
  connect(): void {
    if (this.connected) return;
    const { host, port } = this;
    if (LoginInfo.isHttps) {
      const url = `wss://${host}:${port}`;
      Logger.getMe().info(`连接url ${url}`);
      this.client.connectByUrl(url);
    } else {
      Logger.getMe().info(`连接ip ${host}:${port}`);
      this.client.connect(host, port);
    }
  }

  close(): void {
    if (this.connected) this.client.close();
  }

  /** Everything written since the last time goes out as one message. */
  send(): void {
    this.client.flush();
  }

  /** Sends the packets that wait. */
  sendBuffer(): void {
    if (this._buffers.length === 0) return;
    for (const packet of this._buffers.splice(0)) this.writeInSocket(packet, false);
    this.send();
  }

  clearBuffer(): void {
    this._buffers = [];
  }

  dispose(): void {
    this._buffers = [];
    this.client.offAll();
    this.client.close();
  }

  writeInSocket(_packet: ByteArray | null, _isSend = true): void {
    throw new Error('需要被重写');
  }

  resolveSocketData(): void {
    throw new Error('需要被override');
  }

  protected connectHandler(): void {}

  protected closeHandler(_event?: CloseEvent): void {}

  protected ioErrorHandler(): void {}

  protected socketDataHandler(): void {
    if (this.connected) this.resolveSocketData();
  }
}
