import type { Point } from '../display/geometry';
import type { PointerInput, PressOptions } from './PointerInput';

interface Surface {
  readonly canvas: HTMLCanvasElement;
  /** Nobody sees what he would tap. */
  readonly isDark: boolean;
  /** Turns a point of the window into one of the stage. */
  toStage(clientX: number, clientY: number): Point;
}

/** Wheel steps that a page pixel, a line and a page of scrolling stand for. */
const stepsOf = [0.03, 1, 10];

const rightButton = 2;

/** Hands what mice and fingers do on the canvas to the stage. */
export class PagePointer {
  constructor(
    private readonly pointer: PointerInput,
    private readonly surface: Surface,
  ) {}

  listen(): void {
    const { pointer, surface } = this;
    const { canvas } = surface;
    canvas.addEventListener('pointerdown', (event) => {
      // The release is then heard wherever it happens.
      canvas.setPointerCapture(event.pointerId);
      this.pass(event, pointer.press);
    });
    canvas.addEventListener('pointermove', (event) => this.pass(event, pointer.move));
    canvas.addEventListener('pointerup', (event) =>
      this.pass(event, surface.isDark ? pointer.cancel : pointer.release),
    );
    canvas.addEventListener('pointercancel', (event) => this.pass(event, pointer.cancel));
    canvas.addEventListener('pointerleave', () => pointer.leave());
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    canvas.addEventListener('wheel', (event) => this.turnWheel(event), { passive: false });
  }

  private pass(
    event: PointerEvent,
    method: (x: number, y: number, options: PressOptions) => void,
  ): void {
    if (this.surface.isDark && method !== this.pointer.cancel) return;
    const { x, y } = this.surface.toStage(event.clientX, event.clientY);
    method.call(this.pointer, x, y, {
      id: event.pointerId,
      ctrlKey: event.ctrlKey,
      right: event.button === rightButton,
      touch: event.pointerType === 'touch',
      late: Math.max(0, performance.now() - event.timeStamp),
    });
  }

  private turnWheel(event: WheelEvent): void {
    event.preventDefault();
    if (this.surface.isDark) return;
    const { x, y } = this.surface.toStage(event.clientX, event.clientY);
    const steps = -event.deltaY * stepsOf[event.deltaMode]!;
    this.pointer.wheel(x, y, steps, { ctrlKey: event.ctrlKey });
  }
}
