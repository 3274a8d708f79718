import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

/** What a leader hands its notices to once the game play is there. */
export interface ILeaderProxy {
  execute(notice: TotemNotice): void;
  /** A direct call: every follower has handled it when this returns. */
  commandHandler(cmd: string, body?: unknown, type?: string): void;
  update(): void;
}
