/** The room for a page below the tabs of the window. */
export const pageSize = { width: 678, height: 796 } as const;
