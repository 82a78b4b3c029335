/**
 * All routes of the servers, one line each. The client's functions are created from these tables, and the local server
 * uses their types.
 *
 *     buyskill: act('specialskill/buyskill', 'seid actorID').callback<Totals>(),
 *
 * means: `HttpManager.buyskill(seid, actorID, callback)` sends the fields `seid` and `actorID` with the player's token.
 * In a reply with state 0, `data` is a `Totals`. The second text lists the fields in the order in which they are sent:
 *
 * - `name` is a number, `name:text` has another type from `Kinds` (see `call.ts`); `?` at the end allows null;
 * - `name=value` is no argument: the client adds the value from `OwnValues`;
 * - a third text gives the order of the arguments, if that differs.
 *
 * `act` is for changes that the player makes on a page: he pays, uses something up, fights, takes a reward, changes a
 * setting. While the reply to one is missing, no other is sent: the server would count both, and the late reply to the
 * first would show an outdated state. Everything else is an `ask`. Both need the player's token, `askOpenly` does not.
 * `askAccount` and `askAges` go to the two other services. The last part says how the caller gets the reply, with the
 * types of `data` and of the members next to it:
 *
 * - `callback`: by `await` or, in older screens, by a callback;
 * - `promise`: only by `await`; `data`: the same, but only the content of `data`, and a refusal is thrown;
 * - `bus`: over the message bus, after `HttpManager.requst(route, fields)`;
 * - `own`: by a function in `HttpManager`.
 *
 * The server uses `BodyOf<'specialskill/buyskill'>` and `ReplyOf<'specialskill/buyskill'>`. `routes` lists all lines
 * with their fields at run time.
 */
import { account } from './account';
import { activities } from './activities';
import { activityPages } from './activityPages';
import { battles } from './battles';
import type { Call } from './call';
import { data } from './data';
import { drill } from './drill';
import { equipment } from './equipment';
import { farms } from './farms';
import { heroes } from './heroes';
import { orders } from './orders';
import { pass } from './pass';
import { players } from './players';
import { rivals } from './rivals';
import { trade } from './trade';

export const calls = {
  ...account,
  ...activities,
  ...activityPages,
  ...battles,
  ...data,
  ...drill,
  ...equipment,
  ...farms,
  ...heroes,
  ...orders,
  ...pass,
  ...players,
  ...rivals,
  ...trade,
};

/** All lines by name. */
type Calls = typeof calls;
/** Any line of a table, with its types. */
export type AnyCall = Call & { types: { body: object; args: unknown[]; reply: unknown } };

type ByRoute = { [Name in keyof Calls as Calls[Name]['route']]: Calls[Name] };
export type Route = keyof ByRoute;
/** Body of a request: the fields of the route, and the version of the client's interface. */
export type BodyOf<R extends Route> = ByRoute[R]['types']['body'] & { apiVersion: number };
export type ReplyOf<R extends Route> = ByRoute[R]['types']['reply'];

export const routes: readonly Call[] = Object.values(calls);
for (const { route } of routes) {
  if (routes.filter((call) => call.route === route).length > 1) throw new Error(`${route} is listed twice`);
}

export type * from './records';
export type * from './socketEvents';
