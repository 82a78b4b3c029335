/** Lists the pictures that tables and screens name. The build reports those without a recipe of their own. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { tablesOf } from '../../index';
import { isPacked } from '../atlases/screens';

const tables = tablesOf('map');

type Name = string | number | null | undefined | false;

/** Addresses in one folder, by the names in the rows of a table. */
function from<Row>(folder: string, rows: readonly (Row | null)[], ...names: ((row: Row) => Name)[]): string[] {
  const found = rows.flatMap((row) => (row ? names.map((name) => name(row)) : []));
  return found.filter(Boolean).map((name) => `GameResource/img/${folder}/${name}.png`);
}

const SOURCES = fileURLToPath(new URL('../../../src/', import.meta.url));

/** Pictures whose address stands in the code of a screen. Most of these come with an atlas and are left out here. */
function namedInCode(): string[] {
  const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' });
  const modules = files.filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  const found = modules.flatMap((file) =>
    [...readFileSync(join(SOURCES, file), 'utf8').matchAll(/'(image\/\w+\.Dir\/\w+\.png)'/g)].map(([, name]) => name!),
  );
  return found.filter((address) => !isPacked(address));
}

export function wantedPictures(): string[] {
  const { $dataItems, $dataWeapons, $dataArmors, $flag, $dataSkills, $dataActors, $dataEnemies } = tables;
  const { $tech01archer, $tech02infantry, $tech03cavalry, $tech04apparatus, $tech05interior } = tables;
  const goods = [...$dataItems, ...$dataWeapons, ...$dataArmors];
  const technologies = [
    ...$tech01archer,
    ...$tech02infantry,
    ...$tech03cavalry,
    ...$tech04apparatus,
    ...$tech05interior,
  ];
  const all = [
    from('items', goods, (row) => row.imageid),
    from('items', $flag, (row) => row.imageid),
    from('items', [...tables.$zhuangYuanTree, ...tables.$zhuangYuanFiledData], (row) => row.itemIcon),
    from('Skill', $dataSkills, (row) => row.imgid),
    from('Skill', tables.$grail, (row) => row.colorface),
    from('Skill', tables.$soldierskill, (row) => row.iconIndex),
    from('HitArea', $dataSkills, (row) => row.atkid),
    from('EffectArea', $dataSkills, (row) => row.mpid),
    from('Seid', tables.$dataSpecialEffect, (row) => row.img),
    from('states', tables.$dataStates, (row) => row.imgid),
    from(
      'technology',
      technologies,
      (row) => row.techface,
      (row) => row.techbackground,
    ),
    from('soldierface', tables.$solider, (row) => row.faceName),
    from('background', tables.$soldierbuilding, (row) => row.background),
    from('faces', $dataActors, (row) => row.faceName),
    from('faces', $dataEnemies, (row) => row.faceName),
    from('characters', $dataActors, (row) => row.characterName),
    from('characters', tables.$zhuangYuanTree, (row) => row.characterName),
    from('characters', tables.$zhuangYuanFiledData, (row) => row.characterName),
    from('sv_actors', [...$dataActors, ...$dataEnemies], (row) => row.battlerName),
    from('animations', tables.$dataAnimations, (row) => row.animation1Name),
    from(
      'tilesets',
      tables.$dataTilesets.flatMap((row) => row?.tilesetNames ?? []),
      (name) => name,
    ),
  ];
  return [...new Set([...all.flat(), ...namedInCode()])];
}
