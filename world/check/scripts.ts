/**
 * Checks that scripts of the maps name only things that exist. In the game, an unknown name would silently be false.
 */
import { readdirSync } from 'node:fs';
import { type NamedValues, run } from '../../src/engine/expr/index';
import { missingNames } from '../../src/engine/expr/missing';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { ObjectManager } from '../../src/state/ObjectManager';
import type { MapRecord } from '../../src/state/rows';
import { tablesOf } from '../index';
import type { Maps } from './maps';
import type { Problem } from './Problem';
import { type ScriptText, textsIn } from './scriptTexts';

/** Matches modules that need a real page, and modules that are no part of the game. */
const NEEDS_PAGE =
  /\.test\.ts$|testing\.ts$|^(main|modules|kit)\.ts$|^kit\/|page\/openPage\.ts$|PageField\.ts$|engine\/render\/(?!Null|Renderer)/;

/** Loads all modules of the game, because each registers there what scripts may call. */
export async function loadGame(): Promise<void> {
  const folder = new URL('../../src/', import.meta.url);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));
  for (const file of files.sort())
    if (file.endsWith('.ts') && !NEEDS_PAGE.test(file)) await import(new URL(file, folder).href);
  Object.assign(GameDataManager, tablesOf('map'));
  services.DataController.createGameObjects();
}

/** Checks the scripts of all maps. `loadGame` must have run before. */
export async function checkScripts(maps: Maps): Promise<Problem[]> {
  const { everywhere, inConditions, inLines } = await import('../../src/map/script/scope');
  const { SHORT_NAMES } = await import('../../src/map/interpreter/transformCommand');
  const short = Object.fromEntries(SHORT_NAMES.map(([name, accessor]) => [name, run(accessor, everywhere)]));
  const withShort = (scope: NamedValues): NamedValues =>
    Object.defineProperties({ ...short }, Object.getOwnPropertyDescriptors(scope));
  const scopes: Record<ScriptText['sees'], NamedValues> = {
    lines: withShort(inLines),
    conditions: withShort(inConditions),
    everywhere: withShort(everywhere),
  };
  const interpreter = new services.Game_Interpreter();
  const mistakes = new Map<string, string>();
  const check = ({ text, sees }: ScriptText) => {
    const known = mistakes.get(sees + text);
    if (known !== undefined) return known;
    const self = sees === 'everywhere' ? ObjectManager.$gamePlayer : interpreter;
    const missing = missingNames(text, scopes[sees], self).join(', ');
    mistakes.set(sees + text, missing);
    return missing;
  };
  return [...maps].flatMap(([id, { displayName, events }]: readonly [number, MapRecord]) =>
    events.flatMap((event) =>
      (event?.pages ?? []).flatMap(({ list }) =>
        textsIn(list).flatMap((found) => {
          const missing = check(found);
          const where = `event ${event!.id} "${event!.name}"`;
          return missing ? { table: `map ${id} ${displayName}`, text: `${where}: "${missing}" in ${found.text}` } : [];
        }),
      ),
    ),
  );
}
