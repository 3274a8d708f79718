import type { Point, PointerInfo, Stage } from '#engine';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import type { yingxiongpifuUI } from '#src/gamePlay/ui/card/yingxiongpifuUI';
import { QualityType } from '../../item/QualityType';
import { HeroFigure } from '../cardBase/HeroFigure';

/** Steps of the zoom, and the one with which it begins. */
const SCALE_MAX = 20;
const firstStep = 10;

/** Steps for each pixel by which two fingers part. */
const pinchStep = 0.4;

/** Where a drag can begin, within the stage of the figure. */
const area = { left: 100, right: 600, top: 126, bottom: 686 };

/** How much larger the stage is without the buttons; it is as high as the highest screens then. */
const wide = 1.6;

/** Light around a hero in a new skin, and the flash of it. */
const splendour = '1008';
const flash = '1001';

/** The large figure, or the hero's card: it can be dragged, zoomed, and looked at without the buttons. */
export class SkinPreview {
  private readonly figure: HeroFigure;
  private readonly home: Point;
  private readonly pageHeight: number;
  private _scale = firstStep;
  private last: Point = { x: 0, y: 0 };

  /** Between two fingers; 0 while there is one. */
  private lastDistance = 0;
  private held: Stage | null = null;

  constructor(private readonly view: yingxiongpifuUI) {
    const { boxIcon, boxLook, boxModel2, boxStage, sliderScale } = view;
    this.figure = new HeroFigure(boxModel2);
    this.home = { x: boxIcon.x, y: boxIcon.y };
    this.pageHeight = boxStage.bottom!;
    sliderScale.max = SCALE_MAX;
    sliderScale.on('change', this, () => {
      // It shows whole steps only; two fingers make smaller ones.
      if (sliderScale.value !== Math.round(this.scale)) this.scale = sliderScale.value;
    });
    view.on('down', this, this.press).on('undisplay', this, this.letGo);
    boxLook.on('click', this, () => this.observe(false));
  }

  /** Shows the card of a look in the middle and in its first size. */
  show(model: string | number, card: string, quality: number): void {
    const { boxIcon, imgCard, imgCardBg, imgCardBox } = this.view;
    this.figure.show(model);
    imgCardBg.resID = QualityType.getCardQualityBG(quality);
    imgCard.resID = pictureFile(card);
    imgCardBox.resID = QualityType.getCardQualityBox(quality);
    boxIcon.pos(this.home.x, this.home.y);
    this.scale = firstStep;
    this.showModel = false;
    this.observe(false);
  }

  get scale(): number {
    return this._scale;
  }

  /** What lies outside the range changes nothing. */
  set scale(step: number) {
    if (step < 0 || step > SCALE_MAX) return;
    this._scale = step;
    const size = 0.8 + step / 100;
    this.view.boxIcon.scale(size, size);
    this.view.sliderScale.value = step;
  }

  /** The figure, or else the card. */
  get showModel(): boolean {
    return this.view.boxModel.visible;
  }

  set showModel(value: boolean) {
    const { boxModel, boxCard, btnModel } = this.view;
    boxModel.visible = value;
    boxCard.visible = !value;
    btnModel.selected = !value;
  }

  /** Hides all buttons until the next tap; the hero has the whole screen. */
  observe(on: boolean): void {
    const { boxHead, boxLook, boxOper, boxStage } = this.view;
    const size = on ? wide : 1;
    boxStage.scale(size, size);
    boxStage.bottom = on ? 0 : this.pageHeight;
    boxLook.visible = on;
    boxHead.visible = boxOper.visible = !on;
  }

  /** The hero has just got this skin. */
  celebrate(): void {
    const { boxLight, boxModel } = this.view;
    this.calm();
    this.showModel = true;
    ResGetTools.playSkEffect(boxLight, splendour, 'texiao', true);
    ResGetTools.playSkEffect(boxModel, flash);
    this.figure.cheer();
  }

  calm(): void {
    for (const old of [...this.view.boxLight.children]) old.destroy();
  }

  // ---- fingers ----

  private press(info: PointerInfo): void {
    const { boxLook, boxStage } = this.view;
    if (boxLook.visible) return;
    const { x, y } = info.localIn(boxStage);
    const within = x > area.left && x < area.right && y > area.top && y < area.bottom;
    if (info.touches.length === 2) info.stop();
    else if (!within) return;
    this.lastDistance = info.touches.length === 2 ? distance(info.touches) : 0;
    this.last = { x: info.stageX, y: info.stageY };
    if (this.held) return;
    this.held = this.view.stage;
    this.held?.on('move', this, this.follow).on('up', this, this.letGo);
  }

  private follow({ stageX, stageY, touches }: PointerInfo): void {
    const { boxIcon } = this.view;
    if (touches.length === 2 && this.lastDistance > 0) {
      const now = distance(touches);
      this.scale += (now - this.lastDistance) * pinchStep;
      this.lastDistance = now;
    } else if (this.lastDistance === 0) {
      boxIcon.pos(boxIcon.x + stageX - this.last.x, boxIcon.y + stageY - this.last.y);
    }
    this.last = { x: stageX, y: stageY };
  }

  private letGo(): void {
    this.held?.off('move', this, this.follow).off('up', this, this.letGo);
    this.held = null;
    this.lastDistance = 0;
  }
}

function distance([a, b]: readonly Point[]): number {
  return Math.hypot(a!.x - b!.x, a!.y - b!.y);
}
