/** Finds the piece of music for a name or a number. */
import { choose, type Words } from '../choose';
import { type PieceName, pieces } from './index';
import { TRACKS } from './tracks';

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

const BATTLES: readonly PieceName[] = ['battle', 'skirmish', 'siege', 'tense'];
/** Number of battle tunes. A battle picks one by chance, from 1 on. */
export const BATTLE_COUNT = 12;

export const battleMusicFor = (number: number): PieceName => BATTLES[number % BATTLES.length]!;

export const trackFor = (number: number): PieceName => TRACKS[number % TRACKS.length]!;
