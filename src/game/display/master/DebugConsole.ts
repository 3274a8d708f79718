import { drag, Label, type PointerInfo, type Sprite } from '#engine';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';

const lowHeight = 40;
const fullHeight = 600;
const mostLines = 100;

/** Lines for developers on top of everything; a double click opens it, the layer can be dragged. */
export class DebugConsole {
  private label: Label | null = null;
  private lines: string[] = [];

  constructor(private readonly layer: Sprite) {}

  get shown(): boolean {
    return Boolean(this.label?.parent);
  }

  toggle(): void {
    this.label ??= this.makeLabel();
    if (this.shown) this.label.removeSelf();
    else this.layer.addChild(this.label);
  }

  /** Lines that come while the console is not shown are lost. */
  append(info: unknown): void {
    if (!this.label || !this.shown) return;
    const added = `${info} clientVer:${HttpTestValue.clientVer}`.split('\n');
    this.lines = [...this.lines, ...added].slice(-mostLines);
    // Without a break at the end: the low console has room for one line.
    this.label.text = this.lines.join('\n');
    this.label.scrollY = this.label.maxScrollY;
  }

  private makeLabel(): Label {
    const label = new Label();
    label.size(600, lowHeight);
    label.wordWrap = true;
    label.color = '#ff0000';
    label.stroke = 2;
    label.bgColor = '#00ff00';
    label.overflow = 'scroll';
    label.on('doubleClick', this, this.switchHeight).on('wheel', this, this.scroll);
    this.layer.on('down', this, this.startDrag).on('up', this, this.stopDrag);
    return label;
  }

  private switchHeight(): void {
    const label = this.label!;
    if (label.height > lowHeight) {
      this.layer.pos(0, 0);
      label.height = lowHeight;
    } else {
      label.height = fullHeight;
    }
    label.scrollY = label.maxScrollY;
  }

  private scroll({ delta }: PointerInfo): void {
    this.label!.scrollY -= 5 * delta;
  }

  private startDrag(): void {
    drag.start(this.layer);
  }

  private stopDrag(): void {
    drag.stop(this.layer);
  }
}
