import { cpSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { addScripts } from '#sandbox/addScripts';
import { fileOf } from '#sandbox/httpRequests';
import { publishedFiles } from '#sandbox/publishedFiles';
import type { FileService, Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { buildClient } from '#tools/buildClient';
import { enterVersions } from '#tools/enterVersions';
import { readAllTables } from '#tools/tables/readAllTables';
import { writeTemplates } from '#tools/tables/writeTemplates';
import { PageClient } from './PageClient';

const folder = '.cache/builds';
const oldPrice = '25000';
const newPrice = '31234';

let before: FileService;
let after: FileService;
let sandbox: Sandbox;
let client: PageClient;

beforeAll(async () => {
  const scripts = {
    before: ['/sandbox/page/settings.ts'],
    after: ['/sandbox/page/probe.ts'],
    withFeatures: '/sandbox/page/windowProbe.ts',
  };
  await buildClient(`${folder}/before`, { plugins: [addScripts(scripts)], logLevel: 'warn' });
  cpSync(`${folder}/before`, `${folder}/after`, { recursive: true });
  changePrice(`${folder}/after`);
  changeScripts(`${folder}/after`);
  enterVersions(`${folder}/after`);
  before = publishedFiles(`${folder}/before`);
  after = publishedFiles(`${folder}/after`);
});

afterAll(() => rmSync(folder, { recursive: true, force: true }));

beforeEach(async () => {
  sandbox = await startSandbox({ client: false });
  sandbox.files = before;
});

afterEach(async () => {
  await client?.close();
  await sandbox.close();
});

function changePrice(client: string): void {
  const tables = readAllTables();
  const shop = tables.find(({ name }) => name === 'mydb_ShopMall_tbl')!;
  const rows = shop.rows.map((row) => row.map((cell) => (cell === oldPrice ? newPrice : cell)));
  const changed = tables.map((table) => (table === shop ? { ...shop, rows } : table));
  writeFileSync(`${client}/template/templates`, writeTemplates(changed));
}

/** Names them as if their content had changed. */
function changeScripts(client: string): void {
  const scripts = readdirSync(`${client}/assets`);
  const renew = (text: string) =>
    text.replaceAll(/(?<=\b(index|features)-)[\w-]{8}(?=\.js)/g, 'changed1');
  for (const name of scripts) {
    const file = `${client}/assets/${name}`;
    writeFileSync(file, renew(readFileSync(file, 'utf8')));
    renameSync(file, `${client}/assets/${renew(name)}`);
  }
  const page = `${client}/index.html`;
  writeFileSync(page, renew(readFileSync(page, 'utf8')));
}

/** Has the server answer otherwise where the function does; gives the addresses that are asked for. */
function serve(otherwise: (path: string) => FileService | undefined = () => undefined): string[] {
  const asked: string[] = [];
  sandbox.files = {
    serve: (request, response) => {
      asked.push(request.url!);
      return (otherwise(fileOf(request)) ?? before).serve(request, response);
    },
  };
  return asked;
}

/** Serves the page with a script before its own; gives the addresses that are asked for. */
function serveWith(script: string): string[] {
  const page = readFileSync(`${folder}/before/index.html`, 'utf8').replace(
    '</title>',
    `</title><script>${script}</script>`,
  );
  return serve((path) =>
    path === '' ? { serve: (_request, response) => response.end(page) } : undefined,
  );
}

async function readPrice(price: string): Promise<void> {
  await client.enterGame();
  await client.page.evaluate(() => gameTools!.open('shopManager'));
  await client.reads(price);
}

test('the prices of a new build reach a browser that has kept all files of the old one', async () => {
  client = await PageClient.open(sandbox, '?username=rich');
  await readPrice(oldPrice);
  sandbox.files = after;
  await client.page.reload();
  await readPrice(newPrice);
});

test('who needs a script that a new build has taken away is told to load the page anew', async () => {
  let isReplaced = false;
  serve((path) => {
    isReplaced ||= path.includes('features-');
    return isReplaced ? after : before;
  });
  client = await PageClient.open(sandbox, '?username=rich');
  await client.page.getByText('游戏已更新').waitFor();
  await client.page.getByRole('button').click();
  await client.shown('btnEnterGame');
  await readPrice(newPrice);
});

test('what is asked for ahead is what the program wants: no file comes twice', async () => {
  const asked = serve();
  client = await PageClient.open(sandbox, '?username=rich');
  await client.enterGame();
  expect(asked.filter((one, index) => asked.indexOf(one) < index)).toEqual([]);
});

test('a file that could not be had ahead is asked for again', async () => {
  const refused: string[] = [];
  const refusal: FileService = { serve: (_request, response) => response.writeHead(503).end() };
  serve((path) => {
    if (refused.includes(path) || !/templates|features-/.test(path)) return undefined;
    refused.push(path);
    return refusal;
  });
  client = await PageClient.open(sandbox, '?username=rich');
  await client.enterGame();
  expect(refused).toHaveLength(2);
  expect(await client.page.getByText('游戏加载失败').count()).toBe(0);
});

test('with settings from elsewhere nothing is asked for before they have come', async () => {
  const asked = serveWith("gameArgsUrl = '/zvrAPI/loginParam.php?username=rich'");
  sandbox.http.on('request', ({ url }) => url?.includes('loginParam') && asked.push(url));
  client = await PageClient.open(sandbox);
  await client.enterGame();
  const resources = asked.filter(
    (url) => !/^\/(\?|$|assets|logo|manifest|ui\/common\/dl_di)/.test(url),
  );
  expect(resources[0]).toContain('loginParam');
  expect(resources[1]).toMatch(/resCfg\?v=\d{3,}$/);
});

test('an app, which asks for files without their versions, gets none of them twice', async () => {
  const bridge = '{ call() {}, callWithBack() {} }';
  const asked = serveWith(`nativeHost = { createClass: () => (${bridge}), exit() {} }`);
  client = await PageClient.open(sandbox, '?username=rich');
  await client.enterGame();
  expect(asked).toContain('/template/templates');
  expect(asked.filter((url) => /(proto|templates|json)\?v=/.test(url))).toEqual([]);
  expect(asked.filter((url) => url.includes('dl_di'))).toHaveLength(1);
});
