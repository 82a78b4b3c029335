/** Asks for the news of a time without connection. Without that the player would hear it at his next log-in. */
import { isPublicMine } from '../../state/farmTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { takeExpired, tellSales } from '../consignments';
import { HttpManager } from '../HttpManager';
import { account } from './account';
import { world } from './world';

export async function askForMissedNews(): Promise<void> {
  const workers = ObjectManager.$gameParty.farmerMembers();
  account.pvpRankRewards();
  await tellSales();
  await takeExpired();
  const houses = await HttpManager.downloadhouseitems();
  if (houses.state === 0) for (const house of houses.data) if (house.uid) world.buyHouseSuccess({ data: house });
  if (!workers.length) return;
  // Whoever asks for a mine that he has lost is told of the raid again.
  for (const { type, mapId, eventId } of GameDataManager.$gameFarms._farms)
    if (isPublicMine(type)) HttpManager.getpublicfarmdetail(mapId, eventId, () => {});
  // Heroes are free again when another player has taken their tree.
  const { state, data } = await HttpManager.getActors();
  if (state !== 0) return;
  const free = new Set(data.filter(({ isFarmer }) => !isFarmer).map(({ actorID }) => actorID));
  for (const hero of workers) if (free.has(hero.actorId())) hero.revokeFarmer();
}
