/**
 * The way back into a war that the player's last page has lost: its story goes on from the choice of heroes. Where the war
 * was decided just before, it goes on behind it.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { host } from '../../engine/host/host';
import type { LastWar } from '../../net/routes/records';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { sameLogin, valuesPerLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Interpreter } from './Game_Interpreter';

const BATTLE = 301;
/** Branches behind a war. */
const BRANCHES = { won: 0, lost: 2 } as const;

export const NO_WAR = -1;
/** The war whose opening words the player has heard already. */
export const heard = valuesPerLogin(() => ({ war: NO_WAR }));

const map = () => ObjectManager.$gameMap;

/** For the server to keep: which event is about to go to war, with which of its battles, and where the player stands. */
export function whereWarBegins(): string {
  const run = map().getInterpreter();
  const { x, y } = ObjectManager.$gamePlayer;
  const pages = map().event(run.eventId())?.event()?.pages ?? [];
  const page = pages.findIndex(({ list }) => list === run._list);
  const battle = run._list?.findIndex(({ code }, index) => index >= run._index && code === BATTLE) ?? -1;
  const isKnown = page >= 0 && battle >= 0 && run.isOnCurrentMap();
  return isKnown ? [map().mapId(), run.eventId(), page, battle, x, y].join(' ') : '';
}

/** Files of the campaign may still be under way. */
async function campaignIsThere(): Promise<void> {
  while (GameDataManager.getIsSRPG() && !services.SRPGApp?.history)
    await new Promise<void>((go) => host.after(100, go));
}

const tells = (words: string) =>
  new Promise<void>((read) => TipsLayer.getInstance().showDetermineDialog(words, () => read()));

const lossOf = (name: string, cost = 0): string =>
  `“${name}”打到一半断了，算作撤退。\n${cost ? `用去军粮${cost}，` : ''}阵中所长的经验不计。`;

/** Asked by the story that brings the player in, before anything else can happen. */
export async function takeUpWar(): Promise<void> {
  const isSame = sameLogin();
  await map().whileEventWaits(async () => {
    const reply = await services.HttpManager.getLastBattle();
    const war = reply.state === 0 && reply.data.war;
    if (!war) return;
    await campaignIsThere();
    if (isSame()) await goBack(war);
  });
}

async function goBack(war: LastWar): Promise<void> {
  const run = map().getInterpreter();
  const [mapId, eventId, page, battle, x, y] = (war.from ?? '').split(' ').map(Number);
  const isLost = war.end === 'broken';
  const name = GameDataManager.$dic_gk[war.gkId]?.name ?? '';
  // The story that is just running leads there by itself.
  if (isLost && eventId === run.eventId() && mapId === map().mapId()) return;
  if (mapId && mapId !== map().mapId()) return travel(run, mapId, x!, y!);
  if (isLost) await tells(lossOf(name, war.cost));
  if (war.end === 'won') await tells(`“${name}”已经打赢，所得都已入账。`);
  if (war.slot !== undefined) {
    if (isLost) services.CunDangController.getInstance().download(war.slot);
    return;
  }

  const list = map().event(eventId!)?.event()?.pages[page!]?.list;
  if (list?.[battle!]?.code !== BATTLE) return;
  ObjectManager.$gamePlayer.locate(x!, y!);
  run.setup(list, eventId);
  run._indent = list[battle!]!.indent;
  // Whatever leads there was chosen: the other answers and conditions around it are passed over.
  for (let level = 0; level < run._indent; level++) run._branch[level] = true;
  if (isLost) {
    heard.war = war.gkId;
    run._index = battle! - 1;
  } else {
    run._index = battle! + 1;
    run.setBranch(BRANCHES[war.end as 'won' | 'lost']);
  }
}

/** This command comes again when he has arrived. */
function travel(run: Game_Interpreter, mapId: number, x: number, y: number): void {
  ObjectManager.$gamePlayer.reserveTransfer(mapId, x, y);
  run._index -= 1;
  run.setWaitMode('transfer');
}
