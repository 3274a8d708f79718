/**
 * What quests and goals count, by the numbers in the first extra column of their rows. A feature
 * takes its numbers from a hundred of its own, so that two new ones never meet.
 */
export const deeds = {
  partners: 1,
  stages: 2,
  level: 3,
  summons: 4,
  heroLevel: 5,
  friends: 6,
  arenaFights: 7,
  towerFloor: 8,
  dailyStages: 9,
  clans: 10,
  logins: 11,
  earnings: 12,
  quickHunts: 13,
  bossFights: 14,
  itemsUsed: 15,
  itemsSold: 16,
  heroLevels: 17,
  clanGifts: 2201,
  tierWins: 2301,
  goldTouches: 2401,
  dreamFloors: 2402,
  expeditionStages: 2403,
  deliveries: 2404,
  lostStages: 2501,
  heroStar: 2502,
  bookStages: 2503,
  combinedPieces: 2504,
  runesMade: 2505,
  skillsRaised: 2506,
};

export type Deed = keyof typeof deeds;
