// Runs in the page of a server that follows changes: a new build, or a new server, loads it anew.
let build: string | undefined;

function listen(): void {
  const news = new WebSocket(location.origin.replace('http', 'ws'), 'reload');
  news.onmessage = ({ data }) => {
    if (build !== undefined && build !== data) location.reload();
    build = data;
  };
  news.onclose = () => setTimeout(listen, 300);
}

listen();
