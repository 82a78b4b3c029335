import { afterEach, expect, it, vi } from 'vitest';
import { setErrorHandler } from '../host/report';
import { EventDispatcher } from './EventDispatcher';

afterEach(() => setErrorHandler((message) => console.error(message)));

it('calls all handlers that were registered before the event, once and in order', () => {
  const bus = new EventDispatcher();
  const calls: string[] = [];
  const late = () => calls.push('late');
  const removed = () => calls.push('removed');
  const twice = (how: string, news?: number) => calls.push(`${how} ${news}`);
  bus.on('news', bus, twice, 'first');
  bus.on('news', bus, twice, 'again');
  bus.once('news', bus, () => {
    calls.push('once');
    bus.off('news', bus, removed);
    bus.on('news', bus, late);
    bus.event('news', 2);
  });
  bus.on('news', bus, removed);
  bus.event('news', 1);
  expect(calls).toEqual(['again 1', 'once', 'again 2', 'late']);
});

it('reports an error in a handler, and still calls the others', () => {
  const bus = new EventDispatcher();
  const [reported, handler] = [vi.fn(), vi.fn()];
  setErrorHandler(reported);
  bus.on('news', bus, () => {
    throw new Error('broken');
  });
  bus.on('news', bus, handler);
  expect([bus.event('news'), bus.event('other')]).toEqual([true, false]);
  expect(reported.mock.calls[0]![0]).toBe('broken');
  expect(handler).toHaveBeenCalledWith();
  bus.offAll(bus);
  expect(bus.has('news')).toBe(false);
});
