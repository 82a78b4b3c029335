import { expect, test } from 'vitest';
import { terrains } from '../../../tables/tactics/ground';
import { battlefieldTerrain, fieldNames } from './plans';

test('every tile of a battlefield has a terrain that the tables know', () => {
  for (const number of fieldNames.keys()) {
    const { map_width, map_height, map_value } = battlefieldTerrain(number + 1);
    expect(map_value).toHaveLength(map_height);
    for (const row of map_value) {
      expect(row).toHaveLength(map_width);
      for (const terrain of row) expect(terrains[terrain]).toBeDefined();
    }
  }
});
