/** The campaign as one text, which the server keeps: its stage, the variables of the scripts, and the names of places. */
import type { SRPGHistory } from '../campaign/SRPGHistory';
import { SRPGApp } from '../SRPGApp';

const LISTS = ['var1', 'var2', 'var3'] as const;
const NAMES = ['event_name', 'scene_name', 'battle_name', 'chapter_name'] as const;

type Whole = Pick<SRPGHistory, 'game_scene' | 'game_state' | (typeof LISTS)[number] | (typeof NAMES)[number]>;
/** Without all its variables a save tells the stage alone. */
export type Save = Whole | Pick<Whole, 'game_scene'>;

/** What is no number would not survive the writing. */
const numbers = (list: readonly number[]) => Array.from(list, (value) => (Number.isFinite(value) ? value : 0));

export function writeSave(campaign: SRPGHistory): string {
  const { game_scene, var1, var2, var3, game_state, event_name, scene_name, battle_name, chapter_name } = campaign;
  const lists = { var1: numbers(var1), var2: numbers(var2), var3: numbers(var3) };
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

function parsed(text: unknown): Record<string, unknown> | null {
  try {
    return JSON.parse(String(text));
  } catch {
    return null;
  }
}

const isNumber = (value: unknown) => Number.isFinite(value);
const isList = (value: unknown) => Array.isArray(value) && value.every(isNumber);

/** Before the first battle of a campaign. */
const NO_STAGE = 0;
const isStage = (id: unknown) => id === NO_STAGE || SRPGApp.trData.GkInfo.has(id as number);

/** Null for a text that is none, or of a stage that nobody knows. */
export function readSave(text: unknown): Save | null {
  const save = parsed(text);
  if (!save || !isStage(save['game_scene'])) return null;
  const { game_scene, game_state } = save as unknown as Whole;
  if (!LISTS.every((name) => save[name])) return { game_scene };
  const isWhole =
    isNumber(game_state) &&
    LISTS.every((name) => isList(save[name])) &&
    NAMES.every((name) => typeof save[name] === 'string');
  return isWhole ? (save as unknown as Whole) : null;
}

/** Variables that a short list leaves out are 0. */
const filled = (list: readonly number[], length: number) =>
  Array.from({ length: Math.max(list.length, length) }, (_, place) => list[place] ?? 0);

export function restore(campaign: SRPGHistory, save: Save): void {
  campaign.game_scene = save.game_scene;
  if (!('game_state' in save)) return;
  for (const name of LISTS) campaign[name] = filled(save[name], campaign[name].length);
  for (const name of NAMES) campaign[name] = save[name];
  campaign.game_state = save.game_state;
}
