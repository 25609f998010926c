const RETRY_AFTER = 4000;
const LONGEST_CHECK = 8000;

async function answers(server: string) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LONGEST_CHECK);
  try {
    await fetch(server, { method: 'HEAD', cache: 'no-store', signal: limit.signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * For devices that call themselves offline though the server can be reached: asks it until it answers. Returns a
 * function that stops this.
 */
export function askServer(server: string, report: (online: boolean) => void): () => void {
  let isStopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const ask = async () => {
    const isReached = await answers(server);
    if (isStopped) return;
    report(isReached);
    if (!isReached) timer = setTimeout(ask, RETRY_AFTER);
  };
  void ask();
  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}
