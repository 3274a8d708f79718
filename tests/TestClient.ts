import { TextureSource } from 'pixi.js';
import { vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import type { Sprite } from '#engine';
import { pageSettings } from '#sandbox/page/pageSettings';
import type { Sandbox } from '#sandbox/Sandbox';
import type { tongyongquerenkuang1UI } from '#src/gamePlay/ui/messageBox/tongyongquerenkuang1UI';
import type { BootSettings } from '#src/vemo/tools/GameArgs';

/** What the device keeps: all clients of a test file run on the same one. */
const kept = new Map<string, string>();

// The first start reads the whole program.
vi.setConfig({ testTimeout: 120_000 });

/**
 * The whole client without a page, started against the local server. Every start loads the
 * program's modules anew, so one test file can start many, one after another: reach what is in
 * them through `import()`, after the start.
 */
export class TestClient {
  /** What has been posted on the notice bus, oldest first. */
  readonly notices: string[] = [];

  private frames: NodeJS.Timeout | null = null;

  private constructor(private readonly engine: typeof import('#engine')) {}

  static async start(
    sandbox: Sandbox,
    account: string,
    settings: BootSettings = {},
  ): Promise<TestClient> {
    vi.resetModules();
    const engine = await import('#engine');
    const { framework_start } = await import('#src/start/framework_start');
    const { Logger } = await import('#src/vemo/tools/log/Logger');
    Logger.getMe().level = 'OFF';
    engine.network.openSocket = (url) => new NodeSocket(url) as unknown as WebSocket;
    engine.loader.decodeImage = async () => new TextureSource({ width: 64, height: 32 });
    engine.storage.source = () => ({
      getItem: (key) => kept.get(key) ?? null,
      setItem: (key, text) => kept.set(key, text),
      removeItem: (key) => kept.delete(key),
    });
    const address = sandbox.address.replace(/\/$/, '');
    globalThis.gameArgs = {
      ...pageSettings(address, `?username=${encodeURIComponent(account)}`),
      res: sandbox.address,
      log: 'OFF',
      ...settings,
    };
    const client = new TestClient(engine);
    client.frameEvery(2);
    const { totemManager } = new framework_start().runtime!;
    const post = totemManager.sendTotemNotice.bind(totemManager);
    totemManager.sendTotemNotice = (notice) => {
      client.notices.push(notice.getName());
      post(notice);
    };
    return client;
  }

  /**
   * Sets the milliseconds from one frame to the next; a page in the background has few frames. For
   * the client a frame lasts as long as it does, or the given time.
   */
  frameEvery(interval: number, length?: number): void {
    const { frameLoop } = this.engine;
    this.stop();
    this.frames = setInterval(
      () => (length ? frameLoop.step(length) : frameLoop.frame()),
      interval,
    );
  }

  /** Waits for a notice, or the next one of that name after a number of them. */
  async posted(name: string, before = 0): Promise<void> {
    await this.until(() => this.notices.filter((one) => one === name).length > before);
  }

  async until(condition: () => boolean): Promise<void> {
    await vi.waitUntil(condition, { timeout: 50_000, interval: 5 });
  }

  /** The topmost control of that name on the stage. */
  find<T extends Sprite = Sprite>(name: string): T | null {
    return findIn(this.engine.stage, name) as T | null;
  }

  /** The text of the message box that waits for the player, once there is one. */
  async boxText(): Promise<string> {
    const box = () => this.find<tongyongquerenkuang1UI>('tongyongquerenkuang1');
    await this.until(() => box() !== null);
    return box()!.labDesc.innerHTML;
  }

  /** Waits until the control can be tapped and taps its middle, after a look at what has come there. */
  async tap(name: string): Promise<void> {
    await this.until(() => isShown(this.find(name)));
    const control = this.find(name)!;
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    const { pointer } = this.engine.stage;
    // What costs something is tapped on the benches and in the page.
    await this.until(() => !this.frames || !pointer.isHasty(x, y, false));
    pointer.press(x, y);
    pointer.release(x, y);
  }

  stop(): void {
    if (this.frames) clearInterval(this.frames);
    this.frames = null;
  }
}

function isShown(node: Sprite | null): boolean {
  if (!node?.visible) return false;
  return node === node.stage || isShown(node.parent);
}

function findIn(node: Sprite, name: string): Sprite | null {
  for (const child of [...node.children].reverse()) {
    const found = findIn(child, name);
    if (found) return found;
  }
  return node.name === name ? node : null;
}
