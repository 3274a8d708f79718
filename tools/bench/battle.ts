import type { Page } from 'playwright-core';
import { hero, relic } from '#sandbox/battle/fighters';
import { makeRecord } from '#sandbox/battle/makeRecord';
import { showRecord } from '#sandbox/battle/showRecord';
import { sendFight } from '#sandbox/players/fights';
import { startSandbox } from '#sandbox/startSandbox';
import { StageFieldManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/stage/StageFieldManager';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { FieldBench } from '#tests/FieldBench';
import { PageClient } from '#tests/PageClient';
import { framesOf } from './framesOf';

const account = 'rich';
const instance = 1018;
const heroes = [110105, 120205, 130105, 140405, 150105, 160205];
const battles = 50;

/** Twelve who are too strong to fall soon. */
function longBattle(): netData.pbFightResult {
  const party = (name: string) => ({
    name,
    fighters: [...heroes.map((id, place) => hero(id, 60, place)), relic(1, 1)],
  });
  return makeRecord({ instance, left: party(account), right: party('boss') });
}

/** Milliseconds that the frames of a battle take at double speed. */
async function costsOf(page: Page): Promise<number[]> {
  await page.evaluate(() => {
    const { frameLoop, combatTimer } = probe;
    const frame = frameLoop.frame.bind(frameLoop);
    const costs: number[] = [];
    combatTimer.scale = 2;
    frameLoop.frame = () => {
      const start = performance.now();
      frame();
      costs.push(performance.now() - start);
    };
    Object.assign(window, { costs });
  });
  await page.waitForTimeout(20_000);
  return page.evaluate('window.costs');
}

async function measureFrames(): Promise<string> {
  const sandbox = await startSandbox();
  // Few pixels, because machines without a graphics chip would spend all their time on them.
  const client = await PageClient.open(sandbox, `?username=${account}`, {
    width: 188,
    height: 334,
  });
  try {
    await client.click('btnEnterGame');
    await client.shown('boxTask');
    sendFight(sandbox.player(account), longBattle());
    await client.reads('/15回合');
    return framesOf(await costsOf(client.page));
  } finally {
    await client.close();
    await sandbox.close();
  }
}

/** How much more there is of everything after many battles than after the first. */
async function countRemains(): Promise<string> {
  const bench = new FieldBench({ stageField: StageFieldManager });
  const { stageField } = SysRef;
  const record = showRecord();
  bench.enter();
  let first: Record<string, number> = {};
  for (let battle = 0; battle < battles; battle++) {
    await bench.fight(stageField, record);
    bench.playOut(stageField, 20);
    bench.run(1000);
    if (battle === 0) first = bench.footprint();
  }
  const last = Object.entries(bench.footprint());
  return last.map(([kind, count]) => `${count - first[kind]!} ${kind}`).join(', ');
}

/** A battle of twelve at double speed, and what many battles leave behind. */
export async function run(): Promise<void> {
  console.log(`twelve units at double speed: ${await measureFrames()}`);
  console.log(`left behind after ${battles} battles: ${await countRemains()}`);
}
