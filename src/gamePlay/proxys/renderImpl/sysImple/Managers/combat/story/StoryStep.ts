/** What the battlefield reads of one step of a battle that is told, not fought. */
export interface StoryStep {
  /** A `StepType`. */
  type: number;
  /** Id of the unit within the battle. */
  actorID: number;
  fellowID: number;
  fellowPos: number;
  isFoe: number;
  actorMaxHP: number;
  words: string;
  sound: string;
  /** An effect and its place, joined by "_". */
  effID: string;
  /** Milliseconds. */
  lastTime: number;
}
