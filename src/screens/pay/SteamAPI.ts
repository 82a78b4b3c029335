/** The two steps of a purchase that the game server settles itself: it announces the order, then it closes it. */
import { Common } from '../../app/util/Common';
import { onGameServer } from '../../net/callsFrom';
import type { BodyOf, Route } from '../../net/routes';
import { HttpHelper } from '../../net/transport/HttpHelper';
import { GameDataManager } from '../../state/GameDataManager';
import { lasting } from '../../state/login';
import type { PayItem } from '../../state/rows';

type PaidCallback = (method: string) => void;

const post = <R extends Route>(route: R, fields: Omit<BodyOf<R>, 'apiVersion'>) =>
  HttpHelper.postWithWaiting(onGameServer(route), fields);

/** Tells whether the payment service has agreed. Its answer is a JSON text inside the reply. */
function isOk({ data }: { data?: unknown }): boolean {
  try {
    return JSON.parse(String(data))?.response?.result === 'OK';
  } catch {
    return false;
  }
}

export class SteamAPI {
  static readonly getInstance = lasting(() => new SteamAPI());

  async InitTxn({ steamshopID, price, message }: PayItem, callback: PaidCallback): Promise<void> {
    const reply = await post('steam/InitTxn', {
      orderid: GameDataManager.getSteamOrder() ?? '',
      steamid: String(GameDataManager.steamId ?? ''),
      itemcount: 1,
      itemid: steamshopID,
      qty: 1,
      amount: price,
      description: message,
    });
    if (isOk(reply)) await this.FinalizeTxn(callback);
  }

  async FinalizeTxn(callback: PaidCallback): Promise<void> {
    const reply = await post('steam/FinalizeTxn', { orderid: GameDataManager.getSteamOrder() ?? '' });
    if (isOk(reply)) callback('steam');
  }

  async CancelAgreement(agreementid: unknown): Promise<void> {
    const { state } = await post('steam/CancelAgreement', {
      steamid: String(GameDataManager.steamId ?? ''),
      agreementid,
    });
    Common.log(`CancelAgreement ${state}`);
  }
}
