import type { WebSocket } from 'ws';
import type { Request } from './Feature';
import type { Player } from './Player';
import type { Draft } from './protocol/Draft';
import { FrameSender } from './protocol/FrameSender';
import { heartbeat, makePacket, readPackets } from './protocol/frames';
import { namesTwice } from './protocol/namesTwice';
import { nonsense } from './protocol/nonsense';
import { Refusal, refuse } from './Refusal';
import type { Sandbox } from './Sandbox';
import { seconds } from './seconds';
import { clock } from './time/Clock';

type Messages = netData.Messages;

/** The messages that begin a connection, with what each makes of it. */
const beginnings: Record<string, 'login' | 'game'> = { '1.1': 'login', '1.4': 'game' };

/** The result of a request that the server itself has failed at. */
const serverFault = 255;

/** The result of a request that no client sends. */
const wrongRequest = 254;

/** One connection of a client, to the login server or to the game server. */
export class Session {
  kind: 'login' | 'game' | null = null;
  player: Player | null = null;

  /** Pings and heartbeats that the client has yet to answer. */
  openPings = 0;
  openHeartbeats = 0;

  /** How many of these come back before the client has got the last news. */
  private beatsToNews = 0;

  private readonly sender: FrameSender;
  private sent = 0;
  private isSilent = false;

  constructor(
    private readonly sandbox: Sandbox,
    private readonly socket: WebSocket,
  ) {
    this.sender = new FrameSender(socket);
    const beats = setInterval(() => this.beat(), sandbox.beatEvery);
    sandbox.sessions.add(this);
    socket.on('message', (data) => this.receive(data as Buffer));
    // A message that is too long, or none at all; the end of the connection follows.
    socket.on('error', ({ message }) => sandbox.log(message));
    socket.on('close', () => {
      clearInterval(beats);
      sandbox.sessions.delete(this);
      if (this.player?.session === this) this.leave(this.player);
    });
  }

  /** Says whose connection this is; an account plays on one connection at a time. */
  enter(account: string): Player {
    const player = this.sandbox.player(account);
    this.player = player;
    if (this.kind === 'game') {
      player.session?.send('1.16', 'stNoticeLoginOther');
      player.session?.close();
      if (player.session) this.leave(player);
      player.session = this;
      player.lastSeen = seconds();
    }
    return player;
  }

  send<K extends keyof Messages>(code: string, message: K, body?: Draft<Messages[K]>): void {
    const bytes = this.sandbox.codec.encode(`netData.${message}`, { ...body });
    this.deliver(() => this.sender.send(makePacket(code, bytes)));
    if (this.player?.noise) this.sendRaw(nonsense[this.sent++ % nonsense.length]!);
    this.dropAfter(code);
  }

  /** What was sent until now is news to the client: it shows when that has arrived. */
  markNews(): void {
    this.sendHeartbeat();
    this.beatsToNews = this.openHeartbeats;
  }

  get awaitsNews(): boolean {
    return this.beatsToNews > 0;
  }

  /** A message of any bytes, to see what the client makes of them. */
  sendRaw(bytes: Uint8Array): void {
    this.sender.sendRaw(bytes);
  }

  /** Ends the connection when everything sent has arrived. */
  close(): void {
    this.deliver(() => {
      this.sender.flush();
      this.socket.close();
    });
  }

  /** Ends the connection like a broken line. */
  drop(): void {
    this.socket.terminate();
  }

  /** From now on nothing arrives in either direction, and nobody is told: the network has forgotten the line. */
  fallSilent(): void {
    this.isSilent = true;
  }

  /** At once, or late; the order stays. */
  private deliver(send: () => void): void {
    if (this.isSilent) return;
    const delay = this.player?.delay ?? 0;
    if (delay > 0) setTimeout(send, delay);
    else send();
  }

  private leave(player: Player): void {
    player.session = null;
    player.played += seconds() - player.lastSeen;
    player.lastSeen = seconds();
  }

  private receive(data: Buffer): void {
    if (this.isSilent) return;
    // What is asked for after midnight finds the new day.
    clock.catchUp();
    for (const { code, body } of readPackets(data)) {
      if (code) this.answerSafely(code, body);
      else this.takeHeartbeat();
    }
  }

  /** A fault of one answer ends neither the server nor the player's waiting. */
  private answerSafely(code: string, bytes: Buffer): void {
    try {
      this.answer(code, bytes);
    } catch (error) {
      console.error(error);
      if (this.kind === 'game') this.player?.result(code, serverFault);
      else this.close();
    }
  }

  private answer(code: string, bytes: Buffer): void {
    const beginning = beginnings[code];
    this.kind ??= beginning ?? null;
    // Only these messages tell whose connection it is.
    if (!this.kind || (beginning && beginning !== this.kind)) return;
    if (this.player?.losses.delete(code)) return;
    const request = this.sandbox.requests[code];
    if (request?.login) request.answer(this, this.read(request, bytes));
    else if (this.kind === 'game' && this.player)
      this.answerPlayer(this.player, code, request, bytes);
    this.dropAfter(code);
  }

  private answerPlayer(
    player: Player,
    code: string,
    request: Request | undefined,
    bytes: Buffer,
  ): void {
    const refusal = player.refusals[code];
    if (refusal !== undefined) player.result(request?.resultCode ?? code, refusal);
    else if (code === '2.5') this.sandbox.greet(player);
    else if (code === '2.49') this.openPings--;
    else if (request) this.answerRequest(player, request, bytes);
    else this.sandbox.log(`No answer to ${code}`);
  }

  private answerRequest(player: Player, request: Request, bytes: Buffer): void {
    try {
      const body = this.read(request, bytes);
      if (namesTwice(body)) refuse(wrongRequest);
      request.answer(player, body);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      player.result(request.resultCode, error.code, error.parameters);
    }
  }

  /** What cannot be read is a wrong request, no fault of the server. */
  private read({ message }: Request, bytes: Buffer): unknown {
    if (!message) return null;
    try {
      return this.sandbox.codec.decode(`netData.${message}`, bytes);
    } catch {
      return refuse(wrongRequest);
    }
  }

  private beat(): void {
    if (this.kind !== 'game') return;
    this.openPings++;
    this.send('2.48', 'pbPing');
    this.sendHeartbeat();
  }

  /** The client sends it back at once, after all that came before. */
  private sendHeartbeat(): void {
    this.openHeartbeats++;
    this.deliver(() => this.sender.send(heartbeat));
  }

  private takeHeartbeat(): void {
    this.openHeartbeats--;
    this.beatsToNews = Math.max(0, this.beatsToNews - 1);
  }

  private dropAfter(code: string): void {
    if (this.player?.isLostAfter(code)) this.close();
  }
}
