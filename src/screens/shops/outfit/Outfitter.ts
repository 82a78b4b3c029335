/** A smith who dresses the whole troop within one talk. Stories ask him; he answers in `outfitVariables`. */
import { toast } from '../../../app/popups/toast';
import { setVariable } from '../../../map/services/storyTools';
import { takeEquipment } from '../../../map/services/takeEquipment';
import { trackCoins } from '../../../net/analytics/trackCoins';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { putOn } from '../../../party/heroes/HeroGear';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { OutfitAnswer, outfitVariables as told } from '../../../state/outfitVariables';
import type { Goods } from '../../../state/rows';
import { lineup } from '../../bag/queries/BagEquipment';
import { isLocked } from '../purchases';
import { chooseOutfit, type Find, type Place, priceOf } from './chooseOutfit';

const party = () => ObjectManager.$gameParty;
const purse = () => GameDataManager.$playerInfo.gold;
/** Wars take so many, whom the player picks among all: those with the highest levels stand first there. */
const MOST_TO_WAR = 6;
const troop = () =>
  GameDataManager.getIsSRPG()
    ? party()
        .allMembers()
        .toSorted((one, other) => other._level - one._level)
        .slice(0, MOST_TO_WAR)
    : lineup();
const strengthOf = (places: readonly Place[]) =>
  [...new Set(places.map(({ hero }) => hero))].reduce((sum, hero) => sum + hero.getActorCE(true), 0);

/** A ware to put on that can be had now, for coins and as often as one likes. */
function findOf(goods: Goods, labelIndex: number): Find[] {
  const { id, type, itemID, price, payType, maxCount, hideEquipImageAndName } = goods;
  const isForSale = payType === 'gold' && !maxCount && !hideEquipImageAndName && !isLocked(goods);
  if (!isForSale || (type !== 'weapon' && type !== 'armor')) return [];
  const row = (type === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors)[itemID];
  return row ? [{ piece: { ...row, itemtype: type }, price, ware: { labelIndex, id } }] : [];
}

/** All labels of the shop; nothing when it is closed, and the player has read why. */
async function waresOf(shopId: number): Promise<Find[] | null> {
  const wares: Find[] = [];
  const labels = GameDataManager.$MapShopControl[shopId]?.label ?? [];
  for (const labelIndex of labels.keys()) {
    const event = ObjectManager.$gameMap.getCurrentEventId();
    const reply = await services.HttpManager.getmapshopdata(event, shopId, labelIndex, undefined);
    if (reply.state !== 0) {
      toast(reply.data);
      return null;
    }
    wares.push(...reply.data.goods.flatMap((goods) => findOf(goods, labelIndex)));
  }
  return wares;
}

/** A line each for some who lack something, of each kind only one; the player himself last. */
function linesAbout(places: readonly Place[], words: readonly string[], leader: string): string[] {
  const heroes = [...new Set(places.map(({ hero }) => hero))];
  const isLeader = (hero: Game_Actor) => hero._actorId === LEADER;
  const told = new Set<number>();
  return heroes
    .toSorted((one, other) => Number(isLeader(one)) - Number(isLeader(other)))
    .flatMap((hero) => {
      const place = places.find((one) => one.hero === hero && !told.has(one.slot));
      const line = place && words[place.slot * 2 + (place.worn ? 1 : 0)];
      if (!line) return [];
      told.add(place.slot);
      return [line.replace('%', isLeader(hero) ? leader : hero.name)];
    });
}

function answerFor(all: readonly Place[], offer: readonly Place[], isEnough: boolean): number {
  if (!all.length) return OutfitAnswer.nothingBetter;
  if (!offer.length) return OutfitAnswer.tooDear;
  if (!priceOf(offer)) return OutfitAnswer.free;
  return isEnough ? OutfitAnswer.all : OutfitAnswer.part;
}

export class Outfitter {
  static readonly getInstance = perLogin(() => new Outfitter());
  private shopId = 0;
  private offer: Place[] = [];

  /**
   * Looks at what the troop wears, what lies in the bag and what the shop sells. `words` tell what somebody lacks, two for
   * each slot: for an empty one, and for one with something poor; `leader` is how the player himself is called.
   */
  looksOver(shopId: number, words: readonly string[] = [], leader = ''): void {
    void ObjectManager.$gameMap.whileEventWaits(async () => {
      setVariable(told.answer, OutfitAnswer.refused);
      const wares = await waresOf(shopId);
      if (!wares) return;
      const choose = (money?: number) => chooseOutfit(troop(), party().equipItems(), wares, money);
      const all = choose();
      const isEnough = priceOf(all) <= purse();
      this.shopId = shopId;
      this.offer = isEnough ? all : choose(purse());
      const price = priceOf(this.offer);
      setVariable(told.count, all.length);
      setVariable(told.price, priceOf(all));
      setVariable(told.offered, this.offer.length);
      setVariable(told.offeredPrice, price);
      setVariable(told.own, this.offer.filter(({ find }) => !find.ware).length);
      const lines = linesAbout(all, words, leader);
      told.lines.forEach((id, place) => setVariable(id, lines[place] ?? ''));
      setVariable(told.answer, answerFor(all, this.offer, isEnough));
    });
  }

  /** Buys and puts on what was offered last, for the price that was told. */
  dresses(): void {
    const { offer, shopId } = this;
    this.offer = [];
    void ObjectManager.$gameMap.whileEventWaits(async () => {
      setVariable(told.answer, OutfitAnswer.refused);
      const fittings = offer.map(({ hero, slot, find: { piece, ware } }) => ({
        actorID: hero._actorId,
        changeIndex: slot,
        wearEquipID: ware ? 0 : piece.selfID!,
        labelIndex: ware?.labelIndex ?? 0,
        id: ware?.id ?? 0,
      }));
      const [coins, strength] = [purse(), strengthOf(offer)];
      const reply = await services.HttpManager.outfit(shopId, priceOf(offer), fittings);
      if (reply.state !== 0) return toast(reply.data);
      trackCoins('铜币', coins, purse(), '铁匠铺消耗铜币');
      takeEquipment(reply.data);
      offer.forEach(({ hero, slot }, place) => {
        putOn(hero, slot, party().getEquipBySelfId(reply.data.worn[place]!) ?? null);
      });
      // Health follows its new limit in parts; people have whole points.
      for (const { hero } of offer) hero.setHp(Math.round(hero.hp));
      services.MenuTopController.getInstance().refreshUserInfo();
      setVariable(told.gain, strengthOf(offer) - strength);
      setVariable(told.answer, OutfitAnswer.dressed);
    });
  }
}

declare module '../../../services' {
  interface Services {
    Outfitter: typeof Outfitter;
  }
}
services.Outfitter = Outfitter;
