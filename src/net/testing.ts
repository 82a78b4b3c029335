/** Answers requests in place of a server. */
import { GameDataManager } from '../state/GameDataManager';
import { type HttpAnswer, setHttpSender } from './transport/http';

export interface SentRequest {
  address: string;
  headers: Record<string, string>;
  /** The body after decoding. */
  body: Record<string, unknown>;
}

/** A reply, a status of its own, a text that is no reply, or nothing at all for a server that is away. */
export type Scripted = object | number | string | null;

const answerOf = (scripted: Scripted): HttpAnswer => {
  if (scripted === null) return { status: 0, text: '', failure: 'error' };
  if (typeof scripted === 'number') return { status: scripted, text: '' };
  return { status: 200, text: typeof scripted === 'string' ? scripted : JSON.stringify(scripted) };
};

function read(text: string): Record<string, unknown> {
  const body = JSON.parse(text);
  return typeof body.data === 'string' ? JSON.parse(Buffer.from(body.data, 'base64').toString()) : body;
}

/** Signs in to a server that answers as the function says; gives the list of all requests, as it grows. */
export function serve(answer: (request: SentRequest) => Scripted | Promise<Scripted>): SentRequest[] {
  const requests: SentRequest[] = [];
  GameDataManager.setUserToken('the-token');
  GameDataManager.resetServerAddress('http://game/', 'http://game', 1);
  setHttpSender(async (address, { headers, body }) => {
    const request = { address, headers, body: read(body) };
    requests.push(request);
    return answerOf(await answer(request));
  });
  return requests;
}

type Call = (...given: never[]) => unknown;

/** Stands for a call of the client. Its result is not used when the caller has given a callback. */
export const asCall = <Stood extends Call>(answer: (...given: Parameters<Stood>) => unknown): Stood =>
  answer as unknown as Stood;
