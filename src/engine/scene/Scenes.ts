import type { SceneNode } from './SceneNode';

/** The layouts of views and prefabs by name. */
export class Scenes {
  private readonly own: Record<string, SceneNode> = Object.create(null);
  private readonly replaced: Record<string, SceneNode> = Object.create(null);

  add(name: string, layout: SceneNode): void {
    this.own[name] = layout;
  }

  /** Layouts read from a file go before those of the program, also before ones added later. */
  replace(layouts: Record<string, SceneNode>): void {
    Object.assign(this.replaced, layouts);
  }

  get(name: string): SceneNode | undefined {
    return this.replaced[name] ?? this.own[name];
  }
}

export const scenes = new Scenes();
