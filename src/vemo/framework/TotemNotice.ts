/** A message on the notice bus. It never changes after it was made. */
export class TotemNotice {
  constructor(
    private readonly name: string,
    private readonly body: unknown = null,
    private readonly type: string | null = null,
    private readonly totem = '',
    private readonly level = 2,
  ) {}

  getName(): string {
    return this.name;
  }

  getBody(): unknown {
    return this.body;
  }

  /** A sub-selector that the sender chose freely; the bus never reads it. */
  getType(): string | null {
    return this.type;
  }

  /** The sender's totem. */
  getTotem(): string {
    return this.totem;
  }

  /** 0 is delivered inside the sender's call, everything else waits in the queue. */
  getLevel(): number {
    return this.level;
  }
}
