import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { Leader } from '#src/vemo/framework/Leader';

/** Sets the client going once all bundles are there. */
export class BRYDemo extends Leader {
  override initializeLeader(): void {
    this.send('throwStatistics', { event: HttpTestValue.EVENT_PROGRAM_LOADED });
    this.send('preLoading', { showStory: false });
  }
}
