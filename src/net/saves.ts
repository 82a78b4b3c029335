/** Downloads maps, and uploads and downloads the player's save. The formats of these replies differ from others. */
import { GameDataManager } from '../state/GameDataManager';
import { valuesPerLogin } from '../state/login';
import { ObjectManager } from '../state/ObjectManager';
import type { MapRecord, SaveContents } from '../state/rows';
import { onGameServer, send } from './callsFrom';
import { type BodyOf, calls, type ReplyOf } from './routes';
import type { Answer } from './routes/call';
import { HttpHelper } from './transport/HttpHelper';
import type { Reply } from './transport/replyStates';

/** Content of each type of map file: a map, or the bytes of a story. */
interface MapFiles {
  RM: MapRecord;
  zhanqi: { data: number[] };
}

const isMap = (reply: Reply) => !!reply['width'] && Array.isArray(reply.data);

/** Maps are cached, stories are downloaded each time. */
export async function downloadMapData<Kind extends keyof MapFiles>(
  mapID: number,
  type: Kind,
  callback?: ((reply: Answer<{ mapData: MapFiles[Kind] }>) => void) | null,
): Promise<void> {
  const respond = (state: number, data: unknown) => callback?.({ state, data } as Answer<{ mapData: MapFiles[Kind] }>);
  const maps = GameDataManager.$mapData;
  if (type === 'RM' && maps[mapID]) {
    respond(0, { mapData: maps[mapID] });
    return;
  }
  const reply = (await send(calls.downloadMapData, mapID, type, '')) as Reply;
  if (type === 'zhanqi') respond(reply.state!, reply.data);
  else if (isMap(reply)) {
    maps[mapID] = reply as unknown as MapRecord;
    respond(0, { mapData: reply });
  } else respond(reply.state || 1, reply.data);
}

/**
 * False until the save of this log-in was downloaded. Until then the client does not know it and must not replace it
 * with that of a new game.
 */
const save = valuesPerLogin(() => ({
  isKnown: false,
  /** The last upload. The next one waits for it, since an older save that is repeated must not replace a newer one. */
  sent: Promise.resolve() as Promise<unknown>,
}));

type SaveBody = Omit<BodyOf<'game/upload'>, 'apiVersion'>;

export async function upload(gamedata: SaveContents): Promise<ReplyOf<'game/upload'>> {
  if (!save.isKnown) return { state: 1, data: '存档失败' };
  const player = ObjectManager.$gamePlayer;
  const body: SaveBody = {
    gamedata,
    mapID: ObjectManager.$gameMap.mapId(),
    mapX: player._realX,
    mapY: player._realY,
  };
  const address = onGameServer(calls.upload.route);
  const request = save.sent.then(() => HttpHelper.postWithWaiting<ReplyOf<'game/upload'>>(address, body, true));
  // A failed upload must not block the next one.
  save.sent = request.catch(() => {});
  return request;
}

export async function download(callback?: ((reply: ReplyOf<'game/download'>) => void) | null): Promise<void> {
  const address = onGameServer(calls.download.route);
  const reply = await HttpHelper.postWithWaiting<ReplyOf<'game/download'>>(address, {}, true);
  save.isKnown = reply.state === 0;
  callback?.(reply);
}
