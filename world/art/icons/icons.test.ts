import { expect, it } from 'vitest';
import { tablesOf } from '../../index';
import { itemPicture } from './items';

it('no two goods look alike, and each shows something', () => {
  const { $dataItems, $dataWeapons, $dataArmors } = tablesOf('map');
  const seen = new Map<string, string>();
  for (const row of [...$dataItems, ...$dataWeapons, ...$dataArmors]) {
    if (!row) continue;
    const picture = itemPicture(String(row.imageid));
    const look = JSON.stringify(picture);
    expect([row.name, picture.parts.length > 0, seen.get(look)]).toEqual([row.name, true, undefined]);
    seen.set(look, row.name);
  }
});
