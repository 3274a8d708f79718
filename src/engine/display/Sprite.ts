import { Container } from 'pixi.js';
import type { Buildable } from '../core/create';
import { Dispatcher, type Listener } from '../core/Dispatcher';
import { forgetTimedCalls } from '../core/timers';
import { pointerTypes } from '../input/PointerInfo';
import { bindData } from './bindData';
import { Dock, dockedStart, type Side } from './Dock';
import { Drawing } from './Drawing';
import { type Blend, Effects } from './Effects';
import type { Filter } from './Filter';
import type { Point, Rect } from './geometry';
import type { Stage } from './Stage';

const radians = Math.PI / 180;

type Axis = 'x' | 'y';

/**
 * A node of the displayed tree. It owns a container of the renderer and is none itself: its width
 * and height are layout sizes that never scale anything.
 *
 * Events: 'added', 'removed', 'display', 'undisplay', 'visible', 'resize', and those of the
 * pointer.
 */
export class Sprite extends Dispatcher implements Buildable {
  name = '';
  tag: unknown = null;
  parent: Sprite | null = null;

  /** Set while the node is in the displayed tree, visible or not. */
  stage: Stage | null = null;

  destroyed = false;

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

  // The names of hidden members are free for the classes and controls of screens.

  /** Logical order; depths change only what is drawn and hit first. */
  readonly #kids: Sprite[] = [];
  #depth = 0;
  /** Whether a child has ever had a depth of its own. */
  #depths = false;

  #node: Container;
  /** What the node draws itself; it is `node` until something else has to go in there. */
  #ownView: Container | null = null;
  #opened = false;
  /** How many objects lie below the view. */
  #grounds = 0;
  #graphics: Drawing | null = null;
  #looks: Effects | null = null;

  #fixedWidth: number | null = null;
  #fixedHeight: number | null = null;
  /** The size that was last reported. */
  #knownWidth = 0;
  #knownHeight = 0;

  #pivotLeft = 0;
  #pivotTop = 0;
  #anchorLeft: number | null = null;
  #anchorTop: number | null = null;
  #dock: Dock | null = null;
  #dockedKids = 0;
  /** Where the zero point of `node` lies in this node's own coordinates. */
  #originX = 0;
  #originY = 0;

  #isGray = false;
  #isDisabled = false;
  #told = false;
  #data: unknown = null;

  constructor() {
    super();
    this.#node = new Container();
  }

  /** Runs once after the constructors; made by `create`. */
  setUp(): void {}

  /** Runs when a layout has given the node its properties, children and components. */
  built(): void {}

  /** The renderer's object; it may change while the node has no children. */
  get pixi(): Container {
    return this.#node;
  }

  // ---- place and shape ----

  get x(): number {
    return this.#node.x;
  }

  set x(value: number) {
    if (!Number.isFinite(value) || value === this.#node.x) return;
    this.#node.x = value;
    this.parent?.contentChanged();
  }

  get y(): number {
    return this.#node.y;
  }

  set y(value: number) {
    if (!Number.isFinite(value) || value === this.#node.y) return;
    this.#node.y = value;
    this.parent?.contentChanged();
  }

  pos(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  get scaleX(): number {
    return this.#node.scale.x;
  }

  set scaleX(value: number) {
    if (!Number.isFinite(value) || value === this.#node.scale.x) return;
    this.#node.scale.x = value;
    this.#shapeChanged();
  }

  get scaleY(): number {
    return this.#node.scale.y;
  }

  set scaleY(value: number) {
    if (!Number.isFinite(value) || value === this.#node.scale.y) return;
    this.#node.scale.y = value;
    this.#shapeChanged();
  }

  scale(x: number, y = x): this {
    this.scaleX = x;
    this.scaleY = y;
    return this;
  }

  get rotation(): number {
    return this.#node.angle;
  }

  set rotation(value: number) {
    if (!Number.isFinite(value)) return;
    this.#node.angle = value;
    this.#shapeChanged();
  }

  /** Tilts the vertical axis. */
  get skewX(): number {
    return this.#node.skew.x / radians;
  }

  set skewX(value: number) {
    if (!Number.isFinite(value)) return;
    this.#node.skew.x = value * radians;
    this.#shapeChanged();
  }

  /** Tilts the horizontal axis. */
  get skewY(): number {
    return this.#node.skew.y / radians;
  }

  set skewY(value: number) {
    if (!Number.isFinite(value)) return;
    this.#node.skew.y = value * radians;
    this.#shapeChanged();
  }

  /** The own point that `x` places, and that the node turns and scales about. */
  get pivotX(): number {
    return this.#pivotLeft;
  }

  set pivotX(value: number) {
    this.#anchorLeft = null;
    this.#setPivot(value, this.#pivotTop);
  }

  get pivotY(): number {
    return this.#pivotTop;
  }

  set pivotY(value: number) {
    this.#anchorTop = null;
    this.#setPivot(this.#pivotLeft, value);
  }

  /** The pivot as a fraction of the size that follows it; none ends that. */
  get anchorX(): number | null {
    return this.#anchorLeft;
  }

  set anchorX(value: number | null) {
    this.#knowSize();
    this.#anchorLeft = value;
    this.#setPivot((value ?? 0) * this.width, this.#pivotTop);
  }

  get anchorY(): number | null {
    return this.#anchorTop;
  }

  set anchorY(value: number | null) {
    this.#knowSize();
    this.#anchorTop = value;
    this.#setPivot(this.#pivotLeft, (value ?? 0) * this.height);
  }

  get alpha(): number {
    return this.#node.alpha;
  }

  set alpha(value: number) {
    if (Number.isFinite(value)) this.#node.alpha = value;
  }

  get visible(): boolean {
    return this.#node.visible;
  }

  set visible(value: boolean) {
    if (value === this.#node.visible) return;
    this.#node.visible = value;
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
    this.#placePixi(child);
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
    this.#placePixi(child);
  }

  removeChild<T extends Sprite>(child: T): T {
    if (child.parent === this) child.removeSelf();
    return child;
  }

  removeSelf(): void {
    if (!this.parent) return;
    this.#leaveParent();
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
    this.parent.#placePixi(this);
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
    this.#releasePixi();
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

  holdsStagePoint(x: number, y: number): boolean {
    const point = this.fromStage(x, y);
    return point.x >= 0 && point.y >= 0 && point.x < this.width && point.y < this.height;
  }

  /** Turns a point of this node into one of its parent. */
  toParent(point: Point): void {
    this.#node.updateLocalTransform();
    point.x -= this.#originX;
    point.y -= this.#originY;
    this.#node.localTransform.apply(point, point);
  }

  /** Turns a point of the parent into one of this node. */
  fromParent(point: Point): void {
    this.#node.updateLocalTransform();
    this.#node.localTransform.applyInverse(point, point);
    point.x += this.#originX;
    point.y += this.#originY;
  }

  // ---- input, look, data ----

  get takesInput(): boolean {
    if (this.input !== 'auto') return this.input === 'on';
    return this.control || pointerTypes.some((type) => this.hasListener(type));
  }

  /** Draws the subtree without colours; it can still be clicked. */
  get gray(): boolean {
    return this.#isGray;
  }

  set gray(value: boolean) {
    this.#isGray = value;
    this.#showGray();
  }

  /** Grey and deaf: a press on it ends there. */
  get disabled(): boolean {
    return this.#isDisabled;
  }

  set disabled(value: boolean) {
    this.#isDisabled = value;
    this.#showGray();
  }

  /** Act on the subtree in their order; replaced as a whole. */
  get filters(): Filter[] | null {
    return this.#looks?.filters ?? null;
  }

  set filters(value: Filter[] | null) {
    if (value?.length || this.#looks) this.#effects.filters = value?.length ? value : null;
  }

  get blend(): Blend {
    return this.#looks?.blend ?? 'normal';
  }

  set blend(value: Blend) {
    this.#effects.blend = value;
  }

  /** Limits drawing and presses to a part of the node. */
  get clip(): Rect | null {
    return this.#looks?.clip ?? null;
  }

  set clip(value: Rect | null) {
    if (value || this.#looks) this.#effects.clip = value;
  }

  /** Shows the node only where the mask draws; a mask without a parent lies in this node. */
  get mask(): Sprite | null {
    return this.#looks?.mask ?? null;
  }

  set mask(value: Sprite | null) {
    if (value || this.#looks) this.#effects.mask = value;
  }

  /** Shapes below the children. */
  get drawing(): Drawing {
    if (!this.#graphics) {
      this.#graphics = new Drawing();
      this.#open().addChildAt(this.#graphics.pixi, this.#grounds + (this.#ownView ? 1 : 0));
    }
    return this.#graphics;
  }

  get dataSource(): unknown {
    return this.#data;
  }

  /** Runs on every write; cells override it. */
  set dataSource(value: unknown) {
    this.#data = value;
    bindData(this, value);
  }

  override on<C>(type: string, caller: C, method: Listener<C>): this {
    if (type === 'resize') this.#knowSize();
    return super.on(type, caller, method);
  }

  override once<C>(type: string, caller: C, method: Listener<C>): this {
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

  /** Puts what the node draws itself below the children; the old view is destroyed. */
  protected showView(view: Container | null): void {
    const old = this.#ownView;
    if (view === old) return;
    this.#ownView = view;
    if (this.destroyed) {
      view?.destroy();
      return;
    }
    if (this.#opened) {
      if (view) this.#node.addChildAt(view, this.#grounds);
    } else {
      this.#replacePixi(view ?? new Container());
    }
    old?.destroy();
  }

  /** What was last given to `showView`. */
  protected get ownView(): Container | null {
    return this.#ownView;
  }

  /** Where the view's own zero point lies in this node. */
  protected moveView(x: number, y: number): void {
    if (this.#opened) {
      this.#ownView?.position.set(x, y);
      return;
    }
    if (x === this.#originX && y === this.#originY) return;
    this.#originX = x;
    this.#originY = y;
    this.#applyPivot();
  }

  /** Puts something of the node's own below its view, for as long as the node lives. */
  protected addGround(object: Container): void {
    this.#open().addChildAt(object, 0);
    this.#grounds++;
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
    if (this.#anchorLeft !== null) this.#pivotLeft = this.#anchorLeft * width;
    if (this.#anchorTop !== null) this.#pivotTop = this.#anchorTop * height;
    this.#applyPivot();
    this.#placeDocked();
    for (const child of this.#kids) child.#placeDocked();
    this.parent?.contentChanged();
    this.event('resize');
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
    this.#node.updateLocalTransform();
    const { a, b, c, d } = this.#node.localTransform;
    const across = axis === 'x' ? a : b;
    const down = axis === 'x' ? c : d;
    const start = -across * this.#pivotLeft - down * this.#pivotTop;
    return start + pick(0, across * this.width) + pick(0, down * this.height);
  }

  #shapeChanged(): void {
    this.#placeDocked();
    this.parent?.contentChanged();
  }

  #setPivot(x: number, y: number): void {
    if (Number.isFinite(x)) this.#pivotLeft = x;
    if (Number.isFinite(y)) this.#pivotTop = y;
    this.#applyPivot();
    this.#shapeChanged();
  }

  #applyPivot(): void {
    const x = this.#pivotLeft - this.#originX;
    const y = this.#pivotTop - this.#originY;
    if (x !== 0 || y !== 0 || this.#node.pivot.x !== 0 || this.#node.pivot.y !== 0) {
      this.#node.pivot.set(x, y);
    }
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
    if (!dock || !parent) return;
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
    parent.#node.removeChild(this.#node);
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

  // ---- inner workings: the renderer's objects ----

  get #effects(): Effects {
    this.#looks ??= new Effects(this.#open());
    return this.#looks;
  }

  #showGray(): void {
    const gray = this.#isGray || this.#isDisabled;
    if (gray || this.#looks) this.#effects.gray = gray;
  }

  /** The container for children; a view that stood alone moves into it. */
  #open(): Container {
    if (this.#opened) return this.#node;
    this.#opened = true;
    const view = this.#ownView;
    if (!view) return this.#node;
    this.#replacePixi(new Container());
    resetPixi(view);
    view.position.set(this.#originX, this.#originY);
    this.#node.addChildAt(view, 0);
    this.#originX = 0;
    this.#originY = 0;
    this.#applyPivot();
    return this.#node;
  }

  #replacePixi(next: Container): void {
    const old = this.#node;
    const holder = old.parent;
    copyPixi(old, next);
    this.#node = next;
    if (!holder) return;
    holder.addChildAt(next, holder.getChildIndex(old));
    holder.removeChild(old);
  }

  /** Puts a child's container right below that of the next one in the drawing order. */
  #placePixi(child: Sprite): void {
    const holder = this.#open();
    const order = this.drawOrder;
    const next = order[order.lastIndexOf(child) + 1];
    holder.addChild(child.#node);
    if (next) holder.addChildAt(child.#node, holder.getChildIndex(next.#node));
  }

  #releasePixi(): void {
    const old = this.#node;
    // The mask is a node of its own and may live on.
    this.mask = null;
    this.#node = new Container();
    this.#ownView = null;
    this.#looks = null;
    this.#graphics = null;
    old.destroy({ children: true });
  }
}

/** Copies what a node sets on its container while that can still be replaced. */
function copyPixi(from: Container, to: Container): void {
  to.position.copyFrom(from.position);
  to.scale.copyFrom(from.scale);
  to.skew.copyFrom(from.skew);
  to.pivot.copyFrom(from.pivot);
  to.rotation = from.rotation;
  to.alpha = from.alpha;
  to.visible = from.visible;
}

const untouched = new Container();

function resetPixi(pixi: Container): void {
  copyPixi(untouched, pixi);
}
