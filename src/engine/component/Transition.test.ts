import { expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { advance } from '../testing';
import { Transition } from './Transition';

function slide() {
  const node = new DisplayNode();
  const transition = new Transition('slide', {
    tracks: [
      {
        node,
        prop: 'x',
        keys: [
          [0, 0, 'linear'],
          [1000, 100, 'linear'],
        ],
      },
    ],
    marks: { hit: 300 },
  });
  return { node, transition };
}

it('stops exactly at a mark whose handler pauses it, and continues without running that again', () => {
  const { node, transition } = slide();
  let marks = 0;
  let time = 0;
  let end = 0;
  transition.setMark('hit', () => {
    marks += 1;
    transition.paused = true;
  });
  transition.play(() => {
    end = time;
  });
  for (time = 100; time <= 1500; time += 100) {
    advance(100, 3);
    if (time === 500) {
      expect(node.x).toBe(30);
      transition.paused = false;
    }
  }
  expect(marks).toBe(1);
  expect(end).toBe(1200);
  expect(node.x).toBe(100);
});

it('ignores the marks when played in reverse, and does not call back when stopped', () => {
  const { node, transition } = slide();
  const calls: string[] = [];
  transition.setMark('hit', () => calls.push('mark'));
  transition.playReverse(() => calls.push('end'));
  advance(400);
  expect(node.x).toBeCloseTo(60);
  advance(600);
  expect([node.x, calls]).toEqual([0, ['end']]);
  transition.play(() => calls.push('never'));
  transition.stop();
  advance(2000);
  expect([transition.playing, calls]).toEqual([false, ['end']]);
});
