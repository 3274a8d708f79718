import { expect, test } from 'vitest';
import { wardrobes } from '#sandbox/players/worn';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich', { width: 375, height: 667 });

/** Opens the first hero, unless a test before has left him open. */
async function openHero(): Promise<void> {
  if (await client.page.evaluate(() => probe.isOpen('CardPanel'))) return;
  await client.page.evaluate(() => probe.open('cardBagManager'));
  await client.clickIn('listItems', -270, -240);
}

test('three swords become a better one', async () => {
  await client.page.evaluate(() => probe.open('equipComPanel'));
  await client.reads('7/3');
  await client.click('btnDecrease');
  await client.click('btnCom');
  await client.reads('铁剑');
  await client.click('btnConfirm');
  await client.reads('4/3');
});

test('five runes become a better one', async () => {
  await client.page.evaluate(() => probe.open('runeForge'));
  await client.reads('2600/500');
  await client.click('btnAuto');
  await client.reads('成功率: 100%');
  await client.click('btnFruitCom');
  await client.reads('铜战符');
  await client.click('btnConfirm');
  await client.reads('2650/500');
  await client.click('btnClose');
});

test('a hero takes a rune off, and puts on the best', async () => {
  await openHero();
  await client.click('boxEquip4');
  await client.click('btnMelt');
  await client.reads('符文已取下');
  await client.click('boxEquip4');
  await client.clickIn('listBag', 236, -322);
  await client.reads('符文已戴上');
});

test('its lines are rolled anew and kept', async () => {
  await openHero();
  await client.click('boxEquip4');
  await client.click('btnRoll');
  await client.reads('重铸后');
  await client.click('btnRoll');
  await client.click('btnSave');
  await client.reads('【随机属性】');
  await client.click('btnClose');
});

test('a gem is set into the weapon of a hero, and taken out again', async () => {
  await openHero();
  const pieces = [...wardrobes.of(sandbox.player('rich')).values()];
  const gems = () => pieces.filter(({ item }) => item.gemstoneID).length;
  await client.click('boxEquip0');
  await client.click('btnInlay');
  await client.clickIn('listBag', 236, -322);
  // The piece shows it.
  await client.page.waitForFunction(() => probe.isDrawn('gem'));
  expect(gems()).toBe(1);
  await client.click('boxEquip0');
  await client.reads('【宝石属性】');
  await client.click('btnInlay');
  await client.clickIn('boxEquip', 236, 0);
  await client.page.waitForFunction(() => !probe.isDrawn('gem'));
  expect(gems()).toBe(0);
  expect(client.faults).toEqual([]);
});
