/**
 * Routes that need no answer here. Some only send reports, and others belong to features that this server doesn't have.
 */
import type { Answers, OpenAnswers } from '../answers';

const nothing = () => ({ data: {} });

export const openAnswers: OpenAnswers = {
  'download/gamedata': nothing,
  'download/function': nothing,
  'download/filename': nothing,
  'game/getChineseString': nothing,
  'game/switchstate': nothing,
};

export const answers: Answers = {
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
