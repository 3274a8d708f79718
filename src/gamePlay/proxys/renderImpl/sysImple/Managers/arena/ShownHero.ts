import type { MonsterInfo } from '#src/game/resource/pattern/resource/templates/MonsterTpl';
import type { DisplayRecord, HeroTpl } from '../card/cardBase/CardRecord';

/** A hero that is not in the player's bag. */
export interface ShownHero {
  /** 0 or none for a monster, of which there is only the row. */
  onlyId?: netData.Id;
  display?: DisplayRecord;
  tpl: HeroTpl & Partial<Pick<MonsterInfo, 'equip' | 'rune' | 'cp' | 'superSkill' | 'fate'>>;
}
