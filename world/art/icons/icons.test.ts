import { expect, it } from 'vitest';
import { tablesOf } from '../../index';
import { skillId, skills, skillsOfKind } from '../../tables/battle/skills';
import { heroKinds } from '../../tables/heroes/classes';
import type { HeroKind } from '../../tables/heroes/people';
import { itemPicture } from './items';
import { skillPicture } from './signs';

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

it.each(Object.keys(heroKinds) as HeroKind[])('no two skills of the trade %s look alike', (trade) => {
  const shown = [skillId('攻击'), ...skillsOfKind(trade)].map((id) => skillPicture(String(skills[id]!.imgid)));
  expect(new Set(shown.map((picture) => JSON.stringify(picture))).size).toBe(shown.length);
});
