/** Which sound stands behind a name. A name that nobody has thought of still gets a fitting one, always the same. */
import { chance } from '../chance';
import { type EffectName, effects } from './effects';
import { type JingleName, jingles, type PieceName, pieces } from './music';

/** The first pattern that is found in the name decides. */
type Words<Name extends string> = readonly (readonly [words: RegExp, name: Name])[];

function choose<Name extends string>(
  name: string,
  known: Record<Name, unknown>,
  words: Words<Name>,
  others: readonly Name[],
): Name {
  if (Object.hasOwn(known, name)) return name as Name;
  const found = words.find(([pattern]) => pattern.test(name));
  return found ? found[1] : others[Math.floor(chance(name, 'sound') * others.length)]!;
}

const MUSIC: Words<PieceName> = [
  [/win|victory|胜/i, 'victory'],
  [/lose|lost|defeat|败/i, 'defeat'],
  [/boss|siege|城|decisive/i, 'siege'],
  [/xiyuan|arena|duel|skirmish/i, 'skirmish'],
  [/battle|war|战/i, 'battle'],
  [/ui_104|title|theme|start/i, 'title'],
  [/shop|market|trade|市/i, 'market'],
  [/inn|tavern|house|home|客栈|酒/i, 'inn'],
  [/palace|castle|court|宫|殿/i, 'palace'],
  [/village|farm|manor|村|庄/i, 'village'],
  [/town|city|镇/i, 'town'],
  [/river|sea|ship|lake|江|河|湖|水/i, 'river'],
  [/forest|wood|林/i, 'forest'],
  [/mountain|pass|cave|mine|山|关|洞/i, 'mountain'],
  [/night|moon|夜/i, 'night'],
  [/field|plain|world|原|野/i, 'field'],
  [/camp|council|plan|营/i, 'council'],
  [/danger|tense|dungeon|险/i, 'tense'],
  [/sad|sorrow|grave|悲/i, 'sorrow'],
];
const ANYWHERE: readonly PieceName[] = ['town', 'village', 'field', 'river', 'journey', 'forest', 'palace'];

export const pieceFor = (name: string): PieceName => choose(name, pieces, MUSIC, ANYWHERE);

/** Numbered music of the tactics battles; the numbers beyond start over. */
const TRACKS: readonly PieceName[] = [
  'title',
  'town',
  'battle',
  'siege',
  'skirmish',
  'council',
  'tense',
  'victory',
  'defeat',
  'sorrow',
  'palace',
  'field',
  'journey',
  'river',
  'mountain',
  'night',
  'forest',
  'village',
  'inn',
  'market',
];

export const trackFor = (number: number): PieceName => TRACKS[number % TRACKS.length]!;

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

/** Sounds that go on for a while around the player. */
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

/** The numbered effects of the tactics battles, from 0 on, and those of powers and weather, from 100 on. */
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

/** What a skill may sound like when only its number is known. */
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
