import { EventEmitter } from 'node:events';
import type { WebSocket } from 'ws';
import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import { makeFrame, makePacket } from '../protocol/frames';
import type { Sandbox } from '../Sandbox';
import { Session } from '../Session';
import { checkAnswer } from './checkAnswer';

type Messages = netData.Messages;

/** Nobody is at the other end. */
function deadLine() {
  const line = new EventEmitter();
  const end = () => line.emit('close');
  return Object.assign(line, { send: () => {}, close: end, terminate: end });
}

/** Plays an account without a client or a network: every request is answered at once. */
export class Guest extends Session {
  /** Codes and bodies of what the server has sent since the last request. */
  heard: [code: string, body: object][] = [];

  override readonly player: Player;

  constructor(
    private readonly server: Sandbox,
    account: string,
    private readonly line = deadLine(),
  ) {
    super(server, line as unknown as WebSocket);
    this.kind = 'game';
    this.player = this.enter(account);
  }

  override send<K extends keyof Messages>(code: string, _message: K, body: Draft<Messages[K]>) {
    this.heard.push([code, { ...body }]);
  }

  /** He hears at once. */
  override markNews(): void {}

  /** What the last answer says, under the name that its text has: "4.18.1" is result 1 of "4.18". */
  get result(): string {
    const [code, body] = this.heard.at(-1) as [string, { [field: string]: number }];
    if (code !== '2.6') return `${code}.${body.thecode ?? 0}`;
    return `${body.maincmd}.${body.subcmd}.${body.code}`;
  }

  /**
   * Without a message the body is empty. Throws when the server does not answer a deed as the client
   * has declared it.
   */
  ask<K extends keyof Messages>(code: string, message?: K, body?: Draft<Messages[K]>): void {
    this.heard = [];
    const { codec, requests } = this.server;
    const arrives = code in requests && !this.player.losses.has(code);
    const bytes = message ? codec.encode(`netData.${message}`, { ...body }) : new Uint8Array();
    this.line.emit('message', makeFrame(makePacket(code, bytes)));
    if (arrives) checkAnswer(code, body ?? {}, this.heard);
  }
}
