/** Sends all HTTP requests of the client: encodes them, repeats them after failures, and processes every reply. */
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
import { answeredElsewhere, type Reply, reactTo } from './replyStates';
import { withoutSecrets } from './secrets';
import { WaittingLayer } from './WaittingLayer';

export type { Reply } from './replyStates';

const MOST_ATTEMPTS = 99_999;
const RETRY_AFTER = 3000;
const LONGEST_ATTEMPT = 10_000;
/** Maximum length of a reply in the log. Complete tables and maps would add megabytes at each log-in. */
const LONGEST_LINE = 2000;
/** Number of attempts after which the player is asked to check his connection. */
const ALERT_AFTER = 10;

interface Request {
  address: string;
  parameters: object;
  body: string;
  needToken: boolean;
  isKelmo: boolean;
  /** Token of the player who sends the request; empty before a log-in, and where none is required. */
  token: string;
  /**
   * Id of the request, which is the same for all attempts. The server answers a repeated request like the first one,
   * without executing it again.
   */
  id: string;
  /** Passes the reply to the caller. */
  answer(reply: Reply): void;
  /**
   * An identical request that was still unanswered when this one was sent. This one replaces it, and informs its caller
   * when the reply arrives.
   */
  earlier?: Request | undefined;
  isReplaced?: boolean;
}

const tips = () => TipsLayer.getInstance();
const { inStyle } = Functions;

/** Routes for changes that the player makes on a page. */
const acts = new Set(routes.filter(({ isAct }) => isAct).map(({ route }) => route));
const isAct = (address: string) => acts.has(address.slice(GameDataManager.gameServerAddress().length));

export class HttpHelper {
  /** Attempts of all running requests since the latest one started. */
  private static connectCount = -1;
  /** Requests that have failed at least once and are still unanswered, by address and body. */
  private static readonly unanswered = new Map<string, Request>();

  /**
   * Resolves with the first valid reply, whatever its state. While the server does not answer, the request is repeated.
   * A reply never reaches another player who has logged in meanwhile. An identical request replaces one that is still
   * unanswered: its caller gets the reply, since rewards must be counted only once, and the earlier callers get
   * `answeredElsewhere()`. A change that the player makes while the reply to another one is missing also gets
   * `answeredElsewhere()` and is not sent, since the server would count both.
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
    const key = `${address} ${body}`;
    const unansweredRequest = HttpHelper.unanswered.get(key);
    const earlier = unansweredRequest && !hasLeft(unansweredRequest) ? unansweredRequest : undefined;
    if (!earlier && isAct(address) && HttpHelper.isAway((request) => isAct(request.address))) {
      HttpHelper.tellAttempt(Math.max(HttpHelper.connectCount, 1));
      return answeredElsewhere() as T;
    }
    HttpHelper.connectCount = -1;
    const id = earlier?.id ?? host.now().toString(36) + randomLook().toString(36).slice(2);
    return new Promise((resolve, reject) => {
      const answer = resolve as (reply: Reply) => void;
      const request: Request = { address, parameters, body, needToken, isKelmo, token: '', id, answer, earlier };
      if (earlier) {
        earlier.isReplaced = true;
        HttpHelper.unanswered.set(key, request);
      }
      HttpHelper.bring(key, request).catch(reject);
    });
  }

  private static async bring(key: string, request: Request): Promise<void> {
    const { address } = request;
    let reason = '';
    for (let attempt = 1; attempt <= MOST_ATTEMPTS; attempt++) {
      if (attempt > 1) {
        HttpHelper.unanswered.set(key, request);
        await pause(RETRY_AFTER);
        if (request.isReplaced) return;
      }
      const result = await HttpHelper.attempt(request);
      if (!result) return HttpHelper.forget(key, request);
      const isAnswered = typeof result !== 'string';
      if (isAnswered) {
        Common.log(`vke hideWaitting callback ${address}`);
        WaittingLayer.getInstance().HideWaitting();
      }
      // An identical newer request has replaced this one, even if this attempt failed.
      if (request.isReplaced) return;
      if (!isAnswered) {
        reason = result;
        continue;
      }
      HttpHelper.forget(key, request);
      formatReceive(result, address);
      for (let other = request.earlier; other; other = other.earlier) other.answer(answeredElsewhere());
      request.answer(result);
      return;
    }
    host.alert(reason);
  }

  private static forget(key: string, request: Request): void {
    if (HttpHelper.unanswered.get(key) === request) HttpHelper.unanswered.delete(key);
  }

  /**
   * True while lost replies are requested again. Their arrival may open a page at any moment, so the player can't leave
   * the map, and no conversation or battle begins.
   */
  static isServerAway(): boolean {
    return HttpHelper.isAway(() => true);
  }
  private static isAway(matches: (request: Request) => boolean): boolean {
    return [...HttpHelper.unanswered.values()].some(
      (request) => request.token && !hasLeft(request) && matches(request),
    );
  }

  /** Like `post`, with the player's token. */
  static postWithWaiting<T extends Reply = Reply>(address: string, parameters: object, isSaveData = false): Promise<T> {
    return HttpHelper.post<T>(address, parameters, true, isSaveData);
  }

  /** For the developer's console. */
  static readonly post2 = HttpHelper.post;
  static readonly postWithWaiting2 = HttpHelper.postWithWaiting;

  /** Returns the reply, the reason for a failure, or null if nobody waits for the reply any more. */
  private static async attempt(request: Request): Promise<Reply | string | null> {
    const { address, parameters, body, needToken, isKelmo } = request;
    if (hasLeft(request)) return null;
    HttpHelper.tellTrouble(address);
    const token = needToken ? GameDataManager.getUserToken() : '';
    if (needToken && !token) {
      Common.log('usertoken is null ...');
      // The player is already back at the start screen and was told why.
      if (SceneManager._stopped) return null;
      tips().displayTips('token error');
      return 'token error';
    }
    request.token ||= token;
    if (isKelmo) Common.log('request kelmo', withoutSecrets(JSON.stringify(parameters), address));
    Common.log(`vke showWaitting ${address}`);
    const waitingLayer = WaittingLayer.getInstance();
    waitingLayer.ShowWaitting();
    const sentBody = isKelmo ? body : JSON.stringify({ data: Base64.encode(body) });
    const message = { headers: headersFor(request, token), body: sentBody, timeout: LONGEST_ATTEMPT };
    const { status, text, failure, date } = await sendHttp(address, message);
    if (hasLeft(request)) {
      waitingLayer.HideWaitting();
      return null;
    }
    const reply = status === 200 || status === 304 ? read(text) : null;
    if (!reply) {
      Common.log(`vke onreadystatechange else ${status}`);
      if (failure) Common.log(`vke xhr ${failure} ${address}`);
      if (failure === 'abort') tips().displayTips(inStyle('网络请求被取消', '網絡請求被取消'));
      waitingLayer.HideWaitting();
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
  // Other servers reject requests with unknown headers.
  return address.startsWith(`${host.origin}/`) ? { ...headers, token, 'request-id': id } : { ...headers, token };
}

function logReply(text: string): void {
  Common.log(text.slice(0, LONGEST_LINE));
  log(text.slice(LONGEST_LINE));
}

/** True if the player of the request has logged out since. Before a log-in: if another server was chosen. */
const hasLeft = ({ token, address, needToken, isKelmo }: Request) =>
  token
    ? token !== GameDataManager.getUserToken()
    : !needToken && !isKelmo && !address.startsWith(GameDataManager.gameServerAddress());

/** Parses a reply. For invalid texts it returns null, and the request is repeated. */
function read(text: string): Reply | null {
  try {
    const reply = JsonEx.parse<Reply | null>(text);
    return typeof reply === 'object' ? reply : null;
  } catch {
    return null;
  }
}

function pause(ms: number): Promise<void> {
  return new Promise((resolve) => host.after(ms, resolve));
}
