import type { Sandbox } from './Sandbox';

/** What one feature remembers for all players of a server together. */
export class ServerState<T> {
  private readonly states = new WeakMap<Sandbox, T>();

  /** The function makes the state of a new server, when it is first asked for. */
  constructor(private readonly first: (server: Sandbox) => T) {}

  of(server: Sandbox): T {
    if (!this.states.has(server)) this.states.set(server, this.first(server));
    return this.states.get(server)!;
  }
}
