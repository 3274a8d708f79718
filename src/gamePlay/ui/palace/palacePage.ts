/** Size of the pages of the palace. */
export const palacePage = { width: 698, height: 876 } as const;
