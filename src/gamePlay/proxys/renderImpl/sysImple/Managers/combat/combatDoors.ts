import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { StatusRecord } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import { doors } from '../../doors';
import type { ManagerBase } from '../ManagerBase';
import { ChlgFailPanel } from './result/ChlgFailPanel';
import { ChlgRwdPanel } from './result/ChlgRwdPanel';
import { ChlgSucPanel } from './result/ChlgSucPanel';
import { ChlgSucRetPanel } from './result/ChlgSucRetPanel';
import { StageSucPanel } from './result/StageSucPanel';
import { BuffListPanel } from './statuses/BuffListPanel';
import { StoryField } from './story/StoryField';
import type { StoryStep } from './story/StoryStep';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the victory over the boss of a stage. */
    showStageVictory(
      experience: netData.pbExpChangeDetail | null,
      spoils: ItemRecord[],
      instance: number,
    ): void;
    /**
     * Opens the spoils of a battle of that kind; the id is that of its instance. The markup of `tipStr`
     * stands in the place of its name.
     */
    showFightRewards(
      info: { rwds: ItemRecord[]; tipStr?: string },
      kind: number,
      instance: number,
    ): void;
    showDefeat(kind: number, instance: number): void;
    /** Opens a victory without spoils, which leads back to the battlefield of that kind. */
    showVictory(kind: number, instance: number): void;
    /** Lists statuses with what they do. */
    explainStatuses(statuses: readonly StatusRecord[]): void;
    closeVictory(): void;
    /** The endless trial has ended with the day, in a battle of that instance. */
    endlessPassDay(instance: number): void;
    /** Plays a story battle that nobody fights; the panel, if any, opens when it ends. */
    playStory(storyId: number, endPanel: ManagerBase | null): void;
    /** Somebody speaks in a battle that is told. */
    speakStory(step: StoryStep, end: () => void): void;
  }
}

/** Opens the doors to stories and to the results of battles. */
export function openCombatDoors(): void {
  doors.showStageVictory = (experience, spoils, instance) => {
    const { oldlevel = 0, oldexp = 0, addexp = 0 } = experience ?? {};
    StageSucPanel.getMe().showInfo(oldlevel, Number(oldexp), Number(addexp), spoils, instance);
  };
  doors.showFightRewards = (info, kind, instance) =>
    ChlgRwdPanel.getMe().showPanel(info, kind, info.tipStr !== undefined, instance);
  doors.showDefeat = (kind, instance) => ChlgFailPanel.getMe().showPanel(kind, instance);
  doors.showVictory = (kind, instance) =>
    ChlgSucRetPanel.getMe().showInfo(0, 0, 0, [], instance, kind);
  doors.explainStatuses = (statuses) => BuffListPanel.getMe().showBuffs(statuses);
  doors.closeVictory = () => ChlgSucPanel.getMe().closeMe();
  doors.endlessPassDay = (instance) => ChlgFailPanel.getMe().endlessPassDay(instance);
  doors.playStory = (story, endPanel) => {
    StoryField.getMe().endOpenPanel = endPanel;
    StoryField.getMe().play(story);
  };
  doors.speakStory = (step, end) => StoryField.getMe().speak(step, end);
}
