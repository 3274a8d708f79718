import { expect, test } from 'vitest';
import { eventRows } from '../events/rows';
import type { Feature } from '../Feature';
import adventureTeams from '../features/adventureTeams';
import arena from '../features/arena';
import dayRecharges from '../features/dayRecharges';
import dreamland from '../features/dreamland';
import endless from '../features/endless';
import eventRecharge from '../features/eventRecharge';
import events from '../features/events';
import gemDungeon from '../features/gemDungeon';
import goals from '../features/goals';
import mail from '../features/mail';
import onlineRewards from '../features/onlineRewards';
import pass from '../features/pass';
import ring from '../features/ring';
import signIn from '../features/signIn';
import tiers from '../features/tiers';
import vipRewards from '../features/vipRewards';
import { Sandbox } from '../Sandbox';
import { rowsOf } from '../tables';
import { Guest } from '../testing/Guest';
import { standingOf } from '../tiers/standings';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import { bags } from './bags';
import { did } from './deeds';
import { dreams } from './dreams';
import { settleFight } from './fights';
import { heroesOf } from './heroes';
import { mailboxes } from './letters';
import { idOf } from './people';
import { countRecharge } from './recharges';
import { sales } from './sales';
import { standings } from './standings';
import { changeValue, currencies, wealthOf } from './wealth';

const dailyScore = 24;

/** Counts from 0. */
function times(count: number, act: (index: number) => void): void {
  for (let index = 0; index < count; index++) act(index);
}

/** Everything that the player has, by its ids. */
function ownedBy({ player }: Guest): Map<number, number> {
  const owned = new Map([...currencies].map(([id, type]) => [id, wealthOf(player, type)]));
  for (const { dwBaseID, dwCount } of bags.of(player).values()) {
    owned.set(dwBaseID, (owned.get(dwBaseID) ?? 0) + dwCount);
  }
  return owned;
}

/** What he has got, each thing with its count. */
function gainsOf(guest: Guest, act: () => void): [number, number][] {
  const before = ownedBy(guest);
  act();
  const gains = [...ownedBy(guest)].map(([id, count]) => [id, count - (before.get(id) ?? 0)]);
  return (gains as [number, number][]).filter(([, gain]) => gain !== 0).sort(([a], [b]) => a - b);
}

function winWave(guest: Guest): void {
  const { player } = guest;
  const [{ cardonlyid }] = heroesOf(player) as [ReturnType<typeof heroesOf>[number]];
  const setinfos = [{ playeronlyid: idOf(player), cardonlyid, cardpos: 0 }];
  guest.ask('13.8');
  guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: 0, setinfos });
  guest.ask('13.5');
  const [[, { buff }]] = guest.heard as [[string, netData.stEndlessfightBuffList]];
  guest.ask('13.6', 'stEndlessfightChooseBuff', { buffid: buff[0]!.itemid });
  guest.ask('13.10');
  settleFight(player, { Giveup: 0 } as netData.pbQueryFightResult);
}

/** Whoever leaves a battle has lost it, which ends the run. */
function loseWave(guest: Guest): void {
  guest.ask('13.10');
  settleFight(guest.player, { Giveup: 1 } as netData.pbQueryFightResult);
}

interface Case {
  features: Feature[];
  /** When the rewards are earned, a Tuesday if nothing else is said, and when they would be lost. */
  from?: string;
  until?: string;
  earn(guest: Guest): void;
  /** Asks for whatever there may be. */
  take(guest: Guest): void;
}

const cases: { [name: string]: Case } = {
  战令: {
    features: [pass],
    until: '2024-04-02',
    earn({ player }) {
      sales.sell(player, 301);
      changeValue(player, dailyScore, 400 - wealthOf(player, dailyScore));
    },
    take(guest) {
      for (const type of [1, 2]) {
        const take = (tap: number) =>
          guest.ask('13.38', 'pbGetWarHornPrize', { type, order: tap >> 1 });
        times(24, take);
      }
    },
  },
  每日目标: {
    features: [goals],
    earn: ({ player }) => did(player, 'friends'),
    take(guest) {
      for (const [theindex, row] of rowsOf('mydb_meirimubiao_tbl')) {
        if (row.任务类型 === '0') guest.ask('9.11', 'stSubmitAchievement', { theindex });
      }
      times(4, () => guest.ask('9.13', 'stQueryLimitBehaviorPrize', { tasktype: 0 }));
    },
  },
  跨服段位: {
    features: [tiers],
    until: '2024-03-25',
    earn: ({ player }) => Object.assign(standingOf(player), { tier: 2, bestTier: 4, fights: 9 }),
    take: (guest) => times(5, () => guest.ask('31.71', 'stReturnDuanweiUIData', { eType: 4 })),
  },
  竞技场: {
    features: [arena],
    until: '2024-03-11',
    earn: ({ player }) => Object.assign(standings.of(player), { fights: 9 }),
    take: (guest) =>
      times(5, (parm1) => guest.ask('16.6', 'stQueryRaceInfo', { querytype: 3, parm1 })),
  },
  跨服擂台: {
    features: [ring],
    earn: (guest) =>
      times(2, () => {
        guest.ask('31.3', 'pbQueryLeiTai', { querytype: 0 });
        const [, standing] = guest.heard.find(([code]) => code === '31.4')!;
        const parm1 = (standing as netData.pbLeiTaiUI).targets[0]!.rank;
        guest.ask('31.3', 'pbQueryLeiTai', { querytype: 2, parm1 });
      }),
    take: (guest) =>
      times(3, (parm1) => guest.ask('31.3', 'pbQueryLeiTai', { querytype: 6, parm1 })),
  },
  每日充值: {
    features: [dayRecharges],
    earn: ({ player }) => countRecharge(player, 300),
    take: (guest) => times(9, (index) => guest.ask('13.44', 'stGetDailyChargePrize', { index })),
  },
  签到: {
    features: [signIn],
    from: '2024-03-31',
    until: '2024-04-01',
    earn: ({ player }) => countRecharge(player, 300),
    take: (guest) => times(3, (type) => guest.ask('13.18', 'pbSignInGetPrize', { type, days: 1 })),
  },
  在线奖励: {
    features: [onlineRewards],
    earn: () => clock.goAlong(day / 8),
    take(guest) {
      for (const prizeindex of rowsOf('mydb_zaixianjiangli_tbl').keys()) {
        guest.ask('28.45', 'pbQueryGetOnlineReward', { prizeindex });
      }
    },
  },
  VIP每日福利: {
    features: [vipRewards],
    earn: () => {},
    take: (guest) => guest.ask('13.34'),
  },
  宝石秘境: {
    features: [gemDungeon],
    earn: () => {},
    take: (guest) => guest.ask('13.15', 'pbGemInsQueryOpt', { opttype: 1 }),
  },
  美食幻境: {
    features: [dreamland],
    until: '2024-03-07',
    earn: ({ player }) => Object.assign(dreams.of(player), { kills: 12 }),
    take: (guest) => times(9, (nIndex) => guest.ask('9.35', 'stFdlGetTarPrize', { nIndex })),
  },
  无尽试炼: { features: [endless, adventureTeams], earn: winWave, take: loseWave },
  限时活动: {
    features: [events, eventRecharge],
    until: '2024-03-18',
    earn: ({ player }) => countRecharge(player, 300),
    take(guest) {
      for (const mainid of eventRows.keys()) {
        times(9, (subid) => guest.ask('28.12', 'stClickOAItem', { mainid, subid }));
      }
    },
  },
};

test.each(Object.entries(cases))('%s: what is not taken in time comes by letter', (name, one) => {
  const { features, from = '2024-03-05', until = '2024-03-06', earn, take } = one;
  clock.set(`${from}T12:00+08:00`);
  const server = new Sandbox();
  for (const feature of [...features, mail]) server.add(feature);
  const [quick, slow] = ['rich-quick', 'rich-slow'].map((account) => new Guest(server, account));
  const lettersOf = ({ player }: Guest) =>
    [...mailboxes.of(player).letters.values()].filter(({ title }) => title === '未领取的奖励');
  for (const guest of [quick!, slow!]) {
    guest.ask('2.5');
    earn(guest);
  }
  const taken = gainsOf(quick!, () => take(quick!));
  clock.set(`${until}T00:00:30+08:00`);
  expect(lettersOf(quick!)).toEqual([]);
  const [letter, ...others] = lettersOf(slow!);
  expect(letter?.text).toContain(name);
  const late = gainsOf(slow!, () => slow!.ask('8.5', 'stMailGetItem', { dwMailID: letter!.id }));
  expect([late, others]).toEqual([taken, []]);
  expect(taken.length).toBeGreaterThan(0);
});
