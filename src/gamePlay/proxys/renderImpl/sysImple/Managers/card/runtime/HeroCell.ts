import type { Label, List, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { openDoor } from '../../../openManager';
import { QualityType } from '../../item/QualityType';
import { RDBinder } from '../../Others/RDBinder';
import { type RDId, RDType } from '../../Others/RDType';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { showStars } from '../cardBase/showStars';
import { CardFormatType } from '../format/CardFormatType';
import { CardCamp } from '../type/CardCamp';

export interface CardGridControls {
  /** The frame of the quality. */
  ctn?: IconApe;
  icon: IconApe;
  level?: Label;
  camp?: IconApe;
  /** Marks the heroes of the adventure's line-up. */
  team?: Sprite;
  star?: List;
  tip?: Sprite;
}

/** Base of the cells that show a hero, whatever record they get. */
export abstract class HeroCell<R, C extends CardGridControls = CardGridControls> extends Cell<
  R,
  C
> {
  protected _card: Card | null = null;
  private dot: RDId | null = null;

  override built(): void {
    super.built();
    this.on('click', this, this.onMouseClick);
  }

  onMouseClick(): void {
    if (this._card) openDoor('openHero', this._card);
  }

  protected abstract cardOf(record: R): Card;

  protected override showRecord(record: R): void {
    const card = this.cardOf(record);
    const { ctn, icon, level, camp, team, star } = this.controls;
    this._card = card;
    if (ctn) ctn.resID = QualityType.getHeadIcon(card.Quality);
    icon.resID = iconFile(card.Tpl);
    // 0 when nobody has told it.
    if (level) level.text = card.Level || '';
    if (camp) camp.resID = CardCamp.getGridFlagRes(card.Camp);
    if (team) team.visible = CardTool.isInTeam(card.OnlyID, CardFormatType.HUNT);
    if (star) showStars(star, card.Star);
    this.bindDot(RDType.ofHero(card.OnlyID));
  }

  /** Shows the dot of this hero, and no longer that of the one before. */
  private bindDot(dot: RDId | null): void {
    const { tip } = this.controls;
    if (!tip || dot === this.dot) return;
    if (this.dot !== null) RDBinder.releaseRD(tip, this.dot);
    this.dot = dot;
    tip.visible = false;
    if (dot !== null) RDBinder.bindRD(tip, dot);
  }
}
