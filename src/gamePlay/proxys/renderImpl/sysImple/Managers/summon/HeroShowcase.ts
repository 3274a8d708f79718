import { Ease, timer, tweener } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import type { PlayerUIRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerUIRole';
import type { zhaohuan2UI } from '#src/gamePlay/ui/summon/zhaohuan2UI';
import type { Card } from '../card/cardBase/Card';
import { showStars } from '../card/cardBase/showStars';
import { HeroVoice } from '../card/shared/HeroVoice';
import { CardCamp } from '../card/type/CardCamp';
import { CardJob } from '../card/type/CardJob';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { QualityType } from '../item/QualityType';
import type { DrawnCard } from './DrawnCard';

const splendour = '1004';
const flash = '1001';
const strike = 'attack';

/** How large the hero stands there. */
const size = 2.2;
const starEvery = 160;

/** A rare hero steps out of its card, and waits until the player has seen enough. */
export class HeroShowcase {
  private hero: Card | null = null;
  private figure: PlayerUIRole | null = null;
  private next: (() => void) | null = null;
  private stars = 0;
  private readonly voice = new HeroVoice(() => this.hero);

  constructor(private readonly view: zhaohuan2UI) {}

  /** Loads the land of a hero who is about to come. */
  prepare({ hero }: DrawnCard): void {
    this.view.imgBG.skin = `ui/common/${CardCamp.getBgRes(hero!.Camp)}`;
  }

  show(card: DrawnCard, next: () => void): void {
    const { hero, item, quality, isNew } = card;
    const { view } = this;
    this.hide();
    this.hero = hero!;
    this.next = next;
    const { Camp, Tpl } = hero!;
    this.prepare(card);
    view.imgCampFlag.resID = CardCamp.getFlagRes(Camp);
    view.imgJob.resID = CardJob.getIcon(Tpl.job);
    view.labSuperName.text = item.baseInfo!.name;
    view.labSuperName.color = QualityType.getColor(quality);
    view.labRole.text = Tpl.jobName;
    view.listSkill.array = hero!.showSkills;
    view.imgGet.visible = isNew;
    view.boxSuper.visible = true;
    this.enter();
  }

  /** The player goes on. */
  confirm(): void {
    const { next } = this;
    this.hide();
    next?.();
  }

  hide(): void {
    const { view } = this;
    const { boxLight, boxFlash, imgSuperHead, boxAni, imgGet, imgBeam } = view;
    this.next = null;
    this.voice.stop();
    timer.clearAll(this);
    for (const moving of [imgSuperHead, boxAni, imgGet, imgBeam]) tweener.clearAll(moving);
    for (const old of [...boxLight.children, ...boxFlash.children]) old.destroy();
    this.figure?.dispose();
    this.figure = null;
    view.boxSuper.visible = false;
  }

  /** The beam comes down, the hero grows out of it and strikes; then its name and its stars. */
  private enter(): void {
    const { imgSuperHead, boxAni, boxLight, boxFlash, imgBeam, imgGet } = this.view;
    this.figure = FeatureTool.getUIModel(this.hero!.Tpl.uiModel);
    if (this.figure) imgSuperHead.addChild(this.figure);
    ResGetTools.playSkEffect(boxLight, splendour, 'texiao', true);
    ResGetTools.playSkEffect(boxFlash, flash);
    imgBeam.alpha = 1;
    imgBeam.scale(2.6, 1.1);
    tweener.to(imgBeam, { alpha: 0.25, scaleX: 1.3 }, 900, { ease: Ease.circOut });
    imgSuperHead.scale(0);
    boxAni.alpha = 0;
    imgGet.scale(0);
    const arrived = () => this.present();
    tweener.to(imgSuperHead, { scaleX: size, scaleY: size }, 360, {
      ease: Ease.backOut,
      end: arrived,
    });
  }

  private present(): void {
    const { boxAni, imgGet, listSuperStar } = this.view;
    this.figure?.gotoAndPlay(false, strike);
    this.voice.speak();
    tweener.to(boxAni, { alpha: 1 }, 200);
    tweener.to(imgGet, { scaleX: 1, scaleY: 1 }, 300, { ease: Ease.backOut, delay: 300 });
    this.stars = 0;
    showStars(listSuperStar, 0);
    timer.loop(starEvery, this, this.addStar);
  }

  private addStar(): void {
    const { listSuperStar } = this.view;
    showStars(listSuperStar, ++this.stars);
    const last = listSuperStar.cellOf(this.stars - 1);
    if (last) tweener.from(last, { scaleX: 2, scaleY: 2, alpha: 0 }, starEvery);
    if (this.stars >= this.hero!.Star) timer.clear(this, this.addStar);
  }
}
