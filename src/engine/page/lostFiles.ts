/**
 * Files get lost on their way to a phone: the connection breaks off or falls silent, or a network answers with its own
 * log-in page. So they are asked for again.
 */
import { host } from '../host/host';
import { type FileForm, fetchFile } from '../loader/files';

/** Milliseconds until a lost file is asked for again. After a minute the game goes on without it. */
const PAUSE = 2000;
const MOST_ATTEMPTS = 30;
/** A connection that brings nothing for so many milliseconds has fallen silent. */
const SILENCE = 15_000;

class Lost extends Error {}

let transfers = new AbortController();
let silence: unknown;

/** Starts the wait for the next bytes, of whatever file. */
function listen(): void {
  host.cancel(silence);
  silence = host.after(SILENCE, () => {
    transfers.abort(new Lost('the connection has fallen silent'));
    transfers = new AbortController();
  });
}

async function receive(url: string, how: RequestInit): Promise<Response> {
  listen();
  const answer = await fetch(url, { ...how, signal: transfers.signal });
  const isPage = answer.headers.get('content-type')?.startsWith('text/html');
  if (answer.ok ? isPage : answer.status > 500) throw new Lost(`the network answered ${answer.status}`);
  const heard = new TransformStream<Uint8Array, Uint8Array>({
    transform(bytes, file) {
      listen();
      file.enqueue(bytes);
    },
  });
  return new Response(answer.body?.pipeThrough(heard), answer);
}

/** Reads a file, however often it gets lost. */
export async function fetchPatiently(address: string, form: FileForm): Promise<unknown> {
  // Browsers have few connections to a server. Its answers, and the small lists, go ahead of pictures and sounds.
  const priority = form === 'text' ? 'auto' : 'low';
  for (let attempt = 1; ; attempt++) {
    try {
      const cache = attempt === 1 ? 'default' : 'reload';
      return await fetchFile(address, form, (url) => receive(url, { cache, priority }));
    } catch (error) {
      // When the connection breaks off, reading fails with a TypeError, in Firefox with an AbortError amid the file.
      const isLost = error instanceof Lost || ['TypeError', 'AbortError'].includes((error as Error).name);
      if (!isLost || attempt === MOST_ATTEMPTS) throw error;
      await new Promise<void>((goOn) => host.after(PAUSE, goOn));
    }
  }
}
