/** Reactions to reply states that concern the whole client. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { ImageManager } from '../../app/resources/ImageManager';
import { Common } from '../../app/util/Common';
import { setItem } from '../../engine/host/storage';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { settings } from '../deployment';
import { ReplyState } from '../routes/call';
import { returnToStart } from './endLogin';

export interface Reply {
  state?: number;
  data?: unknown;
  [member: string]: unknown;
}

/**
 * A state that no server sends. Either a repeated request was replaced by a newer one, whose caller has got the reply,
 * or the request was not sent because the reply to another one is missing. To the caller it looks like a refusal
 * without a text, so that it ends what it has started.
 */
const ANSWERED_ELSEWHERE = -1;

export const answeredElsewhere = (): Reply => ({ state: ANSWERED_ELSEWHERE, data: '' });

export const isAnsweredElsewhere = ({ state }: { state?: number }): boolean => state === ANSWERED_ELSEWHERE;

/** Repeats a request until this caller gets the reply itself. For replies that every caller needs. */
export async function ownAnswer<Answer extends { state: number }>(ask: () => Promise<Answer>): Promise<Answer> {
  let reply: Answer;
  do reply = await ask();
  while (isAnsweredElsewhere(reply));
  return reply;
}

const tips = () => TipsLayer.getInstance();
const { inStyle } = Functions;

/** Tells the player that the client is too old. Resolves after his answer, whichever it is. */
function askForUpdate(reply: Reply): Promise<void> {
  return new Promise((resolve) => {
    const platform = Common.platformType();
    if (platform === 'android') {
      tips().showConfirmDialog(String(reply.data), resolve, resolve);
      return;
    }
    const text = inStyle('游戏版本过低，请下载最新版本', '遊戲版本過低，請下載最新版本');
    if (platform !== 'ios') {
      tips().displayTips(`${text}!`);
      resolve();
      return;
    }
    tips().showDetermineDialog(text, () => {
      services.WebviewBind?.downloadAPP(JSON.stringify({ url: settings.appStoreAddress }));
      resolve();
    });
  });
}

const REACTIONS: Readonly<Record<number, (reply: Reply) => void | Promise<void>>> = {
  [ReplyState.OLD_CLIENT]: askForUpdate,
  [ReplyState.WORDS]: ({ data }) => tips().displayTips(String(data ?? '')),
  [ReplyState.SIGNED_OUT]: ({ data }) => {
    setItem('usertoken', '');
    // Other requests with this token would be refused as well.
    GameDataManager.setUserToken('');
    ImageManager.clear();
    returnToStart();
    services.SocketManager?.disconnectSocket();
    tips().displayTips(String(data ?? ''));
  },
  [ReplyState.ACCOUNT_REFUSED]: () => returnToStart(),
};

/** Handles the state of a reply. Resolves when the reply can be passed to its caller. */
export async function reactTo(reply: Reply): Promise<void> {
  await REACTIONS[reply.state ?? 0]?.(reply);
}
