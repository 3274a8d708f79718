import type { INoticeFollower } from '#src/game/bry/render/INoticeFollower';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

/** Runs a method of a screen with the body of each notice or call. */
export class NoticeHandler implements INoticeFollower {
  constructor(
    private readonly screen: object,
    private readonly handler: (body: never) => void,
  ) {}

  exeNotice(notice: TotemNotice): void {
    this.handler.call(this.screen, notice.getBody() as never);
  }
}
