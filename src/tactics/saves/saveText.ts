/**
 * Converts a campaign to the text that the server stores, and back. It contains the stage, the variables of scripts,
 * and names.
 */
import type { SRPGHistory } from '../campaign/SRPGHistory';
import { SRPGApp } from '../SRPGApp';

const LISTS = ['var1', 'var2', 'var3'] as const;
const NAMES = ['event_name', 'scene_name', 'battle_name', 'chapter_name'] as const;

type Whole = Pick<SRPGHistory, 'game_scene' | 'game_state' | (typeof LISTS)[number] | (typeof NAMES)[number]>;
/** A save. If some variables are missing, only the stage is used. */
export type Save = Whole | Pick<Whole, 'game_scene'>;

/** Replaces invalid numbers by 0, because JSON can't represent them. */
const validNumbers = (list: readonly number[]) => Array.from(list, (value) => (Number.isFinite(value) ? value : 0));

export function writeSave(campaign: SRPGHistory): string {
  const { game_scene, var1, var2, var3, game_state, event_name, scene_name, battle_name, chapter_name } = campaign;
  const lists = { var1: validNumbers(var1), var2: validNumbers(var2), var3: validNumbers(var3) };
  return JSON.stringify({
    game_scene,
    ...lists,
    game_state,
    event_name,
    scene_name,
    battle_name,
    chapter_name,
  } satisfies Whole);
}

function parseSave(text: unknown): Record<string, unknown> | null {
  try {
    return JSON.parse(String(text));
  } catch {
    return null;
  }
}

const isNumber = (value: unknown) => Number.isFinite(value);
const isList = (value: unknown) => Array.isArray(value) && value.every(isNumber);

/** Stage number of a campaign before its first battle. */
const NO_STAGE = 0;
const isStage = (id: unknown) => id === NO_STAGE || SRPGApp.trData.GkInfo.has(id as number);

/** Parses a save. Returns null for damaged texts and unknown stages. */
export function readSave(text: unknown): Save | null {
  const save = parseSave(text);
  if (!save || !isStage(save['game_scene'])) return null;
  const { game_scene, game_state } = save as unknown as Whole;
  if (!LISTS.every((name) => save[name])) return { game_scene };
  const isWhole =
    isNumber(game_state) &&
    LISTS.every((name) => isList(save[name])) &&
    NAMES.every((name) => typeof save[name] === 'string');
  return isWhole ? (save as unknown as Whole) : null;
}

/** Extends a list to this length with zeros. */
const fillWithZeros = (list: readonly number[], length: number) =>
  Array.from({ length: Math.max(list.length, length) }, (_, index) => list[index] ?? 0);

export function restore(campaign: SRPGHistory, save: Save): void {
  campaign.game_scene = save.game_scene;
  if (!('game_state' in save)) return;
  for (const name of LISTS) campaign[name] = fillWithZeros(save[name], campaign[name].length);
  for (const name of NAMES) campaign[name] = save[name];
  campaign.game_state = save.game_state;
}
