import type { Sprite } from '../display/Sprite';

declare const control: unique symbol;

/**
 * Plain data that describes a control and what it holds: a scene, a prefab, a list cell or a part
 * of one. `T` is the type of the control, `C` the record of its children; both exist for the type
 * checker only, so a scene can be written out as JSON and read back.
 */
export interface SceneNode<T = unknown, C = unknown> {
  /** Name under which the control's class is registered. */
  readonly type: string;
  readonly props?: object;
  /** The keys are the names of the children. */
  readonly children?: C;
  readonly scripts?: readonly ScriptNode[];
  readonly [control]?: T;
}

export interface SceneNodes {
  readonly [name: string]: SceneNode;
}

/** A script component with the values that it starts with. */
export interface ScriptNode {
  readonly type: string;
  readonly props?: object;
}

/** The control that a description makes. */
export type ControlOf<N> = N extends SceneNode<infer T> ? T & Sprite : Sprite;

type Same<A, B> =
  (<X>() => X extends A ? 1 : 2) extends <X>() => X extends B ? 1 : 2 ? true : false;

type PlainKeys<T> = {
  [K in keyof T]-?: NonNullable<T[K]> extends ((...args: never) => unknown) | Sprite
    ? never
    : Same<Pick<T, K>, { -readonly [P in K]: T[P] }> extends true
      ? K
      : never;
}[keyof T];

/** The writable properties of a control that hold plain data; of a style some parts will do. */
export type Props<T> = {
  readonly [K in PlainKeys<T>]?: K extends 'style' ? Partial<T[K]> : T[K];
};

type Named<C, Path extends string = ''> = {
  [K in keyof C]: string extends K
    ? never
    : C[K] extends SceneNode<infer T, infer D>
      ? { name: K; control: T; path: Path } | Named<D, `${Path}/${K & string}`>
      : never;
}[keyof C];

type ByName<C> = { [N in Named<C> as N['name']]: N };

/** Cannot be used for anything: which control would be meant? */
export interface StandsTwice {
  readonly 'This name stands twice in the layout': never;
}

type Only<N, All = N> = N extends { control: infer T }
  ? [All] extends [N]
    ? T
    : StandsTwice
  : never;

/**
 * All controls of a record of children, at any depth, by name. Pieces that are used several times
 * repeat their names; what a screen reaches by its name stands there once.
 */
export type Controls<C> = { readonly [K in keyof ByName<C>]: Only<ByName<C>[K]> };
