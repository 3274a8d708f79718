import { timer } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import { waits } from './EventGrid';
import { FRiftCmd } from './FRiftCmd';

interface Place {
  monsterId: number;
  nIndex: number;
}

const delay = 500;

/** Takes by itself what needs no choice, each once, a moment after the player has seen it. */
export class AutoTakes {
  private waiting: readonly Place[] = [];

  /** What waits now; what was planned before is forgotten. */
  plan(events: readonly netData.stFdlEvents[]): void {
    this.waiting = events.flatMap(({ monId: monsterId, infos }) =>
      infos.flatMap((event, nIndex) => (isAutomatic(event) ? { monsterId, nIndex } : [])),
    );
    if (this.waiting.length > 0) timer.once(delay, this, this.take);
    else timer.clear(this, this.take);
  }

  private take(): void {
    for (const place of this.waiting) {
      const request = { ...place, parm1: 0, parm2: 0, isauto: true };
      SysRef.sendRpcNotice(FRiftCmd.REQ_MYTH_EVENT, request);
    }
  }
}

function isAutomatic(event: netData.stEvent): boolean {
  const kind = event.info?.itemid ?? 0;
  return waits(event) && !!TplTable.getTbl(TplType.FOOD_RIFT_EVENT).getTplInfo(kind)?.auto;
}
