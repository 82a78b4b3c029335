/** All of the client's HTTP goes through here: it encodes, sends, tries again, and filters every reply. */
import '../../engine/base/extensions';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { Common } from '../../app/util/Common';
import { log } from '../../app/util/log';
import { JsonEx } from '../../engine/base/JsonEx';
import { randomLook } from '../../engine/base/random';
import { host } from '../../engine/host/host';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { settings } from '../deployment';
import { formatReceive } from '../formatReceive';
import { routes } from '../routes';
import { Base64 } from './Base64';
import { sendHttp } from './http';
import { heardElsewhere, type Reply, reactTo } from './replyStates';
import { withoutSecrets } from './secrets';
import { WaittingLayer } from './WaittingLayer';

export type { Reply } from './replyStates';

const MOST_ATTEMPTS = 99_999;
const RETRY_AFTER = 3000;
const LONGEST_ATTEMPT = 10_000;
/** Longest text of a reply in the log: whole tables and maps would fill it with megabytes at each log-in. */
const LONGEST_LINE = 2000;
/** Attempts after which the player is asked to look after the connection. */
const ALERT_AFTER = 10;

interface Request {
  address: string;
  parameters: object;
  body: string;
  needToken: boolean;
  isKelmo: boolean;
  /** Token of the player who asks; empty before a log-in, and where none is needed. */
  token: string;
  /**
   * Id of the request, the same for all attempts: the server answers a repeated one as the first time and does nothing
   * again.
   */
  id: string;
  /** Hands the reply to the caller. */
  answer(reply: Reply): void;
  /**
   * An equal request that still waited when this one came. This one takes its place and tells it when the reply is
   * here.
   */
  earlier?: Request | undefined;
  isReplaced?: boolean;
}

const tips = () => TipsLayer.getInstance();
const { inStyle } = Functions;

/** Routes of what the player changes on a page. */
const acts = new Set(routes.filter(({ isAct }) => isAct).map(({ route }) => route));
const isAct = (address: string) => acts.has(address.slice(GameDataManager.gameServerAddress().length));

export class HttpHelper {
  /** Attempts of all running requests since the newest one began. */
  private static connectCount = -1;
  /** Requests that the server has not answered yet, by what they ask for. */
  private static readonly stuck = new Map<string, Request>();

  /**
   * Settles with the first accepted reply, whatever its state; while the server is away it goes on trying. A reply never
   * reaches another player who has signed in meanwhile. When the same is asked again before the reply comes, both are one
   * request: the newest caller gets the answer, since goods and money in it count once, and the earlier ones get
   * `HEARD_ELSEWHERE`. So does an act while the answer to another one is lost: the server would count both.
   */
  static async post<T extends Reply = Reply>(
    address: string,
    parameters: object,
    needToken = false,
    isSaveData = false,
    isKelmo = false,
  ): Promise<T> {
    Object.assign(parameters, { apiVersion: settings.API_VERSION });
    const body = isSaveData ? JsonEx.stringify(parameters) : JSON.stringify(parameters);
    if (!isSaveData) {
      Common.log(withoutSecrets(body, address));
      Common.log(`url: ${address}`);
    }
    const wish = `${address} ${body}`;
    const waiting = HttpHelper.stuck.get(wish);
    const earlier = waiting && !hasLeft(waiting) ? waiting : undefined;
    if (!earlier && isAct(address) && HttpHelper.isAway((request) => isAct(request.address))) {
      HttpHelper.tellAttempt(Math.max(HttpHelper.connectCount, 1));
      return heardElsewhere() as T;
    }
    HttpHelper.connectCount = -1;
    const id = earlier?.id ?? host.now().toString(36) + randomLook().toString(36).slice(2);
    return new Promise((answered, failed) => {
      const answer = answered as (reply: Reply) => void;
      const request: Request = { address, parameters, body, needToken, isKelmo, token: '', id, answer, earlier };
      if (earlier) {
        earlier.isReplaced = true;
        HttpHelper.stuck.set(wish, request);
      }
      HttpHelper.bring(wish, request).catch(failed);
    });
  }

  private static async bring(wish: string, request: Request): Promise<void> {
    const { address } = request;
    let reason = '';
    for (let attempt = 1; attempt <= MOST_ATTEMPTS; attempt++) {
      if (attempt > 1) {
        HttpHelper.stuck.set(wish, request);
        await pause(RETRY_AFTER);
        if (request.isReplaced) return;
      }
      const result = await HttpHelper.attempt(request);
      if (!result) return HttpHelper.forget(wish, request);
      const isAnswered = typeof result !== 'string';
      if (isAnswered) {
        Common.log(`vke hideWaitting callback ${address}`);
        WaittingLayer.getInstance().HideWaitting();
      }
      // A newer request for the same has taken over, also after a lost attempt.
      if (request.isReplaced) return;
      if (!isAnswered) {
        reason = result;
        continue;
      }
      HttpHelper.forget(wish, request);
      formatReceive(result, address);
      for (let other = request.earlier; other; other = other.earlier) other.answer(heardElsewhere());
      request.answer(result);
      return;
    }
    host.alert(reason);
  }

  private static forget(wish: string, request: Request): void {
    if (HttpHelper.stuck.get(wish) === request) HttpHelper.stuck.delete(wish);
  }

  /**
   * True while replies are lost and asked for again. An answer may then open a page at any moment, so the player stays where
   * he is, and no talk or battle begins.
   */
  static isServerAway(): boolean {
    return HttpHelper.isAway(() => true);
  }
  private static isAway(concerns: (request: Request) => boolean): boolean {
    return [...HttpHelper.stuck.values()].some((request) => request.token && !hasLeft(request) && concerns(request));
  }

  /** As `post`, with the game token. */
  static postWithWaiting<T extends Reply = Reply>(address: string, parameters: object, isSaveData = false): Promise<T> {
    return HttpHelper.post<T>(address, parameters, true, isSaveData);
  }

  /** For calls from the developer's console. */
  static readonly post2 = HttpHelper.post;
  static readonly postWithWaiting2 = HttpHelper.postWithWaiting;

  /** Gives the accepted reply, or the reason why there is none; null when nobody waits for it any more. */
  private static async attempt(request: Request): Promise<Reply | string | null> {
    const { address, parameters, body, needToken, isKelmo } = request;
    if (hasLeft(request)) return null;
    HttpHelper.tellTrouble(address);
    const token = needToken ? GameDataManager.getUserToken() : '';
    if (needToken && !token) {
      Common.log('usertoken is null ...');
      // The player is back at the start screen and has read why: nobody waits for this any more.
      if (SceneManager._stopped) return null;
      tips().displayTips('token error');
      return 'token error';
    }
    request.token ||= token;
    if (isKelmo) Common.log('request kelmo', withoutSecrets(JSON.stringify(parameters), address));
    Common.log(`vke showWaitting ${address}`);
    const waiting = WaittingLayer.getInstance();
    waiting.ShowWaitting();
    const sent = isKelmo ? body : JSON.stringify({ data: Base64.encode(body) });
    const message = { headers: headersFor(request, token), body: sent, timeout: LONGEST_ATTEMPT };
    const { status, text, failure, date } = await sendHttp(address, message);
    if (hasLeft(request)) {
      waiting.HideWaitting();
      return null;
    }
    const reply = status === 200 || status === 304 ? read(text) : null;
    if (!reply) {
      Common.log(`vke onreadystatechange else ${status}`);
      if (failure) Common.log(`vke xhr ${failure} ${address}`);
      if (failure === 'abort') tips().displayTips(inStyle('网络请求被取消', '網絡請求被取消'));
      waiting.HideWaitting();
      return 'timeout';
    }
    if (date && needToken) Functions.hearTime(date);
    logReply(withoutSecrets(text, address));
    await reactTo(reply);
    return reply;
  }

  private static tellTrouble(address: string): void {
    HttpHelper.connectCount += 1;
    if (HttpHelper.connectCount > ALERT_AFTER) {
      host.alert(inStyle('网络异常，无法进入游戏,是否重新连接', '網絡異常，無法進入遊戲,是否重新連接'));
      HttpHelper.connectCount = 0;
    }
    const count = HttpHelper.connectCount;
    if (count <= 0) return;
    HttpHelper.tellAttempt(count);
    Common.log(`网络连接次数${count}`);
    Common.log(`url: ${address}`);
  }
  private static tellAttempt(count: number): void {
    const notice = inStyle(`网络异常，正在尝试第${count}次重连...`, `網絡異常，正在嘗試第${count}次重連...`);
    tips().displayTips(notice, '#ffffff', null, 3000);
  }
}

function headersFor({ address, id }: Request, token: string): Record<string, string> {
  const headers = { 'Content-Type': 'application/json;charset=UTF-8' };
  if (!token) return headers;
  // Servers elsewhere refuse calls with headers that they don't know.
  return address.startsWith(`${host.origin}/`) ? { ...headers, token, 'request-id': id } : { ...headers, token };
}

function logReply(text: string): void {
  Common.log(text.slice(0, LONGEST_LINE));
  log(text.slice(LONGEST_LINE));
}

/** True when the player of the request has signed out since; before a log-in, when another server was chosen. */
const hasLeft = ({ token, address, needToken, isKelmo }: Request) =>
  token
    ? token !== GameDataManager.getUserToken()
    : !needToken && !isKelmo && !address.startsWith(GameDataManager.gameServerAddress());

/** Reads a reply. A text that is no JSON object is no reply, and the request is sent again. */
function read(text: string): Reply | null {
  try {
    const reply = JsonEx.parse<Reply | null>(text);
    return typeof reply === 'object' ? reply : null;
  } catch {
    return null;
  }
}

function pause(ms: number): Promise<void> {
  return new Promise((go) => host.after(ms, go));
}
