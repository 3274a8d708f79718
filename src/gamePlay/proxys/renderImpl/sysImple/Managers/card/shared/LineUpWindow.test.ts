import { expect, test, vi } from 'vitest';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import type { Card } from '../cardBase/Card';
import { LineUpWindow } from './LineUpWindow';
import { SavedTeams } from './SavedTeams';

const bench = new HeroBench();
fillTable(TplType.RELIC);
fillTable(TplType.FMT);

const team = (window: LineUpWindow) =>
  window.places.map(({ dataSource }) => dataSource?.card?.OnlyID ?? 0);

/** Before a battle of a feature that has no line-up of its own. */
class Before extends LineUpWindow {
  start(fight: () => void): void {
    this.openFor(0, fight);
  }
}

/** A feature that lends heroes and keeps its teams itself. */
class Expedition extends LineUpWindow {
  readonly teams = new SavedTeams();
  readonly sent = vi.fn();

  override get saved(): SavedTeams {
    return this.teams;
  }

  protected override get candidates(): readonly Card[] {
    return SysRef.cardBagManager.Cards.slice(0, 2);
  }

  override reqSave(): void {
    this.sent(this.SaveTeams);
  }

  start(): void {
    this.openFor(3, null);
  }
}

test("another feature's window changes a line-up of the player, and then its battle begins", async () => {
  bench.play('t1');
  const [window, fight] = [Before.getMe(), vi.fn()];
  window.start(fight);
  await bench.opened(window);
  expect(team(window)).toEqual([1001, 1002, 1003, 1004, 1005, 0]);
  window.swapCard(0, 5);
  bench.tap(window.view.btnSave);
  expect(fight).not.toHaveBeenCalled();
  bench.exchange();
  expect(fight).toHaveBeenCalledOnce();
  expect(SysRef.cardFormatManager.getCardsOfType(0).at(-1)?.OnlyID).toBe(1001);
  window.closeMe();
});

test('the battle waits for its own line-up, whatever becomes of others', async () => {
  bench.play('t1');
  const [window, fight] = [Before.getMe(), vi.fn()];
  window.start(fight);
  await bench.opened(window);
  const result = (code: number, parm1: number) =>
    bench.notice('2.6', { maincmd: 7, subcmd: 3, code, parm1 });
  window.swapCard(0, 5);
  bench.tap(window.view.btnSave);
  result(0, 1);
  result(3, 0);
  expect(fight).not.toHaveBeenCalled();
  result(0, 0);
  expect(fight).toHaveBeenCalledOnce();
  window.closeMe();
});

test('a feature can have heroes, teams and requests of its own', async () => {
  bench.play('t1');
  const window = Expedition.getMe();
  window.teams.put(3, [
    { cardonlyid: 1002, belongtype: 3, postype: 1 },
    { cardonlyid: 1003, belongtype: 3, postype: 6 },
  ]);
  window.start();
  await bench.opened(window);
  const offered = window.view.listCard.array!.map((row) => row!.card.OnlyID);
  expect([team(window), offered.length]).toEqual([[0, 1002, 0, 0, 0, 0], 2]);
  bench.tap(window.view.btnAuto);
  bench.tap(window.view.btnSave);
  expect(window.sent).toHaveBeenCalledWith(expect.arrayContaining([1002, ...offered]));
  expect([window.getFmtByID(1002), window.getFmtByID(1001), bench.sent]).toEqual([3, -1, []]);
});
