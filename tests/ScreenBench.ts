import { TextureSource } from 'pixi.js';
import { clock, frameLoop, loader, network, type Sprite, stage, timer } from '#engine';
import type { Draft } from '#sandbox/protocol/Draft';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { NoticeBodies, NoticeName } from '#src/game/bry/render/NoticeBodies';
import { GameStage } from '#src/game/display/master/GameStage';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import type { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { openScreens } from './openScreens';

/**
 * The UI side of the client for tests: the real layers, fan-out, registry and panel stack, without
 * a page and without a server. Frames pass only when the test says so.
 */
export class ScreenBench {
  /** What the screens have sent to the server. */
  readonly sent: { code: string; body: unknown }[] = [];

  /** The notices that the screens have posted. */
  readonly posted: TotemNotice[] = [];

  /** The files that the web server has, by path; a picture is 64 x 32 whatever stands here. */
  readonly files: Record<string, string> = {};

  readonly layers = new GameStage(stage);

  /** Takes the managers that the registry is to make, by their fields. */
  constructor(managers: typeof SysRef.managers = {}) {
    clock.source = () => this.time;
    network.fetch = async (url) => this.answer(url);
    loader.decodeImage = async () => new TextureSource({ width: 64, height: 32 });
    const netconnection = {
      checkSendSes2Srv: (code: string, body: unknown) => this.sent.push({ code, body }),
    };
    openScreens(this.layers, managers, { netconnection }, this.posted);
  }

  private time = 0;

  /** A message of the server, or a notice of another bundle. */
  notice(name: string, body?: unknown): void {
    BRYRender._this.execute(new TotemNotice(name, body));
  }

  /** A direct call, as the logic layer makes it, with as much of its body as matters. */
  call<N extends NoticeName>(name: N, body?: Draft<NoticeBodies[N]>): void {
    BRYRender.proxy?.commandHandler(name, body);
  }

  /** Lets time pass in frames of 10 ms. */
  run(time: number): void {
    for (const end = this.time + time; this.time < end; ) {
      this.time += 10;
      frameLoop.frame();
    }
  }

  /** Lets code that runs now take time, without a frame. */
  spend(time: number): void {
    this.time += time;
  }

  /** Opens a window and waits until it has come to rest. */
  async open(manager: ManagerBase): Promise<void> {
    manager.openMe();
    await this.opened(manager);
  }

  /** Waits until a window that something has opened has come to rest. */
  async opened(manager: ManagerBase): Promise<void> {
    await this.until(() => manager.isOpen);
    this.run(300);
  }

  /** Lets loads arrive, frame by frame, until something has happened. */
  async until(done: () => boolean): Promise<void> {
    while (!done()) {
      await new Promise((resolve) => setTimeout(resolve));
      this.run(10);
    }
  }

  /** Taps the middle of a control, whatever lies there. */
  tap(control: Sprite): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    stage.pointer.press(x, y);
    stage.pointer.release(x, y);
  }

  /** How much there is of everything that a forgetful window would pile up. */
  footprint(): Record<string, number> {
    const nodes = subtree(stage);
    const { tasks } = timer as unknown as { tasks: unknown[] };
    const { held } = loader as unknown as { held: Map<string, unknown> };
    const listeners = nodes.reduce((sum, node) => sum + node.listenerCount, 0);
    return { nodes: nodes.length, listeners, timers: tasks.length, resources: held.size };
  }

  private answer(url: string): Response {
    const file = this.files[url.replace(/^\.\/|\?.*$/g, '')];
    return file === undefined ? new Response('', { status: 404 }) : new Response(file);
  }
}

function subtree(node: Sprite): Sprite[] {
  return [node, ...node.children.flatMap(subtree)];
}
