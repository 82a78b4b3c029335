import { expect, it } from 'vitest';
import { TextInput } from '../engine/index';
import { typing } from '../engine/input/typing';
import { CountField } from './CountField';

it('takes the number that the player writes in place of the one that he has erased', () => {
  const count = new CountField();
  count.most = 40;
  const field = count.children.find((part) => part instanceof TextInput)!;
  const shown = ['', '3', '300', ''].map((text) => {
    field.focus();
    typing.write(text);
    return [field.text, count.value];
  });
  expect(shown).toEqual([
    ['', 1],
    ['3', 3],
    ['40', 40],
    ['', 1],
  ]);
  field.blur();
  expect(field.text).toBe('1');
});
