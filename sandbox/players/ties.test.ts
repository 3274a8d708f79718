import { beforeEach, expect, test } from 'vitest';
import { readRows } from '#tools/tables/readRows';
import adventureTeams from '../features/adventureTeams';
import conversion from '../features/conversion';
import crystal from '../features/crystal';
import dreamland from '../features/dreamland';
import endless from '../features/endless';
import expedition from '../features/expedition';
import heroes from '../features/heroes';
import heroSkills from '../features/heroSkills';
import lineUps from '../features/lineUps';
import sacrifice from '../features/sacrifice';
import stars from '../features/stars';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { adventures } from './adventureTeams';
import { countOf, newItemId, roomOf } from './bags';
import { fateRoomOf, fates } from './fates';
import { addHeroes, barracks, heroesOf } from './heroes';
import { idOf } from './people';
import { give } from './rewards';
import { wardrobes } from './worn';

/** What the client shows of results. */
const texts = new Map(readRows('mydb_tishipiaozi_tbl').map((row) => [row.消息号!, row.提示文字!]));

const fiveStars = 120105;
const threeStars = 110203;
const skillBook = 203010;
const equipment = 101001;

let guest: Guest;
let hero: number;

beforeEach(() => {
  const sandbox = new Sandbox();
  const growing = [heroes, heroSkills, stars];
  const using = [adventureTeams, crystal, endless, lineUps];
  for (const feature of [...growing, ...using, conversion, sacrifice]) sandbox.add(feature);
  guest = new Guest(sandbox, 'rich');
  hero = add(fiveStars);
});

function add(cardid: number): number {
  addHeroes(guest.player, cardid, 1);
  return heroesOf(guest.player).at(-1)!.cardonlyid;
}

const exchange = (request: object = { cardonlyid: hero }) =>
  guest.ask('3.102', 'pbExchangeHero', request);

/** What keeps a hero with the player. */
const ties = {
  'in a line-up': () => {
    const cardids = [{ cardonlyid: hero, postype: 0 }];
    guest.ask('7.2', 'pbSetFormation', { ftype: 1, cardids });
  },
  'on an adventure': () => {
    const setinfos = [{ playeronlyid: idOf(guest.player), cardonlyid: hero, cardpos: 0 }];
    guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: 0, setinfos });
  },
  locked: () => guest.ask('3.122', 'pbHeroOtherFuncOpt', { opttype: 0, param1: hero }),
  'in the crystal': () =>
    guest.ask('3.114', 'stQueryPlaceHeroIntoSlot', { cellIndex: 1, cardonlyid: hero }),
  'still to be exchanged': () => exchange(),
  'wearing what finds no room in the bag': () => {
    const item = { i64ItemID: newItemId(), dwBaseID: equipment, dwCount: 1 };
    wardrobes.of(guest.player).set(item.i64ItemID, { item, hero });
    give(guest.player, `${equipment}_${roomOf(guest.player)}`);
  },
  'wearing a fortune for which there is no room': () => {
    const [first] = fates.of(guest.player).bag.values();
    barracks.of(guest.player).heroes.get(hero)!.fates = [first!];
    give(guest.player, `${first!.baseId}_${fateRoomOf(guest.player)}`);
  },
};

/** What would cost the player the hero, or what another star costs. */
const requests = {
  'given for a star': () => {
    const request = { HeroOnlyId: add(threeStars), Parm1OnlyId: [hero] };
    guest.ask('3.56', 'stHeroConvert', request);
  },
  'raised to another star': () => guest.ask('3.56', 'stHeroConvert', { HeroOnlyId: hero }),
  'raised by a task': () => guest.ask('3.55', 'stQueryDoneHeroConvertTask', { onlyID: hero }),
  sacrificed: () => guest.ask('3.79', 'pbSacrificeHero', { cardonlyid: hero }),
  exchanged: () => exchange(),
};

test.each<[keyof typeof ties, Partial<Record<keyof typeof requests, string>>]>([
  ['in a line-up', { 'given for a star': '3.56.4', sacrificed: '3.79.4', exchanged: '3.103.5' }],
  ['on an adventure', { 'given for a star': '3.56.4', sacrificed: '3.79.4', exchanged: '3.103.5' }],
  ['locked', { 'given for a star': '3.56.21', sacrificed: '3.79.5', exchanged: '3.103.7' }],
  [
    'in the crystal',
    {
      'given for a star': '3.56.20',
      'raised to another star': '3.56.20',
      'raised by a task': '3.56.20',
      sacrificed: '3.79.9',
      exchanged: '3.103.11',
    },
  ],
  [
    'still to be exchanged',
    {
      'given for a star': '3.56.19',
      'raised to another star': '3.56.19',
      'raised by a task': '3.56.19',
      sacrificed: '3.79.5',
      exchanged: '3.103.7',
    },
  ],
  [
    'wearing what finds no room in the bag',
    { 'given for a star': '3.56.16', sacrificed: '3.79.7' },
  ],
  [
    'wearing a fortune for which there is no room',
    { 'given for a star': '3.56.17', sacrificed: '3.79.6' },
  ],
])('a hero who is %s stays, and the player reads why', (tie, results) => {
  ties[tie]();
  for (const [request, refusal] of Object.entries(results)) {
    requests[request as keyof typeof requests]();
    expect([request, guest.result]).toEqual([request, refusal]);
    expect(texts.get(refusal)).toMatch(/[^0]/);
  }
  expect(barracks.of(guest.player).heroes.has(hero)).toBe(true);
});

test('the client hears at the login who is on an adventure', () => {
  const { server } = guest.player;
  for (const feature of [dreamland, expedition]) server.add(feature);
  guest.ask('2.5');
  const told = guest.heard.flatMap(([code, body]) =>
    code === '7.5' ? (body as netData.pbFullDataFormationInfo).formationType : [],
  );
  expect(told).toEqual(expect.arrayContaining([...adventures.keys()]));
});

test('whoever is still to be exchanged joins no line-up, and is not exchanged out of one', () => {
  exchange();
  ties['in a line-up']();
  expect(guest.result).toBe('7.3.3');
  const teams = [hero, add(threeStars), 0].map((cardonlyid) => ({
    cardids: [{ cardonlyid, postype: 0 }],
  }));
  guest.ask('7.20', 'pbSetSpecialFormation', { specialtype: 1, teams });
  exchange({ issave: true });
  expect(guest.result).toBe('3.103.5');
});

test('what was spent on a hero after the offer is not lost with the exchange', () => {
  guest.ask('3.32', 'stQueryDoHeroGrade', { heroOnlyId: hero });
  exchange();
  guest.ask('3.32', 'stQueryDoHeroGrade', { heroOnlyId: hero });
  const { lev } = barracks.of(guest.player).heroes.get(hero)!;
  guest.ask('3.97', 'stComprehendJueXue', { cardonlyid: hero, pos: 0, skillid: 4011 });
  const books = countOf(guest.player, skillBook);
  exchange({ issave: true });
  const next = heroesOf(guest.player).at(-1)!;
  expect([next.cardid === fiveStars, next.lev, lev]).toEqual([false, lev, 11]);
  expect(countOf(guest.player, skillBook) - books).toBe(4);
});
