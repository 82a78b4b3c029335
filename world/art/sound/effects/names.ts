/** Finds the effect or fanfare for a name or a number. */
import { choose, type Words } from '../choose';
import { type JingleName, jingles } from '../music/jingles';
import { type EffectName, effects } from './index';

const MARKS: Words<JingleName> = [
  [/victory|win|fanfare|胜/i, 'won'],
  [/defeat|lose|gameover|败/i, 'lost'],
  [/inn|sleep|rest|宿/i, 'sleep'],
  [/level|grow|升/i, 'levelUp'],
  [/join|hero|将/i, 'join'],
  [/quest|task|mission|done|任务/i, 'done'],
  [/mystery|secret|shock|奇/i, 'wonder'],
];

export const jingleFor = (name: string): JingleName => choose(name, jingles, MARKS, ['reward', 'done', 'wonder']);

const EFFECTS: Words<EffectName> = [
  [/^table$/, 'choose'],
  [/compose|smith|refine|forge/i, 'forge'],
  [/cursor/i, 'cursor'],
  [/decision|confirm|\bok\b/i, 'confirm'],
  [/cancel|close|back/i, 'cancel'],
  [/refuse|buzzer|error/i, 'refuse'],
  [/shop|buy|sell|coin|gold|money/i, 'coins'],
  [/save|load|book|page|map/i, 'page'],
  [/use_item|drink|potion/i, 'drink'],
  [/boss_fall|collapse[34]/i, 'great_fall'],
  [/fall|collapse|dead|die/i, 'fall'],
  [/hurt|damage/i, 'hurt'],
  [/actorbattle|duel/i, 'duel'],
  [/legionbattle|legion/i, 'legions'],
  [/magic_evasion/i, 'smoke'],
  [/evasion|miss/i, 'miss'],
  [/reflect/i, 'mirror'],
  [/shield|guard|parry/i, 'block'],
  [/attack|punch|kick/i, 'blow'],
  [/sword|slash|blade|knife|axe/i, 'slash'],
  [/spear|stab/i, 'thrust'],
  [/bow|arrow|shoot/i, 'arrow'],
  [/horse|cavalry/i, 'hooves'],
  [/recover|heal|holy/i, 'heal'],
  [/flame|burn|fire/i, 'fire'],
  [/thunder|bolt|lightning/i, 'thunder'],
  [/ice|snow/i, 'snow'],
  [/wave|sea|flood/i, 'flood'],
  [/water|splash/i, 'water'],
  [/wind|tornado|air/i, 'wind'],
  [/earth|rock|quake/i, 'rocks'],
  [/dark|curse|ghost/i, 'dark'],
  [/poison/i, 'poison'],
  [/sleep/i, 'sleep'],
  [/chest|box/i, 'chest'],
  [/gate/i, 'gate'],
  [/door|open/i, 'door'],
  [/bell/i, 'bow_to'],
  [/drum/i, 'drums'],
  [/cloth|wear|equip/i, 'equip'],
  [/run|escape/i, 'escape'],
  [/step|walk|move/i, 'steps'],
];
const ANYTHING: readonly EffectName[] = ['choose', 'confirm', 'cloth', 'stones', 'appear'];

export const effectFor = (name: string): EffectName => choose(name, effects, EFFECTS, ANYTHING);

/** Sounds of a place, which last while the player is there. */
const AROUND: Words<EffectName> = [
  [/storm|thunder/i, 'storm'],
  [/rain|雨/i, 'rain'],
  [/river|water|stream|sea|水|河/i, 'stream'],
  [/night|cricket|夜/i, 'crickets'],
  [/fire|hearth|火/i, 'hearth'],
  [/bird|forest|林|鸟/i, 'birds'],
];
const surroundings = { breeze: 0, rain: 0, storm: 0, stream: 0, crickets: 0, birds: 0, hearth: 0 };

export const ambienceFor = (name: string): EffectName =>
  choose<EffectName>(name, surroundings as never, AROUND, ['breeze']);
export const ambiences = Object.keys(surroundings) as EffectName[];

/** Reads a list of effects for the tactics battles, in the order of their numbers from 0 on. */
const numbered = (list: string) => list.trim().split(/\s+/) as (EffectName | JingleName)[];

const TACTICS = numbered(`
  choose cancel refuse confirm battle_start drums turn slash cloth equip
  coins levelUp join forge reward appear leave smoke gate fire
  stones steps fall march hooves cart snow_steps grass_steps ford water
  miss miss draw draw march blow crash arrow duel use_skill
  lost drink revive fall reward wind`);
const TACTICS_POWERS = numbered(`
  fire blaze water flood wind wind rocks rocks rocks clouds
  water sun phoenix dragon tiger tortoise strings strings sun poison
  confuse lower blow strings dark heal heal cure raise lower
  use_skill miss cure raise sun flood snow`);

export const TACTICS_COUNTS = [TACTICS.length, TACTICS_POWERS.length] as const;

export function tacticsSound(number: number, power: boolean): EffectName | JingleName {
  const list = power ? TACTICS_POWERS : TACTICS;
  return list[number] ?? effectFor(`${power ? 'power' : 'sound'} ${number}`);
}

/** Effects for skills of which only the number is known. */
export const SKILLS: readonly EffectName[] = [
  'slash',
  'heavy_slash',
  'thrust',
  'arrows',
  'hooves',
  'drums',
  'crash',
  'fire',
  'thunder',
  'wind',
  'flood',
  'rocks',
  'strings',
  'heal',
  'raise',
  'use_skill',
];
