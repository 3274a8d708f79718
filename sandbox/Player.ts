import type { Draft } from './protocol/Draft';
import type { Sandbox } from './Sandbox';
import type { Session } from './Session';

type Messages = netData.Messages;

const troubles = ['drop', 'noise', 'late', 'silent', 'refuse'];

/**
 * One account. It lives as long as the server, whatever becomes of its connections.
 *
 * The account's name can ask for trouble: "drop-1.3" loses the connection after each "1.3",
 * "noise" gets nonsense between its messages, "refuse-4.19-3" has its requests "4.19"
 * refused with result 3, "late" gets every message late, "silent-16.6" no answer to its first
 * "16.6". It can follow another kind: "rich-late". Tests set the same fields.
 */
export class Player {
  /** The connection to the game, while there is one. */
  session: Session | null = null;

  /** The first word of the account's name, by which features know accounts for special cases. */
  readonly kind: string;

  /** The connection is lost after a message of this code, whoever sent it. */
  dropAfter: string | null = null;

  /** The same for one message after another, once each. */
  readonly drops: string[] = [];

  noise = false;

  /** Messages come to him so many milliseconds late. */
  delay = 0;

  /** Requests that are lost on their way to the server, once each. */
  readonly losses = new Set<string>();

  /** Results of requests that are refused, by their codes. */
  readonly refusals: Record<string, number> = {};

  /** The second in which he was last seen in the game, 0 before his first visit. */
  lastSeen = 0;

  /** Seconds that his earlier visits have taken. */
  played = 0;

  constructor(
    readonly account: string,
    readonly server: Sandbox,
  ) {
    const words = account.split('-');
    this.kind = words[0]!;
    const [trouble, code = '', result] = words.slice(troubles.includes(this.kind) ? 0 : 1);
    if (trouble === 'drop') this.dropAfter = code;
    if (trouble === 'noise') this.noise = true;
    if (trouble === 'late') this.delay = 300;
    if (trouble === 'silent') this.losses.add(code);
    if (trouble === 'refuse') this.refusals[code] = Number(result);
  }

  /** Whether he is in the game now. */
  get isPresent(): boolean {
    return this.session !== null;
  }

  /** Whether the connection is to be lost after this message. */
  isLostAfter(code: string): boolean {
    if (code !== this.drops[0]) return code === this.dropAfter;
    this.drops.shift();
    return true;
  }

  /** Sends a message; nothing happens while the player is away. */
  send<K extends keyof Messages>(code: string, message: K, body?: Draft<Messages[K]>): void {
    this.session?.send(code, message, body);
  }

  /**
   * After a message that others or the clock have caused, such as a price that grows: until it has arrived the
   * player `awaitsNews`, and what he asks for is for what was before.
   */
  markNews(): void {
    this.session?.markNews();
  }

  get awaitsNews(): boolean {
    return this.session?.awaitsNews ?? false;
  }

  /** Sends the general result of a request; 0 is success. */
  result(request: string, code: number, parameters?: Draft<netData.stNoticeCode>): void {
    const [maincmd, subcmd] = request.split('.').map(Number);
    this.send('2.6', 'stNoticeCode', { ...parameters, maincmd, subcmd, code });
  }
}
