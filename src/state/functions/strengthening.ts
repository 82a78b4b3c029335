/** The limit for strengthening a piece of equipment. */
import { number } from '../../engine/expr';
import { formulaIds } from '../formulaIds';
import type { EquipRow } from '../rows';
import { getFormula } from './config';

/**
 * Number of times that a piece can be strengthened. Each time brings it one level. The defaults count if the table
 * has no such formula.
 */
export const mostStrengthenings = ({
  newequip,
  quality,
  basiclevel,
}: Pick<EquipRow, 'newequip' | 'quality' | 'basiclevel'>): number =>
  newequip
    ? number(getFormula(formulaIds.gearLevels, 'quality*basiclevel'), { quality, basiclevel }, 0)
    : Number(getFormula(formulaIds.olderGearLevels, 39));
