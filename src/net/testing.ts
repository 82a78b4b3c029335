/** Answers requests in tests instead of a server. */
import { GameDataManager } from '../state/GameDataManager';
import { type HttpAnswer, setHttpSender } from './transport/http';

export interface SentRequest {
  address: string;
  headers: Record<string, string>;
  /** The decoded body. */
  body: Record<string, unknown>;
}

/** A reply, an HTTP status, an invalid text, or null for a server that does not answer. */
export type Scripted = object | number | string | null;

const answerOf = (scripted: Scripted): HttpAnswer => {
  if (scripted === null) return { status: 0, text: '', failure: 'error' };
  if (typeof scripted === 'number') return { status: scripted, text: '' };
  return { status: 200, text: typeof scripted === 'string' ? scripted : JSON.stringify(scripted) };
};

function readBody(text: string): Record<string, unknown> {
  const body = JSON.parse(text);
  return typeof body.data === 'string' ? JSON.parse(Buffer.from(body.data, 'base64').toString()) : body;
}

/** Signs in to a server that is simulated by `answer`. Returns a growing list of all requests. */
export function answerRequests(answer: (request: SentRequest) => Scripted | Promise<Scripted>): SentRequest[] {
  const requests: SentRequest[] = [];
  GameDataManager.setUserToken('the-token');
  GameDataManager.resetServerAddress('http://game/', 'http://game', 1);
  setHttpSender(async (address, { headers, body }) => {
    const request = { address, headers, body: readBody(body) };
    requests.push(request);
    return answerOf(await answer(request));
  });
  return requests;
}

/** Waits until all replies so far have had their effect, however slow the machine is. */
export const answered = (): Promise<void> => new Promise((done) => setTimeout(done));

type Call = (...args: never[]) => unknown;

/** Replaces a function of `HttpManager`. Its result is ignored if the caller has passed a callback. */
export const asCall = <Stood extends Call>(answer: (...args: Parameters<Stood>) => unknown): Stood =>
  answer as unknown as Stood;
