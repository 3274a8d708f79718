/*
 * Checks the red dot registry by raising and lowering dots through `RDBinder` and reading what the
 * bound images and labels show. The registry is static and nothing empties it between tests, so
 * each test that binds uses ids of its own. The last test looks only at the ids of `RDType`.
 */
import { expect, test } from 'vitest';
import { Label, Sprite } from '#engine';
import { RDBinder } from './RDBinder';
import { RDType } from './RDType';

test('a dot is up while somebody holds it up', () => {
  const [early, late] = [new Sprite(), new Sprite()];
  RDBinder.bindRD(early, RDType.STAGE);
  // Binding refreshes at once, so the first value is already false with no sender.
  const shown: boolean[] = [early.visible];
  const send = (sender: unknown, tip: boolean) => {
    RDBinder.sendTip(sender, RDType.STAGE, tip);
    shown.push(early.visible);
  };
  send('a', true);
  send('b', true);
  RDBinder.bindRD(late, RDType.STAGE);
  send('a', false);
  // A sender that never raised the dot takes nobody else off the list, so 'b' still holds it up.
  send('nobody', false);
  send('b', false);
  expect(shown).toEqual([false, true, true, true, true, false]);
  expect(late.visible).toBe(false);
});

test('its text stays until another one comes or the dot is cleared', () => {
  const image = new Sprite();
  const label = new Label();
  RDBinder.sendTip('chat', RDType.CHAT, true, 7);
  RDBinder.bindRD(image, RDType.CHAT, label);
  const texts = [label.text];
  // The empty text keeps '7', while '0' counts as a text and replaces it.
  for (const text of ['', '0']) {
    RDBinder.sendTip('chat', RDType.CHAT, true, text);
    texts.push(label.text);
  }
  RDBinder.setTypeDesc(RDType.CHAT, '9');
  texts.push(label.text);
  RDBinder.clearTip(RDType.CHAT);
  expect([...texts, label.text, image.visible]).toEqual(['7', '7', '0', '9', '', false]);
  RDBinder.sendTip('chat', RDType.CHAT, true);
  expect(image.visible).toBe(true);
});

test('an image that was released follows its new dot only', () => {
  const image = new Sprite();
  RDBinder.bindRD(image, RDType.FOOD_RIFT_KILLING_RWD);
  RDBinder.releaseRD(image, RDType.FOOD_RIFT_KILLING_RWD);
  RDBinder.bindRD(image, RDType.FRIEND_APP);
  RDBinder.sendTip('rift', RDType.FOOD_RIFT_KILLING_RWD, true);
  expect(image.visible).toBe(false);
});

test('the dots of heroes meet no others', () => {
  const ids = Object.values(RDType) as unknown[];
  for (const hero of [1, 8, 11, '9007199254740993']) expect(ids).not.toContain(RDType.ofHero(hero));
  // Both ids become the same value as numbers, being beyond 2 to the power of 53, so the name must
  // come from the string.
  expect(RDType.ofHero('9007199254740993')).not.toBe(RDType.ofHero('9007199254740992'));
  expect(RDType.ofHero(0)).toBeNull();
  const repeated = ids.filter((id, index) => ids.indexOf(id) !== index);
  expect(repeated).toEqual([RDType.COMBAT_RIFT]);
});
