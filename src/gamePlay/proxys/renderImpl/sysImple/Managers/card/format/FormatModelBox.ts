/*
 * Shows one place of a team: its number and the hero who stands there, or a bobbing hint when the
 * place is free. A new record first ends a running drag and sends the cell home, then fills the
 * controls. A press on the drag proxy starts a drag, whose end hands the position of the feet to
 * the window's checkPos, while a click hands the hero to its delCard. The cell only asks the
 * window and changes no team itself.
 */
import { type Box, drag, type Label, type Point, type Sprite, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';
import { HeroFigure } from '../cardBase/HeroFigure';
import { CardCamp } from '../type/CardCamp';
import { CardJob } from '../type/CardJob';
import type { FormatPlace } from './FormatNumBox';

interface Controls {
  /** The figure stands on its zero point. */
  boxFigure: Box;
  labPos: Label;
  imgInfoBg: Sprite;
  camp: IconApe;
  level: Label;
  imgJob: IconApe;
  /** Points at a free place. */
  imgOnTip: Sprite;
  boxDragProxy: Box;
}

const bobHeight = 7;
const bobTime = 500;

/** The hero on a place, which can be dragged to another one. */
export class FormatModelBox extends Cell<FormatPlace, Controls> {
  /** Only one is dragged at a time. */
  private static held: FormatModelBox | null = null;

  private figure!: HeroFigure;
  private home: Point = { x: 0, y: 0 };
  private tipY = 0;

  override built(): void {
    super.built();
    const { boxFigure, imgOnTip, boxDragProxy } = this.controls;
    this.figure = new HeroFigure(boxFigure);
    // The resting positions are read before anything moves, since putBack and pointHere return to
    // them.
    this.home = { x: this.x, y: this.y };
    this.tipY = imgOnTip.y;
    boxDragProxy.on('down', this, this.lift).on('click', this, this.leave);
    this.on('dragEnd', this, this.drop);
  }

  protected override showRecord({ slot, card }: FormatPlace): void {
    this.putBack();
    const { labPos, imgInfoBg, camp, level, imgJob } = this.controls;
    labPos.text = slot + 1;
    imgInfoBg.visible = card !== null;
    this.figure.show(card?.ModelScene ?? null);
    this.pointHere(card === null);
    if (!card) return;
    camp.resID = CardCamp.getFlagRes(card.Camp);
    level.text = card.Level;
    imgJob.resID = CardJob.getIcon(card.job);
  }

  private pointHere(free: boolean): void {
    const { imgOnTip } = this.controls;
    // The old tween is cleared and y reset first, or a hint shown again would start from wherever
    // its last bob left it.
    tweener.clearAll(imgOnTip);
    imgOnTip.visible = free;
    imgOnTip.y = this.tipY;
    if (free) KQTween.to(imgOnTip, { y: this.tipY + bobHeight }, bobTime);
  }

  /** A tap, which is no drag, takes the hero out. */
  private leave(): void {
    const { card, man } = this.dataSource!;
    if (card) man.delCard(card);
  }

  private lift(): void {
    if (FormatModelBox.held || !this.dataSource?.card) return;
    FormatModelBox.held = this;
    // Raises the whole place, so that the figure is drawn above the other places it is dragged
    // across.
    this.place.zOrder = 1;
    drag.start(this);
  }

  /** The hero is dropped where its feet are, unless the window has ended the drag. */
  private drop(): void {
    if (FormatModelBox.held !== this) return;
    // Read before putBack, which moves the cell home and the feet with it.
    const feet = this.controls.boxFigure.toStage(0, 0);
    const { slot, man } = this.dataSource!;
    const shown = this.stage !== null;
    this.putBack();
    if (shown) man.checkPos(feet, slot);
  }

  private putBack(): void {
    if (FormatModelBox.held === this) {
      // Cleared before the drag is stopped, so that a dragEnd raised by the stop makes drop return
      // at once.
      FormatModelBox.held = null;
      drag.stop(this);
      this.place.zOrder = 0;
    }
    this.pos(this.home.x, this.home.y);
  }

  private get place(): Sprite {
    return this.parent!;
  }
}
