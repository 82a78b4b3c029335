/** Campaigns of the tactics mode that a player has kept, each as the text that his client has written. */
import { offers } from '../../world/index';
import { owned, type Player } from '../Realm';
import { demand } from '../refuse';

const SLOTS = 10;
const LARGEST = 500_000;

const two = (value: number) => String(value).padStart(2, '0');
function clockText(): string {
  const now = new Date();
  const day = [now.getFullYear(), two(now.getMonth() + 1), two(now.getDate())].join('-');
  return `${day} ${two(now.getHours())}:${two(now.getMinutes())}`;
}

/** Whoever is new finds an old story in the first place. */
const fresh = (id: number) => () => {
  const data = id === 0 ? JSON.stringify(offers.startStory) : '';
  return { time: data && clockText(), data };
};

function slotOf(player: Player, id: number) {
  demand(Number.isInteger(id) && id >= 0 && id < SLOTS, '没有这个存档位');
  return owned(`story${id}`, fresh(id))(player);
}

export const keptStories = (player: Player) =>
  Array.from({ length: SLOTS }, (_, ID) => ({ ID, time: slotOf(player, ID).time })).filter(({ time }) => time);

export function keepStory(player: Player, id: number, data: string): string {
  demand(data.length <= LARGEST, '存档过大');
  return Object.assign(slotOf(player, id), { time: clockText(), data }).time;
}

export function storyIn(player: Player, id: number): string {
  const { data } = slotOf(player, id);
  demand(data, '这里没有存档');
  return data;
}

/** In these states of a campaign its war comes next. */
const LEADS_TO_WAR = [2, 3];

/** The war that a kept story leads to, 0 for none. The text is the client's own and may be anything. */
export function warOf(data: string): number {
  try {
    const { game_state, game_scene } = JSON.parse(data);
    return LEADS_TO_WAR.includes(game_state) ? Number(game_scene) : 0;
  } catch {
    return 0;
  }
}
