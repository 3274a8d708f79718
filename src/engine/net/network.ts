/** The platform's network; tests put their own in its place. */
export const network = {
  fetch: (url: string, init?: RequestInit): Promise<Response> => fetch(url, init),
  openSocket: (url: string): WebSocket => new WebSocket(url),
};
