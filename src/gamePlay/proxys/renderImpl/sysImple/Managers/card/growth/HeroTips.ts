import { beforeDraw } from '#engine';
import { SysRef } from '../../../SysRef';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { isSlotReady, skillSlotsOf } from '../skill/SkillSlot';
import { freeHeroes, isStarReady } from '../star/starReady';

/** Raises the red dots of heroes that can get a star, a fortune or a unique skill. */
class HeroTips {
  /** Whom the player has looked at; of the others only those in line-ups are marked. */
  private readonly known = new Set<number>();

  /** Those whose dots are up. */
  private raised: readonly number[] = [];

  /** Looks at the heroes once for all changes of a frame. */
  checkLater(): void {
    beforeDraw.call(this, this.check);
  }

  /** The dots on the tabs of a hero's screen. */
  show(card: Card): void {
    const [first = false, second = false] = card.OnlyID ? skillSlotsOf(card).map(isSlotReady) : [];
    RDBinder.sendTip(this, RDType.CARD_STAR, card.OnlyID !== 0 && isStarReady(card));
    RDBinder.sendTip(this, RDType.CARD_SKILL_TAB, first || second);
    RDBinder.sendTip(this, RDType.CARD_SKILL_1, first);
    RDBinder.sendTip(this, RDType.CARD_SKILL_2, second);
    if (this.known.has(card.OnlyID)) return;
    this.known.add(card.OnlyID);
    this.checkLater();
  }

  private check(): void {
    const free = freeHeroes();
    const { cardBagManager, fateManager } = SysRef;
    const team = cardBagManager.Cards.filter(({ OnlyID }) => CardTool.isInTeam(OnlyID));
    const known = cardBagManager.Cards.filter(({ OnlyID }) => this.known.has(OnlyID));
    const rising = team.filter((card) => isStarReady(card, free));
    const learning = team.filter((card) => skillSlotsOf(card).some(isSlotReady));
    const others = known.filter((card) => !team.includes(card) && isStarReady(card, free));
    const wearing = [...team, ...known].filter((card) => fateManager?.getFateTip(card));
    for (const id of this.raised) RDBinder.sendTip(this, RDType.ofHero(id)!, false);
    this.raised = [...rising, ...learning, ...others, ...wearing].map(({ OnlyID }) => OnlyID);
    for (const id of this.raised) RDBinder.sendTip(this, RDType.ofHero(id)!, true);
    // Skills that could be learnt would keep the button of the heroes marked for most of the game.
    RDBinder.sendTip(this, RDType.CARD, rising.length > 0);
    RDBinder.sendTip(this, RDType.CARD_BAG, rising.length > 0);
  }
}

export const heroTips = new HeroTips();
