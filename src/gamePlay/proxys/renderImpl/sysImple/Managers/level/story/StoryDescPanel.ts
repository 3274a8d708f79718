import { create, type Sprite, type Tween, tweener } from '#engine';
import type { ViewType } from '#src/game/bry/render/sysTools/comp/UIApe';
import { entryTime, fadeTime, type StoryEnd, StorySumPanel, type StoryView } from './StorySumPanel';

/** Tells the opening of the story: the page and its pictures fade in where they are. */
export class StoryDescPanel extends StorySumPanel {
  static showDesc(
    uiClass: ViewType<StoryView>,
    uiCfg: string,
    closeCB: StoryEnd = null,
    open = true,
  ): StoryDescPanel {
    const panel = create(StoryDescPanel, uiClass, uiCfg, closeCB);
    if (open) panel.openMe();
    return panel;
  }

  protected override begin(): void {
    const { view } = this;
    view.btnSkip.visible = false;
    tweener.from(view, { alpha: 0 }, fadeTime, { end: () => this.beginPictures() });
  }

  protected override enter(picture: Sprite, _offset: unknown, end: () => void): Tween {
    return tweener.from(picture, { alpha: 0 }, entryTime, { end });
  }

  private beginPictures(): void {
    this.view.btnSkip.visible = true;
    this.showNext();
  }
}
