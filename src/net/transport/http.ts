/** Sends a single HTTP request. Tests replace the function. */

export interface HttpRequest {
  headers: Record<string, string>;
  body: string;
  /** Milliseconds after which the request fails. */
  timeout: number;
}

export interface HttpAnswer {
  /** 0 if there was no answer. */
  status: number;
  text: string;
  /** Reason why there was no answer. */
  failure?: 'timeout' | 'error' | 'abort';
  /** Time of the server in milliseconds, if the browser may read it. */
  date?: number;
}

export type HttpSender = (address: string, request: HttpRequest) => Promise<HttpAnswer>;

/** Ends a request after some milliseconds. Safari 15 has no function of its own for that. */
function limit(ms: number): AbortSignal {
  if ('timeout' in AbortSignal) return AbortSignal.timeout(ms);
  const controller = new AbortController();
  setTimeout(() => controller.abort(new DOMException('', 'TimeoutError')), ms);
  return controller.signal;
}

const overNetwork: HttpSender = async (address, { headers, body, timeout }) => {
  try {
    const reply = await fetch(address, { method: 'POST', headers, body, signal: limit(timeout) });
    const date = Date.parse(reply.headers.get('date') ?? '') || undefined;
    return { status: reply.status, text: await reply.text(), date };
  } catch (error) {
    const name = error instanceof DOMException ? error.name : '';
    const failure = name === 'TimeoutError' ? 'timeout' : name === 'AbortError' ? 'abort' : 'error';
    return { status: 0, text: '', failure };
  }
};

export let sendHttp: HttpSender = overNetwork;

/** Replaces the function that sends requests; without an argument, restores the original one. */
export function setHttpSender(sender?: HttpSender): void {
  sendHttp = sender ?? overNetwork;
}
