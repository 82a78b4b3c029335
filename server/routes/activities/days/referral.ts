/** Referral codes. A new player enters a friend's code, and the friend gets rewards for the new player's progress. */
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { readyRow, rewardState } from '../../../player/activities/claims';
import { onDeed } from '../../../player/deeds';
import { Ledger } from '../../../player/goods/Ledger';
import { leaderLevel } from '../../../player/heroes/heroes';
import { isOnRealm } from '../../../player/profile';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';

const [LEVELS, RECHARGES] = [1, 2];

const referrals = perPlayer('referrals', () => ({
  /** Number of the friend whose code the player has entered; 0 for none. */
  promoter: 0,
  friends: [] as number[],
  /** Yuan that the player's friends have paid since they entered his code. */
  recharged: 0,
  /** The name "1_3" means the third reward for levels. */
  claimed: {} as Record<string, true>,
}));

onDeed((player, deed, yuan) => {
  const { promoter } = referrals(player);
  if (deed === 'recharge' && promoter) referrals({ ...player, uid: promoter }).recharged += yuan;
});

/** Codes are multiples of this number, so that a typing mistake hardly ever names another player. */
const STEP = 97;
const OFFSET = 45;
const codeOf = (uid: number) => (uid * STEP + OFFSET).toString(36).toUpperCase();

function uidOf(code: string): number {
  const enteredCode = code.trim().toUpperCase();
  const uid = (Number.parseInt(enteredCode, 36) - OFFSET) / STEP;
  return Number.isInteger(uid) && codeOf(uid) === enteredCode ? uid : refuse('推广码有误，请核对后再试');
}

function enterCode(player: Player, code: string) {
  const ownReferrals = referrals(player);
  demand(!ownReferrals.promoter, '你已经领取过新手大礼包');
  demand(leaderLevel(player) < offers.promoterLevel, `明月${offers.promoterLevel}级前才能使用推广码`);
  const promoter = uidOf(code);
  demand(promoter !== player.uid, '不能使用自己的推广码');
  demand(isOnRealm(player.realm, promoter), '本区服没有这个推广码');
  ownReferrals.promoter = promoter;
  referrals({ ...player, uid: promoter }).friends.push(player.uid);
  return { data: new Ledger(player).give(offers.newcomerGift).reward({ id: 'referral', eventname: '推广码' }) };
}

function rows(player: Player, type: number) {
  const { friends, recharged, claimed } = referrals(player);
  const levels = friends.map((uid) => leaderLevel({ ...player, uid }));
  const reached = (level: number) => levels.filter((goal) => goal >= level).length;
  const all = [
    ...offers.friendLevels.map((row) => ({ ...row, type: LEVELS, receiveCount: reached(row.level) })),
    ...offers.friendRecharges.map((row) => ({ ...row, type: RECHARGES, receiveCount: recharged })),
  ];
  return all
    .filter((row) => row.type === type)
    .map((row) => ({ ...row, state: rewardState(row.receiveCount >= row.count, !!claimed[`${type}_${row.id}`]) }));
}

export const answers: Answers = {
  'cpsacivity/playerstate': (player) => ({
    data: { uid: referrals(player).promoter, rewards: [offers.newcomerGift] },
  }),
  'cpsacivity/sendcpscode': (player, { code }) => enterCode(player, code),
  'cpsacivity/getcpscode': (player) => ({
    data: { count: referrals(player).friends.length, code: codeOf(player.uid), serverName: player.realm.name },
  }),
  'cpsacivity/getactivitydata': (player, { type }) => ({ data: { rewards: rows(player, type) } }),
  'cpsacivity/getcpsactivityrewards': (player, { id, type }) => {
    const row = readyRow(rows(player, type), id);
    referrals(player).claimed[`${type}_${id}`] = true;
    return { data: new Ledger(player).give(row).reward({ id: 'referral', eventname: '推广活动' }) };
  },
};
