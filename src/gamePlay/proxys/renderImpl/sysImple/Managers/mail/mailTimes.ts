import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { agoText } from '../Others/agoText';

interface Dated {
  tSendTime: number;
  keepDay: number;
}

const day = 86_400;

/** How long a letter is there. */
export function ageText({ tSendTime }: Dated): string {
  return agoText(MyLogicData.data.serverNow - tSendTime);
}

/** Seconds until a letter is thrown away; below 0 it is over. */
export function timeLeft({ tSendTime, keepDay }: Dated): number {
  return tSendTime + keepDay * day - MyLogicData.data.serverNow;
}
