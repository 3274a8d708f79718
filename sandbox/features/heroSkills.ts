/*
 * Lets heroes learn, raise and forget unique skills, which a hero keeps in juexue as id, level and
 * position. A request is checked first, then paid, and only then is the hero changed and sent.
 * Refusals leave through telling, which puts their code into the same kind of message as a
 * success. The table row for a skill and its level supplies the price of reaching that level and
 * the refund for giving it up, also when a hero leaves.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { did } from '../players/deeds';
import { type Hero, heroOf, sendHero, templates } from '../players/heroes';
import { leaveListeners } from '../players/removeHeroes';
import { canPay, coinsOf, give, giveAndShow, pay, sumOf } from '../players/rewards';
import { skillBonuses } from '../players/strength';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of learning, forgetting and raising a unique skill. */
const learning = { noHero: 3, noSkill: 4, noItems: 5, done: 6, fewStars: 8, known: 9 };
/**
 * Equal names have different numbers per operation (noSkill is 4 for learning, 2 here), so a code
 * must come from the object of its own operation.
 */
const forgetting = { noHero: 1, noSkill: 2, tooPoor: 3, done: 4 };
const raising = { noHero: 1, noSkill: 2, highest: 3, noItems: 4, done: 5 };

const skills = [...rowsOf('mydb_juexue_tbl').values()];
/**
 * A position in a request is an index into this list, so the order of the rows matters.
 */
const slots = [...rowsOf('mydb_opengrids_tbl').values()].filter((row) => row.类型 === '2');

/**
 * Undefined for a missing row, which learn takes for an unknown skill and raise for the highest
 * level.
 */
function rowOf(id: number, level: number) {
  return skills.find((row) => Number(row.技能ID) === id && Number(row.技能等级) === level);
}

function skillIn(hero: Hero, pos: number) {
  return hero.juexue?.find((skill) => skill.pos === pos);
}

function learn(player: Player, request: netData.stComprehendJueXue): void {
  const { cardonlyid, pos, skillid } = request;
  const hero = heroOf(player, cardonlyid, learning.noHero);
  const slot = slots[pos] ?? refuse(learning.noSkill);
  const row = rowOf(skillid, 1) ?? refuse(learning.noSkill);
  if (Number(templates.get(hero.cardid)!.星级) < Number(slot.需要星级)) refuse(learning.fewStars);
  const known = hero.juexue ?? [];
  // Refuses both a skill that the hero has in any position and a position that is filled.
  if (known.some((skill) => skill.skillid === skillid) || skillIn(hero, pos))
    refuse(learning.known);
  pay(player, row.升级消耗道具, learning.noItems);
  hero.juexue = [...known, { skillid, lev: 1, pos }];
  sendHero(player, hero);
  did(player, 'skillsRaised');
  player.send('3.97', 'stComprehendJueXue', { ...request, thecode: learning.done });
}

function forget(player: Player, request: netData.stResetJueXue): void {
  const hero = heroOf(player, request.cardonlyid, forgetting.noHero);
  const skill = skillIn(hero, request.pos) ?? refuse(forgetting.noSkill);
  // The row of the present level, so the refund fits how far the skill was raised.
  const row = rowOf(skill.skillid!, skill.lev!)!;
  // Asked before paying so that a lack of coins is answered with tooPoor.
  if (!canPay(player, coinsOf(row.重置消耗资源))) refuse(forgetting.tooPoor);
  pay(player, coinsOf(row.重置消耗资源));
  giveAndShow(player, row.重置返还道具);
  hero.juexue = hero.juexue!.filter((one) => one !== skill);
  sendHero(player, hero);
  player.send('3.98', 'stResetJueXue', { ...request, thecode: forgetting.done });
}

function raise(player: Player, request: netData.stUpgradeJueXue): void {
  const hero = heroOf(player, request.cardonlyid, raising.noHero);
  const skill = skillIn(hero, request.pos) ?? refuse(raising.noSkill);
  // The price stands in the row of the level to be reached: going from 2 to 3 costs what row 3
  // says.
  const row = rowOf(skill.skillid!, skill.lev! + 1) ?? refuse(raising.highest);
  pay(player, row.升级消耗道具, raising.noItems);
  skill.lev!++;
  sendHero(player, hero);
  did(player, 'skillsRaised');
  player.send('3.99', 'stUpgradeJueXue', { ...request, thecode: raising.done });
}

skillBonuses.push((_player, { juexue = [] }) =>
  juexue.map(({ skillid, lev }) => ({ id: skillid!, level: lev! })),
);

// Whoever goes leaves the books, as one who forgets the skills does.
leaveListeners.push((player, heroes) => {
  // Hides the table of the same name in this function only; rowOf still searches the table. Unlike
  // forgetting, leaving costs no coins.
  const skills = heroes.flatMap(({ juexue = [] }) => juexue);
  give(player, sumOf(...skills.map(({ skillid, lev }) => rowOf(skillid!, lev!)!.重置返还道具!)));
});

/** The unique skills of heroes. */
export default new Feature()
  .on(
    '3.97',
    'stComprehendJueXue',
    telling(learn, (player, thecode) => player.send('3.97', 'stComprehendJueXue', { thecode })),
  )
  .on(
    '3.98',
    'stResetJueXue',
    telling(forget, (player, thecode) => player.send('3.98', 'stResetJueXue', { thecode })),
  )
  .on(
    '3.99',
    'stUpgradeJueXue',
    telling(raise, (player, thecode) => player.send('3.99', 'stUpgradeJueXue', { thecode })),
  );
