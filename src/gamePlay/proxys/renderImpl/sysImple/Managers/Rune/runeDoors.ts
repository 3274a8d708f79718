import { doors } from '../../doors';
import { TipsWrapper } from '../tips/TipsWrapper';
import { RuneFreePanel } from './RuneFreePanel';
import { RuneSkillPanel } from './RuneSkillPanel';
import { RuneTips } from './RuneTips';
import type { RuneItem } from './shared/Rune';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** All skills that runes can carry. */
    showRuneSkills(): void;
    /** Exchanges rune points for a rune. */
    openRuneWish(): void;
  }
}

/** Opens the doors to runes. */
export function openRuneDoors(): void {
  TipsWrapper.tips.rune = (item) => RuneTips.getMe().open(item as RuneItem);
  doors.showRuneSkills = () => RuneSkillPanel.getMe().openMe();
  doors.openRuneWish = () => RuneFreePanel.getMe().openMe();
}
