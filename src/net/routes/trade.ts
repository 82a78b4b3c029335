/** Routes for shops, the players' market, and houses. */
import type { EquipInstance, Goods, HeroRecord, HouseRecord } from '../../state/rows';
import { act, ask } from './call';
import type { ItemCount, MayKeep, RewardReply, Totals } from './records';

export type ConsignmentKind = 'gold' | 'food' | 'weapon' | 'armor' | 'item' | 'soul' | 'house';

export interface Consignment {
  type: ConsignmentKind;
  count: number;
  itemID: number;
  /** The pieces, if the goods are equipment. */
  equips?: EquipInstance[];
  house?: { mapID: number; eventID: number };
}

export interface StallOffer extends Consignment {
  uid: number;
  mapID: number;
  eventID: number;
  orderID: number | string;
  /** Price of the whole offer in yuanbao. */
  price: number;
}

interface ShopGoods {
  shopID: number;
  goods: Goods[];
  /** Time at which the goods are renewed automatically. */
  refreshDate?: number;
}

interface ShopClock {
  localDate: number;
  refreshCount: number;
  refreshShopPrice: number;
}

export const trade = {
  getmapshopdata: ask('shop/getmapshopdata', 'eventID shopID labelIndex shopLevel:level').callback<
    ShopGoods,
    ShopClock & { yuanbaojifen?: number }
  >(),
  buyitem: act('shop/buyitem', 'shopID id eventID labelIndex shopLevel:level').callback<
    RewardReply & { yuanbaojifen?: number }
  >(),
  /** Equips heroes with pieces from the bag and from the shop. The total must match `price`. */
  outfit: ask('shop/outfit', 'shopID price fittings:fittings').promise<
    Totals & {
      addEquips: EquipInstance[];
      /** Number of each piece, in the order of the request. */
      worn: number[];
    }
  >(),
  refreshshoptime: act('shop/refreshshoptime', 'shopID eventID labelIndex shopLevel:level').callback<
    ShopGoods,
    ShopClock & { gold: number; yuanbao: number; consumeItemData?: ItemCount }
  >(),
  getnormalshopdata: ask('shop/getnormalshopdata', 'shopMapID eventID').callback(),
  getmapdangpushopdata: ask('shop/getmapdangpushopdata', 'shopMapID eventID').callback(),

  getUserShopData: ask('usershop/getusershopdata', 'mapID eventID').promise<StallOffer[]>(),
  sellItem: act(
    'usershop/sellitem',
    'mapID eventID type:text count price selfID:any itemID houseMapID houseEventID',
  ).promise<Consignment>(),
  goodsTrade: act('usershop/buyitem', 'mapID eventID type:text uid orderID:any').promise<
    Consignment & {
      yuanbao: number;
      price: number;
      composeActors: HeroRecord[];
      reduceSoulItems: { actorID: number; count: number }[];
      houseItem?: HouseRecord;
    }
  >(),
  recoverItem: ask('usershop/recoveritem', 'mapID eventID').promise<Consignment & { mapID: number; eventID: number }>(),
  getSellData: ask('usershop/getselldata').promise<(Consignment & { profit: number })[], MayKeep<'yuanbao'>>(),
  getExpireData: ask('usershop/getexpirepdata').promise<Consignment[]>(),

  buyhouse: ask('house/buyhouse', 'mapID eventID').callback<Totals & { houseData: HouseRecord }>(),
  checkhouse: ask('house/checkhouse', 'mapID eventID').callback<HouseRecord | null>(),
};
