// The classes of the feature managers; `managerList` has the order in which they are made.
export { ActivityManager } from './Managers/activity/ActivityManager';
export { AllGiftManager } from './Managers/activity/allGift/AllGiftManager';
export { LimitManager } from './Managers/activity/limit/LimitManager';
export { SuperChargeDerive } from './Managers/activity/limit/SuperChargeDerive';
export { UpStarReturn } from './Managers/activity/limit/UpStarReturn';
export { CardTableDerive } from './Managers/activity/limit/CardTableDerive';
export { CardTable } from './Managers/activity/newSer/CardTable';
export { NewSerManager } from './Managers/activity/newSer/NewSerManager';
export { RiseManager } from './Managers/activity/rise/RiseManager';
export { RisePanel } from './Managers/activity/rise/RisePanel';
export { SuperCharge } from './Managers/activity/newSer/SuperCharge';
export { ArenaField } from './Managers/arena/ArenaField';
export { ArenaManager } from './Managers/arena/ArenaManager';
export { ArenaParPanel } from './Managers/arena/ArenaParPanel';
export { FightField } from './Managers/arena/FightField';
export { PvpParent } from './Managers/arena/PvpParent';
export { BagManager } from './Managers/bags/BagManager';
export { CardBagManager } from './Managers/card/CardBagManager';
export { CardFrameManager } from './Managers/card/CardFrameManager';
export { CardLibraryManager } from './Managers/card/collect/CardLibraryManager';
export { CardEquipManager } from './Managers/card/equip/CardEquipManager';
export { CardFeatureTip } from './Managers/card/feature/CardFeatureTip';
export { CardFormatManager } from './Managers/card/format/CardFormatManager';
export { AdvFmtManager } from './Managers/card/shared/AdvFmtManager';
export { ChapionQuizPanel } from './Managers/chapionship/ChapionQuizPanel';
export { ChapionRacePanel } from './Managers/chapionship/ChapionRacePanel';
export { ChapionRankPanel } from './Managers/chapionship/ChapionRankPanel';
export { ChapionShipField } from './Managers/chapionship/ChapionShipField';
export { ChapionShipManager } from './Managers/chapionship/ChapionShipManager';
export { ChapionTop32Panel } from './Managers/chapionship/ChapionTop32Panel';
export { ChatManager } from './Managers/chat/ChatManager';
export { NoticeManager } from './Managers/chat/NoticeManager';
export { PlayerInterMenu } from './Managers/chat/PlayerInterMenu';
export { ClanBattleField } from './Managers/clan/battle/ClanBattleField';
export { ClanBattleManager } from './Managers/clan/battle/ClanBattleManager';
export { ClanBossField } from './Managers/clan/boss/ClanBossField';
export { ClanBossManager } from './Managers/clan/boss/ClanBossManager';
export { ClanManager } from './Managers/clan/ClanManager';
export { ClanRedBagManager } from './Managers/clan/redBag/ClanRedBagManager';
export { ClanSkillManager } from './Managers/clan/skill/ClanSkillManager';
export { ClanTaskManager } from './Managers/clan/task/ClanTaskManager';
export { CombatChlgManager } from './Managers/combat/CombatChlgManager';
export { CombatInfoManager } from './Managers/combat/CombatInfoManager';
export { AutoHuntingManager } from './Managers/combat/stage/AutoHuntingManager';
export { HuntHeadManager } from './Managers/combat/stage/HuntHeadManager';
export { QuickHuntManager } from './Managers/combat/stage/QuickHuntManager';
export { StageFieldManager } from './Managers/combat/stage/StageFieldManager';
export { StageRwdManager } from './Managers/combat/stage/StageRwdManager';
export { BeStrongManager } from './Managers/combat/stronger/BeStrongManager';
export { CombineManager } from './Managers/combine/CombineManager';
export { EquipComPanel } from './Managers/combine/EquipComPanel';
export { RuneForgePanel } from './Managers/combine/RuneForgePanel';
export { CSArenaManager } from './Managers/crossServer/csArena/CSArenaManager';
export { CrossServerManager } from './Managers/crossServer/CrossServerManager';
export { KingsRoadManager } from './Managers/crossServer/kingsRoad/KingsRoadManager';
export { KRField } from './Managers/crossServer/kingsRoad/KRField';
export { LCBuffManager } from './Managers/crystal/LCBuffManager';
export { LCStuffPanel } from './Managers/crystal/LCStuffPanel';
export { LevCrystalManager } from './Managers/crystal/LevCrystalManager';
export { EndlessPracField } from './Managers/EndlessPractice/EndlessPracField';
export { EndlessPracticeManager } from './Managers/EndlessPractice/EndlessPracticeManager';
export { DivineManager } from './Managers/fate/divine/DivineManager';
export { FateMainManager } from './Managers/fate/divine/FateMainManager';
export { FateManager } from './Managers/fate/FateManager';
export { BorderSetManager } from './Managers/feature/BorderSetManager';
export { FeatureManager } from './Managers/feature/FeatureManager';
export { HeadSetManager } from './Managers/feature/HeadSetManager';
export { ModelSetManager } from './Managers/feature/ModelSetManager';
export { FriendManager } from './Managers/friend/FriendManager';
export { FuncOpenManager } from './Managers/funcOpen/FuncOpenManager';
export { ActEntranManager } from './Managers/funEntrance/ActEntranManager';
export { FunEntranceManager } from './Managers/funEntrance/FunEntranceManager';
export { GMPanelManager } from './Managers/GMTool/GMPanelManager';
export { SkEditor } from './Managers/GMTool/SkEditor';
export { GemInsField } from './Managers/gem/dungeon/GemInsField';
export { GemInsManager } from './Managers/gem/dungeon/GemInsManager';
export { GemManager } from './Managers/gem/GemManager';
export { DailyInsField } from './Managers/ins/dailyIns/DailyInsField';
export { DailyInsManager } from './Managers/ins/dailyIns/DailyInsManager';
export { JewelCombManager } from './Managers/jewel/JewelCombManager';
export { JewelIntenManager } from './Managers/jewel/JewelIntenManager';
export { JewelManager } from './Managers/jewel/JewelManager';
export { HExpdField } from './Managers/heroExpd/HExpdField';
export { DomainField } from './Managers/domain/DomainField';
export { DomainManager } from './Managers/domain/DomainManager';
export { HeroExpdManager } from './Managers/heroExpd/HeroExpdManager';
export { KeyboardManager } from './Managers/KeyboardManager';
export { LadderField } from './Managers/ladder/LadderField';
export { LadderManager } from './Managers/ladder/LadderManager';
export { GuideManager } from './Managers/level/GuideManager';
export { MailManager } from './Managers/mail/MailManager';
export { OthersManager } from './Managers/Others/OthersManager';
export { CardBackManager } from './Managers/palace/CardBackManager';
export { CardPalaceManager } from './Managers/palace/CardPalaceManager';
export { CardUpStarManager } from './Managers/palace/CardUpStarManager';
export { MythShopManager } from './Managers/mythShop/MythShopManager';
export { OrderManager } from './Managers/order/OrderManager';
export { PlotManager } from './Managers/plot/PlotManager';
export { PracticeTowerField } from './Managers/practice/PracticeTowerField';
export { PracticeTowerManager } from './Managers/practice/PracticeTowerManager';
export { ReChargeManager } from './Managers/recharge/ReChargeManager';
export { RechargeFrameManager } from './Managers/recharge/RechargeFrameManager';
export { SPMallManager } from './Managers/recharge/SPMall/SPMallManager';
export { VipGiftManager } from './Managers/recharge/vipGift/VipGiftManager';
export { ChoicenessManager } from './Managers/choiceness/ChoicenessManager';
export { RuneManager } from './Managers/Rune/RuneManager';
export { RankEntranManager } from './Managers/rank/RankEntranManager';
export { RankManager } from './Managers/rank/RankManager';
export { RankRewardManager } from './Managers/rank/RankRewardManager';
export { RelicFashionManager } from './Managers/relic/RelicFashionManager';
export { RelicManager } from './Managers/relic/RelicManager';
export { RelicLevManager } from './Managers/relic/subsys/RelicLevManager';
export { RelicRefineManager } from './Managers/relic/subsys/RelicRefineManager';
export { RelicSkillManager } from './Managers/relic/subsys/RelicSkillManager';
export { RewardManager } from './Managers/reward/RewardManager';
export { FRiftManager } from './Managers/rift/foodRift/FRiftManager';
export { FRiftSetOutManager } from './Managers/rift/foodRift/FRiftSetOutManager';
export { RiftManager } from './Managers/rift/RiftManager';
export { RoleInfoManager } from './Managers/Seting/RoleInfoManager';
export { CardShopManager } from './Managers/shop/limitShop/CardShopManager';
export { FashionShopManager } from './Managers/shop/limitShop/FashionShopManager';
export { LimitShopManager } from './Managers/shop/limitShop/LimitShopManager';
export { ShopManager } from './Managers/shop/ShopManager';
export { SoundCtrl } from './Managers/sound/SoundCtrl';
export { SummonManager } from './Managers/summon/SummonManager';
export { DailyTaskManager } from './Managers/task/DailyTaskManager';
export { MainTaskManager } from './Managers/task/MainTaskManager';
export { TitleManager } from './Managers/title/TitleManager';
export { TrainingManager } from './Managers/training/TrainingManager';
export { TurnTableManager } from './Managers/turnTable/TurnTableManager';
export { VideoManager } from './Managers/video/VideoManager';
export { FellowTransManager } from './Managers/wish/FellowTransManager';
export { StarSummonManager } from './Managers/wish/StarSummonManager';
export { WishMainManager } from './Managers/wish/WishMainManager';
export { WishShopManager } from './Managers/wish/WishShopManager';
export { WishSummonManager } from './Managers/wish/WishSummonManager';
export { ChlgBookManager } from './Managers/chlgBook/ChlgBookManager';
export { ActivationCodeManager } from './Managers/activity/ActivationCodeManager';
export {
  LimitLoopAdventureRank,
  LimitLoopQuickRank,
  LimitLoopTakeAwayRank,
  LoopAdventureRankList,
  LoopQuickRankList,
  LoopTakeAwayRankList,
  PointGoldRankLimit,
  PointGoldRankList,
  PointGoldRankNewSer,
} from './Managers/activity/tasks/rankPages';
export {
  LimitLoopAdventure,
  LimitLoopExpedition,
  LimitLoopQuick,
  LimitLoopTakeAway,
  PointGoldLimit,
  PointGoldNewSer,
} from './Managers/activity/tasks/taskPages';
export { AddLoginManager } from './Managers/addLogin/AddLoginManager';
export { GoldManager } from './Managers/gold/GoldManager';
export { OnlineManager } from './Managers/onLine/OnlineManager';
export { WealLeapManager } from './Managers/welfare/leap/WealLeapManager';
export { LevGiftManager } from './Managers/welfare/levGift/LevGiftManager';
export { MonthCardManager } from './Managers/welfare/monthCard/MonthCardManager';
export { SignInManager } from './Managers/welfare/signin/SignInManager';
export { WelfareManager } from './Managers/welfare/WelfareManager';
export { DayFChargeManager } from './Managers/firstCharge/DayFChargeManager';
export { LuxFChargeManager } from './Managers/firstCharge/LuxFChargeManager';
export { FundManager } from './Managers/fund/FundManager';
export { GrowthGiftManager } from './Managers/gift/GrowthGiftManager';
export { HitRwdManager } from './Managers/hitrwd/HitRwdManager';
