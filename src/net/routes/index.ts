/**
 * Every route of the servers, one line a call. The client's functions are made from these tables, and the local server
 * takes its types from them.
 *
 *     buyskill: act('specialskill/buyskill', 'seid actorID').callback<Totals>(),
 *
 * reads: `HttpManager.buyskill(seid, actorID, callback)` sends the fields `seid` and `actorID` with the player's token,
 * and on state 0 the reply's `data` is a `Totals`. In the text of the fields, in the order in which they are sent:
 *
 * - `name` is a number, `name:text` and the like another of the `Kinds` (see `call.ts`); `?` behind either allows null;
 * - `name=value` is filled in by the client from its `OwnValues` and no argument;
 * - a second text gives the caller's order of the arguments where it differs.
 *
 * `act` is for what the player changes on a page: he pays, uses something up, fights, takes a reward, settles how things
 * are. While the answer to one act is lost, no other is sent. The server would count both, and the late answer would bring
 * back how things were before the second one. Everything else is an `ask`. Both need the player's token, `askOpenly` does
 * not; `askAccount` and `askAges` go to the two services beside the game server. Then comes how the caller gets the reply,
 * with the types of its `data` and of what stands beside it:
 *
 * - `callback`: it can be awaited, and older screens give a callback;
 * - `promise`: it can only be awaited; `data`: the same without the reply around it, and a refusal is thrown;
 * - `bus`: it comes over the message bus after `HttpManager.requst(route, fields)`;
 * - `own`: the call has code of its own in `HttpManager`.
 *
 * A server answers a route with `BodyOf<'specialskill/buyskill'>` in hand and a `ReplyOf<'specialskill/buyskill'>` to
 * give; `routes` lists all of them with their fields at run time.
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

/** By the name of the client's function; `bus` routes by their action. */
type Calls = typeof calls;
/** Any line of a table, with its types. */
export type AnyCall = Call & { types: { body: object; args: unknown[]; reply: unknown } };

type ByRoute = { [Name in keyof Calls as Calls[Name]['route']]: Calls[Name] };
export type Route = keyof ByRoute;
/** Body of a request: the fields of the route, and the version of the client. */
export type BodyOf<R extends Route> = ByRoute[R]['types']['body'] & { apiVersion: number };
export type ReplyOf<R extends Route> = ByRoute[R]['types']['reply'];

export const routes: readonly Call[] = Object.values(calls);
for (const { route } of routes) {
  if (routes.filter((call) => call.route === route).length > 1) throw new Error(`${route} is listed twice`);
}

export type * from './records';
export type * from './socketEvents';
