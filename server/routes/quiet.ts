/**
 * Features that have not opened yet: their screens get what shows them empty. Whatever would change something there is
 * refused, because nobody answers it. A feature that opens takes its lines away from here.
 */
import type { Answers, OpenAnswers } from '../answers';
import { refuse } from '../refuse';

const nothing = () => ({ data: {} });

const soon = { des: '敬请期待', timeString: '' };
const emptyPage = () => ({ data: { ...soon, activityData: [], total: 0, receiveTimeString: '', name: '' } });
const emptyRanking = () => ({
  data: {
    beginTime: 0,
    endTime: 0,
    des: soon.des,
    rankData: [],
    mineData: { num: 0, rankNum: 0 },
    rewardsData: [],
    extraRewardsData: [],
  },
});

export const openAnswers: OpenAnswers = {
  'download/gamedata': nothing,
  'download/function': nothing,
  'download/filename': nothing,
  'game/getChineseString': nothing,
  'game/switchstate': nothing,
};

export const answers: Answers = {
  // Activities.
  'activity/getkaifusevendaysactivity': () => refuse(''),
  'activity/getsevendaysactivity': emptyPage,
  'activity/getgiftcountactivity': emptyPage,
  'vipactivity/getvipactivitydata': emptyPage,
  'registeractivity/getregisteractivitydata': emptyPage,
  'activity/getsugarexchangedata': () => ({ data: [], ...soon }),
  'activity/getrankconsumeyuanbaoactivity': emptyRanking,
  'activity/getrankconsumefoodactivity': emptyRanking,
  'activity/getpayrmbrankactivity': emptyRanking,

  // The wild trees.
  'treeactivity/gettreeactivityrewards': () => ({ data: { addItems: [] } }),

  // Routes whose replies nobody reads.
  'apiTest/analytics': nothing,
  'errorlog/errorlogs': nothing,
  'game/playerproperty': nothing,
  'game/updateplayerinfo': nothing,
  'activity/getsevendaysactivitysecond': nothing,
  'activity/getpayrmbactivitysecond': nothing,
  'activity/getsugarexchangedatasecond': nothing,
  'activity/getgrouppurchasedata': nothing,
  'activity/getgiftcountactivityid': nothing,
  'activity/returngrouppurchaseyuanbao': nothing,
  'camp/getUserCamp': nothing,
  'soliderFight/getSoliderPVPRewards': nothing,
  'soliderFight/refreshPVPEnemyDetail': nothing,
  'steam/CancelAgreement': nothing,
};
