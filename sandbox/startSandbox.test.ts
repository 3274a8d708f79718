import { expect, it } from 'vitest';
import { startSandbox } from './startSandbox';

it('starts', async () => {
  const sandbox = await startSandbox({ client: false });
  expect(Object.keys(sandbox.requests)).toContain('1.4');
  const response = await fetch(`${sandbox.address}protobuf/about_login.proto`);
  expect(await response.text()).toContain('stUserPreLogin');
  expect((await fetch(`${sandbox.address}..%2fpackage.json`)).status).toBe(404);
  await sandbox.close();
});
