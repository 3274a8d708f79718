type Ask = () => void;

/**
 * What a window has asked the server for as it opened, to be asked again on the next line. A tab that asks for
 * something else in its place takes that over.
 */
export class Questions {
  /** Those of the open windows, the latest last. */
  private static readonly all = new Set<Questions>();

  /** Those of the window that opens now. */
  private static opening: Questions | null = null;

  /** By what answers them, and by their bodies: a window may ask for several lists. */
  private readonly asked = new Map<string, Map<string, Ask>>();

  /** Something has been asked for. */
  static keep(answer: string, body: unknown, ask: Ask): void {
    const { opening, all } = Questions;
    const asker = opening ?? [...all].findLast(({ asked }) => asked.has(answer));
    const known = asker?.asked.get(answer) ?? new Map<string, Ask>();
    if (!opening && known.size === 1) known.clear();
    if (opening || known.size === 0) known.set(JSON.stringify(body), ask);
    asker?.asked.set(answer, known);
  }

  get isEmpty(): boolean {
    return this.asked.size === 0;
  }

  /** Opens the window, and keeps what it asks for. */
  take(open: () => void): void {
    this.forget();
    const outer = Questions.opening;
    Questions.opening = this;
    try {
      open();
    } finally {
      Questions.opening = outer;
    }
    Questions.all.add(this);
  }

  askAgain(): void {
    for (const ask of [...this.asked.values()].flatMap((asks) => [...asks.values()])) ask();
  }

  /** The window closes. */
  forget(): void {
    this.asked.clear();
    Questions.all.delete(this);
  }
}
