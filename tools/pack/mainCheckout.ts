import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** The checkout of which a folder is a worktree, or the folder itself. */
export function mainCheckout(folder: string): string {
  const link = join(folder, '.git');
  if (!existsSync(link) || statSync(link).isDirectory()) return folder;
  const [, main] =
    /^gitdir: (.+)[\\/]\.git[\\/]worktrees[\\/]/.exec(readFileSync(link, 'utf8')) ?? [];
  return main ?? folder;
}
