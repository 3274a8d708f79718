import { beforeEach, expect, test } from 'vitest';
import { stage } from '#engine';
import { bags } from '#sandbox/players/bags';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { HeroBench } from '#tests/HeroBench';
import { readRows } from '#tools/tables/readRows';
import { SysRef } from '../../../SysRef';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';

const bench = new HeroBench();
const skins = SysRef.cardFeatureTip;

/** A skin that stays, and one for a time, with the signs of their heroes. */
const [lasting, timed] = [1202001, 1402001];
const [dancer, archer] = [1202, 1402];

fillTable(
  TplType.CARD_FEATURE,
  ...readRows(TplType.CARD_FEATURE).map((row) => ({
    ...row,
    时间: Number(row.索引 === String(timed)),
  })),
);

beforeEach(() => {
  bench.play('t1');
});

const tell = (end: number, fashions = [[archer, timed]]) =>
  bench.notice('2.62', {
    cardselects: [{ itemid: timed, itemcount: end }],
    fashions: fashions.map(([itemid, itemcount]) => ({ itemid, itemcount })),
    acedfashions: [lasting],
  });

test.each([
  ['while it lasts', 60, timed, '140201', 150],
  ['until it is over', -60, timed, '1402', 0],
  ['only one that the player has', 60, lasting, '1402', 150],
])('heroes show a skin %s', (_name, rest, worn, model, life) => {
  const now = Math.ceil(MyLogicData.data.serverNow);
  tell(now + rest, [[archer, worn]]);
  const [hero] = CardTool.getCardsBySign(archer);
  expect([hero!.ModelScene, hero!.ModelUI].map(String)).toEqual([model, model]);
  const gain = skins.getAttrsByID(hero!.OnlyID).find(({ type }) => type === 1)?.value ?? 0;
  expect(gain).toBe(life);
});

test('a skin that the server takes back adds nothing any more', () => {
  const [hero] = CardTool.getCardsBySign(dancer);
  const before = hero!.Cp;
  expect([String(hero!.ModelUI), skins.isActivedOnce(lasting)]).toEqual(['120201', true]);
  tell(0, []);
  expect([String(hero!.ModelUI), before - hero!.Cp]).toEqual(['1202', 200 * 0.2 + 30 * 2]);
});

test('heroes put skins on and off', () => {
  const [hero] = CardTool.getCardsBySign(dancer);
  skins.sendRpcNotice(CardCmd.REQ_TAKE_OFF_FASHION, { heromark: dancer, fashionid: lasting });
  bench.exchange();
  expect(String(hero!.ModelUI)).toBe('1202');
  skins.sendRpcNotice(CardCmd.REQ_TAKE_FASHION, { fashionindex: lasting });
  bench.exchange();
  expect(String(hero!.ModelUI)).toBe('120201');
});

/** Opens the screen of an archer's skins on the one for a time. */
async function openTimed() {
  skins.open({ card: CardTool.getCardsBySign(archer)[0]! });
  await bench.opened(skins);
  skins.view.listSkins.selectedIndex = 1;
}

/** The buttons that show, and the time. */
function offered(): string[] {
  const { btnGet, btnDone, btnOff, labTime } = skins.view;
  const shown = [btnGet, btnDone, btnOff].filter(({ visible }) => visible);
  return [...shown.map(({ name }) => name), labTime.text];
}

test.each([
  ['lacks', null, [], ['btnGet', '未解锁']],
  ['has without an end', 0, [], ['btnGet', '未解锁']],
  ['had', -5, [[archer, timed]], ['btnGet', '未解锁']],
  ['has for days', 2 * 86_400 + 3600 * 5 + 60, [], ['btnDone', '2天05小时']],
  ['wears for hours', 3600 * 5 + 60 * 7 + 5, [[archer, timed]], ['btnOff', '05小时07分钟']],
])('the screen of a skin that the player %s', async (_name, rest, worn, shown) => {
  const end = rest ? Math.ceil(MyLogicData.data.serverNow) + rest : 0;
  if (rest !== null) tell(end, worn);
  await openTimed();
  expect(offered()).toEqual(shown);
});

test('an item unlocks a skin: its hero shows itself in it, and puts it on', async () => {
  const { player } = bench.play('rich');
  const item = [...bags.of(player).values()].find(({ dwBaseID }) => dwBaseID === 209102)!;
  skins.sendRpcNotice(CardCmd.REQ_ACT_FASHION, { itemid: item.i64ItemID });
  bench.exchange();
  await bench.opened(skins);
  expect([skins.view.listSkins.selectedIndex, skins.view.boxModel.visible]).toEqual([1, true]);
  expect(offered()[0]).toBe('btnDone');
  bench.tap(skins.view.btnDone);
  bench.exchange();
  // The figure stays on the screen.
  expect([offered()[0], skins.view.boxModel.visible]).toEqual(['btnOff', true]);
  bench.tap(skins.view.btnOff);
  bench.exchange();
  expect(offered()[0]).toBe('btnDone');
});

test('a skin begins with its card; the figure comes with a button', async () => {
  await openTimed();
  const { boxCard, boxModel, btnModel } = skins.view;
  const shown = () => [boxCard.visible, boxModel.visible];
  expect(shown()).toEqual([true, false]);
  btnModel.width = btnModel.height = 60; // its picture is not there
  bench.tap(btnModel);
  expect(shown()).toEqual([false, true]);
});

test('two fingers that part make the figure larger, up to a limit', async () => {
  await openTimed();
  const { sliderScale, boxIcon } = skins.view;
  const before = boxIcon.scaleX;
  stage.pointer.press(300, 500, { id: 1 });
  stage.pointer.press(400, 500, { id: 2 });
  for (let x = 401; x <= 410; x++) stage.pointer.move(x, 500, { id: 2 });
  expect([sliderScale.value, boxIcon.scaleX > before]).toEqual([14, true]);
  stage.pointer.move(700, 500, { id: 2 });
  expect(sliderScale.value).toBe(14);
  stage.pointer.release(700, 500, { id: 2 });
  stage.pointer.release(300, 500, { id: 1 });
});

test('a hero can be looked at alone, until the next tap', async () => {
  await openTimed();
  const { boxLook, boxOper, boxStage, btnObs } = skins.view;
  const seen = () => [boxOper.visible, boxStage.bottom];
  const before = seen();
  btnObs.width = btnObs.height = 60; // its picture is not there
  bench.tap(btnObs);
  expect(seen()).toEqual([false, 0]);
  bench.tap(boxLook);
  expect(seen()).toEqual(before);
});
