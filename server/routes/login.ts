/** Log-in to a realm, the check of the real name, and changes of names and phone numbers. */
import { ReplyState } from '../../src/net/routes/call';
import { decrypto } from '../../src/net/transport/scrambler';
import { isOpen } from '../../world/offers/realms';
import { accountByName, accountByOpenId, accountName, bindPhone } from '../accounts';
import type { Answers, OpenAnswers } from '../answers';
import { timeNow } from '../clock';
import { reportDeed } from '../player/deeds';
import { playerCard, profile, rename } from '../player/profile';
import { newRole } from '../player/roles';
import type { Realm } from '../Realm';
import { demand, refuse } from '../refuse';
import { issueToken } from '../tokens';

/** Enters a realm. In a merged realm, an account has a role from each old one, and the player chooses. */
function enter(realm: Realm, { kelmoOpenID, uid }: { kelmoOpenID: string; uid: number }) {
  const { store, plan } = realm;
  const account = accountByOpenId(store, kelmoOpenID) ?? refuse('账号已失效，请重新登录', ReplyState.ACCOUNT_REFUSED);
  if (account.banned) refuse(account.banned, ReplyState.ACCOUNT_REFUSED);
  demand(isOpen(plan), '服务器尚未开放');
  account.roles[realm.id] ??= (plan.merged ?? [plan.name]).map((server) => ({
    uid: newRole(realm, accountName(kelmoOpenID)).uid,
    server,
  }));
  const roles = account.roles[realm.id]!;
  if (!uid && roles.length > 1) {
    const userList = roles.map(({ uid, server }) => {
      const player = { uid, realm };
      const playInfo = { kelmoIconUrl: playerCard(player).userIcon, vip_lv: profile(player).vip_lv };
      return { uid, serverName: server, playInfo };
    });
    return { state: ReplyState.SEVERAL_PLAYERS, data: { userList } };
  }
  const role = uid ? (roles.find((candidate) => candidate.uid === uid) ?? refuse('你没有这个角色')) : roles[0]!;
  // The client lists the realm with the latest time first. The time must be the latest one even if the
  // clock was put back.
  account.entered[realm.id] = Math.max(timeNow(), ...Object.values(account.entered).map((time) => time + 1));
  reportDeed({ uid: role.uid, realm }, 'login');
  return { data: issueToken({ uid: role.uid, realm }), isVerifyAccount: !plan.realName || account.verified };
}

export const openAnswers: OpenAnswers = {
  'login/loginaccountwithkelmoopenid': enter,
  'login/loginaccountwithkelmoopenidquick': enter,
  'login/loginaccountwithkelmoopenidhuawei': enter,
  'login/loginaccountwithkelmoopenidgoogle': enter,
  'login/loginaccountwithkelmoopenidfacebook': enter,
  'login/loginaccountwithkelmoopenidx7sy': enter,
  'login/loginaccountwithkelmoopenidSteam': enter,
  'login/loginaccountwithkelmoopenidyijie': enter,
  'login/getsms': () => ({ data: {} }),
};

const IDENTITY_NUMBER = /^\d{17}[\dXx]$/;

export const answers: Answers = {
  'login/bindphone': (player, { phone, sms }) => {
    const number = /^\d+$/.test(phone) ? phone : (decrypto(phone) ?? '');
    bindPhone(player.realm.store, profile(player).account, number, sms);
    return { data: {} };
  },
  // Only the form of the number is checked. Neither name nor number is kept.
  'verifyaccount/verifyplayeraccount': (player, { identityCardName, identityCardID }) => {
    demand(identityCardName.trim().length > 1 && IDENTITY_NUMBER.test(identityCardID), '身份证信息错误');
    accountByName(player.realm.store, profile(player).account).verified = true;
    return { data: {} };
  },
  'verifyaccount/checkaccountstate': () => ({ data: {} }),
  'verifyaccount/checkpaystate': () => ({ data: {} }),
  'game/updateuserinfo': (player, { nickname }) => {
    rename(player, nickname);
    return { data: {} };
  },
};
