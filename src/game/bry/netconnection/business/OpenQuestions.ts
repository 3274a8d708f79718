import { type ByteArray, clock } from '#engine';

/** When the server says something, what was asked so many milliseconds ago has been answered. */
const slowest = 3000;

interface Question {
  packet: ByteArray;
  since: number;
  /** Whether the connection was lost since then, and it waits to be asked again. */
  isLost: boolean;
}

/**
 * What was asked, but may have lost its answer with the connection. Windows wait for it: it is asked again on
 * the next one.
 */
export class OpenQuestions {
  private readonly asked = new Map<string, Question>();

  /** Gives the packet with which the very same was to be asked again: now it need not be. */
  begin(code: string, bytes: Uint8Array, packet: ByteArray): ByteArray | undefined {
    const key = `${code} ${bytes.join()}`;
    const former = this.asked.get(key);
    this.asked.delete(key);
    this.asked.set(key, { packet, since: clock.exact, isLost: false });
    return former?.isLost ? former.packet : undefined;
  }

  /** What had to wait has gone out. */
  sendWaiting(): void {
    for (const question of this.asked.values()) {
      Object.assign(question, { since: clock.exact, isLost: false });
    }
  }

  /** The server has said something. */
  heard(): void {
    for (const [key, { since }] of this.asked) {
      if (clock.exact - since >= slowest) this.asked.delete(key);
    }
  }

  /** The connection is lost. Gives what is to be asked again, the oldest first. */
  lose(): ByteArray[] {
    const open = [...this.asked.values()];
    for (const question of open) question.isLost = true;
    return open.map(({ packet }) => packet);
  }
}
