/** Receives every exception that a guarded callback (frame, timer, input, socket, load) throws. */
export type ErrorSink = (error: unknown) => void;

let sink: ErrorSink = (error) => console.error(error);

export function setErrorSink(next: ErrorSink): void {
  sink = next;
}

export function reportError(error: unknown): void {
  sink(error);
}

/** Runs one callback so that its failure costs the others nothing. */
export function guarded(run: () => void): void {
  try {
    run();
  } catch (error) {
    sink(error);
  }
}
