/** Replies tell how many there are now of each item that has changed, money included: this brings bag and purse up to date. */

import type { ItemCount } from '../../../net/routes/records';
import { services } from '../../../services';
import { ownedOf, setOwned } from '../../../things/thing';
import type { ReceivedEntry } from '../ReceiveRewardView';

/** Tells what has come in, as the popup of received things lists it. */
export function applyItems(totals: readonly ItemCount[] = []): ReceivedEntry[] {
  const gains = totals.flatMap(({ itemID, count }): ReceivedEntry[] => {
    const gained = count - ownedOf({ itemID, type: 'item' });
    setOwned(itemID, count);
    return gained > 0 ? [{ itemID, count: gained, type: 'item' }] : [];
  });
  services.MenuTopController?.getInstance().refreshUserInfo();
  return gains;
}
