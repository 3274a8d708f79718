import type { BRYAvatar } from '#src/game/bry/avatar/BRYAvatar';
import type { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import type { BRYMap } from '#src/game/bry/map/BRYMap';
import type { BRYRender } from '#src/game/bry/render/BRYRender';
import type { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { Leader } from '#src/vemo/framework/Leader';
import type { Data } from '../logicImpl/materias/Data';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import type { Screen } from './engine/Screen';
import { IdleCommands } from './IdleCommands';

/** What the map layer asks of the leader that has made it. */
export type MapLeader = Pick<BRYMap, 'send'> & {
  readonly getContext: Pick<BundleContext, 'getLeaderByTotem'>;
};

/** The totems of those with whom the map layer works. */
const partners: readonly string[] = ['avatar', 'boot', 'resource', 'display', 'logic', 'Render'];

/** Knows the other leaders, and the window to the map. */
export abstract class MapLeaders extends IdleCommands {
  /** None before the first map. */
  screen: Screen | null = null;

  private readonly leaders = new Map<string, Leader>();

  constructor(protected readonly leader: MapLeader) {
    super();
    for (const totem of partners) this.readyModule(totem);
  }

  /** The root of the player's data. */
  static get data(): Data {
    return ModelRoot.data;
  }

  get context(): MapLeader['getContext'] {
    return this.leader.getContext;
  }

  get avatar(): BRYAvatar {
    return this.leaders.get('avatar') as BRYAvatar;
  }

  get logic(): LogicLeader {
    return this.leaders.get('logic') as LogicLeader;
  }

  get render(): BRYRender {
    return this.leaders.get('Render') as BRYRender;
  }

  get resourceLoader(): ResLoader {
    return this.leaders.get('resource') as ResLoader;
  }

  /** False while a partner is missing; one that was found is kept. */
  readyModule(totem: string): boolean {
    if (!partners.includes(totem) || this.leaders.has(totem)) return true;
    const found = this.context.getLeaderByTotem(totem);
    if (found) this.leaders.set(totem, found);
    return found !== null;
  }
}
