/** Bonds between heroes, and their clothes. */
import type { SkinEntry } from '../../../src/state/rows';
import { SkinType, skinsOf } from '../../../src/state/skinTypes';
import type { Answers } from '../../answers';
import { itemCount, purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { heroes, heroOf, leaderLevel } from '../../player/heroes/heroes';
import { configValue } from '../../player/tables';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';

const bonds = perPlayer('bonds', () => ({ active: [] as { actorID: number; seid: number }[] }));

const BOUGHT = 3;

/** Tells whether the player has the friends that a bond needs: all of them for "12&15", and one of them for "12|15". */
function hasFriendsFor(player: Player, friend: string): boolean {
  const ownHeroes = heroes(player);
  const ids = friend.split(/[&|]/).filter(Boolean);
  return friend.includes('&') ? ids.every((id) => ownHeroes[Number(id)]) : ids.some((id) => ownHeroes[Number(id)]);
}

function skinOf(player: Player, actorID: number, skinID: number, skinType: number): SkinEntry {
  const skins = skinsOf(player.realm.tables.$pifu[actorID], skinType);
  return skins?.find(({ id }) => id === skinID) ?? refuse('没有这件皮肤');
}

export const answers: Answers = {
  'specialskill/getskilldata': ({ realm }, { uid }) => ({
    data: realm.store.has(`player/${uid}/profile`) ? bonds({ uid, realm }).active : [],
  }),
  'specialskill/getspecialskillactivitydata': () => ({ data: [] }),
  'specialskill/buyskill': (player, { seid, actorID }) => {
    heroOf(player, actorID);
    const { $dataActors, $dataSpecialEffect } = player.realm.tables;
    const effect = $dataSpecialEffect.find((row) => row?.seid === seid);
    const belongs = $dataActors[actorID]!.seid.split('&').includes(String(seid));
    demand(effect && belongs && effect.traits.some(({ friend, enemy }) => friend || enemy), '没有这项羁绊');
    const ownBonds = bonds(player);
    demand(!ownBonds.active.some((bond) => bond.seid === seid && bond.actorID === actorID), '羁绊已经激活');
    demand(leaderLevel(player) >= configValue(player.realm, 'jibankaifangdengji'), '明月等级不足');
    // Where one of the others is enough, each member has a trait of its own.
    const own = effect.traits.filter(({ user }) => !user || user === actorID);
    demand(
      own.some(({ friend, enemy }) => enemy || (friend && hasFriendsFor(player, friend))),
      '羁绊武将不足',
    );
    const ledger = new Ledger(player);
    if (effect.fetterType === BOUGHT) ledger.money('yuanbao', -effect.number);
    ownBonds.active.push({ actorID, seid });
    return { data: ledger.moneyTotals };
  },

  'skin/buyskin': (player, { skinID, actorID, skinType }) => {
    const hero = heroOf(player, actorID);
    const skin = skinOf(player, actorID, skinID, skinType);
    const ledger = new Ledger(player);
    if (!hero.actorSkin.some((skin) => skin.skinID === skinID)) {
      const job = player.realm.tables.$dataClasses[hero.classID]!.name;
      demand(skinType !== SkinType.CAREER || skin.unLockCareerName?.includes(job), skin.unLockConditionText);
      demand(!skin.unLockVariableIndex, skin.unLockConditionText);
      const { unLockItem, unLockItemCount = 0 } = skin;
      if (typeof unLockItem === 'number') ledger.item(unLockItem, -unLockItemCount);
      else if (unLockItem) ledger.money(unLockItem, -unLockItemCount);
      hero.actorSkin.push({ skinID });
    }
    const { gold, yuanbao } = purse(player);
    const paid = typeof skin.unLockItem === 'number' ? skin.unLockItem : 0;
    const items = paid ? { items: { itemID: paid, count: itemCount(player, paid) } } : {};
    return { data: { gold, yuanbao, playerSkin: { skinID }, ...items } };
  },
  'skin/dressSkin': (player, { skinID, actorID, skinType }) => {
    const hero = heroOf(player, actorID);
    const type = skinType === SkinType.CAREER ? SkinType.CAREER : SkinType.OWN;
    if (skinID) {
      skinOf(player, actorID, skinID, type);
      demand(
        hero.actorSkin.some((skin) => skin.skinID === skinID),
        '尚未拥有这件皮肤',
      );
    }
    Object.assign(hero, { dressedSkin: skinID, dressedSkinType: type });
    return { data: { newSkin: { skinID, skinType: type } } };
  },
};
