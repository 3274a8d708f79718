import { type ByteArray, clock } from '#engine';

/** When the server says something, what was asked so many milliseconds ago has been answered. */
const slowest = 3000;

interface Question {
  packet: ByteArray;
  since: number;
}

/**
 * What was asked, but may have lost its answer with the connection. Windows wait for it: it is asked again on
 * the next one.
 */
export class OpenQuestions {
  private readonly asked = new Map<string, Question>();

  /** Gives the packet in which the very same was asked before, if that is still open. */
  begin(code: string, bytes: Uint8Array, packet: ByteArray): ByteArray | undefined {
    const key = `${code} ${bytes.join()}`;
    const former = this.asked.get(key);
    this.asked.delete(key);
    this.asked.set(key, { packet, since: clock.exact });
    return former?.packet;
  }

  /** What had to wait has gone out. */
  sendWaiting(): void {
    for (const question of this.asked.values()) question.since = clock.exact;
  }

  /** The server has said something. */
  heard(): void {
    for (const [key, { since }] of this.asked) {
      if (clock.exact - since >= slowest) this.asked.delete(key);
    }
  }

  /** The oldest first. */
  get packets(): ByteArray[] {
    return [...this.asked.values()].map(({ packet }) => packet);
  }
}
