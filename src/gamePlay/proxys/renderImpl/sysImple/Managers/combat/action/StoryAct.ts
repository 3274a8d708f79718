/*
 * Plays one told step of a battle: first its sound, then what its type asks for. The ways to the
 * end differ: a speech ends when its callback is called, a changed unit, a picture or a bubble
 * after `lastTime`, and any other type at once. Each path has to reach `finish` exactly once.
 */
import { create } from '#engine';
import { Image } from '#src/customUI/Image';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { StepType } from '../../level/story/StepType';
import type { ActionRecord } from '../record/CombatRecord';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { StoryStep } from '../story/StoryStep';
import { ActionBase, type ActionPlace } from './ActionBase';

/** A step of a battle that is told: a speech, an entry, a picture. */
export class StoryAct extends ActionBase {
  constructor(
    field: CombatFieldBase,
    record: ActionRecord,
    private readonly step: StoryStep,
    place?: ActionPlace,
  ) {
    super(field, record, place);
  }

  protected override procDetail(): void {
    const { step, _field: field } = this;
    // Comes before the new sound starts, so that it can only concern an earlier one.
    SysRef.soundCtrl?.checkStopLastStorySound();
    if (step.sound !== '0') SysRef.soundCtrl?.playStoryEffSound(step.sound);
    switch (step.type) {
      case StepType.SPEAK:
        this.speak();
        // Returns instead of breaking: the speech finishes through its own callback, and the timer
        // below would finish the action a second time.
        return;
      case StepType.RES_ALTER:
        field.respawnStoryAlter(step);
        break;
      case StepType.PLAY_EFF:
        this.showSummon();
        break;
      case StepType.BB_SPEAK: {
        const speaker = field.getCombatStage(step.actorID);
        if (speaker) field.speech.bbSpeak(speaker, step.words);
        break;
      }
      default:
        this.finish(0);
        return;
    }
    // Nothing here reports its own end, so the step's time decides. It also runs when the speaker
    // of a bubble isn't on the field.
    this.tRun(step.lastTime, () => this.finish(0));
  }

  private speak(): void {
    const end = () => this.finish(0);
    // With no one set to show speeches the step ends at once, and the action doesn't wait for an
    // answer that can't come.
    if (doors.speakStory) doors.speakStory(this.step, end);
    else end();
  }

  /** A picture over the whole field, and the effect before it; it goes with the effect. */
  private showSummon(): void {
    const { view } = this._field;
    // The cell holds the effect's id and then its place; a missing x or y counts as 0.
    const [id, x = 0, y = 0] = StrTools.splitAsInt(this.step.effID);
    const picture = view.addChild(create(Image));
    picture.skin = ResLoader.getFullResUrl('uiCommon', 'bg_zhaohuan1.jpg');
    picture.size(view.width, view.height);
    const effect = ResGetTools.playSkEffect(picture, id);
    // The picture covers the whole field, so it must not outlive the effect; if none could be
    // made, it goes immediately.
    if (effect) effect.pos(x, y).on('undisplay', picture, picture.destroy);
    else picture.destroy();
  }
}
