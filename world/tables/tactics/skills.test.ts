import { expect, it } from 'vitest';
import { tablesOf } from '../../index';
import { rowsOf } from '../build';

it('every skill is seen in wars', () => {
  const skills = rowsOf(tablesOf('tactics').$dataSkills).filter(({ mpCost }) => mpCost);
  expect(skills.filter(({ effect }) => !effect).map(({ name }) => name)).toEqual([]);
});
