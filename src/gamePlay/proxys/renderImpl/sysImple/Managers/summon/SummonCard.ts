import { type Box, Ease, type Label, type List, type Picture, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import { showStars } from '../card/cardBase/showStars';
import { CardCamp } from '../card/type/CardCamp';
import { CardJob } from '../card/type/CardJob';
import { QualityType } from '../item/QualityType';
import { EventSoundRes } from '../sound/EventSoundRes';
import type { DrawnCard } from './DrawnCard';

/** Light around cards by quality. */
const lights: Record<number, string> = { 2: '1006', 3: '1004', 4: '1008' };

const flipTime = 180;
const flyTime = 260;
const suspense = 700;

interface CardControls {
  imgGlow: Picture;
  imgHalo: Picture;
  imgEff: Box;
  imgBack: Picture;
  boxFace: Box;
  imgHeadBG: IconApe;
  imgHead: IconApe;
  /** The frame and the icon of what is no hero. */
  imgQuaPat: IconApe;
  imgPat: IconApe;
  imgQuality: IconApe;
  imgType: IconApe;
  imgCamp: IconApe;
  listStar: List;
  labPos: Label;
  labCnt: Label;
  imgFlash: Picture;
}

/** A card of a summon: it flies in face down, and is turned. */
export class SummonCard extends Cell<DrawnCard, CardControls> {
  isTurned = false;
  private home = { x: 0, y: 0 };

  override built(): void {
    super.built();
    this.home = { x: this.x, y: this.y };
  }

  /** It is still on its way to its place, or to its other side. */
  get isMoving(): boolean {
    return tweener.isTweening(this) || tweener.isTweening(this.controls.imgGlow);
  }

  /** Takes the card from the table. */
  clear(): void {
    const { imgGlow, imgFlash, imgEff, imgBack, boxFace, imgHalo } = this.controls;
    for (const moving of [this, imgGlow, imgFlash, imgBack]) tweener.clearAll(moving);
    for (const old of [...imgEff.children]) old.destroy();
    imgGlow.alpha = imgFlash.alpha = 0;
    imgBack.visible = true;
    boxFace.visible = imgHalo.visible = false;
    this.visible = false;
    this.isTurned = false;
    this.rotation = 0;
    this.pos(this.home.x, this.home.y);
  }

  /** Flies from the gate to its place, face down. */
  flyIn(size: number, from: { x: number; y: number }, delay: number): void {
    const { home } = this;
    this.pos(from.x, from.y);
    this.scale(0.05);
    this.rotation = -200;
    this.visible = true;
    const landed = () => SysRef.soundCtrl?.playEffectSound(EventSoundRes.CARD_ROTATE, true);
    const way = { ...home, scaleX: size, scaleY: size, rotation: 0 };
    tweener.to<SummonCard>(this, way, flyTime, { ease: Ease.circOut, delay, end: landed });
  }

  /** Turns the card; a rare one trembles in its light before. */
  turn(size: number, end: () => void): void {
    this.isTurned = true;
    if (this.dataSource?.isRare) this.tremble(() => this.flip(size, end));
    else this.flip(size, end);
  }

  /** Lies face up at once. */
  showFace(size: number): void {
    this.clear();
    this.visible = true;
    this.isTurned = true;
    this.scale(size);
    this.uncover();
  }

  private tremble(end: () => void): void {
    const { imgGlow } = this.controls;
    SysRef.soundCtrl?.playEffectSound(EventSoundRes.SUMMON);
    const step = (done: number) => {
      this.rotation = 5 * done * Math.sin(done * 60);
    };
    tweener.to(imgGlow, { alpha: 1 }, suspense, { step, end });
  }

  private flip(size: number, end: () => void): void {
    const { imgFlash, imgGlow } = this.controls;
    this.rotation = 0;
    SysRef.soundCtrl?.playEffectSound(EventSoundRes.CARD_ROTATE, true);
    const open = () => {
      this.uncover();
      imgGlow.alpha = 0;
      imgFlash.alpha = this.dataSource!.quality >= QualityType.PURPLE ? 1 : 0.4;
      tweener.to(imgFlash, { alpha: 0 }, 400);
      tweener.to<SummonCard>(this, { scaleX: size, scaleY: size }, flipTime, {
        ease: Ease.backOut,
        end,
      });
    };
    tweener.to<SummonCard>(this, { scaleX: 0, scaleY: size * 1.12 }, flipTime, { end: open });
  }

  private uncover(): void {
    const { imgBack, boxFace, imgEff, imgHalo } = this.controls;
    imgBack.visible = false;
    boxFace.visible = imgHalo.visible = true;
    ResGetTools.playSkEffect(imgEff, lights[this.dataSource!.quality], 'texiao', true);
  }

  /** Draws the face; it is seen when the card has been turned. */
  protected override showRecord({ item, hero, quality }: DrawnCard): void {
    const face = this.controls;
    const { baseInfo } = item;
    const fragment = hero ? null : TplTable.getTbl(TplType.FRAGMENT).findTplInfo(item.dwBaseId);
    face.imgHalo.skin =
      quality >= QualityType.PURPLE ? `ui/zhaohuan/halo${Math.min(quality, 3)}.png` : '';
    face.imgHeadBG.resID = QualityType.getCardQualityBG(quality);
    face.imgQuality.resID = QualityType.getCardQualityBox(quality);
    face.imgHead.resID = pictureFile(hero?.Tpl.pic2);
    face.imgQuaPat.resID = hero ? '' : QualityType.getHeadIcon(quality);
    face.imgPat.resID = hero ? '' : `${baseInfo!.icon}.png`;
    face.imgType.resID = CardCamp.getFlagRes(hero?.Camp ?? fragment?.camp ?? CardCamp.ALL);
    face.imgCamp.resID = CardJob.getIcon(hero?.Tpl.job ?? fragment?.job ?? -1);
    showStars(face.listStar, hero?.Star ?? fragment?.starNum ?? 0);
    face.labPos.text = baseInfo!.name;
    face.labCnt.text = (item.dwCount ?? 1) > 1 ? `X${item.dwCount}` : '';
  }
}
