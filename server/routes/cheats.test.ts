import { expect, it } from 'vitest';
import { BattleType } from '../../src/state/battleTypes';
import { mapIds } from '../../src/state/ids';
import { MOST_AGAINST_BOSS } from '../../src/state/sharedRules';
import { SkinType } from '../../src/state/skinTypes';
import { bowlFor } from '../../world/offers/stories/lastBowl';
import { mainSteps, tasks } from '../../world/offers/stories/tasks';
import { troopId } from '../../world/tables/battle/troops';
import { gearIdByName } from '../../world/tables/equipment/gear';
import { shopIds } from '../../world/tables/features/shops';
import { heroId } from '../../world/tables/heroes/roster';
import { itemIds } from '../../world/tables/items/ids';
import { placeIds } from '../../world/tables/places';
import { addToday } from '../player/days';
import { reportDeed } from '../player/deeds';
import { ladderOf } from '../player/drill/ladder/ladder';
import { signUp } from '../player/drill/ladder/season';
import { research } from '../player/drill/research';
import { army } from '../player/drill/soldiers/army';
import { arenaOpponents } from '../player/fights/arena';
import { bossOn, sendAgainst } from '../player/fights/bosses';
import { meetGeneral } from '../player/fights/generals';
import { wars } from '../player/fights/wars';
import { gear, newPiece } from '../player/goods/gear';
import { items, purse, souls } from '../player/goods/goods';
import { addHero, heroes, heroOf } from '../player/heroes/heroes';
import { training } from '../player/heroes/training';
import { farms, occupy } from '../player/lands/farms';
import { manor, newSpot } from '../player/lands/manor';
import { attackTree, occupyTree, plant } from '../player/lands/trees';
import { profile } from '../player/profile';
import { restedStamina } from '../player/stamina';
import { complete } from '../player/tasks';
import { TestPlayer } from '../testing';
import { answer, battleAsked, FIRST, LEADER, SECOND, TACTICS_REALM, testServer } from '../testServer';

const { newPlayer, prepare } = testServer();

const { ARENA, BOSS, ENCOUNTER, PUBLIC_FARM, TREE } = BattleType;
const { atkFruit, firstSeedling, goldOrder, travelBundle, woundSalve } = itemIds;
/** Whoever opens it chooses one of several things. */
const BOX = 48;
/** Number of the old sword that everybody has in his bag. */
const RUST = 1;
const STEEL = gearIdByName('天罡剑');
const ARCHERS = 1;
/** Research that opens a place for recruits. */
const GROUNDS = 3;
const PHONE = '13800000000';
const NAME = '阿斗';
/** Heroes who are free, and others. */
const CROWD = Array.from({ length: 48 }, (_, index) => index + 2);
const OTHERS = [50, 51, 52, 53, 54, 55] as const;
const [GUARD, MINER, PUPIL, EAGER, HUNGRY, PERFECT] = OTHERS;

const field = { mapID: mapIds.manor, eventID: 1 };
const bareField = { mapID: mapIds.manor, eventID: 2 };
const mine = { mapID: mapIds.goldMine, eventID: 1 };
const storm = { ...mine, eventID: 2, farmType: 100, battleType: PUBLIC_FARM, team: [FIRST] };
const boss = { mapID: placeIds.qinglong, battleType: BOSS, team: CROWD.slice(-1) };
const pupil = { mapID: mapIds.quietRoom, eventID: 1, actorID: PUPIL };
const general = { mapID: mapIds.tower, eventID: 1, troopID: troopId(placeIds.hulaoPass, 'guard') };
const house = { mapID: mapIds.houses, eventID: 1 };
const stall = { mapID: placeIds.xinye, eventID: 9, houseMapID: house.mapID, houseEventID: house.eventID };
const offer = { ...stall, type: 'item', itemID: goldOrder, count: 1, price: 10_000, selfID: RUST };
const ware = { shopID: shopIds.arena, labelIndex: 0, id: 1, eventID: 1, shopLevel: -1 };
const rarities = { ...ware, shopID: shopIds.tavern, labelIndex: 1 };
const forPoints = { ...ware, shopID: shopIds.pawn, labelIndex: 1 };
const ofNextChapter = { ...ware, shopID: shopIds.smith, id: 14 };
const tenSceptresForADisc = { itemID: 145, exchangeID: itemIds.jadeDisc };
/** 五虎上将, which costs ingots. */
const bond = { seid: 100000058, actorID: heroId('关羽') };
const robe = { actorID: LEADER, skinType: SkinType.OWN, skinID: 1001 };
const uniform = { actorID: LEADER, skinType: SkinType.CAREER, skinID: 92 };
const swordForArcher = { actorID: heroId('黄忠'), changeIndex: 0, wearEquipID: RUST };
const votes = { groupIndex: 0, groupID: 0 };
const welcomeGift = { id: 1, day: 0, type: 1 };
const passes = [1, 2].map((tier) => ({ id: `com.quorvel.prlq.zhanling${tier}` }));
const ladder = { rankNum: 1, LegionIDList: [1] };
const twins = { legionID: 1, actorID: 0, soliderID: [ARCHERS, ARCHERS], soliderNum: [15, 15] };
const task = (taskID: string) => ({ taskID, mapID: placeIds.zhuoxian, eventID: 1 });
const secondBowl = { ...task(bowlFor('严颜')), mapID: placeIds.turbanCamp };
const workers = (...actorIDArray: number[]) => ({ actorIDArray, actorformation: 3 });
const team = (...rows: number[][]) => ({
  formationID: 0,
  formationType: 3,
  formationName: '方圆',
  formation: [...rows, [0, 0, 0], [0, 0, 0]].slice(0, 3),
});

const fight = (player: TestPlayer, asked: Parameters<typeof battleAsked>[0]) =>
  player.send('game/getenemytroopid', battleAsked(asked));
const codeOf = async (player: TestPlayer) => (await player.ask('cpsacivity/getcpscode')).data;

it('refuses whoever would double, steal or waste something, and changes nothing', async () => {
  const [old, young, warrior] = [await newPlayer(), await newPlayer(), await newPlayer(TACTICS_REALM)];
  const other = await TestPlayer.enter(old.address, PHONE);
  const players = [old, young, other, warrior];
  for (const player of players)
    prepare(player, (own) => {
      Object.assign(purse(own), { gold: 1e7, food: 1e7, yuanbao: 1e5 });
      for (const id of [...Object.values(itemIds), BOX]) items(own)[id] = 1000;
      for (const id of [...CROWD, ...OTHERS]) addHero(own, id);
      manor(own).spots = [newSpot(field, 1), newSpot(bareField, 1)];
      occupy(own, field, 1, [GUARD]);
      occupy(own, mine, 100, [MINER]);
      signUp(own);
      // On the ladder, he has just seen the first one, a computer player.
      Object.assign(ladderOf(own), { offered: [1], shown: [-1] });
    });

  const { swords, rankNum } = prepare(old, (own) => {
    // He has done today whatever can be done.
    for (const name of ['arena', 'arenaBought', 'ladderFights', 'seizes', 'generalSweeps', 'teaching', 'vip 10'])
      addToday(own, name, 99);
    restedStamina(own).count = 0;
    sendAgainst(own, bossOn(own.realm, placeIds.qinglong)!, CROWD.slice(0, MOST_AGAINST_BOSS));
    Object.assign(meetGeneral(own, general), { count: 5, calmed: Date.now() });
    Object.assign(training(own), { slots: [{ ...pupil, beginTime: Date.now() }], since: Date.now() });
    farms(own).held[0]!.until = Date.now();
    manor(own).level = 3;
    research(own).levels[5][GROUNDS] = 1;
    profile(own).vip_lv = 3;
    reportDeed(own, 'recharge', 1000);
    heroOf(own, LEADER).lv = 60;
    Object.assign(heroOf(own, EAGER), { qualityLV: 3, gradeLV: 8, plusAttribute: [1000] });
    Object.assign(heroOf(own, HUNGRY), { qualityLV: 3, gradeLV: 9, plusAttribute: [10] });
    Object.assign(heroOf(own, PERFECT), { qualityLV: 3, gradeLV: 9, plusAttribute: [1000] });
    return {
      swords: Array.from({ length: 4 }, () => newPiece(own, 'weapon', STEEL)),
      rankNum: arenaOpponents(own)[0]!.rankNum,
    };
  });
  await old.ask('userformations/buyformation', { formationID: 1 });
  await old.ask('specialskill/buyskill', bond);
  await old.ask('order/applysteamorder', passes[0]);
  await old.ask('usershop/sellitem', offer);
  for (let time = 0; time < 10; time++) {
    await old.send('shop/buyitem', ware);
    await old.send('shop/refreshshoptime', rarities);
  }
  const weaponList = swords.map(({ selfID }) => selfID);
  const [effect] = swords[0]!.randomEffects;
  const trait = { selfID: weaponList[0]!, randomType: 0, seid: effect!.seid, effect };

  await other.ask('house/buyhouse', house);
  await other.ask('game/updateuserinfo', { nickname: NAME });
  const treeID = prepare(young, (own) => plant(own.realm, 0, 0));
  prepare(young, (own) => occupyTree(own, treeID, team([SECOND, 0, 0]).formation, 3));
  prepare(other, (own) => {
    attackTree(own, treeID, team([FIRST, 0, 0]).formation, 3);
    farms(own).held.push(...Array(2).fill(farms(own).held[1]));
    army(own).legions[0]!.defends = true;
  });
  prepare(warrior, (own) => {
    wars(own).won.push(1);
    for (const id of [...mainSteps.slice(0, 6), bowlFor('王平')]) complete(own, id, tasks[id]!.map!);
  });

  const belongings = () =>
    players.map((player) =>
      prepare(player, (own) => structuredClone([purse, items, souls, gear, heroes, army].map((part) => part(own)))),
    );
  const before = belongings();

  const attempts: [tries: string, reply: ReturnType<TestPlayer['send']>, words: string][] = [
    // Less than one.
    ['uses -5 salves', old.send('game/consumeitem', { itemID: woundSalve, count: -5, enemyID: 0 }), '数量有误'],
    ['opens -1 bundles', old.send('giftpackage/exchangegiftpackage', { itemID: travelBundle, count: -1 }), '数量有误'],
    ['exchanges -1 discs', old.send('game/exchangeItemNew', { ...tenSceptresForADisc, count: -1 }), '数量有误'],
    ['swaps -1 scrolls', old.send('game/exchangeItem', { itemList: [{ id: 4, count: -1 }] }), '数量有误'],
    ['smelts with -5 coins', old.send('smelt/smeltEquip', { weaponList, itemNum: -5 }), '数量有误'],
    ['trains -9 archers', old.send('solider/soliderTraining', { soliderID: ARCHERS, solidernumber: -9 }), '请选择士兵'],
    ['sends others to -5 wars', warrior.send('srpg/sweepcity', { gkId: 1, count: -5 }), '数量有误'],
    ['sells -1 orders', young.send('usershop/sellitem', { ...offer, count: -1 }), '数量有误'],
    ['buys -1 lots of coins', old.send('game/yuanbaobuygoods', { type: 'gold', yuanbao: -10, times: -1 }), '数量有误'],
    ['casts -5 votes', old.send('activity/voteCarnival', { ...votes, voteNum: -5 }), '请选择数量'],
    ['spreads half a bag of fertiliser', old.send('farmland/useitems', { ...field, count: 0.5 }), '数量有误'],
    ['eats half a fruit', old.send('game/actoruseitem', { actorID: LEADER, itemID: atkFruit, count: 0.5 }), '数量有误'],
    ['harvests without a hero', old.send('farmland/protectfarmland', { ...bareField, ...workers() }), '明月以外'],

    // The same thing twice.
    ['fills a legion with the same men twice', old.send('solider/updateLegion', twins), '不能重复选择'],
    ['lines a hero up twice', old.send('userformations/uploaduserformation', team([FIRST, 0, FIRST])), '重复上阵'],
    ['defends with one legion as two', old.send('soliderFight/setDefenseLegion', { LegionIDList: [1, 1] }), '阵容有误'],
    ['attacks with a legion that defends', other.send('soliderFight/soliderFightFun', ladder), '不能用于进攻'],
    ['clears a field twice', old.send('farmland/openfarmland', field), '已经开垦'],
    ['sows a field twice', old.send('farmland/planttrees', { ...bareField, itemID: firstSeedling }), '已有作物'],
    ['harvests a field twice', old.send('farmland/protectfarmland', { ...field, ...workers(FIRST) }), '有武将驻守'],
    ['pays twice for a line-up', old.send('userformations/buyformation', { formationID: 1 }), '已经解锁'],
    ['pays twice for a bond', old.send('specialskill/buyskill', bond), '已经激活'],
    ['pays for both passes', old.send('order/applysteamorder', passes[1]), '另一档战令'],
    ['takes two places on a stall', old.send('usershop/sellitem', offer), '已在此寄售'],
    ['begins his training anew', old.send('exercise/startexercisenew', { data: [pupil] }), '正在修炼'],
    ['takes his own mine by storm', fight(young, { ...storm, ...mine }), '已经是你的'],

    // What is not his, or not paid for.
    ['enters as another player', new TestPlayer(old.address, old.openId).logIn(other.uid), '没有这个角色'],
    ['takes the name of another player', old.send('game/updateuserinfo', { nickname: NAME }), '已被使用'],
    ['takes the name of an official', old.send('game/updateuserinfo', { nickname: '客服小乔' }), '敏感词汇'],
    ['takes the phone of another player', old.send('login/bindphone', { phone: PHONE, sms: '123456' }), '其他账号'],
    ['sells the house of another player', young.send('usershop/sellitem', { ...offer, type: 'house' }), '没有这座宅院'],
    ['sells shards that he lacks', young.send('usershop/sellitem', { ...offer, type: 'soul' }), '将魂不足'],
    ['sells a sword as armour', young.send('usershop/sellitem', { ...offer, type: 'armor' }), '请选择装备'],
    ['sells to a friend for a song', young.send('usershop/sellitem', { ...offer, price: 2 }), '不能低于'],
    ['breaks into a fight for a tree', fight(old, { battleType: TREE, treeID, team: [FIRST] }), '正在挑战'],
    ['pays with points that he lacks', young.send('shop/buyitem', forPoints), '积分不足'],
    ['gets a sword from a cold furnace', old.send('smelt/smeltExchange', { itemID: STEEL }), '熔炼值不足'],
    ['smelts rust as steel', old.send('smelt/smeltEquip', { weaponList: [...weaponList, RUST], itemNum: 0 }), '同阶'],
    ['swaps rust for steel', old.send('game/exchangeWeaponNew', { id: 1, selfID: RUST }), '装备不符'],
    ['chooses a trait without paying', old.send('game/resetrandomeffects', trait), '请先支付'],
    ['wears what he has not bought', old.send('skin/dressSkin', robe), '尚未拥有'],

    // More than is allowed.
    ['duels once more', fight(old, { battleType: ARENA, rankNum }), '免费次数已用完'],
    ['buys one more duel', fight(old, { battleType: ARENA, rankNum, pvpConsumeType: 2 }), '购买次数不足'],
    ['climbs the ladder once more', old.send('soliderFight/soliderFightFun', ladder), '挑战次数已用完'],
    ['storms one more mine', fight(old, storm), '抢占次数已用完'],
    ['holds a fourth mine', fight(other, storm), '最大占矿数量'],
    ['sweeps a general once more', old.send('tianti/sweepnpc', general), '扫荡次数已用完'],
    ['calms a general once more', old.send('tianti/resetnpclevel', general), '本周已使用'],
    ['teaches once more', old.send('exercise/chuandao', { actorIDs: [FIRST] }), '传道次数已用完'],
    ['has rarities brought once more', old.send('shop/refreshshoptime', rarities), '刷新次数已用完'],
    ['buys what is sold out', old.send('shop/buyitem', ware), '购买上限'],
    ['is given VIP points once more', old.send('vipexp/addvipexp', { exp: 10 }), '已经领取'],
    ['is given a million VIP points', old.send('vipexp/addvipexp', { exp: 1e6 }), '不能领取'],
    ['searches without strength', fight(old, { battleType: ENCOUNTER, isAuto: true }), '体力不足'],
    ['sends one more hero against a boss', fight(old, boss), '最大武将数量'],
    ['goes south with a crowd', old.send('game/addmanzuruqinActors', { typeName: '', actorIds: CROWD }), '最多选择'],
    ['lines up six', old.send('userformations/uploaduserformation', team([2, 3, 4], [5, 6, 7])), '站位有误'],
    ['lets a ripe field grow on', old.send('game/addfarmtime', field), '已经成熟'],
    ['keeps a public mine for longer', old.send('game/addfarmtime', mine), '不能再增加'],

    ['feeds a second hero from one bowl', warrior.send('game/completetask', secondBowl), '不能重复'],
    ['feeds a hero whom only wars have', old.send('game/completetask', secondBowl), '此地没有'],

    // Too early, too late, or in the wrong place.
    ['is paid for the second step first', young.send('game/completetask', task('main1-2')), '前面的任务'],
    ['is given the bundle of level 10', young.send('game/completetask', task('level10')), '等级不足'],
    ['is paid for what he has not tried', young.send('game/completetask', task('first104')), '还没有办成'],
    ['is paid daily on a realm of wars', warrior.send('activity/receivedailyactivity', { id: 1 }), '没有每日任务'],
    ['is welcomed there with gifts', warrior.send('activity/getkaifusevendaysrewards', welcomeGift), '已结束'],
    ['is a newcomer on level 60', old.send('cpsacivity/sendcpscode', await codeOf(other)), '级前'],
    ['has a friend on another realm', young.send('cpsacivity/sendcpscode', await codeOf(warrior)), '本区服没有'],
    ['enters a closed realm', new TestPlayer(old.address, old.openId, 5).logIn(), '尚未开放'],
    ['buys a pack before the sale', young.send('order/applysteamorder', { id: 'meiri6' }), '已结束'],
    ['buys wares of the next chapter', young.send('shop/buyitem', ofNextChapter), '章后开放'],
    ['buys a line-up for higher levels', young.send('userformations/buyformation', { formationID: 2 }), '明月需达到'],
    ['buys a line-up for VIPs', young.send('userformations/buyformation', { formationID: 6 }), 'VIP'],
    ['clears a field of a larger manor', young.send('farmland/openfarmland', { ...field, eventID: 5 }), '庄园需达到'],
    ['clears a field for higher levels', young.send('farmland/openfarmland', { ...field, eventID: 7 }), '明月需达到'],
    ['opens a mat for higher levels', young.send('exercise/unlockposition', { ...pupil, eventID: 2 }), '明月需达到'],
    ['swears a bond on level 1', young.send('specialskill/buyskill', bond), '明月等级不足'],
    ['lets a field grow on without VIP', young.send('game/addfarmtime', field), 'vip等级不足'],
    ['votes without having paid in', young.send('activity/voteCarnival', { ...votes, voteNum: 5 }), '投票条件'],
    ['skips four posts', young.send('game/offcialPostLevelUp', { postType: 1, id: 5 }), '官职已变化'],
    ['dresses as a marshal', young.send('skin/buyskin', uniform), '升职'],
    ['arms an archer with a sword', old.send('game/changeEquip', swordForArcher), '不能使用'],
    ['trains the leader', old.send('exercise/actorexercise', { ...pupil, actorID: LEADER }), '不能修炼'],
    ['resets a hero who never rose', old.send('game/resetactorclass', { actorID: FIRST }), '尚未进阶'],
    ['breaks through from grade 8', old.send('game/actorQualityUpNew', { actorID: EAGER }), '九阶'],
    ['breaks through on little fruit', old.send('game/actorQualityUpNew', { actorID: HUNGRY }), '果子数量不够'],
    ['rises to grade 10', old.send('game/actorgradeup', { actorID: PERFECT }), '最大阶'],
    ['opens a box and takes nothing', old.send('giftpackage/exchangegiftpackage', { itemID: BOX, count: 1 }), '请选择'],
  ];
  for (const [tries, reply, words] of attempts) expect.soft(`${await answer(reply)}`, tries).toContain(words);
  expect(belongings()).toEqual(before);
});
