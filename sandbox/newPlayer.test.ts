import { afterAll, expect, test } from 'vitest';
import { AdventureOptType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/stage/AdventureOptType';
import { bags } from './players/bags';
import { did } from './players/deeds';
import { type Hero, heroesOf } from './players/heroes';
import { hunts } from './players/hunts';
import { roles } from './players/roles';
import { startSandbox } from './startSandbox';
import { Guest } from './testing/Guest';

const halfAnHour = 30 * 60;
const team = 6;
const quests = 17;

/** Items below this id are pills and packs. */
const materials = 203_000;

const sandbox = await startSandbox({ client: false });
afterAll(() => sandbox.close());

const guest = new Guest(sandbox, 'new');
const { player } = guest;
roles.of(player).push({ szName: 'new', nLevel: 1 });

const adventure = (opttype: number, param = 0) =>
  guest.ask('7.14', 'pbQueryAdventureOpt', { opttype, param });

/** Takes and uses what there is, and lets the heroes of the team grow together. */
function prepare(): void {
  for (let id = 1; id <= 10; id++) {
    adventure(AdventureOptType.STEP_PRIZE, id);
    adventure(AdventureOptType.NEW_PLAYER_PRIZE, id);
  }
  for (let taskid = 1; taskid <= quests; taskid++) guest.ask('9.3', 'stQuestFinish', { taskid });
  for (const { dwBaseID, i64ItemID: nItemID, dwCount: nItemNum } of [...bags.of(player).values()]) {
    if (dwBaseID < materials) guest.ask('3.26', 'stBatchUseItem', { nItemID, nItemNum });
  }
  const heroes = heroesOf(player).slice(-team);
  const cardids = heroes.map(({ cardonlyid }, postype) => ({ cardonlyid, postype }));
  guest.ask('7.2', 'pbSetFormation', { cardids });
  while (heroes.sort((a, b) => a.lev - b.lev).some(grows));
}

function grows(hero: Hero): boolean {
  const before = hero.lev;
  for (const bQua of [true, false]) {
    guest.ask('3.32', 'stQueryDoHeroGrade', { heroOnlyId: hero.cardonlyid, bQua });
  }
  return hero.lev > before;
}

test('a new player gets through all stages and quests with what the way brings', () => {
  did(player, 'friends');
  adventure(AdventureOptType.GET_PRIZE_QUICK);
  let waited = 0;
  while (hunts.of(player).finished < 30 && waited < 24 * 60 * 60) {
    prepare();
    const { finished } = hunts.of(player);
    hunts.of(player).bossFrom = 0;
    adventure(AdventureOptType.ELITE_FIGHT);
    guest.ask('7.12', 'pbQueryFightResult', { fighttype: 2 });
    if (hunts.of(player).finished > finished) continue;
    waited += halfAnHour;
    hunts.of(player).since -= halfAnHour;
    adventure(AdventureOptType.GET_PRIZE_NORMAL);
  }
  guest.ask('9.3', 'stQuestFinish', { taskid: quests });
  expect(hunts.of(player).finished).toBe(30);
  expect(guest.heard).toContainEqual(['2.6', expect.objectContaining({ code: 0 })]);
}, 60_000);
