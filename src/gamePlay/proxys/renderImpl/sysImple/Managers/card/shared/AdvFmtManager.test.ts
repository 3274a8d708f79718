import { expect, test, vi } from 'vitest';
import { Wounds } from '#sandbox/battle/Wounds';
import feature from '#sandbox/features/adventureTeams';
import { type Adventure, adventures } from '#sandbox/players/adventureTeams';
import { barracks } from '#sandbox/players/heroes';
import { everybody, idOf } from '#sandbox/players/people';
import { powerOf } from '#sandbox/players/strength';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { CardTool } from '../cardBase/CardTool';
import { CardFormatType } from '../format/CardFormatType';
import { AdvFmtManager } from './AdvFmtManager';

const bench = new HeroBench({ advFmtManager: AdvFmtManager }, [feature]);
fillTable(TplType.RELIC);
fillTable(TplType.FMT);

const expedition = 1;
const wounds = new Wounds();

/** Lends the player the hero 1001 of a neighbour; he has one with that id himself. */
function begin() {
  const { player } = bench.play('t1');
  const owner = everybody(player.server)[0]!;
  const hero = barracks.of(owner).heroes.get(1001)!;
  const adventure: Adventure = { wounds: () => wounds, hired: () => [{ owner, hero }] };
  adventures.set(expedition, adventure);
  const score = powerOf(owner, hero);
  const { cardid, lev, insqua, cardonlyid } = hero;
  const record = { cardid, cardlev: lev, cardqualev: insqua, cardonlyid };
  const hireHrros = [
    { hero: record, hpnow: 50, hpMax: 100, hireOnlyId: idOf(owner), hireScoreVal: score },
  ];
  const cards = CardTool.getHireArr({ hireHrros }, false);
  SysRef.advFmtManager.setCandi(expedition, cards);
  return { player, man: SysRef.advFmtManager, cards, lent: cards.at(-1)!, score };
}

test("a lent hero fights beside the player's own of the same id, and the line-up comes back", async () => {
  const { man, cards, lent, score } = begin();
  expect([lent.Level, lent.Insqua]).toEqual([116, 6]);
  const own = cards.find(({ OnlyID }) => OnlyID === 1001)!;
  const fight = vi.fn();
  man.open4Fmt(expedition, cards, fight);
  await bench.opened(man);
  man.tapCard(own);
  if (own.Sign !== lent.Sign) man.tapCard(lent);
  expect(man.SaveTeams).toEqual([1001, lent.OnlyID]);
  expect(Number(man.view.labCP.text)).toBe(Math.round(own.Cp + score));
  bench.tap(man.view.btnSave);
  expect(fight).not.toHaveBeenCalled();
  bench.exchange();
  expect(fight).toHaveBeenCalledOnce();
  expect(man.getCardsOfType(expedition)).toEqual([own, lent]);
  expect([man.getFmtByID(1001), man.getFmtByID(1002)]).toEqual([expedition, -1]);
  expect(own.disOper()).toBe(1);
  // Whoever falls leaves the place to others.
  lent.ext!.hpnow = 0;
  man.open4Fmt(expedition, cards, fight);
  expect(man.SaveTeams).toEqual([1001]);
  bench.tap(man.view.btnAuto);
  expect(man.SaveTeams.length).toBeGreaterThan(1);
  expect(man.SaveTeams).not.toContain(lent.OnlyID);
});

test('what the player is editing outlasts new scores and line-ups', async () => {
  const { man, cards } = begin();
  const own = SysRef.cardFormatManager;
  own.openID(CardFormatType.CSARENA_DEF);
  await bench.opened(own);
  const team = own.SaveTeams;
  own.swapCard(0, 5);
  own.delCard(CardTool.getCard(team[1]!)!);
  man.open4Fmt(expedition, cards, null);
  await bench.opened(man);
  man.tapCard(cards.find(({ OnlyID }) => OnlyID === 1002)!);
  man.Relic1 = 2;
  const picked = man.SaveTeams;
  // A hero was raised from the window, another adventure has begun anew, and a team was told.
  bench.notice('2.60', { scores: [7000] });
  bench.notice('7.5', { formationType: 2 });
  bench.notice('7.1', { teams: [{ infos: [{ cardonlyid: 1003 }] }] });
  expect([man.SaveTeams, man.Relic1, own.SaveTeams]).toEqual([picked, 2, [team[0]]]);
  expect(picked).toContain(1002);
  const { Data } = CardTool.getCard(1002)!;
  bench.notice('3.46', { cardinfo: { ...(Data as netData.stSingleCardInfo), lev: 19 } });
  expect(man.view.listCard.array!.find((row) => row?.card.OnlyID === 1002)?.card.Level).toBe(19);
  own.closeMe();
  man.closeMe();
});

test('a refused line-up starts nothing; the window stays', async () => {
  const { player, man, cards } = begin();
  const fight = vi.fn();
  man.open4Fmt(expedition, cards, fight);
  await bench.opened(man);
  man.tapCard(cards.find(({ OnlyID }) => OnlyID === 1002)!);
  wounds.set({ place: 0, owner: idOf(player), hero: 1002 }, 0);
  bench.tap(man.view.btnSave);
  bench.exchange();
  expect([fight.mock.calls.length, man.isOpen]).toEqual([0, true]);
});
