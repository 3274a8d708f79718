import { Box, controlsIn } from '#engine';

/**
 * Base of the cells that lists and layouts fill with records of the type `R`. `C` has the controls
 * that the layouts put inside, by their names; those that some layouts lack are optional.
 */
export abstract class Cell<R, C> extends Box {
  private found!: C;

  private record: R | null = null;

  override built(): void {
    super.built();
    this.found = controlsIn<C>(this);
  }

  /** Layouts are held to this type: what it demands must stand inside. */
  get controls(): C {
    return this.found;
  }

  override get dataSource(): R | null {
    return this.record;
  }

  override set dataSource(value: R | null | undefined) {
    this.record = value ?? null;
    if (this.record) this.showRecord(this.record);
    else this.showNothing();
  }

  protected abstract showRecord(record: R): void;

  /** A cell without a record keeps what it shows, unless its class says otherwise. */
  protected showNothing(): void {}
}
