import { expect, test } from 'vitest';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { HeroBench } from '#tests/HeroBench';
import { AttrType } from '../attr/AttrType';
import { CardTool } from '../card/cardBase/CardTool';
import { heroSkills } from '../card/cardBase/heroSkills';
import { CardInfo } from './CardInfo';

const bench = new HeroBench();
const popup = CardInfo.getMe();

test("somebody else's hero shows its places, empty ones too, and never outgrows the screen", async () => {
  bench.play('t1');
  const juexue = [{ skillid: 4002, lev: 2, pos: 1 }];
  const display = { cardid: 120216, cardlev: 30, cardqualev: 2, juexue };
  popup.showCard({ onlyId: -1, display, tpl: CardTool.getCard(1001)!.Tpl });
  await bench.opened(popup);
  const { listSuperSkill, listEquip, btnAttr, listAttr, labCP } = popup.view;
  const power = AttrType.getCPByAttrs(AttrType.getCurrAttr(CardTool.getInsAttr(display)));
  expect(labCP.text).toBe(String(power));
  expect(listSuperSkill.array).toMatchObject([null, { baseInfo: { level: 2 } }]);
  expect(listEquip.array).toHaveLength(7);
  const [folded, few] = [popup.view.height, listAttr.array!.length];
  bench.tap(btnAttr);
  expect(listAttr.array!.length).toBeGreaterThan(few);
  expect(popup.view.height).toBeGreaterThan(folded);
  expect(popup.view.height).toBeLessThan(1050);
});

test('a monster has the fortunes of its row, without their levels', async () => {
  bench.play('t1');
  const tpl = {
    ...TplTable.getTbl(TplType.MONSTER).getTplInfo(1_000_001)!,
    fate: '600204_1_2|600104_3_0',
  };
  popup.showCard({ tpl });
  await bench.opened(popup);
  const { listFate, boxFates } = popup.view;
  expect(listFate.array).toMatchObject([{ tpl: { level: 3 } }, { tpl: { level: 1 } }]);
  expect([boxFates.visible, listFate.cellOf(0)!.controls.lev?.text]).toEqual([true, '']);
});

test('a skill that stands twice in the row of a hero is shown once, as it stands first', () => {
  const { Tpl } = CardTool.getCard(1001)!;
  const [blow, skill] = Tpl.skills.split('|').map((entry) => entry.split('_')[0]);
  const shown = heroSkills({ ...Tpl, skills: `${skill}_2_1|${blow}_1_1|${skill}_1_1` });
  expect(shown.map(({ baseInfo }) => baseInfo.level)).toEqual([2]);
});
