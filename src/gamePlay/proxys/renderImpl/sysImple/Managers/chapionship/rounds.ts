import type { Label, Picture } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { SysRef } from '../../SysRef';
import { PeriodType } from './PeriodType';

const day = 86_400_000;
const clockFormat = '[hh]:[mm]:[ss]';

interface Banner {
  imgBG: Picture;
  labRound: Label;
  labPeriod: Label;
  labLeftTime: Label;
}

interface Opening {
  labTipOpen: Label;
  labOpenTime: Label;
}

/** The present phase; none while there is no championship. */
export function presentPhase(): netData.pbClPeriodTrans | null {
  const { data, chapionState } = SysRef.chapionShipManager;
  return chapionState?.open ? data : null;
}

/** The championship prepares its first fights. */
export function isBeginning(phase: netData.pbClPeriodTrans): boolean {
  return phase.clperiod === 0 && phase.roundindex === 0 && phase.roundperiod === 0;
}

/** Milliseconds until a second of the server. */
export const timeUntil = (second: number): number =>
  Math.max(0, (second - MyLogicData.data.serverNow) * 1000);

/** Shows the present round, its step and how long that goes on; nothing between championships. */
export function showPhase({ imgBG, labRound, labPeriod, labLeftTime }: Banner): void {
  const phase = presentPhase();
  imgBG.visible = phase !== null;
  labPeriod.visible = phase !== null;
  labLeftTime.visible = phase !== null;
  countDown(labLeftTime, phase ? timeUntil(phase.nextroundperiodtime) : 0, { format: clockFormat });
  if (!phase) return;
  labRound.text = PeriodType.getRound(phase.clperiod, phase.roundindex);
  labPeriod.text = PeriodType.getSubPeriod(phase.roundperiod);
}

/** Shows the round of a fight that is over for the player. */
export function showPastRound(banner: Banner, { period, round }: netData.pbClFightSingle): void {
  const { imgBG, labRound, labPeriod, labLeftTime } = banner;
  imgBG.visible = true;
  labPeriod.visible = false;
  labLeftTime.visible = false;
  labRound.text = PeriodType.getRound(period, round);
}

/** Between championships shows how long it is until the next one. */
export function showOpening({ labTipOpen, labOpenTime }: Opening): void {
  const state = SysRef.chapionShipManager.chapionState;
  const left = state && !state.open ? timeUntil(state.nextopentime) : 0;
  labTipOpen.visible = left > 0;
  countUntilOpening(labOpenTime, left, '开启倒计时:', () => {
    labTipOpen.visible = false;
  });
}

/** Whole days, and on the last one hours, minutes and seconds. */
export function countUntilOpening(
  label: Label,
  left: number,
  before = '',
  ended?: () => void,
): void {
  const format = (rest: number) => before + (rest > day ? '[day]天' : clockFormat);
  countDown(label, left, { format, ended });
}
