import { combatTweener } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CombatStage } from '../field/CombatStage';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { InsInfo } from '../tpl/InsTpl';
import { SpeakBubble } from './SpeakBubble';

const entryWay = 400;
const entryTime = 500;

/** Before the first speech, and before each further one. */
const firstPause = 500;
const pause = 1000;

/** Where a bubble points, seen from where the speaker stands. */
const mouth = { x: 20, y: -130 };

interface Speech {
  place: number;
  words: string;
}

/** What units say. Helpers come in late and speak before the first round. */
export class CombatSpeech {
  private bubble: SpeakBubble | null = null;
  private speeches: Speech[] = [];

  constructor(private readonly field: CombatFieldBase) {}

  /** Hides the helpers until they come in. */
  hideHelpers(row: InsInfo): void {
    for (const stage of this.helpersOf(row)) stage.visible = false;
  }

  /** Brings the helpers in; the battle begins when they have spoken. False when there are none. */
  checkRobotSpeak(row: InsInfo): boolean {
    const helpers = this.helpersOf(row);
    for (const stage of helpers) {
      stage.visible = true;
      if (stage.model) combatTweener.from(stage.model, { x: -entryWay }, entryTime);
    }
    if (helpers.length === 0) return false;
    const words = StrTools.splitAsInts(row.speakWords);
    this.speeches = StrTools.splitAsInt(row.speakPos, '|').map((place, index) => ({
      place,
      words: contentOf(words[index]?.[1]),
    }));
    this.checkNextSpeak(firstPause);
    return true;
  }

  /** Lets a unit say something. */
  bbSpeak({ root }: CombatStage, words: string, end?: () => void): void {
    const layer = this.field.view.boxHighEffLayer;
    this.terminate();
    this.bubble = SpeakBubble.getBubble();
    this.bubble.showBubble(words, layer, root.toNode(layer, mouth.x, mouth.y), {
      end: () => {
        this.bubble = null;
        end?.();
      },
    });
  }

  /** Shows all words of the present bubble; false without one. */
  finishWords(): boolean {
    this.bubble?.checkFinishWordType();
    return this.bubble !== null;
  }

  terminate(): void {
    this.bubble?.terminate();
    this.bubble = null;
  }

  private checkNextSpeak(delay: number): void {
    const speech = this.speeches.shift();
    if (!speech) {
      this.field.rounds.start();
      return;
    }
    const speaker = this.field.getLeftStage(speech.place);
    const next = () => this.checkNextSpeak(pause);
    this.field.timeRun(delay, () => {
      if (speaker?.cret && speech.words) this.bbSpeak(speaker, speech.words, next);
      else next();
    });
  }

  /** A hero of the player may stand where a helper would. */
  private helpersOf({ robotInfo }: InsInfo): CombatStage[] {
    return StrTools.splitAsInts(robotInfo).flatMap(([id, place = -1]) => {
      const stage = this.field.getLeftStage(place);
      return stage?.cret?.feature?.dwCretTypeId === id ? [stage!] : [];
    });
  }
}

function contentOf(id: number | undefined): string {
  return (id && TplTable.getTbl(TplType.STRING).getTplInfo(id)?.content) || '';
}
