import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { advance, useTestClock } from '../testing';
import { fetchPatiently } from './lostFiles';

let endClock: () => void;
beforeEach(() => {
  endClock = useTestClock();
});
afterEach(() => {
  endClock();
  vi.unstubAllGlobals();
});

const file = () => new Response('the file');
const cutOff = (error: Error) => () =>
  new Response(
    new ReadableStream({
      start: (stream) => stream.enqueue(new TextEncoder().encode('the')),
      pull: (stream) => stream.error(error),
    }),
  );
const unreachable = () => Promise.reject(new TypeError('Failed to fetch'));
const silent = (signal: AbortSignal) =>
  new Promise<Response>((_, fail) => signal.addEventListener('abort', () => fail(signal.reason)));
const status = (code: number) => () => new Response('', { status: code });
const logInPage = () => new Response('<html>', { headers: { 'Content-Type': 'text/html; charset=utf-8' } });

it.each([
  ['a file that got lost', [unreachable, status(503), file], 'the file', 3],
  ['a file that was cut off', [cutOff(new TypeError('network error')), file], 'the file', 2],
  ['a file that was cut off in Firefox', [cutOff(new DOMException('', 'AbortError')), file], 'the file', 2],
  ['a file that never comes', [silent, file], 'the file', 2],
  ['the page of a network that wants a log-in', [logInPage, file], 'the file', 2],
  ['a file that does not exist', [status(404), file], 'failure', 1],
  ['a file that the server fails to make', [status(500), file], 'failure', 1],
  ['a server that is gone', [unreachable], 'failure', 30],
])('asks again for what is only lost: %s', async (_, answers, expected, attempts) => {
  const server = vi.fn(async (_address: string, { signal }: { signal: AbortSignal }) =>
    (answers[server.mock.calls.length - 1] ?? answers.at(-1)!)(signal),
  );
  vi.stubGlobal('fetch', server);
  let outcome = '';
  fetchPatiently('a.txt', 'text').then(
    (text) => {
      outcome = String(text);
    },
    () => {
      outcome = 'failure';
    },
  );
  for (let second = 0; second < 100 && !outcome; second++) {
    await new Promise(setImmediate);
    advance(1000, 1);
  }
  expect([outcome, server.mock.calls.length]).toEqual([expected, attempts]);
});
