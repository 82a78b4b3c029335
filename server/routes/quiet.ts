/**
 * Features that have not opened yet: their screens get what shows them empty. Whatever would change something there is
 * refused, because nobody answers it. A feature that opens takes its lines away from here.
 */
import type { Answers, OpenAnswers } from '../answers';
import { refuse } from '../refuse';

const nothing = () => ({ data: {} });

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
