/** After so many milliseconds nobody waits for an answer any more. */
export const patience = 10_000;
