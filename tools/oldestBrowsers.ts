/** The client is built for these and all later ones. */
export const oldestBrowsers = { chrome: 90, safari: 15 };

/**
 * Whose syntax the build tool may write. Chrome 90 reads that of the next version too: its one fault, in
 * `f?.(...list, more)`, would have every `?.` written out.
 */
export const oldestSyntax = [
  `chrome${oldestBrowsers.chrome + 1}`,
  `safari${oldestBrowsers.safari}`,
];
