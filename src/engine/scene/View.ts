import { classes, type RuntimeClass } from '../core/ClassRegistry';
import { Sprite } from '../display/Sprite';
import { fillNode } from './makeNode';
import type { Controls, Props, SceneNode, SceneNodes, ScriptNode } from './SceneNode';
import { scenes } from './Scenes';

/** Root of a scene. It takes every press inside it; its named controls are its members. */
export class View extends Sprite {
  override control = true;

  /** Name of the layout that the view builds. */
  get sceneName(): string {
    return '';
  }

  override setUp(): void {
    super.setUp();
    this.name = this.sceneName;
    const layout = scenes.get(this.sceneName);
    if (!layout) return;
    classes.during(this.runtimeClasses(), () =>
      fillNode(this, layout, (name, control) => this.#keep(name, control)),
    );
  }

  /** Short class names that have a meaning of their own in this view's layout. */
  protected runtimeClasses(): Record<string, RuntimeClass> {
    return {};
  }

  /** A name that the class already has, or that came before, is not taken. */
  #keep(name: string, control: Sprite): void {
    if (!(name in this)) Object.assign(this, { [name]: control });
  }
}

type Members<C> = { readonly [K in Exclude<keyof Controls<C>, keyof View>]: Controls<C>[K] };

/** A view class with the named controls of its scene, at any depth, as typed members. */
export interface ViewClass<C> {
  new (): View & Members<C>;
  /** The scene as the program has it. */
  readonly layout: SceneNode<View, C>;
}

/** Enters a scene under its name and gives the base of its view class. */
export function view<const C extends SceneNodes>(
  name: string,
  children: C,
  props?: Props<View>,
  scripts?: readonly ScriptNode[],
): ViewClass<C> {
  const layout: SceneNode<View, C> = { type: 'View', props, children, scripts };
  scenes.add(name, layout);
  class SceneView extends View {
    static readonly layout = layout;

    override get sceneName(): string {
      return name;
    }
  }
  return SceneView as unknown as ViewClass<C>;
}
