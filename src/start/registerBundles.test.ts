/*
 * Checks that classes offered by a separately run module replace the built-in model and map.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import { BRYMap } from '#src/game/bry/map/BRYMap';
import { ProgramModules } from '#src/game/resource/loader/ProgramModules';
import { buildSettings } from '#src/pf/buildSettings';
import { registerBundles } from './registerBundles';

test('the layers of a separate module take the place of the own ones', async () => {
  const module = 'offer({ LogicProxy: class Model {}, MapProxy: class World {} })';
  // The digest is computed from the very text that is run, so the two stay in step.
  buildSettings.moduleDigests['play.js'] = createHash('sha256').update(module).digest('hex');
  registerBundles();
  await ProgramModules.run('play.js', module);
  // Null arguments will do, as the offered classes have no constructors.
  const layers = [LogicLeader, BRYMap].map(({ makeProxy }) => makeProxy!(null!, null!));
  expect(layers.map((layer) => layer.constructor.name)).toEqual(['Model', 'World']);
});
