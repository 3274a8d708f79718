/*
 * Plays twenty rounds of the trial with a guest, lets the week end and looks for the ranking
 * letter with its goods in the mailbox.
 */
import { afterAll, expect, test } from 'vitest';
import { settleFight } from '../players/fights';
import { heroesOf } from '../players/heroes';
import { mailboxes } from '../players/letters';
import { idOf } from '../players/people';
import { startSandbox } from '../startSandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { weekly } from '../time/periods';

const sandbox = await startSandbox({ client: false });
afterAll(() => sandbox.close());

test('the places of the endless trial are rewarded every Monday, by letter', () => {
  const guest = new Guest(sandbox, 'rich');
  const { player } = guest;
  const team = heroesOf(player).slice(0, 6);
  // The run may begin before there is a team; the later requests are what needs one.
  guest.ask('13.8');
  guest.ask('7.4', 'pbSetFullDataFormation', {
    formationtype: 0,
    setinfos: team.map(({ cardonlyid }, cardpos) => {
      return { playeronlyid: idOf(player), cardonlyid, cardpos };
    }),
  });
  for (let wave = 1; wave <= 20; wave++) {
    guest.ask('13.5');
    const [[, { buff }]] = guest.heard as [[string, netData.stEndlessfightBuffList]];
    // After a lost wave the run is gone and '13.5' brings a refusal instead, which has no buff.
    if (buff) guest.ask('13.6', 'stEndlessfightChooseBuff', { buffid: buff[0]!.itemid });
    guest.ask('13.10');
    settleFight(player, { Giveup: 0 } as netData.pbQueryFightResult);
  }
  // One past the end of the week, so that the new one has begun.
  clock.move(weekly.ends - clock.now + 1);
  const letters = [...mailboxes.of(player).letters.values()];
  const goods = expect.stringContaining('701002');
  const letter = expect.objectContaining({ title: '无尽试炼排名奖励', goods });
  expect(letters).toContainEqual(letter);
});
