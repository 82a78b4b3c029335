/**
 * Brings bag and purse up to date. Replies tell the new number of each item that has changed, and money counts as
 * items.
 */
import type { ItemCount } from '../../../net/routes/records';
import { services } from '../../../services';
import { ownedOf, setOwned } from '../../../things/thing';
import type { ReceivedEntry } from '../ReceiveRewardView';

/** Books the new numbers, and returns what has come in, for the popup of received things. */
export function applyItems(totals: readonly ItemCount[] = []): ReceivedEntry[] {
  const gains = totals.flatMap(({ itemID, count }): ReceivedEntry[] => {
    const gained = count - ownedOf({ itemID, type: 'item' });
    setOwned(itemID, count);
    return gained > 0 ? [{ itemID, count: gained, type: 'item' }] : [];
  });
  services.MenuTopController?.getInstance().refreshUserInfo();
  return gains;
}
