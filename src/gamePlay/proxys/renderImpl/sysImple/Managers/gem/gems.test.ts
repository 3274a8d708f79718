import { expect, test, vi } from 'vitest';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { currentHero } from '../card/cardBase/currentHero';
import { TipsWrapper } from '../tips/TipsWrapper';
import { GemBagDerive, gemsFor } from './GemBagDerive';
import { GemMeltPanel } from './GemMeltPanel';
import { GemOperPanel } from './GemOperPanel';
import { GemOperType } from './GemOperType';
import { GemTips } from './GemTips';
import { GemUpgrade } from './GemUpgrade';
import { RecastPanel, worthOf } from './RecastPanel';
import { gemOf, itemOfGem } from './shared/Gem';

const bench = new HeroBench();
const canOpen = vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);

/** One gem for each id. */
const gems = (...ids: number[]) => ids.map((id) => gemOf(id)!);
const idsOf = (list: readonly ({ tpl: { id: number } } | null)[]) => list.map((gem) => gem?.tpl.id);
const held = (id: number) =>
  SysRef.gemManager.getGemBag().find(({ tpl }) => tpl.id === id)?.data.dwCount ?? 0;

/** Opens the gem page of an account. */
async function play(account: string): Promise<GemOperPanel> {
  bench.play(account);
  const panel = GemOperPanel.getMe();
  await bench.open(panel);
  return panel;
}

test.each([
  [
    'the lowest three alike',
    [205103, 205102, 205102, 205101, 205102, 205101],
    [205102, 205102, 205102],
  ],
  [
    'not a kind that another one takes',
    [205101, 205101, 205501, 205501, 205501],
    [205501, 205501, 205501],
  ],
  ['two are too few', [205101, 205101, 205201, 205201], null],
  ['none of the highest level', [205108, 205108, 205108], null],
])('filling the slots: %s', (_name, ids, expected) => {
  const upgrade = new GemUpgrade();
  upgrade.begin(gems(...ids));
  expect(upgrade.fill()).toBe(expected !== null);
  expect(upgrade.complete && idsOf(upgrade.complete)).toEqual(expected);
});

test('materials keep their places, a third finds none, and another gem sends them away', () => {
  const upgrade = new GemUpgrade();
  const [gem, first, second, third, other] = gems(205101, 205101, 205101, 205101, 205201);
  upgrade.begin([gem!, first!, second!, third!, other!]);
  upgrade.choose(gem!);
  expect(idsOf(upgrade.shown)).toEqual([205101, 205101, 205101, 205101]);
  expect([upgrade.toggle(first!), upgrade.toggle(second!), upgrade.toggle(third!)]).toEqual([
    true,
    true,
    false,
  ]);
  upgrade.replace([second!]);
  expect(upgrade.materials).toEqual([null, second]);
  upgrade.replace([third!, second!]);
  expect(upgrade.materials).toEqual([third, second]);
  // All marks were taken away in the chooser.
  for (const gem of [second!, third!]) gem.select = false;
  upgrade.replace([]);
  expect(upgrade.materials).toMatchObject([{ select: true }, { select: true }]);
  upgrade.choose(other!);
  expect([upgrade.materials, first!.select, other!.select]).toEqual([[null, null], false, true]);
});

test('gems that come leave the chosen ones alone, as long as these are there', () => {
  const upgrade = new GemUpgrade();
  const three = [205101, 205101, 205101];
  upgrade.begin(gems(...three, ...three));
  upgrade.fill();
  upgrade.renew(gems(205201, ...three, ...three));
  expect(idsOf(upgrade.complete ?? [])).toEqual(three);
  upgrade.renew(gems(205102, 205201));
  expect(upgrade.gem).toBeNull();
});

test('what gems are worth is summed up, by the ids of the items', () => {
  const list = gems(205116, 205101, 205115);
  expect(worthOf(list, true)).toMatchObject([{ dwBaseId: 203007, dwCount: 32 + 1 + 16 }]);
  expect(worthOf(list, false).map(({ dwBaseId, dwCount }) => [dwBaseId, dwCount])).toEqual([
    [203008, 3],
    [205105, 1],
    [205106, 1],
  ]);
});

test('three gems become a better one', async () => {
  const { view } = await play('t1');
  const [before, better] = [held(205101), held(205102)];
  bench.tap(view.btnUpAuto);
  expect(view.labUpSrc.text).toBe('12万/1000');
  MyLogicData.data.wealth.sv(WealthType.GOLD, 2000);
  bench.call('updateBagWealth');
  bench.run(10);
  expect(view.labUpSrc.text).toBe('2000/1000');
  bench.tap(view.btnUp);
  bench.tap(view.btnUp);
  expect(bench.sent).toHaveLength(1);
  bench.exchange();
  expect([held(205101), held(205102)]).toEqual([before - 3, better + 1]);
  expect(view.boxUpSrc.visible).toBe(false);
  bench.tap(view.btnUp);
  expect(bench.sent).toEqual([]);
});

test('a question that is left open when the gems change melts nothing', async () => {
  await play('rich');
  RecastPanel.getMe().showPanel(SysRef.gemManager.getGemBag(false), true);
  await bench.until(() => RecastPanel.getMe().isOpen);
  bench.run(300);
  const { btnAuto, btnOper, listGem } = RecastPanel.getMe().view;
  bench.tap(btnAuto);
  expect(listGem.array!.filter((gem) => gem?.select)).toHaveLength(15);
  bench.tap(btnOper);
  await bench.until(() => GemMeltPanel.getMe().isOpen);
  bench.notice('3.90', { infos: [{ itemid: 205101, itemcount: 1 }] });
  expect([RecastPanel.getMe().isOpen, GemMeltPanel.getMe().isOpen]).toEqual([false, false]);
  expect(bench.sent).toEqual([]);
});

test('a gem with a number of its own, other than that of its item, has a tip', async () => {
  await play('rich');
  const [gem] = SysRef.gemManager.getGemBag();
  TipsWrapper.getMe().showTips({ ...gem!, data: { ...gem!.data, dwBaseId: 201001 } });
  await bench.opened(GemTips.getMe());
  expect(GemTips.getMe().view.labCP.text).toBe(String(gem!.tpl.score));
  GemTips.getMe().closeMe();
});

test('the tip of a gem leads to melting it, and not once more when the page opens later', async () => {
  bench.play('rich');
  const page = GemOperPanel.getMe();
  const melting = RecastPanel.getMe();
  const [gem] = SysRef.gemManager.getGemBag();
  const close = () => {
    melting.closeMe();
    SysRef.combineManager.closeMe();
  };
  close();
  canOpen.mockReturnValueOnce(false);
  page.openByIndex(GemOperType.MELT, gem);
  await bench.open(page);
  expect(melting.isOpen).toBe(false);
  close();
  page.openByIndex(GemOperType.MELT, gem);
  await bench.opened(melting);
  expect(page.view.boxUpSrc.visible).toBe(false);
  const upgraded = vi.spyOn(ResGetTools, 'playSkEffect');
  bench.tap(melting.view.btnAuto);
  bench.tap(melting.view.btnOper);
  await bench.opened(GemMeltPanel.getMe());
  bench.tap(GemMeltPanel.getMe().view.btnOper);
  bench.exchange();
  expect([melting.isOpen, upgraded.mock.calls]).toEqual([false, []]);
});

test('a gem is set into what a hero wears, makes him stronger, and comes out again', () => {
  bench.play('rich');
  const hero = SysRef.cardBagManager.Cards.find(({ OnlyID }) => CardTool.getEquip(OnlyID, 0))!;
  currentHero.card = hero;
  const power = hero.Cp;
  const operate = () => {
    const weapon = CardTool.getEquip(hero.OnlyID, 0)!;
    GemBagDerive.getMe().showMe(weapon);
    const [best] = gemsFor(weapon);
    expect(itemOfGem(best!).dwCount).toBe(held(best!.tpl.id));
    GemBagDerive.getMe().operate(best!);
    bench.exchange();
  };
  operate();
  expect(CardTool.getEquip(hero.OnlyID, 0)!.gemTpl?.pos).toBe(0);
  expect(hero.Cp).toBeGreaterThan(power);
  operate();
  expect([CardTool.getEquip(hero.OnlyID, 0)!.gemTpl ?? null, hero.Cp]).toEqual([null, power]);
});
