import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { type Feature, type Request, turns, type WebRequest } from './Feature';
import { bodyOf, isForHere, isOwnPage } from './httpRequests';
import { Player } from './Player';
import { readSchemas } from './protocol/schemas';
import { Refusal } from './Refusal';
import { Session } from './Session';
import { clock, type Follower, type Turn } from './time/Clock';
import { daily } from './time/periods';

/** No request of a client comes near this length. */
const maxMessage = 1 << 20;

/** So many requests to the web API are remembered. */
const mostWebRequests = 200;

/** Serves everything that does not belong to the web API. */
export interface FileService {
  serve(request: IncomingMessage, response: ServerResponse): void;
  close?(): Promise<void>;
}

export interface SandboxSettings {
  /** Milliseconds from one ping and heartbeat to the next. */
  beatEvery?: number;
  log?: (line: string) => void;
}

/**
 * The local server: the login and game servers on one WebSocket port, the web API, and behind
 * them whatever serves the files.
 */
export class Sandbox implements Follower {
  readonly codec = readSchemas();

  readonly beatEvery: number;
  readonly log: (line: string) => void;
  readonly requests: Record<string, Request> = {};

  /** False refuses every new connection, like a server that is down. */
  accepting = true;

  /** Every open connection: to drop it, or to send it nonsense. */
  readonly sessions = new Set<Session>();

  /** What clients have asked of the web API of late, oldest first. */
  readonly webRequests: WebRequest[] = [];

  files: FileService = { serve: (_request, response) => response.writeHead(404).end() };

  /** Clients end idle connections themselves: the next request could cross the server's end of one. */
  readonly http = createServer({ keepAliveTimeout: 0 }, (request, response) =>
    this.answer(request, response),
  );

  readonly pages: Feature['pages'] = {};
  readonly turns: Turn[] = [{ period: daily, run: () => this.beginDay() }];
  private readonly greetings: Feature['greetings'] = [];
  private readonly accounts = new Map<string, Player>();
  private ticks?: NodeJS.Timeout;
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: maxMessage });

  constructor({ beatEvery = 10_000, log = () => {} }: SandboxSettings = {}) {
    this.beatEvery = beatEvery;
    this.log = log;
    clock.followers.add(this);
    this.http.on('upgrade', (request, socket, head) => {
      // A connection with a protocol is the page's own, for its reloads.
      if (request.headers['sec-websocket-protocol']) return;
      const welcome = this.accepting && isForHere(request) && isOwnPage(request);
      if (!welcome) socket.destroy();
      else this.sockets.handleUpgrade(request, socket, head, (one) => new Session(this, one));
    });
  }

  get port(): number {
    return (this.http.address() as AddressInfo).port;
  }

  /** The page's address, which is also that of the resource files and of the web API. */
  get address(): string {
    const { address, family } = this.http.address() as AddressInfo;
    return `http://${family === 'IPv6' ? `[${address}]` : address}:${this.port}/`;
  }

  /** Port 0 takes any that is free. */
  listen(port: number, host: string): Promise<void> {
    return new Promise((done, fail) => {
      this.http.once('error', fail).listen(port, host, () => {
        this.http.off('error', fail);
        this.ticks = setInterval(() => clock.catchUp(), 1000).unref();
        done();
      });
    });
  }

  async close(): Promise<void> {
    clearInterval(this.ticks);
    clock.followers.delete(this);
    for (const session of this.sessions) session.drop();
    await this.files.close?.();
    this.http.closeAllConnections();
    await new Promise((done) => this.http.close(done));
  }

  /** Where two features answer the same, the one added last does it. */
  add(feature: Feature): void {
    Object.assign(this.requests, feature.requests);
    Object.assign(this.pages, feature.pages);
    this.greetings.push(...feature.greetings);
    for (const turn of feature.turns) this.turns.push({ ...turn, run: () => turn.run(this) });
  }

  player(account: string): Player {
    const player = this.accounts.get(account) ?? new Player(account, this);
    this.accounts.set(account, player);
    return player;
  }

  /** Every account that somebody has played with. */
  get players(): Player[] {
    return [...this.accounts.values()].filter(({ lastSeen }) => lastSeen > 0);
  }

  /** Those whose clients are in the game now. */
  get online(): Player[] {
    return this.players.filter(({ session }) => session !== null);
  }

  /** Sends the first data of every feature, turn after turn. */
  greet(player: Player): void {
    for (const turn of turns) {
      for (const one of this.greetings) if (one.turn === turn) one.greet(player);
    }
  }

  /** The clients ask for everything anew, their time included, as after a lost connection. */
  jumped(): void {
    for (const player of this.online) player.send('2.47', 'stServerWaittingClient');
  }

  private beginDay(): void {
    for (const player of this.online) player.send('28.29', 'stClearDay');
  }

  private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const [address = ''] = (request.url ?? '').split('?', 1);
    const page = this.pages[address.replace(/\/+/g, '/')];
    // Anybody may link to the game, but not have it do something.
    const welcome = isForHere(request) && (!page || isOwnPage(request));
    if (!welcome) response.writeHead(403).end();
    else if (page) await this.answerPage(page, request, response);
    else this.files.serve(request, response);
  }

  private async answerPage(
    page: Feature['pages'][string],
    request: IncomingMessage,
    response: ServerResponse,
  ): Promise<void> {
    try {
      const body = await bodyOf(request);
      if (body === null) {
        response.writeHead(413, { Connection: 'close' }).end();
        return;
      }
      clock.catchUp();
      const answer = page(this.record(request, body), this);
      response.end(typeof answer === 'string' ? answer : JSON.stringify(answer));
    } catch (error) {
      // Refused, or a body that cannot be read.
      const isWrong = error instanceof Refusal || error instanceof SyntaxError;
      if (!isWrong) console.error(error);
      response.writeHead(isWrong ? 400 : 500).end();
    }
  }

  private record({ method = 'GET', url = '', headers }: IncomingMessage, body: string): WebRequest {
    const [address = '', query] = url.split('?', 2);
    const path = address.replace(/\/+/g, '/');
    const host = headers.host ?? '';
    const record = { method, path, query: new URLSearchParams(query), body, host };
    this.webRequests.push(record);
    if (this.webRequests.length > mostWebRequests) this.webRequests.shift();
    return record;
  }
}
