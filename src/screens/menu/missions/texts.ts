/** Turns what the server tells of stories and errands into coloured texts. */
import { theme } from '../../../engine/theme/theme';
import type { CircleMission } from '../../../net/routes/activities';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';

type Task = CircleMission['data'][number];

const NAMED: readonly (readonly [word: string, becomes: string])[] = [
  ['<color', '<font color'],
  ['</color', '</font'],
  ['red', '"#DC1304"'],
  ['blue', '"#1060DF"'],
  ['brown', '"#391B0B"'],
  ['green', '"#1B7547"'],
];

export const getRichText = (text: string) =>
  NAMED.reduce((result, [word, becomes]) => result.replaceAll(word, becomes), text);

const RED = '<font color="#DC1304">';
const BLUE = '</font><font color="#1060DF">';
/** Yellow letters have a dark edge, since nobody could read them on paper without it. */
const YELLOW = `<font color="#FFFF6F" stroke="4" strokecolor="${theme.color.ink}">`;

/**
 * Sentences about an errand, cut where its values are put in. `first` is the number of their first text in group 88.
 */
const SENTENCES = {
  letter: { first: 3, usual: [`亲人思念，请将信件送往${RED}`, BLUE, `</font>的${RED}`, '</font>处'] },
  rescue: { first: 7, usual: [`江湖急事，请前往${RED}`, BLUE, `</font>营救${RED}`, '</font>'] },
  delivery: {
    first: 11,
    usual: [`受人所托，请将${YELLOW}`, `</font>个${YELLOW}`, `</font>送往${RED}`, BLUE, `</font>的${RED}`, '</font>处'],
  },
} as const;
const KINDS = ['letter', 'rescue', 'delivery'] as const;

/** Name of the goods that a delivery asks for. */
function goodsOf({ itemID = 0, type }: Task): string {
  const gear = { armor: GameDataManager.$dataArmors, weapon: GameDataManager.$dataWeapons }[type as 'armor' | 'weapon'];
  const row = gear?.[itemID];
  return row ? `${row.name}${row.storelevel}` : (GameDataManager.$dataItems[itemID]?.name ?? '');
}

export function getCircleMissionText(task: Task): string {
  const { mapName, eventName, coordinates } = task.mapData;
  const kind = KINDS[task.missionType] ?? 'delivery';
  const { first, usual } = SENTENCES[kind];
  const location = [mapName, coordinates, eventName];
  const values = kind === 'delivery' ? [task.count ?? 0, goodsOf(task), ...location] : location;
  return usual
    .map((words, index) => Functions.getMultilingualString(88, first + index, words) + (values[index] ?? ''))
    .join('');
}
