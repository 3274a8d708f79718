import { beforeEach, expect, test } from 'vitest';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';

const bench = new HeroBench();
const skins = SysRef.cardFeatureTip;

/** A skin that stays, and one for a time, with the signs of their heroes. */
const [lasting, timed] = [1202001, 1402001];
const [dancer, archer] = [1202, 1402];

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
  const now = Math.ceil(MyLogicData.data.srvSysSec!);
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
