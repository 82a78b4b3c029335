/**
 * The way between the client and the local server, where requests and answers get lost, and the time that passes on it.
 */
import { vi } from 'vitest';
import { advance, host } from '../../src/engine/testing';
import { type HttpAnswer, type HttpRequest, setHttpSender } from '../../src/net/transport/http';

const FRAME = 100;
const NO_ANSWER: HttpAnswer = { status: 0, text: '', failure: 'error' };

interface Network {
  /** A request is answered, it never arrives, or its answer gets lost. */
  fate(): 'answered' | 'lost' | 'unheard';
  /** What the player has, by the server's own account. */
  holdings(): Record<string, number>;
  note(event: string): void;
  /** Hears of two purchases of which the second was made before the player knew of the first. */
  paidTwice(first: string, second: string): void;
}

interface Request {
  route: string;
  isPaid: boolean;
  /** Requests that were open at the same time. */
  beside: Request[];
}

/** The newest request. Each waits for the one before, so that a run can be repeated exactly. */
let newest: Promise<unknown> = Promise.resolve();

/** Brings the client's requests to the server, if their fate allows it. */
export function connect({ fate, holdings, note, paidTwice }: Network): void {
  /** Requests that the client has no answer to, by their ids. */
  const open = new Map<string, Request>();

  function begin(id: string, route: string): Request {
    const request = { route, isPaid: false, beside: [...open.values()] };
    for (const other of request.beside) other.beside.push(request);
    open.set(id, request);
    return request;
  }

  async function exchange(address: string, { headers, body }: HttpRequest): Promise<HttpAnswer> {
    const route = address.replace(/.*server\d+\//, '');
    const id = headers['request-id'] ?? '';
    const request = open.get(id) ?? begin(id, route);
    const end = fate();
    note(`  ${route}: ${end}`);
    if (end === 'lost') return NO_ANSWER;
    const before = holdings();
    const reply = await fetch(address, { method: 'POST', headers, body });
    const answer = { status: reply.status, text: await reply.text() };
    const after = holdings();
    if (Object.keys(before).some((name) => after[name]! < before[name]!)) {
      request.isPaid = true;
      for (const other of request.beside) if (other.isPaid) paidTwice(other.route, route);
    }
    if (end === 'unheard') return NO_ANSWER;
    open.delete(id);
    return answer;
  }

  setHttpSender((...request) => {
    const answer = newest.then(() => exchange(...request));
    newest = answer;
    return answer;
  });
}

/** Lets time pass for client and server. Answers come within the frame in which the client has asked. */
export async function passTime(ms: number): Promise<void> {
  for (let passed = 0; passed < ms; passed += FRAME) {
    advance(FRAME, 1);
    vi.setSystemTime(host.now());
    let answered: unknown;
    while (answered !== newest) {
      answered = newest;
      await answered;
      // The client may ask again as soon as it has read the answer.
      await new Promise((read) => setImmediate(read));
    }
  }
}
