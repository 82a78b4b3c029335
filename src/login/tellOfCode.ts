/** Shows the account service's reply to a request for a code: the reason for a refusal, or a notice about the code. */
import { TipsLayer } from '../app/popups/TipsLayer';
import { toast } from '../app/popups/toast';
import type { ReplyOf } from '../net/routes';

/** The notice stays longer than usual, since the player is looking at the form. */
const READING_TIME = 4000;

export function tellOfCode(reply: ReplyOf<'user/gameGetSms'>): void {
  if (reply.status !== 0) return toast(reply.data);
  const notice = reply.data?.notice;
  if (notice) TipsLayer.getInstance().displayTips(notice, '#ffffff', null, READING_TIME);
}
