import { afterEach, expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import { FEWEST_SMELTED } from '../../../src/state/sharedRules';
import { newPiece, workshop } from '../../player/goods/gear';
import { loosePlayer } from '../../player/testing';
import { answers } from './forge';

afterEach(() => setRandom());

it('smelting any grade brings a red piece to whoever is very lucky, and uses that luck up only where it was needed', () => {
  const player = loosePlayer('map');
  const { $smelt, $dataWeapons } = player.realm.tables;
  const highest = $smelt.at(-1)!.basiclevellimit;
  const firstRed = $dataWeapons.find((row) => row?.quality === 6)!.id;
  setRandom(() => 0);
  for (const { basiclevellimit, qualitylimit } of $smelt.filter((row) => !!row)) {
    const melted = $dataWeapons.find((row) => row?.basiclevel === basiclevellimit && row.quality === qualitylimit)!.id;
    const weaponList = Array.from({ length: FEWEST_SMELTED }, () => newPiece(player, 'weapon', melted).selfID);
    workshop(player).redUpNum = 0.5;
    const reply = answers['smelt/smeltEquip']!(player, { weaponList, itemNum: 0, apiVersion: 440 });
    expect(reply).toMatchObject({ data: { isWeapon: true, weaponID: firstRed } });
    expect(workshop(player).redUpNum > 0).toBe(basiclevellimit === highest);
  }
});
