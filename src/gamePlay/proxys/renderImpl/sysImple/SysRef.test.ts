/*
 * Guards how the managers are registered and made. Two tests compare the real list with a fixed
 * order and with the exported classes. The last builds a small registry of its own to see what
 * each manager finds in `SysRef` while it is being set up.
 */
import { expect, test } from 'vitest';
import { ScreenBench } from '#tests/ScreenBench';
import { ManagerBase } from './Managers/ManagerBase';
import * as classes from './managerClasses';
import { managerList } from './managerList';
import { SysRef } from './SysRef';

/** Screens rely on this order: it is the one in which they hear what they share. */
const order = `
  keyboardManager gmManager othersManager funcopenManager plotManager
  soundCtrl skEditor funEntranceManager actEntranceManager guideManager
  bagManager featureManager modelSetManager headSetManager titleManager
  borderSetManager roleInfoManager dailyTaskManager combatInfoManager combatChlgManager
  stageField quickHuntManager autoHuntingManager huntHeadManager onlineManager
  mailManager noticeManager chatManager cardFrame cardBagManager
  cardLibraManager cardFormatManager cardEquipManager pvpParent shopManager
  arenaParPanel arenaManager arenaField summonManager rechargeFrame
  rechargeManager vipGiftManager practiceTower practiceTowerField trainingManager
  dailyInsManager dailyInsField endlessPractice endlessPracField heroExpdManager
  heroExpdField advFmtManager combineManager playerInter friendManager
  relicManager relicLevManager relicSkillManager relicRefineManager relicFashionManager
  hitRwdManager runeManager runeForge goldManager gemManager
  ladderManager ladderField chapionShipManager chapionShipField chapionTop32Panel
  chapionRacePanel chapionQuizPanel chapionRankPanel equipComPanel turnTableManager
  domainManager domainField fightField fundManager choiceNessManager
  addLoginManager rewardManager newSerManager limitManager superCharge
  superChargeDerive riseManager risePanel videoManager cardTable
  cardTableDerive mainTaskManager beStrong upStarReturn allGift
  fateMainMan divineManager fateManager clanManager clanBossManager
  clanBossField clanBattleManager clanBattleField clanSkillManager clanTaskManager
  clanRedBagManager mythShopManager riftManager fRiftManager fRiftSetOutManager
  stageRwdManager csManager csArenaManager krManager krField
  rankentranManager rankManager rankRewardManager gemInsManager gemInsField
  cardPalaceMan cardupstarMan cardBackMan welfareManager signManager
  monthCardMan welLeapManager levGiftManager activationCodeManager levCrystalManager
  lcBuffManager lcStuffManager wishMan wishSummonMan wishShopMan
  fellowTransMan starSummonMan activityMan jewelMan jewCombMan
  jewIntensMan cardFeatureTip orderManager limitShopManager fashionShopManager
  cardShopManager growthGiftManager dayFChargeMan luxFChargeMan spMallManager
  pointGoldNewSer pointGoldLimit pointGoldRankNewSer pointGoldRankLimit chlgBookManager
  pointGoldRankList limitLoopAdventure limitLoopAdventureRank loopAdventureRankList limitLoopQuick
  limitLoopQuickRank loopQuickRankList limitLoopTakeAway limitLoopTakeAwayRank loopTakeAwayRankList
  limitLoopExpedition
`;

test('the managers are made in their order, new ones anywhere between them', () => {
  // Splitting at any white space makes the line breaks in the text above meaningless; only the
  // sequence counts.
  const known = order.trim().split(/\s+/);
  // Fields that the text does not name are filtered out, so new managers pass wherever they stand.
  // A known one that moved or vanished makes the arrays differ. This works because object keys
  // keep the order in which they were written.
  expect(Object.keys(managerList).filter((field) => known.includes(field))).toEqual(known);
});

test('every class has its place', () => {
  // Holds the classes themselves and not their field names, because the two lists name the same
  // class differently.
  const placed = new Set(Object.values(managerList));
  const homeless = Object.entries(classes).filter(([, one]) => !placed.has(one));
  // Comparing names instead of a count makes a failure tell which class was left out of the list.
  expect(homeless.map(([name]) => name)).toEqual([]);
});

test('each is there for those made after it; the editor only in debug builds', () => {
  // Filled while `Second` is being set up, so it records what the registry held at that moment and
  // not at the end.
  const made: string[] = [];
  class First extends ManagerBase {}
  class Second extends ManagerBase {
    override initManager(): void {
      // `shopManager` stands earlier in the list and is there already. `bagManager` is the one
      // being made, and its field is assigned only after `getMe` has returned.
      made.push(typeof SysRef.shopManager, typeof SysRef.bagManager);
    }
  }
  // The order of these lines is part of the test: with `bagManager` first, neither field would be
  // filled during its setup.
  new ScreenBench({
    shopManager: First,
    skEditor: First,
    bagManager: Second,
    mailManager: undefined,
  });
  // One entry for each lookup in `Second`. A second pair would mean that it was set up twice.
  expect(made).toEqual(['object', 'undefined']);
  // The field that was undefined during setup is filled once the registry is complete.
  expect(SysRef.bagManager).toBeInstanceOf(Second);
  // Both are skipped, for different reasons: `skEditor` has a class but this is no debug build,
  // while `mailManager` has no class at all.
  expect([SysRef.skEditor, SysRef.mailManager]).toEqual([undefined, undefined]);
});
