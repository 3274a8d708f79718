// What the pages of the window of looks have in common.

export const lookPage = { width: 664, height: 880 } as const;
