/** Reply states that concern the whole client and not only the caller. */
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
 * A state that no server sends. The request was repeated after a lost reply, and the newest caller has got the answer; or it
 * was never sent, since the player waits for the answer to something else. It reads like a refusal without words, so that
 * the caller ends what he has begun.
 */
export const HEARD_ELSEWHERE = -1;

export const heardElsewhere = (): Reply => ({ state: HEARD_ELSEWHERE, data: '' });

/**
 * Asks again until an answer comes here. For replies that every caller needs, also when another one has got the first.
 */
export async function ownAnswer<Answer extends { state: number }>(ask: () => Promise<Answer>): Promise<Answer> {
  let reply: Answer;
  do reply = await ask();
  while (reply.state === HEARD_ELSEWHERE);
  return reply;
}

const tips = () => TipsLayer.getInstance();
const { inStyle } = Functions;

/** The client is too old. The request ends with the player's answer, whichever it is. */
function askForUpdate(reply: Reply): Promise<void> {
  return new Promise((answered) => {
    const platform = Common.platformType();
    if (platform === 'android') {
      tips().showConfirmDialog(String(reply.data), answered, answered);
      return;
    }
    const text = inStyle('游戏版本过低，请下载最新版本', '遊戲版本過低，請下載最新版本');
    if (platform !== 'ios') {
      tips().displayTips(`${text}!`);
      answered();
      return;
    }
    tips().showDetermineDialog(text, () => {
      services.WebviewBind?.downloadAPP(JSON.stringify({ url: settings.appStoreAddress }));
      answered();
    });
  });
}

const REACTIONS: Readonly<Record<number, (reply: Reply) => void | Promise<void>>> = {
  [ReplyState.OLD_CLIENT]: askForUpdate,
  [ReplyState.WORDS]: ({ data }) => tips().displayTips(String(data ?? '')),
  [ReplyState.SIGNED_OUT]: ({ data }) => {
    setItem('usertoken', '');
    // Other requests with this token would only be refused once more.
    GameDataManager.setUserToken('');
    ImageManager.clear();
    returnToStart();
    services.SocketManager?.disconnectSocket();
    tips().displayTips(String(data ?? ''));
  },
  [ReplyState.ACCOUNT_REFUSED]: () => returnToStart(),
};

/** Reacts to a reply's state. Settles when the reply may go on to its caller. */
export async function reactTo(reply: Reply): Promise<void> {
  await REACTIONS[reply.state ?? 0]?.(reply);
}
