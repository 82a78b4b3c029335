import { expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { Text } from './Text';

it('has its new size as soon as text or style is set, and moves its neighbours', () => {
  const text = new Text({ text: '恭喜AB', fontSize: 40 });
  expect([text.width, text.height]).toEqual([120, 48]);
  new DisplayNode().at({ width: 500 }).addChild(text.at({ right: 0 }));
  text.text = '恭喜\nABCDEFGH';
  expect(text.width).toBe(160);
  expect(text.height).toBe(96);
  expect(text.x).toBe(340);
  text.fontSize = 20;
  expect([text.textWidth, text.x]).toEqual([80, 420]);
});

it('breaks long lines between characters, but not before closing punctuation or inside words', () => {
  const text = new Text({ text: '天下大势，分久必合 return home', fontSize: 10, wordWrap: true });
  text.width = 40;
  expect(text.textHeight).toBe(5 * 12);
  expect(text.textWidth).toBeLessThanOrEqual(40);
});

it('scrolls no further than to the end of the text', () => {
  const text = new Text({ text: 'A\nB\nC\nD', fontSize: 10, overflow: 'scroll' });
  text.setSize(100, 24);
  text.scrollY = 1000;
  expect(text.scrollY).toBe(24);
  expect(text.maxScrollY).toBe(24);
  expect(text.maxScrollX).toBe(0);
  text.text = 'A\nB\nC';
  expect(text.scrollY).toBe(12);
});

it('finds the character at a pressed point', () => {
  const text = new Text({ text: '桃园AB', fontSize: 20, align: 'center' });
  text.width = 100;
  expect([0, 29, 31, 62, 90].map((x) => text.caretAt(x))).toEqual([0, 0, 1, 2, 4]);
});

it('reduces the font size of a text that is too wide, and restores it for a shorter one', () => {
  const amount = new Text({ text: '5000', fontSize: 34, fit: 138 });
  const { textHeight } = amount;
  amount.text = '98765432109';
  expect(amount.textWidth).toBeLessThanOrEqual(138);
  expect(amount.textHeight).toBeLessThan(textHeight);
  amount.text = '5000';
  expect([amount.textHeight, amount.fontSize]).toEqual([textHeight, 34]);
});
