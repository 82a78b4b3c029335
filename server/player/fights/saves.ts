/** The saves of the tactics mode. Each is a text that the player's client has written. */
import { twoDigits } from '../../../src/engine/base/num';
import { CAMPAIGN_PLACES } from '../../../src/state/sharedRules';
import { timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { demand } from '../../refuse';

const LARGEST = 500_000;

function clockText(): string {
  const now = new Date(timeNow());
  const day = [now.getFullYear(), twoDigits(now.getMonth() + 1), twoDigits(now.getDate())].join('-');
  return `${day} ${twoDigits(now.getHours())}:${twoDigits(now.getMinutes())}`;
}

/**
 * Place in the story at which a save goes on: the number of its war, and its state. A changed client may have sent any
 * text.
 */
function placeIn(data: string): { scene: number; state: number } {
  try {
    const { game_scene, game_state } = JSON.parse(data);
    return { scene: Number(game_scene), state: Number(game_state) };
  } catch {
    return { scene: 0, state: 0 };
  }
}

/** The line of a save in the list: the name of its war, and when it was saved. */
function titleOf({ realm }: Player, data: string): string {
  const name = realm.tables.$dic_gk[placeIn(data).scene]?.name;
  return [name, clockText()].filter(Boolean).join('　');
}

/** Their names on the disk begin with "story" since the first version. */
const slots = Array.from({ length: CAMPAIGN_PLACES }, (_, id) =>
  perPlayer(`story${id}`, () => ({ time: '', data: '' })),
);

function slotOf(player: Player, id: number) {
  const slot = slots[id];
  demand(slot, '没有这个存档位');
  return slot(player);
}

export const savesOf = (player: Player) =>
  slots.map((slot, ID) => ({ ID, time: slot(player).time })).filter(({ time }) => time);

export function keepSave(player: Player, id: number, data: string): string {
  demand(data.length <= LARGEST, '存档过大');
  return Object.assign(slotOf(player, id), { time: titleOf(player, data), data }).time;
}

export function saveIn(player: Player, id: number): string {
  const { data } = slotOf(player, id);
  demand(data, '这里没有存档');
  return data;
}

/** States of a campaign that lead to a war: the talk before it, and the war itself. */
const STATE = { TALK: 2, WAR: 3 };

/** The war to which a save leads, 0 for none. */
export function warInSave(data: string): { gkId: number; isTalkFirst: boolean } {
  const { scene, state } = placeIn(data);
  return { gkId: Object.values(STATE).includes(state) ? scene : 0, isTalkFirst: state === STATE.TALK };
}
