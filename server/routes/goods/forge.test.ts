import { afterEach, expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import { FEWEST_SMELTED } from '../../../src/state/sharedRules';
import { newPiece } from '../../player/goods/gear';
import { loosePlayer } from '../../player/testing';
import { answers } from './forge';

afterEach(() => setRandom());

it('smelting any grade brings a red piece to whoever is very lucky', () => {
  const player = loosePlayer('map');
  const { $smelt, $dataWeapons } = player.realm.tables;
  const firstRed = $dataWeapons.find((row) => row?.quality === 6)!.id;
  setRandom(() => 0);
  for (const { basiclevellimit, qualitylimit } of $smelt.filter((row) => !!row)) {
    const melted = $dataWeapons.find((row) => row?.basiclevel === basiclevellimit && row.quality === qualitylimit)!.id;
    const weaponList = Array.from({ length: FEWEST_SMELTED }, () => newPiece(player, 'weapon', melted).selfID);
    const reply = answers['smelt/smeltEquip']!(player, { weaponList, itemNum: 0, apiVersion: 440 });
    expect(reply).toMatchObject({ data: { isWeapon: true, weaponID: firstRed } });
  }
});
