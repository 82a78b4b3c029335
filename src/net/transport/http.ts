/** Sends one request over HTTP; replaceable, so that a test can answer in place of a server. */

export interface HttpRequest {
  headers: Record<string, string>;
  body: string;
  /** Milliseconds until the exchange counts as failed. */
  timeout: number;
}

export interface HttpAnswer {
  /** 0 when no answer came. */
  status: number;
  text: string;
  /** The reason, when no answer came. */
  failure?: 'timeout' | 'error' | 'abort';
  /** The server's time, in milliseconds, where it may be read. */
  date?: number;
}

export type HttpSender = (address: string, request: HttpRequest) => Promise<HttpAnswer>;

const overNetwork: HttpSender = async (address, { headers, body, timeout }) => {
  try {
    const signal = AbortSignal.timeout(timeout);
    const reply = await fetch(address, { method: 'POST', headers, body, signal });
    const date = Date.parse(reply.headers.get('date') ?? '') || undefined;
    return { status: reply.status, text: await reply.text(), date };
  } catch (error) {
    const name = error instanceof DOMException ? error.name : '';
    const failure = name === 'TimeoutError' ? 'timeout' : name === 'AbortError' ? 'abort' : 'error';
    return { status: 0, text: '', failure };
  }
};

export let sendHttp: HttpSender = overNetwork;

/** Replaces the way requests go out; nothing puts the network back. */
export function setHttpSender(sender?: HttpSender): void {
  sendHttp = sender ?? overNetwork;
}
