/*
 * Shows the two unique-skill slots of the hero in `currentHero` and leads from them to the panels
 * for learning and raising. A slot cell hands its slot to `choose`, which remembers the position
 * and opens `SkillUp` for a filled slot or `SkillLearn` for an empty one. `refresh` passes a
 * change on to both panels before it redraws its own slots, and `playEff` uses the remembered
 * position to find the box for its effect.
 */
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { yingxiongjinengUI } from '#src/gamePlay/ui/card/yingxiongjinengUI';
import { openDoor, openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { IntroPanel } from '../../messageBox/IntroPanel';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { ShopType } from '../../shop/ShopType';
import { CardPanel } from '../CardPanel';
import { currentHero } from '../cardBase/currentHero';
import { SkillLearn } from './SkillLearn';
import { type SkillSlot, skillSlotsOf } from './SkillSlot';
import { SkillUp } from './SkillUp';

const intro = 1015;
const learnt = '1001';

/** The page of a hero's unique skills. */
export class CardSkill extends ManagerBase<yingxiongjinengUI> {
  /** The slot that was tapped last. */
  pos = 0;

  constructor() {
    super(yingxiongjinengUI, 'yingxiong.json');
  }

  override initManager(): void {
    this.setMasterManager(CardPanel.getMe());
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: CardPanel.getMe().view.boxSkill, noTween: true });
    RDBinder.bindRD(view.imgTipSkill0, RDType.CARD_SKILL_1);
    RDBinder.bindRD(view.imgTipSkill1, RDType.CARD_SKILL_2);
    this.onClick({
      btnPreview: () => openDoor('showRuneSkills'),
      btnShop: () => openManager(SysRef.shopManager, (shop) => shop.openByType(ShopType.SKILL)),
      btnIntro: () => IntroPanel.getMe().showIntro(intro),
    });
  }

  override afterOpen(): void {
    this.refresh();
  }

  refresh(): void {
    const { card } = currentHero;
    SkillUp.getMe().refresh();
    SkillLearn.getMe().refresh();
    // Both panels have been told by now, so they follow a change even while this page is closed.
    // Only the slots below need an open view and a hero.
    if (!this.isOpen || !card) return;
    const [first, second] = skillSlotsOf(card);
    this.view.boxSkill1.dataSource = first;
    this.view.boxSkill2.dataSource = second;
  }

  /** A tap on a slot leads to what can be learnt, or to the skill in it. */
  choose(slot: SkillSlot): void {
    // With a required star of 6, a hero of star 5 gets only the message. `pos` stays untouched
    // then, so it keeps the last slot that was open.
    if (slot.lock) {
      SendMsgTools.message(`英雄${slot.star}星开启`);
      return;
    }
    this.pos = slot.pos;
    if (slot.info) SkillUp.getMe().showMe(slot.info);
    else SkillLearn.getMe().showMe(slot.pos);
  }

  /** The skill in the slot is new. */
  playEff(): void {
    if (!this.isOpen) return;
    const { boxSkill1, boxSkill2 } = this.view;
    ResGetTools.playSkEffect(this.pos === 0 ? boxSkill1 : boxSkill2, learnt);
  }
}
