import type { ProtoBody } from '#engine';
import type { Feature } from '#sandbox/Feature';
import battles from '#sandbox/features/battles';
import borders from '#sandbox/features/borders';
import encyclopedia from '#sandbox/features/encyclopedia';
import equipment from '#sandbox/features/equipment';
import gems from '#sandbox/features/gems';
import heroes from '#sandbox/features/heroes';
import heroSkills from '#sandbox/features/heroSkills';
import jewels from '#sandbox/features/jewels';
import lineUps from '#sandbox/features/lineUps';
import runes from '#sandbox/features/runes';
import skins from '#sandbox/features/skins';
import stars from '#sandbox/features/stars';
import titles from '#sandbox/features/titles';
import { heroesOf } from '#sandbox/players/heroes';
import { powerOf } from '#sandbox/players/strength';
import { Sandbox } from '#sandbox/Sandbox';
import { seconds } from '#sandbox/seconds';
import { Guest } from '#sandbox/testing/Guest';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { BagManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/bags/BagManager';
import { CardBagManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardBagManager';
import { CardFrameManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardFrameManager';
import { CardLibraryManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/collect/CardLibraryManager';
import { CardEquipManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/equip/CardEquipManager';
import { CardFeatureTip } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/feature/CardFeatureTip';
import { CardFormatManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatManager';
import { OperTipTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/OperTipTpl';
import { CombatChlgManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/CombatChlgManager';
import { CombineManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combine/CombineManager';
import { RuneForgePanel } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combine/RuneForgePanel';
import { BorderSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/BorderSetManager';
import { FeatureManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/FeatureManager';
import { HeadSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/HeadSetManager';
import { ModelSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/ModelSetManager';
import { FuncOpenManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FuncOpenManager';
import { GemManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/gem/GemManager';
import { JewelIntenManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/jewel/JewelIntenManager';
import { JewelManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/jewel/JewelManager';
import { OthersManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/OthersManager';
import { RuneManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Rune/RuneManager';
import { TitleManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/title/TitleManager';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { readRows } from '#tools/tables/readRows';
import { fillTable } from './fillTable';
import { ScreenBench } from './ScreenBench';

const tables = [
  TplType.CARD,
  TplType.CARD_ATTR,
  TplType.CARD_BAG,
  TplType.CARD_FEATURE,
  TplType.CARD_LEV,
  TplType.CARD_QUA,
  TplType.CARD_SKILL,
  TplType.CARD_STAR,
  TplType.CARD_STAR_ITEM,
  TplType.CARD_STAR_TASK,
  TplType.EQUIP,
  TplType.EQUIP_SUIT,
  TplType.Feature,
  TplType.FRUIT,
  TplType.FRUIT_COMP,
  TplType.FRUIT_SKILL,
  TplType.FUN_OPEN,
  TplType.GEM_ATTR,
  TplType.HERO_EXPD_TAVERN,
  TplType.ITEM,
  TplType.JEWEL,
  TplType.JEWEL_INTENS,
  TplType.LIBRA_RWD,
  TplType.MONSTER,
  TplType.OPEN_GRID,
  TplType.OPER_TIP,
  TplType.PORT_BORDER,
  TplType.SKILL,
  TplType.TITLE,
];

/** The server's side of the screens of heroes. */
const heroFeatures = [
  heroes,
  jewels,
  stars,
  heroSkills,
  lineUps,
  equipment,
  runes,
  gems,
  skins,
  battles,
  encyclopedia,
  titles,
  borders,
];

/** The screens of heroes with the game's own tables, and the local server to play with them. */
export class HeroBench extends ScreenBench {
  private readonly server = new Sandbox();
  private guest: Guest | null = null;

  /** Takes further managers by their fields, and the server's side of them. */
  constructor(more: typeof SysRef.managers = {}, features: readonly Feature[] = []) {
    super({
      othersManager: OthersManager,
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
      runeManager: RuneManager,
      runeForge: RuneForgePanel,
      gemManager: GemManager,
      jewelMan: JewelManager,
      jewIntensMan: JewelIntenManager,
      // It brings the table of skills.
      combatChlgManager: CombatChlgManager,
      ...more,
    });
    TplBase.registerTpl(TplType.OPER_TIP, OperTipTpl);
    for (const name of tables) fillTable(name, ...readRows(name));
    for (const feature of [...heroFeatures, ...features]) this.server.add(feature);
  }

  /** Logs an account in and gives the screens all that the server tells it. */
  play(account: string): Guest {
    this.logIn({ time: seconds() });
    this.notice('baseLoadingOk');
    this.guest = new Guest(this.server, account);
    this.guest.ask('2.5');
    this.hearServer();
    return this.guest;
  }

  /** Brings what the screens have asked to the server, and its answers back. */
  exchange(): void {
    for (const { code, body } of this.sent.splice(0)) {
      const { message } = this.server.requests[code]!;
      if (message) this.guest!.ask(code, message, body as object);
      else this.guest!.ask(code);
      this.hearServer();
    }
  }

  /** The power of every hero as the client and as the server counts it. */
  powers(): { client: number[][]; server: number[][] } {
    const { player } = this.guest!;
    return {
      client: SysRef.cardBagManager.Cards.map(({ OnlyID, Cp }) => [OnlyID, Cp]),
      server: heroesOf(player).map((hero) => [hero.cardonlyid, powerOf(player, hero)]),
    };
  }

  /** Gives the screens what the server has sent since the last request. */
  hearServer(): void {
    for (const [code, body] of this.guest!.heard) {
      if (RpcDecoderFac.getIns().pathOf(code)) this.notice(code, body as ProtoBody);
    }
  }
}
