/*
 * Asks a listening sandbox for pages over HTTP to see how failed builds and foreign paths are
 * answered. The script added to the client's page does not exist, so that build fails while
 * resource files are still served.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { BuiltPages } from './BuiltPages';
import { Sandbox } from './Sandbox';

const sandbox = new Sandbox();
const folder = mkdtempSync(join(tmpdir(), 'page-'));

beforeAll(async () => {
  sandbox.files = new BuiltPages({ before: ['/missing.ts'], after: [], withFeatures: '' });
  await sandbox.listen(0, '127.0.0.1');
});

afterAll(async () => {
  rmSync(folder, { recursive: true });
  await sandbox.close();
});

const statusOf = async (path: string) => (await fetch(sandbox.address + path)).status;

test('a page that cannot be built says so, each time, and spares all else', async () => {
  const asked = ['', 'protobuf/about_login.proto', 'index.html'].map(statusOf);
  expect(await Promise.all(asked)).toEqual([500, 200, 500]);
  // A failed build is forgotten, so this second round builds again and must fail the same way.
  expect([await statusOf(''), await statusOf('protobuf/about_login.proto')]).toEqual([500, 200]);
});

test('pages outside the project are not built', async () => {
  const page = join(folder, 'page.html');
  writeFileSync(page, '<script type="module">console.log(1)</script>');
  // Encoded slashes keep `fetch` from resolving the `..` steps itself, so they reach the server.
  const way = `${'../'.repeat(20)}${page.slice(1)}`;
  expect(await statusOf(encodeURIComponent(way))).toBe(404);
});
