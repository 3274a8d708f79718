import type { Buildable } from '../core/create';
import type { EventOf, events, Listener } from '../core/Dispatcher';
import { forgetTimedCalls } from '../core/timers';
import { type PointerInfo, type PointerType, pointerTypes } from '../input/PointerInfo';
import { bindData } from './bindData';
import { Dock, dockedStart, type Side } from './Dock';
import type { Point, Rect } from './geometry';
import { RenderNode } from './RenderNode';
import type { Stage } from './Stage';

const radians = Math.PI / 180;

type Axis = 'x' | 'y';

export interface SpriteEvents extends Record<PointerType, PointerInfo> {
  added: undefined;
  removed: undefined;
  display: undefined;
  undisplay: undefined;
  visible: undefined;
  resize: undefined;
  /** What the node draws itself has come or changed. */
  loaded: unknown;
  dragMove: undefined;
  dragEnd: undefined;
}

/**
 * A node of the displayed tree. It owns a container of the renderer and is none itself: its width
 * and height are layout sizes that never scale anything.
 *
 * Events: 'added', 'removed', 'display', 'undisplay', 'visible', 'resize', and those of the
 * pointer.
 */
export class Sprite extends RenderNode implements Buildable {
  declare readonly [events]: SpriteEvents;

  name = '';
  tag: unknown = null;
  parent: Sprite | null = null;

  /** Set while the node is in the displayed tree, visible or not. */
  stage: Stage | null = null;

  /**
   * 'auto' takes presses when the node is a control or has a pointer listener; 'off' makes the
   * whole subtree deaf.
   */
  input: 'auto' | 'on' | 'off' = 'auto';

  /** Takes presses without a listener, as buttons, list cells and views do. */
  control = false;

  /** Only the children take presses, not the empty part between them. */
  passThrough = false;

  /** Takes presses here instead of on width x height. */
  hitArea: Rect | null = null;

  /** The property that a plain value in the parent's `dataSource` is written to. */
  dataProperty = '';

  /** Set while a layout gives the node its properties, children and components. */
  building = false;

  /** Logical order; depths change only what is drawn and hit first. */
  readonly #kids: Sprite[] = [];
  #depth = 0;
  /** Whether a child has ever had a depth of its own. */
  #depths = false;

  #fixedWidth: number | null = null;
  #fixedHeight: number | null = null;
  /** The size that was last reported. */
  #knownWidth = 0;
  #knownHeight = 0;

  #anchorLeft: number | null = null;
  #anchorTop: number | null = null;
  #dock: Dock | null = null;
  #adrift = false;
  #dockedKids = 0;
  #told = false;
  #data: unknown = null;

  /** Runs once after the constructors; made by `create`. */
  setUp(): void {}

  /** Runs when a layout has given the node its properties, children and components. */
  built(): void {}

  // ---- place and shape ----

  get x(): number {
    return this.pixi.x;
  }

  set x(value: number) {
    if (!Number.isFinite(value) || value === this.pixi.x) return;
    this.pixi.x = value;
    this.parent?.contentChanged();
  }

  get y(): number {
    return this.pixi.y;
  }

  set y(value: number) {
    if (!Number.isFinite(value) || value === this.pixi.y) return;
    this.pixi.y = value;
    this.parent?.contentChanged();
  }

  pos(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  get scaleX(): number {
    return this.pixi.scale.x;
  }

  set scaleX(value: number) {
    if (!Number.isFinite(value) || value === this.pixi.scale.x) return;
    this.pixi.scale.x = value;
    this.#shapeChanged();
  }

  get scaleY(): number {
    return this.pixi.scale.y;
  }

  set scaleY(value: number) {
    if (!Number.isFinite(value) || value === this.pixi.scale.y) return;
    this.pixi.scale.y = value;
    this.#shapeChanged();
  }

  scale(x: number, y = x): this {
    this.scaleX = x;
    this.scaleY = y;
    return this;
  }

  get rotation(): number {
    return this.pixi.angle;
  }

  set rotation(value: number) {
    if (!Number.isFinite(value)) return;
    this.pixi.angle = value;
    this.#shapeChanged();
  }

  /** Tilts the vertical axis. */
  get skewX(): number {
    return this.pixi.skew.x / radians;
  }

  set skewX(value: number) {
    if (!Number.isFinite(value)) return;
    this.pixi.skew.x = value * radians;
    this.#shapeChanged();
  }

  /** Tilts the horizontal axis. */
  get skewY(): number {
    return this.pixi.skew.y / radians;
  }

  set skewY(value: number) {
    if (!Number.isFinite(value)) return;
    this.pixi.skew.y = value * radians;
    this.#shapeChanged();
  }

  /** The own point that `x` places, and that the node turns and scales about. */
  get pivotX(): number {
    return this.pivot.x;
  }

  set pivotX(value: number) {
    this.#anchorLeft = null;
    this.#setPivot(value, this.pivot.y);
  }

  get pivotY(): number {
    return this.pivot.y;
  }

  set pivotY(value: number) {
    this.#anchorTop = null;
    this.#setPivot(this.pivot.x, value);
  }

  /** The pivot as a fraction of the size that follows it; none ends that. */
  get anchorX(): number | null {
    return this.#anchorLeft;
  }

  set anchorX(value: number | null) {
    this.#knowSize();
    this.#anchorLeft = value;
    this.#setPivot((value ?? 0) * this.width, this.pivot.y);
  }

  get anchorY(): number | null {
    return this.#anchorTop;
  }

  set anchorY(value: number | null) {
    this.#knowSize();
    this.#anchorTop = value;
    this.#setPivot(this.pivot.x, (value ?? 0) * this.height);
  }

  get visible(): boolean {
    return this.pixi.visible;
  }

  set visible(value: boolean) {
    if (value === this.pixi.visible) return;
    this.pixi.visible = value;
    this.parent?.contentChanged();
    this.event('visible');
    if (!value) this.stage?.pointer.checkOver();
  }

  // ---- size ----

  get width(): number {
    return this.#fixedWidth ?? this.naturalWidth();
  }

  /** None gives the natural size back. */
  set width(value: number | null) {
    this.resizeTo(value, this.#fixedHeight);
  }

  get height(): number {
    return this.#fixedHeight ?? this.naturalHeight();
  }

  set height(value: number | null) {
    this.resizeTo(this.#fixedWidth, value);
  }

  size(width: number | null, height: number | null): this {
    this.width = width;
    this.height = height;
    return this;
  }

  /** Whether a width was written, so that the natural one does not count. */
  get hasWidth(): boolean {
    return this.#fixedWidth !== null;
  }

  get hasHeight(): boolean {
    return this.#fixedHeight !== null;
  }

  // ---- docking to the parent ----

  get left(): number | null {
    return this.#docked('x', 0);
  }

  set left(value: number | null) {
    this.#setDock('x', 0, value);
  }

  get right(): number | null {
    return this.#docked('x', 1);
  }

  set right(value: number | null) {
    this.#setDock('x', 1, value);
  }

  get centerX(): number | null {
    return this.#docked('x', 0.5);
  }

  set centerX(value: number | null) {
    this.#setDock('x', 0.5, value);
  }

  get top(): number | null {
    return this.#docked('y', 0);
  }

  set top(value: number | null) {
    this.#setDock('y', 0, value);
  }

  get bottom(): number | null {
    return this.#docked('y', 1);
  }

  set bottom(value: number | null) {
    this.#setDock('y', 1, value);
  }

  get centerY(): number | null {
    return this.#docked('y', 0.5);
  }

  set centerY(value: number | null) {
    this.#setDock('y', 0.5, value);
  }

  /** While set, docking leaves the node alone, because something else moves it. */
  get adrift(): boolean {
    return this.#adrift;
  }

  set adrift(value: boolean) {
    this.#adrift = value;
    this.#placeDocked();
  }

  // ---- tree ----

  get children(): readonly Sprite[] {
    return this.#kids;
  }

  get numChildren(): number {
    return this.#kids.length;
  }

  /** Adds on top; a present child moves there. */
  addChild<T extends Sprite>(child: T): T {
    return this.addChildAt(child, this.#kids.length);
  }

  addChildAt<T extends Sprite>(child: T, index: number): T {
    if (this.destroyed || child.destroyed) return child;
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    if (this.isIn(child)) {
      throw new Error(`"${child.name}" cannot be put into itself`);
    }
    if (child.parent) {
      child.#leaveParent();
      // A listener of "removed" may have put the child elsewhere.
      if (child.parent || child.destroyed) return child;
    }
    this.#kids.splice(index, 0, child);
    child.parent = this;
    if (child.#depth !== 0) this.#depths = true;
    if (child.#dock) this.#countDocked(1);
    this.#draw(child);
    this.childAdded(child);
    child.#placeDocked();
    this.contentChanged();
    child.event('added');
    child.#setStage(child.parent?.stage ?? null);
    return child;
  }

  childAt(index: number): Sprite | null {
    return this.#kids[index] ?? null;
  }

  /** -1 for a node that is no direct child. */
  childIndex(child: Sprite): number {
    return this.#kids.indexOf(child);
  }

  setChildIndex(child: Sprite, index: number): void {
    const old = this.#kids.indexOf(child);
    if (old < 0) return;
    this.#kids.splice(old, 1);
    this.#kids.splice(index, 0, child);
    this.#draw(child);
  }

  removeChild<T extends Sprite>(child: T): T {
    if (child.parent === this) child.removeSelf();
    return child;
  }

  removeSelf(): void {
    if (this.parent) this.#leaveParent();
    // A listener of "removed" may have put the node elsewhere.
    if (!this.parent) this.#setStage(null);
  }

  /** Removes all children without destroying them. */
  removeChildren(): void {
    for (const child of [...this.#kids]) this.removeChild(child);
  }

  /** The first direct child of that name. */
  childByName(name: string): Sprite | null {
    return this.#kids.find((child) => child.name === name) ?? null;
  }

  /** The first direct child of that class. */
  childOf<T extends Sprite>(type: abstract new (...args: never[]) => T): T | null {
    return (this.#kids.find((child) => child instanceof type) as T | undefined) ?? null;
  }

  /** Whether it is a direct child. */
  hasChild(child: Sprite): boolean {
    return child.parent === this;
  }

  /** Whether this is the node or lies anywhere below it. */
  isIn(node: Sprite): boolean {
    for (let up: Sprite | null = this; up; up = up.parent) {
      if (up === node) return true;
    }
    return false;
  }

  /** Depth among its siblings: orders drawing and hits, not `children`. */
  get zOrder(): number {
    return this.#depth;
  }

  set zOrder(value: number) {
    if (value === this.#depth) return;
    this.#depth = value;
    if (!this.parent) return;
    this.parent.#depths = true;
    this.parent.#draw(this);
  }

  /** The children from the lowest to the topmost one, as they are drawn. */
  get drawOrder(): readonly Sprite[] {
    if (!this.#depths) return this.#kids;
    return [...this.#kids].sort((a, b) => a.#depth - b.#depth);
  }

  /** Ends the node's life; later calls on it do nothing. Pictures stay with the loader. */
  destroy(children = true): void {
    if (this.destroyed) return;
    this.destroyed = true;
    this.removeSelf();
    forgetTimedCalls(this);
    this.offAll();
    for (const child of [...this.#kids]) {
      if (children) child.destroy();
      else child.removeSelf();
    }
    this.releasePixi();
  }

  // ---- points ----

  toStage(x: number, y: number): Point {
    const point = { x, y };
    for (let node: Sprite | null = this; node && node !== node.stage; node = node.parent) {
      node.toParent(point);
    }
    return point;
  }

  fromStage(x: number, y: number): Point {
    const point = this.parent?.fromStage(x, y) ?? { x, y };
    if (this.stage !== (this as Sprite)) this.fromParent(point);
    return point;
  }

  /** The point of another node that lies at the same place. */
  toNode(other: Sprite, x: number, y: number): Point {
    const point = this.toStage(x, y);
    return other.fromStage(point.x, point.y);
  }

  // ---- input, data ----

  get takesInput(): boolean {
    if (this.input !== 'auto') return this.input === 'on';
    return this.control || pointerTypes.some((type) => this.hasListener(type));
  }

  get dataSource(): unknown {
    return this.#data;
  }

  /** Runs on every write; cells override it. */
  set dataSource(value: unknown) {
    this.#data = value;
    bindData(this, value);
  }

  override on<K extends EventOf<this>, C>(
    type: K,
    caller: C,
    method: Listener<C, this[typeof events][K]>,
  ): this {
    if (type === 'resize') this.#knowSize();
    return super.on(type, caller, method);
  }

  override once<K extends EventOf<this>, C>(
    type: K,
    caller: C,
    method: Listener<C, this[typeof events][K]>,
  ): this {
    if (type === 'resize') this.#knowSize();
    return super.once(type, caller, method);
  }

  /** Measures and draws all texts in here anew, because fonts have come or changed. */
  refreshTexts(): void {
    for (const child of this.#kids) child.refreshTexts();
  }

  // ---- for subclasses ----

  /** The width while none is written: as far as the visible children reach. */
  protected naturalWidth(): number {
    return this.#reach('x');
  }

  protected naturalHeight(): number {
    return this.#reach('y');
  }

  /** Called when the node has come into the displayed tree, before its 'display'. */
  protected enteredStage(): void {}

  /** Called after a width or height was written and before 'resize'. */
  protected sizeWritten(): void {}

  /** Called when a child has got this parent, before its 'added'. */
  protected childAdded(_child: Sprite): void {}

  /** Called when a child has lost this parent, before its 'removed'. */
  protected childRemoved(_child: Sprite): void {}

  /** Something that the natural size may rest on has changed. */
  protected contentChanged(): void {
    if (this.#fixedWidth === null || this.#fixedHeight === null) this.sizeChanged();
  }

  // ---- inner workings: size ----

  protected resizeTo(width: number | null, height: number | null): void {
    this.#fixedWidth = Number.isFinite(width) ? width : null;
    this.#fixedHeight = Number.isFinite(height) ? height : null;
    this.sizeWritten();
    this.sizeChanged();
  }

  /** Reports a real change of size to those who care; nobody caring, nothing is measured. */
  protected sizeChanged(): void {
    if (!this.#caresForSize()) {
      this.parent?.contentChanged();
      return;
    }
    const { width, height } = this;
    if (width === this.#knownWidth && height === this.#knownHeight) return;
    this.#knownWidth = width;
    this.#knownHeight = height;
    this.#followAnchor(width, height);
    this.#placeDocked();
    for (const child of this.#kids) child.#placeDocked();
    this.parent?.contentChanged();
    this.event('resize');
  }

  #followAnchor(width: number, height: number): void {
    const x = this.#anchorLeft === null ? this.pivot.x : this.#anchorLeft * width;
    const y = this.#anchorTop === null ? this.pivot.y : this.#anchorTop * height;
    if (x !== this.pivot.x || y !== this.pivot.y) this.movePivot(x, y);
  }

  #caresForSize(): boolean {
    return (
      this.hasListener('resize') ||
      this.#anchorLeft !== null ||
      this.#anchorTop !== null ||
      this.#dock !== null ||
      this.#dockedKids > 0
    );
  }

  /** From now on changes count against the present size. */
  #knowSize(): void {
    if (this.#caresForSize()) return;
    this.#knownWidth = this.width;
    this.#knownHeight = this.height;
  }

  #reach(axis: Axis): number {
    let far = 0;
    for (const child of this.#kids) {
      if (child.visible) far = Math.max(far, child.#farEdge(axis));
    }
    return far;
  }

  /** How far a child counts in its parent's natural size. */
  #farEdge(axis: Axis): number {
    const far = this.#edge(axis, Math.max);
    const side = this.#dock?.[axis]?.side ?? 0;
    // Where such a child lies depends on the parent's size; only its length can count.
    if (side !== 0) return far - this.#edge(axis, Math.min);
    return this[axis] + far;
  }

  /** The near or far edge of the node's box in its parent, seen from the node's position. */
  #edge(axis: Axis, pick: (a: number, b: number) => number): number {
    this.pixi.updateLocalTransform();
    const { a, b, c, d } = this.pixi.localTransform;
    const across = axis === 'x' ? a : b;
    const down = axis === 'x' ? c : d;
    const start = -across * this.pivot.x - down * this.pivot.y;
    return start + pick(0, across * this.width) + pick(0, down * this.height);
  }

  #shapeChanged(): void {
    this.#placeDocked();
    this.parent?.contentChanged();
  }

  #setPivot(x: number, y: number): void {
    if (!Number.isFinite(x) || !Number.isFinite(y)) return;
    this.movePivot(x, y);
    this.#shapeChanged();
  }

  // ---- inner workings: docking ----

  #docked(axis: Axis, side: Side): number | null {
    return this.#dock?.offset(axis, side) ?? null;
  }

  #setDock(axis: Axis, side: Side, offset: number | null): void {
    if (!this.#dock) {
      if (offset === null) return;
      this.#knowSize();
      this.#dock = new Dock();
      if (this.parent) this.parent.#countDocked(1);
    }
    this.#dock.set(axis, side, Number.isFinite(offset) ? offset : null);
    if (!this.#dock.x && !this.#dock.y) {
      this.#dock = null;
      if (this.parent) this.parent.#countDocked(-1);
    }
    this.#placeDocked();
  }

  #countDocked(by: number): void {
    this.#knowSize();
    this.#dockedKids += by;
  }

  #placeDocked(): void {
    const dock = this.#dock;
    const parent = this.parent;
    if (!dock || !parent || this.#adrift) return;
    if (dock.x) this.x = this.#dockedAt('x', dock.x, parent.width);
    if (dock.y) this.y = this.#dockedAt('y', dock.y, parent.height);
  }

  #dockedAt(axis: Axis, dock: { side: Side; offset: number }, room: number): number {
    const near = this.#edge(axis, Math.min);
    return dockedStart(dock, room, this.#edge(axis, Math.max) - near) - near;
  }

  // ---- inner workings: tree ----

  #leaveParent(): void {
    const parent = this.parent!;
    parent.#kids.splice(parent.#kids.indexOf(this), 1);
    parent.pixi.removeChild(this.pixi);
    if (this.#dock) parent.#countDocked(-1);
    this.parent = null;
    parent.childRemoved(this);
    parent.contentChanged();
    this.event('removed');
  }

  /** Marks the whole subtree before anybody hears of it. */
  #setStage(stage: Stage | null): void {
    const old = this.stage;
    if (old === stage) return;
    const changed: Sprite[] = [];
    this.#markStage(stage, changed);
    for (const node of changed) node.#tellStage();
    old?.pointer.checkOver();
  }

  #markStage(stage: Stage | null, changed: Sprite[]): void {
    this.stage = stage;
    changed.push(this);
    for (const child of this.#kids) child.#markStage(stage, changed);
  }

  /** A listener may have changed the tree again: only what is true and new is told. */
  #tellStage(): void {
    const shown = this.stage !== null;
    if (this.#told === shown) return;
    this.#told = shown;
    if (shown) this.enteredStage();
    this.event(shown ? 'display' : 'undisplay');
  }

  #draw(child: Sprite): void {
    const order = this.drawOrder;
    this.drawChild(child, order[order.lastIndexOf(child) + 1]);
  }
}
