import { beforeEach, expect, test, vi } from 'vitest';
import clanDonations from '#sandbox/features/clanDonations';
import clans from '#sandbox/features/clans';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { guild3UI } from '#src/gamePlay/ui/clan/guild3UI';
import type { tongyongquerenkuang1UI } from '#src/gamePlay/ui/messageBox/tongyongquerenkuang1UI';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ClanDefNoticePanel } from './ClanDefNoticePanel';
import { ClanDonatePanel } from './ClanDonatePanel';
import { ClanJoinReqPanel } from './ClanJoinReqPanel';
import { ClanListPanel } from './ClanListPanel';
import { ClanManager } from './ClanManager';
import { ClanMemberPanel } from './ClanMemberPanel';
import { ClanRecruitPanel } from './ClanRecruitPanel';
import { MyClanData } from './MyClanData';

const bench = new HeroBench({ clanManager: ClanManager }, [clans, clanDonations]);
const window = SysRef.clanManager;
vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
vi.spyOn(SysRef.funcopenManager, 'sysAvailable').mockReturnValue(true);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

const Clandb = { dwID: 7, szName: '望川客', dwLevel: 1, i64CurrentExp: 100 };
/** The question on the screen. */
const question = () => BRYRender.myAlert.children.at(-1) as tongyongquerenkuang1UI;
const sentAs = (code: string) => bench.sent.filter((one) => one.code === code);

beforeEach(() => {
  bench.play('alone');
  window.leaveClan();
  message.mockClear();
  bench.sent.length = 0;
});

test('only changes of the funds are told', () => {
  for (const i64CurrentExp of [100, 220, 190, 190]) {
    bench.notice('6.29', { Clandb: { ...Clandb, i64CurrentExp } });
  }
  expect(message.mock.calls.slice(1)).toEqual([['行会资金+120'], ['行会资金-30']]);
});

test('a clan without an id is none: the player is led to the list', async () => {
  bench.notice('6.29', { Clandb: { dwID: 0, szName: '' } });
  window.openMe();
  await bench.opened(ClanListPanel.getMe());
  expect([window.isOpen, MyClanData.ClanDB]).toEqual([false, null]);
  ClanListPanel.closeFinder();
});

test('a notice is shown and edited as it was written, never as markup', async () => {
  const written = '<b>甲</b> & "乙"\n&lt;';
  const szNotice = '&lt;b&gt;甲&lt;/b&gt; &amp; &quot;乙&quot;\n&amp;lt;';
  bench.notice('6.29', { Clandb: { ...Clandb, szNotice } });
  await bench.open(window);
  const { innerHTML } = window.view.htmlNotice;
  expect(innerHTML).toContain('>&lt;b&gt;甲&lt;/b&gt; &amp; "乙"</span><br/>');
  const editor = ClanDefNoticePanel.getMe();
  await bench.open(editor);
  expect(editor.view.inputMsg.text).toBe(written);
  bench.tap(editor.view.btnEnter);
  expect(sentAs('6.13')).toEqual([]);
});

test('leaving puts out all dots, and nothing lights them again', () => {
  bench.notice('6.29', { Clandb });
  bench.notice('6.8', { msg: [{ onlyid: 5 }] });
  const dots = [RDType.CLAN, RDType.HOME, RDType.CLAN_APPLY];
  const lit = () => dots.map((dot) => RDBinder.hasSender(window, dot));
  expect(lit()).toEqual([true, true, true]);
  bench.notice('6.1', { btType: 0 });
  bench.call('vipLevChange');
  expect(lit()).toEqual([false, false, false]);
  expect(MyClanData.ClanName).toBe('');
});

test('an advert costs more after each of the day, also of others, and closes with the clan', async () => {
  bench.notice('6.29', { Clandb });
  bench.notice('6.27', { dailyRecruit: 2 });
  await bench.open(window);
  const panel = ClanRecruitPanel.getMe();
  await bench.open(panel);
  expect([panel.view.labCostDesc.text, panel.view.labRestT.text]).toEqual([
    '150元宝发布招募广告',
    '剩余次数:1',
  ]);
  bench.notice('6.27', { dailyRecruit: 3 });
  bench.tap(panel.view.btnConfirm);
  expect([panel.view.labCostDesc.text, sentAs('6.31')]).toEqual(['200元宝发布招募广告', []]);
  bench.notice('28.29', {});
  expect(panel.view.labRestT.text).toBe('剩余次数:3');
  bench.notice('6.1', { btType: 90 });
  expect([panel.isOpen, window.isOpen]).toEqual([false, false]);
});

test('who is admitted or sent away without having asked just now reads so', () => {
  bench.notice('6.29', { Clandb });
  bench.notice('6.1', { btType: 90 });
  bench.notice('6.29', { Clandb });
  window.leaveClan();
  bench.notice('6.1', { btType: 90 });
  expect(message.mock.calls.flat()).toEqual([
    '您已加入家族【望川客】',
    '您已不在家族【望川客】中',
    '您已加入家族【望川客】',
  ]);
});

test('who has founded a clan asks for it', () => {
  bench.notice('2.6', { maincmd: 6, subcmd: 1, code: 18 });
  expect(sentAs('6.28')).toHaveLength(1);
});

test('a limit that is no longer offered stays when another is changed', async () => {
  const limits = { nLevLimit: 33, nScoreValLimit: 5000 };
  bench.notice('6.29', { Clandb: { ...Clandb, ...limits } });
  const panel = ClanJoinReqPanel.getMe();
  await bench.open(panel);
  panel.view.boxVerify.selectedIndex = 1;
  bench.tap(panel.view.btnConfirm);
  expect(sentAs('6.51')).toMatchObject([{ body: { _AutoType: 1, combat: 5000, level: 33 } }]);
});

test('who is taken into a clan sees it instead of the list of clans', async () => {
  window.openMe();
  await bench.until(() => ClanListPanel.isShown);
  bench.exchange();
  expect(ClanListPanel.getMe().view.listGuild.array).toHaveLength(12);
  bench.notice('6.29', { Clandb });
  await bench.until(() => window.isOpen);
  expect(ClanListPanel.getMe().isOpen).toBe(false);
});

test('a donation is taken at once while the screen is open, and the gate keeps it closed', async () => {
  const panel = ClanDonatePanel.getMe();
  bench.notice('6.29', { Clandb });
  const { gameArgs } = globalThis;
  globalThis.gameArgs = {};
  expect(panel.openMe()).toBe(false);
  globalThis.gameArgs = gameArgs;
  await bench.open(panel);
  const [button] = panel.view.listType.cells.map((cell) => cell.childByName('btnCon')!);
  bench.tap(button!);
  expect(sentAs('6.42')).toEqual([{ code: '6.42', body: { nType: 1 } }]);
  bench.notice('6.90', { nTimes: 99 });
  expect(panel.view.htmlDesc.innerHTML).toContain('>0</span>');
  bench.tap(button!);
  expect(sentAs('6.42')).toHaveLength(1);
});

test('the answer to a donation ends no other one that is still under way', async () => {
  bench.play('t1');
  const panel = ClanDonatePanel.getMe();
  await bench.open(panel);
  const [gold, ingots] = panel.view.listType.cells.map((cell) => cell.childByName('btnCon')!);
  for (const button of [gold!, ingots!]) bench.tap(button);
  expect(bench.sent.splice(1)).toMatchObject([{ code: '6.42', body: { nType: 2 } }]);
  bench.exchange();
  bench.tap(ingots!);
  expect(bench.sent).toEqual([]);
  bench.tap(gold!);
  expect(bench.sent).toHaveLength(1);
});

/** The master's choice of what to do with the only other member. */
async function openOptions(): Promise<guild3UI> {
  const panel = ClanMemberPanel.getMe();
  bench.notice('6.29', { Clandb });
  bench.notice('6.36', { member: { btClanPower: 2 } });
  await bench.open(panel);
  bench.notice('6.27', { msg: [{ cretName: '甲', onlyId: 5, power: 0, online: true }] });
  bench.tap(panel.view.listMass.cells[0]!.childByName('btnOper')!);
  return panel.view;
}

test('the master gives a member another job, and the choice closes', async () => {
  const view = await openOptions();
  expect(view.imgOpt.parent).toBe(view);
  bench.tap(view.btnjob2);
  expect(sentAs('6.16')).toMatchObject([{ body: { onlyId: 5, btClanPower: 1 } }]);
  expect(view.imgOpt.parent).toBeNull();
});

test('the master makes another the master only after a question', async () => {
  const view = await openOptions();
  bench.tap(view.btnjob1);
  expect(sentAs('6.16')).toEqual([]);
  bench.run(6000);
  bench.tap(question().btnConfirm);
  expect(sentAs('6.16')).toMatchObject([{ body: { onlyId: 5, btClanPower: 2 } }]);
});

test('a master whose clan may not be disbanded stays its master, also before the members are told', async () => {
  bench.play('rich-refuse-6.53-48');
  const members = ClanMemberPanel.getMe();
  await bench.open(members);
  for (let attempt = 0; attempt < 2; attempt++) {
    bench.tap(members.view.btnLeave);
    bench.run(6000);
    bench.tap(question().btnConfirm);
    expect(bench.sent.map(({ code }) => code)).toContain('6.53');
    bench.exchange();
    expect([members.view.btnLeave.label, MyClanData.ClanPower]).toEqual(['解 散', 2]);
  }
});
