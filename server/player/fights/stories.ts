/** Campaigns of the tactics mode that a player has kept, each as the text that his client has written. */
import { timeNow } from '../../clock';
import { owned, type Player } from '../../Realm';
import { demand } from '../../refuse';

const SLOTS = 10;
const LARGEST = 500_000;

const two = (value: number) => String(value).padStart(2, '0');
function clockText(): string {
  const now = new Date(timeNow());
  const day = [now.getFullYear(), two(now.getMonth() + 1), two(now.getDate())].join('-');
  return `${day} ${two(now.getHours())}:${two(now.getMinutes())}`;
}

/** The stage and the state of a kept story. The text is the client's own and may be anything. */
function stageIn(data: string): { scene: number; state: number } {
  try {
    const { game_scene, game_state } = JSON.parse(data);
    return { scene: Number(game_scene), state: Number(game_state) };
  } catch {
    return { scene: 0, state: 0 };
  }
}

/** What the list of the saves shows: which battle it is, and when it was kept. */
function titleOf({ realm }: Player, data: string): string {
  const name = realm.tables.$dic_gk[stageIn(data).scene]?.name;
  return [name, clockText()].filter(Boolean).join('　');
}

const slots = Array.from({ length: SLOTS }, (_, id) => owned(`story${id}`, () => ({ time: '', data: '' })));

function slotOf(player: Player, id: number) {
  const slot = slots[id];
  demand(slot, '没有这个存档位');
  return slot(player);
}

export const keptStories = (player: Player) =>
  slots.map((slot, ID) => ({ ID, time: slot(player).time })).filter(({ time }) => time);

export function keepStory(player: Player, id: number, data: string): string {
  demand(data.length <= LARGEST, '存档过大');
  return Object.assign(slotOf(player, id), { time: titleOf(player, data), data }).time;
}

export function storyIn(player: Player, id: number): string {
  const { data } = slotOf(player, id);
  demand(data, '这里没有存档');
  return data;
}

/** In these states of a campaign its war comes next. */
const LEADS_TO_WAR = [2, 3];

/** The war that a kept story leads to, 0 for none. */
export function warOf(data: string): number {
  const { scene, state } = stageIn(data);
  return LEADS_TO_WAR.includes(state) ? scene : 0;
}
