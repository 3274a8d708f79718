import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

/** Receives the notices and direct calls that the render proxy fans out. */
export interface INoticeFollower {
  exeNotice(notice: TotemNotice): void;
}
