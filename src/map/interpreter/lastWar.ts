/**
 * Leads the player back into a war that he lost with his last page: the story goes on from the choice of heroes. If the
 * war had just been decided, the story goes on behind it.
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

/** Milliseconds between two looks for the campaign's files. After ten seconds in all they are given up. */
const LOOK_AGAIN = 100;
const MOST_LOOKS = 100;

/** Numbers of the branches behind a war. */
const BRANCHES = { won: 0, lost: 2 } as const;

export const NO_WAR = -1;
/** Id of the war that broke off with the player's last page, and the heroes whom he led there. */
export const brokenWar = valuesPerLogin(() => ({ id: NO_WAR, heroes: [] as readonly number[] }));

const map = () => ObjectManager.$gameMap;

/** Place in the story where a war begins, for the server to keep: map, event, page, battle, and the player's tile. */
export function whereWarBegins(): string {
  const run = map().getInterpreter();
  const { x, y } = ObjectManager.$gamePlayer;
  const pages = map().event(run.eventId())?.event()?.pages ?? [];
  const page = pages.findIndex(({ list }) => list === run._list);
  const battle = run._list?.findIndex(({ code }, index) => index >= run._index && code === Code.FIGHT) ?? -1;
  const isKnown = page >= 0 && battle >= 0 && run.isOnCurrentMap();
  return isKnown ? [map().mapId(), run.eventId(), page, battle, x, y].join(' ') : '';
}

/** Waits for the files of the campaign, which may still be under way. False when they don't come. */
async function campaignComes(isSame: () => boolean): Promise<boolean> {
  const isThere = () => !GameDataManager.getIsSRPG() || !!services.SRPGApp?.history;
  for (let looks = 0; looks < MOST_LOOKS && !isThere() && isSame(); looks++)
    await new Promise<void>((go) => host.after(LOOK_AGAIN, go));
  return isThere();
}

const tells = (words: string) =>
  new Promise<void>((read) => TipsLayer.getInstance().showDetermineDialog(words, () => read()));

const nameOf = ({ gkId }: LastWar): string => GameDataManager.$dic_gk[gkId]?.name ?? '';
const lossOf = (war: LastWar): string =>
  `“${nameOf(war)}”打到一半断了，算作撤退。\n${war.cost ? `用去军粮${war.cost}，` : ''}阵中所长的经验不计。`;

/** Takes up the last war. Called by the story that brings the player in, before anything else can happen. */
export async function takeUpWar(): Promise<void> {
  const isSame = sameLogin();
  await map().whileEventWaits(async () => {
    const reply = await services.HttpManager.getLastBattle();
    const war = reply.state === 0 && reply.data.war;
    if (!war) return;
    const canFight = await campaignComes(isSame);
    if (!isSame()) return;
    if (canFight || war.end !== 'broken') await goBack(war);
    else await tells(lossOf(war));
  });
}

async function goBack(war: LastWar): Promise<void> {
  const run = map().getInterpreter();
  const [mapId, eventId, page, battle, x, y] = (war.from ?? '').split(' ').map(Number);
  const isLost = war.end === 'broken';
  // The story that is running may lead to this war by itself. After a trip it still belongs to the map where it began.
  if (isLost && run.isOnCurrentMap() && eventId === run.eventId() && mapId === map().mapId()) return;
  if (mapId && mapId !== map().mapId()) return travel(run, mapId, x!, y!);
  if (isLost) await tells(lossOf(war));
  if (war.end === 'won') await tells(`“${nameOf(war)}”已经打赢，所得都已入账。`);
  if (war.slot !== undefined) {
    if (isLost) services.CunDangController.getInstance().download(war.slot);
    return;
  }

  const list = map().event(eventId!)?.event()?.pages[page!]?.list;
  if (list?.[battle!]?.code !== Code.FIGHT) return;
  ObjectManager.$gamePlayer.locate(x!, y!);
  if (isLost) {
    Object.assign(brokenWar, { id: war.gkId, heroes: war.heroes ?? [] });
    run.resumeAt(list, eventId!, battle! - 1);
  } else run.resumeAt(list, eventId!, battle! + 1, BRANCHES[war.end as 'won' | 'lost']);
}

/** Travels to the map of the war. On arrival the command that has called this runs again. */
function travel(run: Game_Interpreter, mapId: number, x: number, y: number): void {
  ObjectManager.$gamePlayer.reserveTransfer(mapId, x, y);
  run._index -= 1;
  run.setWaitMode('transfer');
}
