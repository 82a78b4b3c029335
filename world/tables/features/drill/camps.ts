/** The buildings of the camp: what they produce, and what their next level costs. */
import type { CampRow, Table } from '../../../../src/state/rows';
import { goods, numbered } from '../../build';
import { itemIds } from '../../items/ids';

/**
 * All figures of the main resource follow from the last argument. With 5, the output grows by 1,
 * the limit is 12 * 5 = 60 and the limit grows by 5. The secondary resource is the same for all
 * buildings but for its id.
 */
const camp = (name: string, explain: string, main: number, chest: number, number: number): Omit<CampRow, 'id'> => ({
  name,
  background: name,
  explain,
  Mainresourcesid: main,
  Secondaryresourcesid: chest,
  Mainresourcestime: 3600,
  Secondaryresourcestime: 10_800,
  Mainresourcesnumber: number,
  Mainresourcesnumberup: Math.ceil(number / 5),
  Mainresourcesnumberlimit: number * 12,
  Mainresourcesnumberlimitup: number,
  Secondaryresourcesnumber: 1,
  Secondaryresourcesnumberup: 0,
  Secondaryresourcesnumberlimit: 4,
  Secondaryresourcesnumberlimitup: 1,
  levelupcost: goods([itemIds.coins, 3000], [itemIds.food, 2000], [itemIds.militaryOrder, 10]),
});

/**
 * The rows are numbered by position, so a new building belongs at the end.
 */
export const camps: Table<CampRow> = numbered([
  camp('募兵处', '招募四方乡勇，产出人力。', itemIds.manpower, 45, 20),
  camp('军令台', '传檄四方，产出军令。', itemIds.militaryOrder, 46, 5),
  camp('旗坊', '收拢残旗，修补再用。', itemIds.brokenFlag, 46, 10),
]);
