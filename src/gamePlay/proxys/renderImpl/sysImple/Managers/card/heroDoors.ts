import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { TipsWrapper } from '../tips/TipsWrapper';
import { CardPanel } from './CardPanel';
import { Card } from './cardBase/Card';
import { CardCmd } from './cmd/CardCmd';
import { CardLegendTip } from './collect/CardLegendTip';
import { CardCommentPanel } from './comment/CardCommentPanel';
import { EquiplistPanel } from './equip/EquiplistPanel';
import { EquipTip, type WornBySlot } from './equip/EquipTip';
import { FmtSumPanel } from './format/FmtSumPanel';
import { heroTips } from './growth/HeroTips';
import { RawCardTip } from './growth/RawCardTip';
import { MonsCardPanel } from './MonsCardPanel';
import { CardSkill } from './skill/CardSkill';
import { SkillLearn } from './skill/SkillLearn';
import { SkillUp } from './skill/SkillUp';
import { UpStarSucPanel } from './star/UpStarSucPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the screen of a hero, or that of a monster. */
    openHero(card: Card): void;
    /** Opens the screen of a hero as the template describes it. */
    showHero(cardId: number): void;
    /** The attributes and skills of a hero that could come of a star. */
    showRawHero(card: Card): void;
    /** Asks for the next star of a hero, and shows what it has brought. */
    raiseStar(request: netData.stHeroConvert): void;
    /** The screen itself, for features with a page in it. */
    heroScreen(): CardPanel;
    /** Draws the open screen of a hero anew; with an id only if it shows that one. */
    refreshHero(onlyid?: number): void;
    /** The skins of a hero, what players say of it, its story; and whether the story waits. */
    openHeroSkins(card: Card): void;
    openHeroComments(card: Card): void;
    openHeroLegend(card: Card): void;
    heroLegendWaits(cardid: number): boolean;
    refreshHeroLegend(): void;
    /** The unique skills of the hero on the open screen. */
    openHeroSkills(): void;
    refreshHeroSkills(): void;
    /** A unique skill was learnt, forgotten or raised: the code of the request. */
    heroSkillDone(code: string): void;
    /** Something has changed that the red dots of heroes depend on. */
    checkHeroTips(): void;
    /** Lets the player choose what the current hero wears in a slot. */
    changeEquip(slot: number): void;
    /** The tip of a piece that another player's hero wears, with what it wears in the other slots. */
    showOthersEquip(item: ItemRecord, worn: WornBySlot): void;
    closeEquipTip(): void;
    /** Opens the sum of what the camps of a line-up bring. */
    showCampSum(camps: readonly number[]): void;
  }
}

/** Opens the doors to the screen of a hero. */
export function openHeroDoors(): void {
  doors.openHero = (card) => {
    const screen = CretType.isMonster(card.CardID) ? MonsCardPanel : CardPanel;
    screen.getMe().openCard(asShown(card));
  };
  doors.showHero = (cardId) => CardPanel.getMe().openID(cardId);
  doors.showRawHero = (card) => RawCardTip.getMe().open(card);
  doors.raiseStar = (request) => UpStarSucPanel.getMe().raise(request);
  doors.heroScreen = () => CardPanel.getMe();
  doors.refreshHero = (onlyid) => {
    const panel = CardPanel.getMe();
    if (onlyid === undefined || onlyid === panel.currID) panel.refreshSoon();
  };
  doors.changeEquip = (slot) => EquiplistPanel.getMe().openSlot(slot);
  doors.showOthersEquip = (item, worn) => EquipTip.getMe().openTips(item, false, false, worn);
  doors.closeEquipTip = () => EquipTip.getMe().closeMe();
  TipsWrapper.tips.equip = (item, canOper) => EquipTip.getMe().openTips(item, true, canOper);
  doors.showCampSum = (camps) => FmtSumPanel.getMe().showSum(camps);
  doors.openHeroSkins = (card) => SysRef.cardFeatureTip.open({ card });
  doors.openHeroComments = (card) => CardCommentPanel.getMe().open(card);
  doors.openHeroLegend = (card) => CardLegendTip.getMe().open(card);
  doors.heroLegendWaits = (cardid) => SysRef.cardLibraManager.isTip(cardid);
  doors.refreshHeroLegend = () => {
    const panel = CardPanel.getMe();
    if (panel.isOpen) panel.refreshLegendTip();
  };
  doors.checkHeroTips = () => heroTips.checkLater();
  doors.openHeroSkills = () => CardSkill.getMe().openMe();
  doors.refreshHeroSkills = () => CardSkill.getMe().refresh();
  doors.heroSkillDone = (code) => {
    if (code === CardCmd.REQ_SKILL_LEARN) {
      SkillLearn.getMe().closeMe();
      CardSkill.getMe().playEff();
    } else {
      SkillUp.getMe().closeMe();
    }
  };
}

/**
 * Copies do not know of locks. With a lent hero nothing can be done: it is shown like one that nobody
 * owns.
 */
function asShown(card: Card): Card {
  return card.OnlyID < 0 ? new Card({ ...card.Data, cardonlyid: 0 }) : (card.inBag ?? card);
}
