/**
 * A smith who dresses the whole troop within one talk. The stories of the maps call him, read his results in `found`,
 * and put them into words.
 */
import { toast } from '../../../app/popups/toast';
import { takeEquipment } from '../../../map/requests/takeEquipment';
import { trackCoins } from '../../../net/analytics/trackCoins';
import type { FittingOrder } from '../../../net/routes/records';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { putOn } from '../../../party/heroes/HeroGear';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Goods } from '../../../state/rows';
import { lineup } from '../../bag/queries/BagEquipment';
import { isLocked } from '../purchases';
import { type Candidate, chooseOutfit, type Fitting, totalPrice } from './chooseOutfit';

const purse = () => GameDataManager.$playerInfo.gold;
/** Number of heroes whom a war takes. The player chooses them from a list that begins with the highest levels. */
const MOST_TO_WAR = 6;
const troop = () =>
  GameDataManager.getIsSRPG()
    ? ObjectManager.$gameParty
        .allMembers()
        .toSorted((one, other) => other._level - one._level)
        .slice(0, MOST_TO_WAR)
    : lineup();
const strengthOf = (fittings: readonly Fitting[]) =>
  [...new Set(fittings.map(({ hero }) => hero))].reduce((sum, hero) => sum + hero.getActorCE(true), 0);

/** Outcome of the last look at the troop, or of the last purchase. */
export type OutfitAnswer =
  /** The server has refused, and the player has been told why. */
  | 'refused'
  /** All heroes wear the best that there is. */
  | 'nothingBetter'
  /** The money pays for everything. */
  | 'all'
  /** The money pays for the most useful part. */
  | 'part'
  /** The money doesn't pay for a single piece. */
  | 'tooDear'
  /** All that is offered lies in the bag. */
  | 'free'
  /** The troop wears what was offered. */
  | 'dressed';

const NOTHING_FOUND = {
  answer: 'refused' as OutfitAnswer,
  /** Number of pieces that would be better than the worn ones, and their price. */
  count: 0,
  price: 0,
  /** Number and price of the pieces that are offered. */
  offered: 0,
  offeredPrice: 0,
  /** Number of the offered pieces that lie in the bag already. */
  own: 0,
  /** Strength that the troop has gained. */
  gain: 0,
};
export type OutfitFindings = typeof NOTHING_FOUND;

/** Wares to wear that are for sale now, for coins and for as many heroes as there may be. */
export function candidatesOf(goods: Goods, labelIndex: number): Candidate[] {
  const { id, type, itemID, price, payType, buyCount, maxCount, hideEquipImageAndName } = goods;
  const isEnough = !maxCount || maxCount - buyCount >= MOST_TO_WAR;
  const isForSale = payType === 'gold' && isEnough && !hideEquipImageAndName && !isLocked(goods);
  if (!isForSale || (type !== 'weapon' && type !== 'armor')) return [];
  const row = (type === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors)[itemID];
  return row ? [{ piece: { ...row, itemtype: type }, price, ware: { labelIndex, id } }] : [];
}

/** Wares of all labels of a shop; null when it is closed, after telling the player why. */
async function waresOf(shopId: number): Promise<Candidate[] | null> {
  const wares: Candidate[] = [];
  const labels = GameDataManager.$MapShopControl[shopId]?.label ?? [];
  for (const labelIndex of labels.keys()) {
    const event = ObjectManager.$gameMap.getCurrentEventId();
    const reply = await services.HttpManager.getmapshopdata(event, shopId, labelIndex, undefined);
    if (reply.state !== 0) {
      toast(reply.data);
      return null;
    }
    wares.push(...reply.data.goods.flatMap((goods) => candidatesOf(goods, labelIndex)));
  }
  return wares;
}

function answerFor(fittings: readonly Fitting[], offer: readonly Fitting[], isEnough: boolean): OutfitAnswer {
  if (!fittings.length) return 'nothingBetter';
  if (!offer.length) return 'tooDear';
  if (!totalPrice(offer)) return 'free';
  return isEnough ? 'all' : 'part';
}

/** Fittings in the form that the server takes. */
export const ordersOf = (fittings: readonly Fitting[]): FittingOrder[] =>
  fittings.map(({ hero, slot, candidate: { piece, ware } }) => ({
    actorID: hero._actorId,
    changeIndex: slot,
    wearEquipID: ware ? 0 : piece.selfID!,
    labelIndex: ware?.labelIndex ?? 0,
    id: ware?.id ?? 0,
  }));

const MOST_REMARKS = 3;

export class Outfitter {
  static readonly getInstance = perLogin(() => new Outfitter());
  found: OutfitFindings = NOTHING_FOUND;
  /** Remarks that the player has heard already, as they stand in the story. */
  heard: readonly string[] = [];
  private shopId = 0;
  private improvements: readonly Fitting[] = [];
  private offer: readonly Fitting[] = [];

  /**
   * Looks at what the troop wears, what lies in the bag and what the shop sells. `share` is the part of the purse that
   * the smith asks for at most.
   */
  looksOver(shopId: number, share = 1): void {
    this.found = NOTHING_FOUND;
    void ObjectManager.$gameMap.whileEventWaits(async () => {
      const wares = await waresOf(shopId);
      if (!wares) return;
      const choose = (money?: number) => chooseOutfit(troop(), ObjectManager.$gameParty.equipItems(), wares, money);
      const fittings = choose();
      const most = purse() * share;
      const isEnough = totalPrice(fittings) <= most;
      const offer = isEnough ? fittings : choose(most);
      Object.assign(this, { shopId, improvements: fittings, offer });
      this.found = {
        answer: answerFor(fittings, offer, isEnough),
        count: fittings.length,
        price: totalPrice(fittings),
        offered: offer.length,
        offeredPrice: totalPrice(offer),
        own: offer.filter(({ candidate }) => !candidate.ware).length,
        gain: 0,
      };
    });
  }

  /**
   * Lines about up to three heroes who could wear something better, the player himself last. `lines` has some for each
   * slot: the first one is for an empty slot, the others are for a hero who wears something there. Lines in `heard` are
   * not told again.
   */
  remarks(lines: readonly (readonly string[])[], player: string, heard: unknown): string {
    const heardLines = Array.isArray(heard) ? heard : [];
    const isLeader = ({ hero }: Fitting) => hero._actorId === LEADER;
    const chosenLines = new Map<Game_Actor, string>();
    const slots = new Set<number>();
    for (const fitting of [
      ...this.improvements.filter((fitting) => !isLeader(fitting)),
      ...this.improvements.filter(isLeader),
    ]) {
      const { hero, slot, worn } = fitting;
      const [forNone, ...forSome] = lines[slot]!;
      const line = (worn ? forSome : [forNone!]).find((candidate) => !heardLines.includes(candidate));
      if (!line || chosenLines.size === MOST_REMARKS || chosenLines.has(hero) || slots.has(slot)) continue;
      slots.add(slot);
      chosenLines.set(hero, line);
    }
    this.heard = [...heardLines, ...chosenLines.values()];
    return [...chosenLines]
      .map(([hero, line]) => line.replace('%', hero._actorId === LEADER ? player : hero.name))
      .join('\n');
  }

  /** Buys the last offer for the price that the player was told, and puts it on the heroes. */
  dresses(): void {
    const { offer, shopId } = this;
    this.offer = [];
    this.found = NOTHING_FOUND;
    void ObjectManager.$gameMap.whileEventWaits(async () => {
      const [coins, strength] = [purse(), strengthOf(offer)];
      const reply = await services.HttpManager.outfit(shopId, totalPrice(offer), ordersOf(offer));
      if (reply.state !== 0) return toast(reply.data);
      trackCoins('铜币', coins, purse(), '铁匠铺消耗铜币');
      takeEquipment(reply.data);
      offer.forEach(({ hero, slot }, index) => {
        putOn(hero, slot, ObjectManager.$gameParty.getEquipBySelfId(reply.data.worn[index]!) ?? null);
      });
      // Health follows its new limit in fractions, but a hero has whole points.
      for (const { hero } of offer) hero.setHp(Math.round(hero.hp));
      services.MenuTopController.getInstance().refreshUserInfo();
      services.PlayerInfoController?.getInstance().setRefreshCe();
      this.found = { ...NOTHING_FOUND, answer: 'dressed', gain: strengthOf(offer) - strength };
    });
  }
}

declare module '../../../services' {
  interface Services {
    Outfitter: typeof Outfitter;
  }
}
services.Outfitter = Outfitter;
