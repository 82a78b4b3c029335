import { expect, it } from 'vitest';
import { TextInput } from '../engine/index';
import { typing } from '../engine/input/typing';
import { CountField } from './CountField';

it('accepts a new number after the player has erased the old one', () => {
  const count = new CountField();
  count.most = 40;
  const field = count.children.find((part) => part instanceof TextInput)!;
  const texts = ['', '3', '300', ''].map((text) => {
    field.focus();
    typing.write(text);
    return [field.text, count.value];
  });
  expect(texts).toEqual([
    ['', 1],
    ['3', 3],
    ['40', 40],
    ['', 1],
  ]);
  field.blur();
  expect(field.text).toBe('1');
});
