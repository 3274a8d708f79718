import { doors } from '../../../doors';
import { ChlgFailPanel } from './ChlgFailPanel';
import { ChlgRwdPanel } from './ChlgRwdPanel';
import { StageSucPanel } from './StageSucPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** The endless trial has ended with the day. */
    endlessPassDay(): void;
  }
}

/** Opens the doors to the results of battles. */
export function openResultDoors(): void {
  doors.showStageVictory = (experience, spoils, instance) => {
    const { oldlevel = 0, oldexp = 0, addexp = 0 } = experience ?? {};
    StageSucPanel.getMe().showInfo(oldlevel, Number(oldexp), Number(addexp), spoils, instance);
  };
  doors.showFightRewards = (info, kind, instance) =>
    ChlgRwdPanel.getMe().showPanel(info, kind, false, instance);
  doors.showDefeat = (kind, instance) => ChlgFailPanel.getMe().showPanel(kind, instance);
  doors.endlessPassDay = () => ChlgFailPanel.getMe().endlessPassDay();
}
