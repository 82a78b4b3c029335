import { afterEach, expect, it, vi } from 'vitest';
import { setErrorHandler } from '../host/report';
import { EventDispatcher } from './EventDispatcher';

afterEach(() => setErrorHandler((message) => console.error(message)));

it('calls those who are registered when the news begins, in order, each once', () => {
  const bus = new EventDispatcher();
  const told: string[] = [];
  const late = () => told.push('late');
  const removed = () => told.push('removed');
  const twice = (how: string, news?: number) => told.push(`${how} ${news}`);
  bus.on('news', bus, twice, 'first');
  bus.on('news', bus, twice, 'again');
  bus.once('news', bus, () => {
    told.push('once');
    bus.off('news', bus, removed);
    bus.on('news', bus, late);
    bus.event('news', 2);
  });
  bus.on('news', bus, removed);
  bus.event('news', 1);
  expect(told).toEqual(['again 1', 'once', 'again 2', 'late']);
});

it('reports a handler that fails and tells the others all the same', () => {
  const bus = new EventDispatcher();
  const [reported, heard] = [vi.fn(), vi.fn()];
  setErrorHandler(reported);
  bus.on('news', bus, () => {
    throw new Error('broken');
  });
  bus.on('news', bus, heard);
  expect([bus.event('news'), bus.event('other')]).toEqual([true, false]);
  expect(reported.mock.calls[0]![0]).toBe('broken');
  expect(heard).toHaveBeenCalledWith();
  bus.offAll(bus);
  expect(bus.has('news')).toBe(false);
});
