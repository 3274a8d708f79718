import { expect, test, vi } from 'vitest';
import clanSkills from '#sandbox/features/clanSkills';
import clans from '#sandbox/features/clans';
import type { Player } from '#sandbox/Player';
import { contributions } from '#sandbox/players/clans';
import { partyOf } from '#sandbox/players/parties';
import { give } from '#sandbox/players/rewards';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { CardAttrs } from '../../card/cardBase/CardAttrs';
import { CardJob } from '../../card/type/CardJob';
import { ClanManager } from '../ClanManager';
import { ClanSkillManager } from './ClanSkillManager';
import { SkillResetTip } from './SkillResetTip';
import { SkillUpTip } from './SkillUpTip';

const bench = new HeroBench({ clanManager: ClanManager, clanSkillManager: ClanSkillManager }, [
  clans,
  clanSkills,
]);
const window = SysRef.clanSkillManager;
vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
vi.spyOn(SysRef.funcopenManager, 'sysAvailable').mockReturnValue(true);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

const playerDamage = 32;
const contribution = 701005;
const warriorTab = 0;
const helperTab = 3;

const owned = (player: Player) => contributions.of(player).left;

/** A node of the helpers costs so much contribution first. */
const firstPrice = 20;

test('what is learnt counts alike for client and server, and for nobody without a clan', async () => {
  const { player } = bench.play('rich');
  const { client, server } = bench.powers();
  expect(client).toEqual(server);
  expect(CardAttrs.getAttrByJob(CardJob.WAR)).not.toEqual([]);
  bench.notice('6.1', { btType: 0 });
  expect(CardAttrs.getAttrByJob(CardJob.WAR)).toEqual([]);
  bench.notice('clanupdated');
  expect(bench.powers().client).not.toEqual(bench.powers().server);
  bench.play(player.account);
  expect(bench.powers().client).toEqual(server);
});

test('a node takes more than its price; talents open with enough of them', async () => {
  const { player } = bench.play('t1');
  give(player, `${contribution}_${firstPrice - owned(player)}`);
  bench.hearServer();
  await bench.open(window);
  const { btnUP, btnType, tabJob, htmlDesc } = window.view;
  tabJob.selectedIndex = helperTab;
  expect([btnUP.label, btnUP.disabled]).toEqual(['消耗不足', true]);
  expect(htmlDesc.innerHTML).toMatch(/怀仁<.*\( 0\/10 \)/);
  give(player, `${contribution}_1`);
  bench.hearServer();
  bench.notice('clanupdated');
  bench.tap(btnUP);
  bench.exchange();
  expect(window.view.listAttr.array).toMatchObject([{ type: 1, value: 250 }]);
  expect(owned(player)).toBe(1);
  bench.tap(btnType);
  expect(btnType.selected).toBe(false);
  expect(message).toHaveBeenCalledWith('需要本职业常规技能达到6重天');
});

test('talents and the skill help in battles, and come back with a reset', async () => {
  const { player } = bench.play('rich');
  await bench.open(window);
  const { view } = window;
  const strength = () =>
    Math.max(...partyOf(player).fighters.map(({ values }) => values[playerDamage] ?? 0));
  const weaker = strength();
  view.tabJob.selectedIndex = warriorTab;
  bench.tap(view.btnType);
  for (const radio of [view.radio1, view.radio2, view.radio3, view.radio4]) {
    bench.tap(radio);
    bench.tap(view.btnUP);
    bench.exchange();
  }
  expect(view.htmlDesc2.innerHTML).toContain('(4/40)');
  bench.tap(view.boxSkill);
  const skill = SkillUpTip.getMe();
  await bench.opened(skill);
  bench.tap(skill.view.btnUp);
  bench.exchange();
  expect(strength() - weaker).toBe(60 + 300);
  bench.run(300);
  bench.tap(view.btnReset2);
  const tip = SkillResetTip.getMe();
  await bench.opened(tip);
  bench.tap(tip.view.btnDone);
  bench.run(6000);
  const before = owned(player);
  bench.tap(tip.view.btnDone);
  bench.exchange();
  expect(strength()).toBe(weaker);
  // Four fifths of four talents and a skill.
  expect(owned(player) - before).toBe(4 * 32 + 160);
  expect(view.htmlDesc2.innerHTML).toContain('(0/40)');
});
