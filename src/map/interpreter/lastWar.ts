/**
 * Brings the player back into a war that was interrupted because he closed or reloaded the page. The story continues at
 * the choice of heroes. If the war had already been decided, or a formation battle won, the story continues after it.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { host } from '../../engine/host/host';
import type { LastWar } from '../../net/routes/records';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { sameLogin, valuesPerLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Interpreter } from './Game_Interpreter';

/** Milliseconds between two checks for the campaign's files, and the maximum number of checks: ten seconds in all. */
const LOOK_AGAIN = 100;
const MOST_LOOKS = 100;

/** Numbers of the branches that follow a war in a story. */
const BRANCHES = { won: 0, lost: 2 } as const;

export const NO_WAR = -1;
/** Id of the interrupted war, and the heroes whom the player had chosen for it. */
export const brokenWar = valuesPerLogin(() => ({ id: NO_WAR, heroes: [] as readonly number[] }));

/**
 * Describes for the server where in the story a battle stands: map, event, page, command of the battle, and the player's
 * tile.
 */
function placeOf(battle: number): string {
  const map = ObjectManager.$gameMap;
  const interpreter = map.getInterpreter();
  const { x, y } = ObjectManager.$gamePlayer;
  const pages = map.event(interpreter.eventId())?.event()?.pages ?? [];
  const page = pages.findIndex(({ list }) => list === interpreter._list);
  const isKnown = page >= 0 && interpreter._list![battle]?.code === Code.FIGHT && interpreter.isOnCurrentMap();
  return isKnown ? [map.mapId(), interpreter.eventId(), page, battle, x, y].join(' ') : '';
}

/** Place of the war that the running story is about to begin. */
export function warStartPlace(): string {
  const { _list: list, _index: now } = ObjectManager.$gameMap.getInterpreter();
  return placeOf(list?.findIndex(({ code }, index) => index >= now && code === Code.FIGHT) ?? -1);
}

/** Place of the formation battle that the running story has begun. */
export const fightPlace = (): string => placeOf(ObjectManager.$gameMap.getInterpreter()._index - 1);

/** Waits for the campaign's files, which may still be loading. False when they have not been loaded in time. */
async function campaignComes(isSame: () => boolean): Promise<boolean> {
  const isThere = () => !GameDataManager.getIsSRPG() || !!services.SRPGApp?.history;
  for (let attempt = 0; attempt < MOST_LOOKS && !isThere() && isSame(); attempt++)
    await new Promise<void>((go) => host.after(LOOK_AGAIN, go));
  return isThere();
}

const tellPlayer = (words: string) =>
  new Promise<void>((read) => TipsLayer.getInstance().showDetermineDialog(words, () => read()));

const nameOf = ({ gkId }: LastWar): string => GameDataManager.$dic_gk[gkId]?.name ?? '';
const lossText = (war: LastWar): string =>
  `“${nameOf(war)}”打到一半断了，算作撤退。\n${war.cost ? `用去军粮${war.cost}，` : ''}阵中所长的经验不计。`;

/**
 * Continues the last war. Called by the story that brings the player into the game, before anything else can happen.
 */
export async function resumeLastWar(): Promise<void> {
  const isSame = sameLogin();
  await ObjectManager.$gameMap.whileEventWaits(async () => {
    const reply = await services.HttpManager.getLastBattle();
    const war = reply.state === 0 && reply.data.war;
    if (!war) return;
    const canFight = await campaignComes(isSame);
    if (!isSame()) return;
    if (canFight || war.end !== 'broken') await returnToStory(war);
    else await tellPlayer(lossText(war));
  });
}

async function returnToStory(war: LastWar): Promise<void> {
  const interpreter = ObjectManager.$gameMap.getInterpreter();
  const here = ObjectManager.$gameMap.mapId();
  const [mapId, eventId, page, battle, x, y] = (war.from ?? '').split(' ').map(Number);
  const isLost = war.end === 'broken';
  // If the running story itself leads to this war, nothing has to be done. After a trip to another map the story still
  // belongs to the map on which it began.
  if (isLost && interpreter.isOnCurrentMap() && eventId === interpreter.eventId() && mapId === here) return;
  if (mapId && mapId !== here) return travel(interpreter, mapId, x!, y!);
  if (isLost) await tellPlayer(lossText(war));
  if (war.end === 'won' && war.gkId) await tellPlayer(`“${nameOf(war)}”已经打赢，所得都已入账。`);
  if (war.slot !== undefined) {
    if (isLost) services.CunDangController.getInstance().download(war.slot);
    return;
  }

  const list = ObjectManager.$gameMap.event(eventId!)?.event()?.pages[page!]?.list;
  if (list?.[battle!]?.code !== Code.FIGHT) return;
  ObjectManager.$gamePlayer.locate(x!, y!);
  if (isLost) {
    Object.assign(brokenWar, { id: war.gkId, heroes: war.heroes ?? [] });
    interpreter.resumeAt(list, eventId!, battle! - 1);
    return;
  }
  // Some steps of the story count the victories since the log-in.
  if (!war.gkId) GameDataManager.gameSystem.onBattleWin();
  interpreter.resumeAt(list, eventId!, battle! + 1, BRANCHES[war.end as 'won' | 'lost']);
}

/** Moves the player to the map of the war. After his arrival the command that has called this runs again. */
function travel(interpreter: Game_Interpreter, mapId: number, x: number, y: number): void {
  ObjectManager.$gamePlayer.reserveTransfer(mapId, x, y);
  interpreter._index -= 1;
  interpreter.setWaitMode('transfer');
}
