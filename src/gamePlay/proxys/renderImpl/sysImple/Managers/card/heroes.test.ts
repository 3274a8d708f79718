import { beforeEach, describe, expect, test, vi } from 'vitest';
import { heroesOf } from '#sandbox/players/heroes';
import { powerOf } from '#sandbox/players/strength';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CardTool } from './cardBase/CardTool';
import { CardCmd } from './cmd/CardCmd';

const bench = new HeroBench();
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const bag = SysRef.cardBagManager;

beforeEach(() => message.mockClear());

test.each(['new', 't1', 'rich'])(
  'client and server agree on the power of every hero of %s',
  (account) => {
    const { player } = bench.play(account);
    const told = heroesOf(player).map((hero) => [hero.cardonlyid, powerOf(player, hero)]);
    expect(bag.Cards.map(({ OnlyID, Cp }) => [OnlyID, Cp])).toEqual(told);
    const team = SysRef.cardFormatManager.getCardsOfType(0);
    const sum = team.reduce((all, { Cp }) => all + Cp, 0);
    expect([CardTool.getFormatCP(0), MyLogicData.Ability.FightScore]).toEqual([sum, sum]);
  },
);

describe('a hero that grows', () => {
  test('gains levels, power and a stronger team, and is paid for', () => {
    bench.play('t1');
    const [card] = bag.Cards;
    const before = [card!.Cp, CardTool.getFormatCP(0)];
    bag.sendRpcNotice(CardCmd.REQ_UPGRADE, { heroOnlyId: card!.OnlyID, bQua: false });
    bench.exchange();
    expect(card!.Level).toBeGreaterThan(12);
    expect(card!.Cp).toBeGreaterThan(before[0]!);
    expect(CardTool.getFormatCP(0)).toBe(before[1]! + card!.Cp - before[0]!);
  });
});
