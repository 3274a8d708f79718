import {
  create,
  Picture,
  type PointerInfo,
  type Sprite,
  sound,
  type Tween,
  timer,
  tweener,
  type View,
} from '#engine';
import type { ViewType } from '#src/game/bry/render/sysTools/comp/UIApe';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import type { StorySumInfo } from './StorySumTpl';

/** Has the pictures "img1", "img2" and so on. */
export type StoryView = View & { readonly btnSkip: Sprite };

export type StoryEnd = (() => void) | null;

/** A picture is on its way into its place for so long. */
export const entryTime = 500;

export const fadeTime = 1000;

/** Tells a part of the story in pictures that slide in one after another. Each is shown once. */
export class StorySumPanel extends ManagerBase<StoryView> {
  private info: StorySumInfo | null = null;
  private pictures: Picture[] = [];
  private loading = false;
  private shown = 0;
  private entry: Tween | null = null;
  private leaving = false;

  constructor(
    uiClass: ViewType<StoryView>,
    private readonly scene: string,
    private readonly closeCB: StoryEnd,
  ) {
    super(uiClass, '', false);
  }

  static showSum(
    uiClass: ViewType<StoryView>,
    uiCfg: string,
    closeCB: StoryEnd = null,
    open = true,
  ): StorySumPanel {
    const panel = create(StorySumPanel, uiClass, uiCfg, closeCB);
    if (open) panel.openMe();
    return panel;
  }

  override initPanel(): void {
    this.place({ strict4Close: true, noShield: true, noTween: true });
    this.pictures = picturesIn(this.view);
  }

  override afterOpen(): void {
    this.info = TplTable.getTbl(TplType.STORY_SUM).getTplInfo(this.scene);
    for (const picture of this.pictures) picture.visible = false;
    SysRef.soundCtrl.enableBGM = false;
    this.begin();
  }

  /** The view is gone by the time the end is told, which may open the next page. */
  override afterClose(): void {
    timer.clearAll(this);
    this.discardView();
    SysRef.soundCtrl.checkStopLastStorySound();
    SysRef.soundCtrl.enableBGM = true;
    this.closeCB?.();
  }

  override mouse_click({ target }: PointerInfo): void {
    if (this.leaving) return;
    if (target === this.view.btnSkip) this.leave();
    else if (this.shown > 0) this.hurry();
  }

  protected begin(): void {
    this.view.alpha = 1;
    this.showNext();
  }

  /** A picture that is still on its way is waited for. */
  protected showNext(): void {
    timer.clear(this, this.showNext);
    const picture = this.pictures[this.shown];
    if (!picture) this.leave();
    else if (picture.texture || picture.skin === '') this.show(picture);
    else if (!this.loading) {
      this.loading = true;
      const task = LoaderTask.getTask('uiAtlasClip');
      task.runByUrl(picture.skin, this.pictureLoaded, this, null, false, false);
    }
  }

  /** Moves a picture into its place. */
  protected enter(picture: Sprite, offset: { x: number; y: number }, end: () => void): Tween {
    const from = { x: picture.x + offset.x, y: picture.y + offset.y };
    return tweener.from(picture, from, entryTime, { end });
  }

  private pictureLoaded(): void {
    this.loading = false;
    if (!this.leaving && this.isOpen) this.show(this.pictures[this.shown]!);
  }

  private show(picture: Picture): void {
    picture.visible = true;
    SysRef.soundCtrl.checkStopLastStorySound();
    SysRef.soundCtrl.playStoryEffSound(this.info?.sounds[this.shown]);
    const [x = 0, y = 0] = this.info?.offsets[this.shown] ?? [];
    const stay = (this.info?.lastTimes[this.shown] ?? 0) - entryTime;
    this.shown++;
    this.entry = this.enter(picture, { x, y }, () => this.rest(stay));
  }

  private rest(stay: number): void {
    if (!this.leaving) timer.once(stay, this, this.showNext);
  }

  private hurry(): void {
    sound.stopAllSounds();
    if (this.entry?.active) this.entry.finish();
    else this.showNext();
  }

  private leave(): void {
    this.leaving = true;
    timer.clear(this, this.showNext);
    tweener.to(this.view, { alpha: 0 }, fadeTime, { end: () => this.closeMe() });
  }
}

function picturesIn(view: View): Picture[] {
  const pictures: Picture[] = [];
  const next = (): unknown => Reflect.get(view, `img${pictures.length + 1}`);
  for (let control = next(); control instanceof Picture; control = next()) pictures.push(control);
  return pictures;
}
