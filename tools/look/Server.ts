import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { filesUnder } from '../pack/filesUnder';
import { sourcesOf } from '../pack/sourcesOf';
import { stampOf } from '../pack/stamp';
import type { Newcomer } from './serve';

const script = 'tools/look/serve.ts';

/** The process of the local server: another one when a source of the server has changed. */
export class Server {
  private process: ChildProcess | null = null;
  private stamp = '';

  /** Makes sure that the process runs the present sources. */
  refresh(): void {
    const stamp = stampOf([...sources(), 'resources/tables', 'resources/protobuf']);
    if (stamp === this.stamp && this.process?.connected) return;
    this.close();
    this.stamp = stamp;
    this.process = fork(script);
  }

  /** Begins with new players, and gives the address of their page. */
  async welcome(newcomer: Newcomer): Promise<string> {
    const server = this.process!;
    server.send(newcomer);
    const answered = new AbortController();
    const { signal } = answered;
    const failed = once(server, 'exit', { signal }).then(() => {
      throw new Error('The local server does not start');
    });
    const [address] = await Promise.race([once(server, 'message', { signal }), failed]);
    answered.abort();
    return address as string;
  }

  close(): void {
    if (this.process?.connected) this.process.disconnect();
  }
}

/** The features are found by their folder. */
function sources(): string[] {
  const found = new Set<string>();
  const features = filesUnder('sandbox/features').filter((file) => !file.endsWith('.test.ts'));
  for (const file of [script, ...features]) sourcesOf(file, found);
  return [...found];
}
