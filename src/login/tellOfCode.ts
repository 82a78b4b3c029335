/** Passes on what the account service says when it is asked for a code: why it sends none, or what to write instead. */
import { TipsLayer } from '../app/popups/TipsLayer';
import { toast } from '../app/popups/toast';
import type { ReplyOf } from '../net/routes';

/** Long enough to be read while the eyes are on the form. */
const READING_TIME = 4000;

export function tellOfCode(reply: ReplyOf<'user/gameGetSms'>): void {
  if (reply.status !== 0) return toast(reply.data);
  const notice = reply.data?.notice;
  if (notice) TipsLayer.getInstance().displayTips(notice, '#ffffff', null, READING_TIME);
}
