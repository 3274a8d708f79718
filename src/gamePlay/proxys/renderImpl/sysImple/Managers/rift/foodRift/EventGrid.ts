import { type Sprite, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { itemOf } from '../../item/itemOf';
import { FRiftBoxPanel } from './FRiftBoxPanel';
import { FRiftEventType } from './FRiftEventType';
import { FRiftGamePanel } from './FRiftGamePanel';
import { FRiftMythEventPanel } from './FRiftMythEventPanel';
import { FRiftQuestPanel } from './FRiftQuestPanel';
import { getEvent } from './getEvent';

/** One of the places that a guard watches over. */
export interface EventSpot {
  monsterId: number;
  index: number;
  /** What waits there; not every place has something. */
  event: netData.stEvent | null;
  /** The guard lives. */
  covered: boolean;
}

interface Controls {
  /** Covers the place while the guard lives. */
  imgGrass: Sprite;
  btnEvent: Sprite;
  imgIcon: IconApe;
}

type Dialog = (monsterId: number, index: number, question: number) => void;

/** The windows of the kinds of events. */
const dialogs: { readonly [kind: number]: Dialog | undefined } = {
  [FRiftEventType.QUESTION]: (...place) => FRiftQuestPanel.getMe().showQuest(...place),
  [FRiftEventType.MYTH_EVENT]: (...place) => FRiftMythEventPanel.getMe().showEvent(...place),
  [FRiftEventType.BOX]: (monsterId, index) => FRiftBoxPanel.getMe().showBox(monsterId, index),
  [FRiftEventType.GAME]: (monsterId, index) => FRiftGamePanel.getMe().showGame(monsterId, index),
};

const low = 56;
const high = 36;
const riseTime = 1000;

/** Slow at both ends. */
const sway = (done: number) => (1 - Math.cos(Math.PI * done)) / 2;

/** A place of the dreamland: hidden in the grass, then with something to take, then empty. */
export class EventGrid extends Cell<EventSpot, Controls> {
  override built(): void {
    super.built();
    this.controls.btnEvent.on('click', this, this.follow);
    this.on('undisplay', this, () => tweener.clearAll(this.controls.imgIcon));
    this.on('display', this, this.sink);
  }

  protected override showRecord({ event, covered }: EventSpot): void {
    const { imgGrass, btnEvent, imgIcon } = this.controls;
    imgGrass.visible = covered;
    btnEvent.visible = !covered && !!event && waits(event);
    if (event) imgIcon.resID = iconOf(event);
  }

  /** Whatever needs a choice opens its window first. */
  private follow(): void {
    const { monsterId, index, event } = this.dataSource!;
    const { info, parm1 = 0 } = event ?? {};
    const ask = dialogs[info?.itemid ?? 0];
    if (ask) ask(monsterId, index, parm1);
    else getEvent(monsterId, index);
  }

  private rise(): void {
    const end = () => this.sink();
    tweener.to(this.controls.imgIcon, { y: high }, riseTime, { ease: sway, end });
  }

  private sink(): void {
    const end = () => this.rise();
    const options = { ease: sway, replace: true, end };
    tweener.to(this.controls.imgIcon, { y: low }, riseTime, options);
  }
}

/** Whether there is still something to take. */
export function waits({ info }: netData.stEvent): boolean {
  return !!info && info.itemid !== FRiftEventType.NONE && info.itemcount <= 0;
}

function iconOf({ info, parm1 }: netData.stEvent): string {
  const kind = info?.itemid ?? 0;
  const icon =
    kind === FRiftEventType.PICK
      ? itemOf(parm1).baseInfo?.icon
      : TplTable.getTbl(TplType.FOOD_RIFT_EVENT).getTplInfo(kind)?.icon;
  return icon ? `${icon}.png` : '';
}
