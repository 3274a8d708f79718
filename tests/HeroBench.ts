/*
 * Sets up a bench with the screens of heroes and the server features behind them, and lays the
 * power of heroes side by side as three calculations give it. The constructor merges its own
 * managers and features with the caller's and leaves the rest of the set-up to FeatureBench. A
 * test then calls `play`, which creates the guest that `powers` reads. What changes on the server
 * reaches the client when the bench hands over the messages, through `hearServer` or `exchange`,
 * so `powers` belongs after that.
 */
import type { Feature } from '#sandbox/Feature';
import battles from '#sandbox/features/battles';
import crystal from '#sandbox/features/crystal';
import encyclopedia from '#sandbox/features/encyclopedia';
import equipment from '#sandbox/features/equipment';
import fates from '#sandbox/features/fates';
import gems from '#sandbox/features/gems';
import heroes from '#sandbox/features/heroes';
import heroSkills from '#sandbox/features/heroSkills';
import jewels from '#sandbox/features/jewels';
import lineUps from '#sandbox/features/lineUps';
import looks from '#sandbox/features/looks';
import runes from '#sandbox/features/runes';
import skins from '#sandbox/features/skins';
import stars from '#sandbox/features/stars';
import titles from '#sandbox/features/titles';
import { heroesOf } from '#sandbox/players/heroes';
import { shownHero } from '#sandbox/players/people';
import { powerOf } from '#sandbox/players/strength';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/AttrType';
import { BagManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/bags/BagManager';
import { CardBagManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardBagManager';
import { CardFrameManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardFrameManager';
import type { DisplayRecord } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/cardBase/CardRecord';
import { CardTool } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/cardBase/CardTool';
import { CardLibraryManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/collect/CardLibraryManager';
import { CardEquipManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/equip/CardEquipManager';
import { CardFeatureTip } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/feature/CardFeatureTip';
import { CardFormatManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatManager';
import { OperTipTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/OperTipTpl';
import { CombatChlgManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/CombatChlgManager';
import { CombineManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combine/CombineManager';
import { RuneForgePanel } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combine/RuneForgePanel';
import { LCBuffManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/crystal/LCBuffManager';
import { LevCrystalManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/crystal/LevCrystalManager';
import { FateMainManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/fate/divine/FateMainManager';
import { FateManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/fate/FateManager';
import { BorderSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/BorderSetManager';
import { FeatureManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/FeatureManager';
import { HeadSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/HeadSetManager';
import { ModelSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/ModelSetManager';
import { FuncOpenManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FuncOpenManager';
import { GemManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/gem/GemManager';
import { JewelIntenManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/jewel/JewelIntenManager';
import { JewelManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/jewel/JewelManager';
import { CardPalaceManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/palace/CardPalaceManager';
import { RuneManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Rune/RuneManager';
import { TitleManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/title/TitleManager';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { FeatureBench } from './FeatureBench';

/** The server's side of the screens of heroes. */
const heroFeatures = [
  heroes,
  jewels,
  stars,
  heroSkills,
  lineUps,
  equipment,
  runes,
  fates,
  crystal,
  gems,
  skins,
  battles,
  encyclopedia,
  titles,
  looks,
];

/** The screens of heroes, and their side of the local server. */
export class HeroBench extends FeatureBench {
  /** Takes further managers by their fields, and the server's side of them. */
  constructor(more: typeof SysRef.managers = {}, features: readonly Feature[] = []) {
    // The spread of `more` comes last, so a manager that the caller gives under one of these
    // fields replaces the one here: `{ gemManager: Other }` leaves GemManager out. FeatureBench
    // spreads this object over its own defaults in the same way. `actEntranceManager` is not named
    // here, so Entrances keeps that field unless `more` brings another.
    const managers = {
      funcopenManager: FuncOpenManager,
      bagManager: BagManager,
      featureManager: FeatureManager,
      modelSetManager: ModelSetManager,
      headSetManager: HeadSetManager,
      titleManager: TitleManager,
      borderSetManager: BorderSetManager,
      cardFrame: CardFrameManager,
      cardBagManager: CardBagManager,
      cardLibraManager: CardLibraryManager,
      cardFormatManager: CardFormatManager,
      cardEquipManager: CardEquipManager,
      cardFeatureTip: CardFeatureTip,
      combineManager: CombineManager,
      cardPalaceMan: CardPalaceManager,
      levCrystalManager: LevCrystalManager,
      lcBuffManager: LCBuffManager,
      fateMainMan: FateMainManager,
      fateManager: FateManager,
      runeManager: RuneManager,
      runeForge: RuneForgePanel,
      gemManager: GemManager,
      jewelMan: JewelManager,
      jewIntensMan: JewelIntenManager,
      // It brings the table of skills.
      combatChlgManager: CombatChlgManager,
      ...more,
    };
    // FeatureBench puts role and bag in front, so the server gets those two, then the features of
    // heroes, then the caller's. Nothing filters duplicates on the way: a feature of
    // `heroFeatures` that is passed again is added twice.
    super(managers, [...heroFeatures, ...features]);
    // The registration is made on the class TplBase, not on this bench, and runs after the base
    // constructor has called `useGameTables`.
    TplBase.registerTpl(TplType.OPER_TIP, OperTipTpl);
  }

  /** The power of every hero as the client and as the server counts it, and as others read it. */
  powers(): { client: number[][]; server: number[][]; others: number[][] } {
    // The guest is null until `play` has run, and this line throws before that.
    const { player } = this.guest!;
    const others = heroesOf(player).map((hero) => {
      // The server's record of the hero goes through the wire under its message type, so the
      // client code below works on a copy in the form of that message.
      const record = this.wire.copy('netData.pbDisPlayFormationSingle', shownHero(player, hero));
      // The client's attribute code works the power out from the record here; the `Cp` of the
      // client's own cards plays no part in this list.
      const attrs = AttrType.getCurrAttr(CardTool.getInsAttr(record as DisplayRecord));
      return [hero.cardonlyid, AttrType.getCPByAttrs(attrs)];
    });
    // Each entry is a pair of id and power: a hero with id 7 and power 1200 is [7, 1200] in all
    // three lists when the sides agree. `others` and `server` follow the order of `heroesOf`, but
    // `client` follows that of `Cards`, so comparing whole lists also compares the two orders.
    return {
      others,
      client: SysRef.cardBagManager.Cards.map(({ OnlyID, Cp }) => [OnlyID, Cp]),
      server: heroesOf(player).map((hero) => [hero.cardonlyid, powerOf(player, hero)]),
    };
  }
}
