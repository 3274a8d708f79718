/** Gets the service's answer, followed by the quest itself. */
export type QuestMethod = (this: unknown, answer: never, quest: ServiceQuest) => void;

/** A request for a service that another bundle offers. */
export class ServiceQuest {
  constructor(
    private readonly service: string,
    private method: QuestMethod | null,
    private owner: object | null,
    private args: readonly unknown[] = [],
  ) {}

  getService(): string {
    return this.service;
  }

  getMethod(): QuestMethod | null {
    return this.method;
  }

  /** The asker, on which the method runs. */
  getOwner(): object | null {
    return this.owner;
  }

  getArgs(): readonly unknown[] {
    return this.args;
  }

  compareMethodOwner(owner: object): boolean {
    return this.owner === owner;
  }

  callback(answer: unknown): void {
    this.method?.call(this.owner, answer as never, this);
  }

  /** Forgets the asker once it has its answer. */
  clear(): void {
    this.method = null;
    this.owner = null;
    this.args = [];
  }
}
