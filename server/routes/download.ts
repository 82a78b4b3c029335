/** Everything that a client loads at log-in: tables, maps, the player's record and goods, and his save. */
import type { SaveContents } from '../../src/state/rows';
import { download, offers } from '../../world/index';
import { itemIds } from '../../world/tables/items/ids';
import { accountByName } from '../accounts';
import { type Answers, type OpenAnswers, PreparedReply } from '../answers';
import { timeNow } from '../clock';
import { type MapSize, mapSize, withOpenPlace } from '../player/comeback';
import { generalRecords } from '../player/fights/generals';
import { forgetWar } from '../player/fights/wars';
import { gear, workshop } from '../player/goods/gear';
import { affection, fragments, items, purse, souls } from '../player/goods/goods';
import { heroes } from '../player/heroes/heroes';
import { chooseSkill } from '../player/heroes/skills';
import { farmRecord, farms } from '../player/lands/farms';
import { profile } from '../player/profile';
import { type Player, perPlayer, type Realm } from '../Realm';
import { refuse } from '../refuse';

const tables = new Map<string, PreparedReply>();

/** One part of the tables. Its text is made once for all realms of a mode. */
const part = (number: number) => (realm: Realm) => {
  const name = `${realm.mode}${number}`;
  const ready = tables.get(name) ?? new PreparedReply({ state: 0, data: download(number, realm.mode) });
  tables.set(name, ready);
  return ready;
};

/** The newest save is the first one. Older ones are kept in case that a faulty client sends an empty one. */
export const saves = perPlayer('saves', () => ({
  kept: [] as SaveContents[],
  /** Size of the map at the time of the newest save. */
  drawn: undefined as MapSize | undefined,
}));
const KEPT_SAVES = 3;
const LARGEST_SAVE = 1_000_000;

function record(player: Player) {
  const { realm } = player;
  const { account, created, ...shown } = profile(player);
  const things = items(player);
  const parts = fragments(player);
  const { smeltNum, redUpNum } = workshop(player);
  return {
    ...shown,
    ...purse(player),
    create_time: created,
    isGuest: accountByName(realm.store, account).isGuest,
    wood: things[itemIds.wood] ?? 0,
    stone: things[itemIds.stone] ?? 0,
    stoneComposeEquip: things[itemIds.composeStone] ?? 0,
    soulitems: Object.entries(souls(player)).map(([actorid, count]) => ({ actorid: Number(actorid), count })),
    equipfragmentitems: (['weapon', 'armor'] as const).flatMap((itemtype) =>
      Object.entries(parts[itemtype]).map(([itemid, count]) => ({ itemid, itemtype, count })),
    ),
    tiantiData: generalRecords(player),
    farmers: farms(player).held.map(farmRecord),
    smeltNum,
    redUpNum,
    kelmoIconUrl: '',
    kelmoNickName: shown.nickname,
    kelmoOpenID: '',
    kelmoGameToken: '',
  };
}

export const openAnswers: OpenAnswers = {
  'download/gamedata1': part(1),
  'download/gamedata2': part(2),
  'download/gamedata3': part(3),
  'download/gamedata4': part(4),
  'game/announcement': ({ mode }) => ({ data: offers.modes[mode].announcements(new Date(timeNow()).getDay()) }),
};

export const answers: Answers = {
  'game/playinfo': (player) => ({
    data: { playinfo: record(player), uid: player.uid, localDateStamp: timeNow() },
  }),
  'game/downloadequips': (player) => ({ data: Object.values(gear(player).bag) }),
  'game/downloadactors': (player) => {
    const ownHeroes = Object.values(heroes(player));
    // Those who joined before they got a skill for automatic fights.
    for (const hero of ownHeroes) chooseSkill(player.realm, hero);
    return { data: ownHeroes };
  },
  'game/downloaditems': (player) => ({
    data: Object.entries(items(player)).map(([itemID, count]) => ({ itemID: Number(itemID), count })),
  }),
  'game/getmilkdata': (player) => ({
    data: Object.entries(affection(player)).map(([id1_id2, value]) => ({ id1_id2, value })),
  }),

  'game/download': (player) => {
    const { kept, drawn } = saves(player);
    const [newest] = kept;
    return { data: newest ? { gamedata: withOpenPlace(player.realm, newest, drawn) } : {} };
  },
  'game/upload': (player, { gamedata }) => {
    if (JSON.stringify(gamedata).length > LARGEST_SAVE) refuse('存档过大');
    const ownSaves = saves(player);
    ownSaves.kept.unshift(gamedata);
    ownSaves.kept.length = Math.min(ownSaves.kept.length, KEPT_SAVES);
    ownSaves.drawn = mapSize(gamedata.mapID);
    forgetWar(player);
    return { data: {} };
  },
  'game/setUserCe': (player, { allActorCe, mostActorCe }) => {
    Object.assign(profile(player), { allCE: strength(allActorCe), mostCE: strength(mostActorCe) });
    return { data: {} };
  },
  'game/getservertime': () => ({ data: timeNow() }),
};

const GREATEST_STRENGTH = 1e9;
const strength = (value: number) => Math.floor(Math.min(Math.max(value, 0), GREATEST_STRENGTH));
