/** A tree in the wild as an event of the map. It asks a player who touches it whether he wants to fight for it. */
import { emptyPage } from '../../map/online/MapEvent';
import { Trigger } from '../../map/triggers';
import { Code } from '../../state/commandCodes';
import type { EventCommand, Page } from '../../state/rows';

/** Name and picture of a tree that comes without them. */
const NAMELESS = '无名氏';
const USUAL_SHEET = '$1001_1';
const FIGHT = '挑战';
const LEAVE = '返回';

const command = (code: number, indent: number, ...parameters: unknown[]): EventCommand => ({
  code,
  indent,
  parameters,
});

const questionCommands = (): EventCommand[] => [
  command(Code.CHOICES, 0, [FIGHT, LEAVE], 1, 0, 2, 0),
  command(Code.CHOSEN, 0, 0, FIGHT),
  command(Code.SCRIPT, 1, 'saplingController.showSaplingUI();'),
  command(0, 1),
  command(Code.CHOSEN, 0, 1, LEAVE),
  command(0, 1),
  command(404, 0),
  command(0, 0),
];

export interface TreeEventModel {
  name: string;
  note: string;
  x: number;
  y: number;
  pages: Page[];
}

/** Makes the event. `imageIndex` is both the index on the sheet and the direction in which the tree faces. */
export function treeEvent(
  name: string | undefined,
  x: number,
  y: number,
  characterName: string | undefined,
  imageIndex: number,
): TreeEventModel {
  const image: Page['image'] = {
    tileId: 0,
    characterName: characterName || USUAL_SHEET,
    characterIndex: imageIndex,
    direction: imageIndex as Page['image']['direction'],
    pattern: 1,
  };
  const page: Page = {
    ...emptyPage(),
    image,
    list: questionCommands(),
    directionFix: true,
    priorityType: 1,
    through: true,
    trigger: Trigger.PLAYER_TOUCH,
  };
  return { name: name || NAMELESS, note: '', x, y, pages: [page] };
}
