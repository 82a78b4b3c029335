/** Passes on the account service's answer to a request for a code: why it sends none, or what to write instead. */
import { TipsLayer } from '../app/popups/TipsLayer';
import { toast } from '../app/popups/toast';
import type { ReplyOf } from '../net/routes';

/** Time for its text: the player's eyes are on the form. */
const READING_TIME = 4000;

export function tellOfCode(reply: ReplyOf<'user/gameGetSms'>): void {
  if (reply.status !== 0) return toast(reply.data);
  const notice = reply.data?.notice;
  if (notice) TipsLayer.getInstance().displayTips(notice, '#ffffff', null, READING_TIME);
}
