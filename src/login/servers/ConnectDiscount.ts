/** Discounts on bonds during an activity. */
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { staticsPerLogin } from '../../state/login';

interface Discount {
  seid: number | string;
  /** Factor for the price. */
  discount: number;
  beginTime: number;
  endTime: number;
}

export class ConnectDiscount {
  static discountData: Discount[] = [];

  static init(): void {
    services.HttpManager.getspecialskillactivitydata((reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      const now = Functions.getSystemTime();
      const running = (reply.data as Discount[]).filter(({ beginTime, endTime }) => beginTime <= now && endTime > now);
      ConnectDiscount.discountData.push(...running);
    });
  }

  static getDiscount(seid: number | string): number {
    return ConnectDiscount.discountData.find((row) => row.seid == seid)?.discount ?? 1;
  }
}

staticsPerLogin(ConnectDiscount);
