/*
 * Builds one ordered table that pairs each field name with the class to construct for it, or with
 * undefined where there is none to make. The ready classes are imported as values, so loading this
 * module loads theirs as well; `Card` and `ManagerBase` are type imports and leave nothing at run
 * time. The other entries go through `absent`, which contributes no value but keeps a typed
 * outline of the calls other screens make. Since the keys are plain strings, walking the object
 * yields them in the order written, so moving an entry changes when its manager is made and when
 * it hears shared notices.
 */
import { FightField } from './Managers/arena/FightField';
import { BagManager } from './Managers/bags/BagManager';
import { CardBagManager } from './Managers/card/CardBagManager';
import { CardFrameManager } from './Managers/card/CardFrameManager';
import type { Card } from './Managers/card/cardBase/Card';
import { CardLibraryManager } from './Managers/card/collect/CardLibraryManager';
import { CardEquipManager } from './Managers/card/equip/CardEquipManager';
import { CardFeatureTip } from './Managers/card/feature/CardFeatureTip';
import { CardFormatManager } from './Managers/card/format/CardFormatManager';
import { ChatManager } from './Managers/chat/ChatManager';
import { NoticeManager } from './Managers/chat/NoticeManager';
import { PlayerInterMenu } from './Managers/chat/PlayerInterMenu';
import { BeStrongManager } from './Managers/combat/BeStrongManager';
import { CombatChlgManager } from './Managers/combat/CombatChlgManager';
import { CombatInfoManager } from './Managers/combat/CombatInfoManager';
import { StageFieldManager } from './Managers/combat/StageFieldManager';
import { AutoHuntingManager } from './Managers/combat/stage/AutoHuntingManager';
import { HuntHeadManager } from './Managers/combat/stage/HuntHeadManager';
import { QuickHuntManager } from './Managers/combat/stage/QuickHuntManager';
import { StageRwdManager } from './Managers/combat/stage/StageRwdManager';
import { CombineManager } from './Managers/combine/CombineManager';
import { EquipComPanel } from './Managers/combine/EquipComPanel';
import { RuneForgePanel } from './Managers/combine/RuneForgePanel';
import { BorderSetManager } from './Managers/feature/BorderSetManager';
import { FeatureManager } from './Managers/feature/FeatureManager';
import { HeadSetManager } from './Managers/feature/HeadSetManager';
import { ModelSetManager } from './Managers/feature/ModelSetManager';
import { FriendManager } from './Managers/friend/FriendManager';
import { FuncOpenManager } from './Managers/funcOpen/FuncOpenManager';
import { ActEntranManager } from './Managers/funEntrance/ActEntranManager';
import { FunEntranceManager } from './Managers/funEntrance/FunEntranceManager';
import { GMPanelManager } from './Managers/GMTool/GMPanelManager';
import { SkEditor } from './Managers/GMTool/SkEditor';
import { GemManager } from './Managers/gem/GemManager';
import { JewelCombManager } from './Managers/jewel/JewelCombManager';
import { JewelIntenManager } from './Managers/jewel/JewelIntenManager';
import { JewelManager } from './Managers/jewel/JewelManager';
import { KeyboardManager } from './Managers/KeyboardManager';
import { GuideManager } from './Managers/level/GuideManager';
import type { ManagerBase } from './Managers/ManagerBase';
import { MailManager } from './Managers/mail/MailManager';
import { OthersManager } from './Managers/Others/OthersManager';
import { PlotManager } from './Managers/plot/PlotManager';
import { RuneManager } from './Managers/Rune/RuneManager';
import { RewardManager } from './Managers/reward/RewardManager';
import { RoleInfoManager } from './Managers/Seting/RoleInfoManager';
import { SoundCtrl } from './Managers/sound/SoundCtrl';
import { DailyTaskManager } from './Managers/task/DailyTaskManager';
import { MainTaskManager } from './Managers/task/MainTaskManager';
import { TitleManager } from './Managers/title/TitleManager';

/**
 * The feature managers by the field of `SysRef` that holds them, in the order in which they are
 * made. Managers that share a notice, a call or a view receive it in this order.
 */
export const managerList = {
  keyboardManager: KeyboardManager,
  gmManager: GMPanelManager,
  othersManager: OthersManager,
  funcopenManager: FuncOpenManager,
  plotManager: PlotManager,
  soundCtrl: SoundCtrl,
  skEditor: SkEditor,
  funEntranceManager: FunEntranceManager,
  actEntranceManager: ActEntranManager,
  guideManager: GuideManager,
  bagManager: BagManager,
  featureManager: FeatureManager,
  modelSetManager: ModelSetManager,
  headSetManager: HeadSetManager,
  titleManager: TitleManager,
  borderSetManager: BorderSetManager,
  roleInfoManager: RoleInfoManager,
  dailyTaskManager: DailyTaskManager,
  combatInfoManager: CombatInfoManager,
  combatChlgManager: CombatChlgManager,
  stageField: StageFieldManager,
  quickHuntManager: QuickHuntManager,
  autoHuntingManager: AutoHuntingManager,
  huntHeadManager: HuntHeadManager,
  onlineManager: absent('OnlineManager'),
  mailManager: MailManager,
  noticeManager: NoticeManager,
  chatManager: ChatManager,
  cardFrame: CardFrameManager,
  cardBagManager: CardBagManager,
  cardLibraManager: CardLibraryManager,
  cardFormatManager: CardFormatManager,
  cardEquipManager: CardEquipManager,
  pvpParent: absent('PvpParent'),
  shopManager: absent<{ openByType(type: number, tab?: number): void }>('ShopManager'),
  arenaParPanel: absent('ArenaParPanel'),
  arenaManager: absent<{
    /**
     * Readers get a plain boolean, with no null to handle. The `readonly` blocks assignment
     * through this type only, so the class filling the place may still change the value itself.
     */
    readonly skip: boolean;
    /**
     * The capital letter is part of the contract: types are matched by exact member name, so a
     * class offering `fightTime` would not satisfy the readers of this field.
     */
    readonly FightTime: number;
    /**
     * Null has to be ruled out before the index is read. Test the object and not the number: with
     * `{ rankindex: 0 }` a truthiness check on `arenaInfo?.rankindex` fails just as it does for
     * null, although an index is present.
     */
    readonly arenaInfo: { rankindex: number } | null;
  }>('ArenaManager'),
  arenaField: absent('ArenaField'),
  summonManager: absent<{ openByIndex(kind: number): void }>('SummonManager'),
  rechargeFrame: absent('RechargeFrameManager'),
  rechargeManager: absent('ReChargeManager'),
  vipGiftManager: absent('VipGiftManager'),
  practiceTower: absent<{
    /**
     * May be null, in which case there is no `topfloor` to compare with. `maxFloor` below is a
     * plain boolean and can be asked without checking this first.
     */
    readonly myInfo: { topfloor: number } | null;
    /** The player is at the top floors. */
    readonly maxFloor: boolean;
    /**
     * Returns nothing, not even a promise, so a caller cannot wait for it or learn from the call
     * whether the next stage was granted.
     */
    reqChaNextStage(): void;
  }>('PracticeTowerManager'),
  practiceTowerField: absent<{ open2Combat: boolean }>('PracticeTowerField'),
  trainingManager: absent('TrainingManager'),
  dailyInsManager: absent<{ openByType(type: number): void }>('DailyInsManager'),
  dailyInsField: absent('DailyInsField'),
  endlessPractice: absent('EndlessPracticeManager'),
  endlessPracField: absent('EndlessPracField'),
  heroExpdManager: absent('HeroExpdManager'),
  heroExpdField: absent('HExpdField'),
  advFmtManager: absent<{ getFmtByID(onlyid: number): number }>('AdvFmtManager'),
  combineManager: CombineManager,
  playerInter: PlayerInterMenu,
  friendManager: FriendManager,
  relicManager: absent<{ readonly Acting: { index: number; val: number } | null }>('RelicManager'),
  relicLevManager: absent('RelicLevManager'),
  relicSkillManager: absent('RelicSkillManager'),
  relicRefineManager: absent('RelicRefineManager'),
  relicFashionManager: absent('RelicFashionManager'),
  hitRwdManager: absent<{ checkHitRwd(type: number): void }>('HitRwdManager'),
  runeManager: RuneManager,
  runeForge: RuneForgePanel,
  goldManager: absent('GoldManager'),
  gemManager: GemManager,
  ladderManager: absent('LadderManager'),
  ladderField: absent('LadderField'),
  chapionShipManager: absent('ChapionShipManager'),
  chapionShipField: absent('ChapionShipField'),
  chapionTop32Panel: absent('ChapionTop32Panel'),
  chapionRacePanel: absent('ChapionRacePanel'),
  chapionQuizPanel: absent('ChapionQuizPanel'),
  chapionRankPanel: absent('ChapionRankPanel'),
  equipComPanel: EquipComPanel,
  turnTableManager: absent<{ openByIndex(index: number): void }>('TurnTableManager'),
  domainManager: absent('DomainManager'),
  domainField: absent('DomainField'),
  fightField: FightField,
  fundManager: absent<{ refreshData(): void }>('FundManager'),
  choiceNessManager: absent('ChoicenessManager'),
  addLoginManager: absent<{ checkAutoOpen(): void }>('AddLoginManager'),
  rewardManager: RewardManager,
  newSerManager: absent('NewSerManager'),
  limitManager: absent('LimitManager'),
  superCharge: absent('SuperCharge'),
  superChargeDerive: absent('SuperChargeDerive'),
  riseManager: absent('RiseManager'),
  risePanel: absent('RisePanel'),
  videoManager: absent<{
    /**
     * All three arguments are numbers, so the compiler cannot notice a wrong order: `replay(1, 0,
     * 2)` and `replay(2, 0, 1)` both pass, yet the first has type 1 and kind 2, the second type 2
     * and kind 1.
     */
    replay(type: number, index: number, kind: number): void;
    /**
     * Its single argument is a `kind`, the value that comes last in `replay`, not the `type` that
     * comes first there.
     */
    handleVideo(kind: number): void;
  }>('VideoManager'),
  cardTable: absent('CardTable'),
  cardTableDerive: absent('CardTableDerive'),
  mainTaskManager: MainTaskManager,
  beStrong: BeStrongManager,
  upStarReturn: absent('UpStarReturn'),
  allGift: absent('AllGiftManager'),
  fateMainMan: absent('FateMainManager'),
  divineManager: absent('DivineManager'),
  fateManager: absent<{
    /**
     * Typed without null, so having no entries shows as an empty array and `length` can be read at
     * once. The element type is `readonly` too: `push` or an in-place `sort` does not compile, and
     * a caller wanting another order sorts a copy.
     */
    readonly openGrid: readonly number[];
    /**
     * Expects an `onlyid`, as `getFmtByID` and `isAdded` in this table do, whereas `openByType`
     * and `openByIndex` take a type or an index. All of these are bare numbers, so passing the
     * wrong sort compiles without a warning.
     */
    openByOnly(onlyid: number): void;
    /** Whether one of the player's fortunes fits the hero. */
    getFateTip(card: Card): boolean;
  }>('FateManager'),
  clanManager: absent('ClanManager'),
  clanBossManager: absent('ClanBossManager'),
  clanBossField: absent('ClanBossField'),
  clanBattleManager: absent('ClanBattleManager'),
  clanBattleField: absent('ClanBattleField'),
  clanSkillManager: absent('ClanSkillManager'),
  clanTaskManager: absent('ClanTaskManager'),
  clanRedBagManager: absent('ClanRedBagManager'),
  mythShopManager: absent('MythShopManager'),
  riftManager: absent('RiftManager'),
  fRiftManager: absent('FRiftManager'),
  fRiftSetOutManager: absent('FRiftSetOutManager'),
  stageRwdManager: StageRwdManager,
  csManager: absent('CrossServerManager'),
  csArenaManager: absent<{ open2Msg(): void }>('CSArenaManager'),
  krManager: absent('KingsRoadManager'),
  krField: absent('KRField'),
  rankentranManager: absent('RankEntranManager'),
  rankManager: absent<{ openWithIndex(rankType: number): void }>('RankManager'),
  rankRewardManager: absent('RankRewardManager'),
  gemInsManager: absent('GemInsManager'),
  gemInsField: absent('GemInsField'),
  cardPalaceMan: absent('CardPalaceManager'),
  cardupstarMan: absent('CardUpStarManager'),
  cardBackMan: absent('CardBackManager'),
  welfareManager: absent('WelfareManager'),
  signManager: absent('SignInManager'),
  monthCardMan: absent('MonthCardManager'),
  welLeapManager: absent('WealLeapManager'),
  levGiftManager: absent('LevGiftManager'),
  activationCodeManager: absent('ActivationCodeManager'),
  levCrystalManager: absent<{
    /**
     * Always a number by its type, so it can be compared directly, with no null case like that of
     * `arenaInfo` or `myInfo`.
     */
    readonly crystalLev: number;
    /**
     * `tip` may be left out, and `isAdded(7)` then hands the method undefined, not false. A class
     * filling this place has to accept that third case or give the parameter a default. The
     * boolean result lets a caller use the call directly as a condition.
     */
    isAdded(onlyid: number, tip?: boolean): boolean;
  }>('LevCrystalManager'),
  lcBuffManager: absent('LCBuffManager'),
  lcStuffManager: absent('LCStuffPanel'),
  wishMan: absent('WishMainManager'),
  wishSummonMan: absent('WishSummonManager'),
  wishShopMan: absent('WishShopManager'),
  fellowTransMan: absent<{ readonly TransID: number }>('FellowTransManager'),
  starSummonMan: absent('StarSummonManager'),
  activityMan: absent('ActivityManager'),
  jewelMan: JewelManager,
  jewCombMan: JewelCombManager,
  jewIntensMan: JewelIntenManager,
  cardFeatureTip: CardFeatureTip,
  orderManager: absent('OrderManager'),
  limitShopManager: absent('LimitShopManager'),
  fashionShopManager: absent('FashionShopManager'),
  cardShopManager: absent('CardShopManager'),
  growthGiftManager: absent('GrowthGiftManager'),
  dayFChargeMan: absent('DayFChargeManager'),
  luxFChargeMan: absent('LuxFChargeManager'),
  spMallManager: absent<{
    /** What a privilege of the mall gives, 0 without it, and the second at which it ends. */
    getValueByType(type: number): number;
    /**
     * Gives a moment, not a duration, so the time left is the result minus the current second: an
     * end of 5000 asked at 4400 leaves 600. It takes the same `type` as `getValueByType`, which
     * lets a caller ask for the value and its end with one number.
     */
    getTimeByType(type: number): number;
  }>('SPMallManager'),
  pointGoldNewSer: absent('PointGoldNewSer'),
  pointGoldLimit: absent('PointGoldLimit'),
  pointGoldRankNewSer: absent('PointGoldRankNewSer'),
  pointGoldRankLimit: absent('PointGoldRankLimit'),
  chlgBookManager: absent('ChlgBookManager'),
  pointGoldRankList: absent('PointGoldRankList'),
  limitLoopAdventure: absent('LimitLoopAdventure'),
  limitLoopAdventureRank: absent('LimitLoopAdventureRank'),
  loopAdventureRankList: absent('LoopAdventureRankList'),
  limitLoopQuick: absent<{ getExtraPayCountByQuick(): number }>('LimitLoopQuick'),
  limitLoopQuickRank: absent('LimitLoopQuickRank'),
  loopQuickRankList: absent('LoopQuickRankList'),
  limitLoopTakeAway: absent('LimitLoopTakeAway'),
  limitLoopTakeAwayRank: absent('LimitLoopTakeAwayRank'),
  loopTakeAwayRankList: absent('LoopTakeAwayRankList'),
  limitLoopExpedition: absent('LimitLoopExpedition'),
};

/**
 * Stands in the place of a class that does not exist yet. `T` is what other screens already call
 * on its manager.
 */
function absent<T = unknown>(_name: string): (new () => ManagerBase & T) | undefined {
  // The result is the same whatever the name, which only tells a reader which class belongs there.
  // The key still exists in the table with the value undefined, so a loop over the entries meets
  // it in its place and must skip it; using `new` on it would throw a TypeError. The declared
  // return type keeps callers checked against `T`, and with the default `unknown` it comes down to
  // `ManagerBase` alone. Being a function declaration, it is hoisted, which lets the table above
  // call it while the module loads; as a `const` arrow it would throw there.
  return undefined;
}
