import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { CompatData, Identifier, SupportStatement } from '@mdn/browser-compat-data';
import { oldestBrowsers } from './oldestBrowsers';
import { stampOf } from './pack/stamp';

const { resolve } = createRequire(import.meta.url);

/** Apart from the types that all folders see. */
const file = '.cache/types/browsers/dom.d.ts';
const sources = ['package-lock.json', 'tools/browserTypes.ts', 'tools/oldestBrowsers.ts'];

/** The members of one type or class, which the library may declare in several places. */
const blocks = /^(?:interface (\w+)|declare var (\w+):).* \{\n[\s\S]*?^\}/gm;
const members = /^( {4}(?:readonly )?)(?!(?:new|get|set)\b)(\w+)(?=[(:<])/gm;
const variables = /^declare var (\w+): [^{\n]*(?=;$)/gm;
const functions = /^declare function (\w+).*\n/gm;
const heritages = /^interface (\w+).* extends (.+) \{$/gm;

/**
 * Declares for `src/` what pages find in the browsers that the client is built for. What the oldest ones
 * lack may be undefined there, so that the compiler refuses whoever does not ask for it first.
 */
export function writeBrowserTypes(): void {
  const stamp = `// ${stampOf(sources)}\n`;
  if (existsSync(file) && readFileSync(file, 'utf8').startsWith(stamp)) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, stamp + new BrowserTypes().declare());
}

/** The compiler's own declarations of what all browsers have by now. */
function readLibrary(): string {
  const compiler = createRequire(resolve('typescript/package.json'));
  const program = `@typescript/typescript-${process.platform}-${process.arch}/package.json`;
  return readFileSync(join(dirname(compiler.resolve(program)), 'lib/lib.dom.d.ts'), 'utf8');
}

class BrowserTypes {
  private readonly library = readLibrary();
  private readonly known = readKnown();
  /** The types that have the members of another one too. */
  private readonly heirs = new Map<string, string[]>();

  constructor() {
    for (const [, heir, parents] of this.library.matchAll(heritages)) {
      for (const parent of parents!.split(', ')) {
        this.heirs.set(parent, [...(this.heirs.get(parent) ?? []), heir!]);
      }
    }
  }

  declare(): string {
    const { api } = this.known;
    return this.library
      .replace(blocks, (block, type?: string, name?: string) =>
        type ? this.declareType(block, type) : this.declareClass(block, name!),
      )
      .replace(functions, (line, name) => (lack(api[name], api.Window![name]) ? '' : line))
      .replace(variables, (line, name) => (lack(api.Window![name]) ? `${line} | undefined` : line));
  }

  private declareType(block: string, type: string): string {
    const { api, css } = this.known;
    const owners = [type, ...(this.heirs.get(type) ?? [])];
    return block.replace(members, (start, indent, name) => {
      // Nobody asks whether there is a style, so none may be set that the oldest browsers lack.
      if (type.startsWith('CSSStyle')) {
        return lack(css.properties![inStyleSheet(name)]) ? `${indent}readonly ${name}?` : start;
      }
      const known = owners.map((owner) => api[owner]?.[name]);
      if (owners.includes('Window')) known.push(api[name]);
      return lack(...known) ? `${start}?` : start;
    });
  }

  /** What stands on the constructor. */
  private declareClass(block: string, name: string): string {
    const known = this.known.api[name];
    const text = block.replace(members, (start, _, member) =>
      lack(known?.[`${member}_static`]) ? `${start}?` : start,
    );
    return lack(known) ? text.replace(': {', ': undefined | {') : text;
  }
}

function readKnown(): CompatData {
  return JSON.parse(readFileSync(resolve('@mdn/browser-compat-data'), 'utf8'));
}

/** Whether one of the oldest browsers is without a thing, by the first entry that there is of it. */
function lack(...known: (Identifier | undefined)[]): boolean {
  const [entry] = known.flatMap((one) => one?.__compat ?? []);
  if (!entry) return false;
  const { support } = entry;
  const { chrome, safari } = oldestBrowsers;
  const found = [has(support.chrome, chrome), has(support.safari, safari)];
  return !found.every(Boolean) || !has(support.safari_ios, safari);
}

/** Under its own name, and without a setting of the browser's. */
function has(support: SupportStatement | undefined, version: number): boolean {
  return [support ?? []].flat().some((way) => {
    if (way.flags || way.prefix || way.alternative_name || !way.version_added) return false;
    return Number.parseInt(way.version_added.replace('≤', ''), 10) <= version;
  });
}

function inStyleSheet(name: string): string {
  return name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
}
