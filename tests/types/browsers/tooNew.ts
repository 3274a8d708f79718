/** The oldest browsers lack all of this; the compiler says so if it lets a line pass. */
export const tooNew = [
  // @ts-expect-error a function of the language
  Object.groupBy([1], String),
  // @ts-expect-error a function of the page
  structuredClone({}),
  // @ts-expect-error a method of a class
  AbortSignal.timeout(1),
  // @ts-expect-error a member of an object
  navigator.userActivation.hasBeenActive,
  // @ts-expect-error a class
  new OffscreenCanvas(1, 1),
];

// @ts-expect-error a style
document.body.style.translate = '1px';

/** Whoever asks for it may use it, and what `missing.ts` fills in is there. */
export const fine = [navigator.userActivation?.hasBeenActive, [2, 1].toSorted().at(-1)];
