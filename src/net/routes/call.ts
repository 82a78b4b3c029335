/** The format of the lines in the route tables, and the types that are derived from them. */
import type { SaveContents } from '../../state/rows';
import type { FittingOrder, HeroResult, SlotClaim, StageAsked } from './records';

/** Types of fields. A field without a type is a number. */
export interface Kinds {
  number: number;
  text: string;
  /** A phone number, which is sent encoded. */
  phone: string;
  /** A text that is omitted if it is empty. */
  filled: string;
  /** A level; -1 if the caller has none. */
  level: number | undefined;
  bool: boolean;
  ids: number[];
  texts: string[];
  /** Hero ids in three rows of three, 0 for an empty cell. */
  grid: number[][];
  /** Any value, sent unchanged. */
  any: unknown;
  results: HeroResult[];
  slots: SlotClaim[];
  stages: StageAsked[];
  portions: { itemID: number; number: number }[];
  fittings: FittingOrder[];
  save: SaveContents;
  /** A text of any length. */
  document: string;
}

/** Values that the client adds by itself. */
export interface OwnValues {
  platform: number;
  platformName: string;
  clientVersion: string;
  channelName: string;
  /**
   * Package names: `package` for the game server, `ownPackage` as configured, `accountPackage` for the account service,
   * `hostPackage` as reported by the host.
   */
  package: string;
  ownPackage: string;
  accountPackage: string;
  hostPackage: string;
  /**
   * `onChannel` is true where a sales channel handles the log-in. On iOS, log-ins without a channel count as those of
   * guests.
   */
  onChannel: boolean;
  guestOrChannel: boolean;
  channelOffIOS: boolean;
  appId: string;
  verify: string;
  invasion: string;
  true: boolean;
}

// ---------------------------------------------------------------- types from the texts of a line

type Words<Line extends string> = Line extends `${infer First} ${infer Rest}`
  ? [First, ...Words<Rest>]
  : Line extends ''
    ? []
    : [Line];

type NameOf<Word> = Word extends `${infer Name}=${string}`
  ? Name
  : Word extends `${infer Word}?`
    ? NameOf<Word>
    : Word extends `${infer Name}:${string}`
      ? Name
      : Word;

type Of<Table, Key> = Key extends keyof Table ? Table[Key] : never;

type ValueOf<Word> = Word extends `${string}=${infer Own}`
  ? Of<OwnValues, Own>
  : Word extends `${infer Word}?`
    ? ValueOf<Word> | null | undefined
    : Word extends `${string}:${infer Kind}`
      ? Of<Kinds, Kind>
      : number;

type Body<Fields extends string> = { [Word in Words<Fields>[number] as NameOf<Word> & string]: ValueOf<Word> };

type InOrder<Fields extends unknown[]> = Fields extends [infer Word, ...infer Rest]
  ? Word extends `${string}=${string}`
    ? InOrder<Rest>
    : [ValueOf<Word>, ...InOrder<Rest>]
  : [];

type Named<Names extends unknown[], Values> = { [Place in keyof Names]: Values[Names[Place] & keyof Values] };

/** Types of the arguments: all fields except those that the client adds, in their order or in that of `Names`. */
type Args<Fields extends string, Names extends string> = Names extends ''
  ? InOrder<Words<Fields>>
  : Named<Words<Names>, Body<Fields>>;

/** A field of a line, at run time. */
interface Field {
  name: string;
  kind: keyof Kinds;
  isOptional: boolean;
  /** The value that the client adds by itself. */
  own?: keyof OwnValues;
}

const WORD = /^(\w+)(?:=(\w+))?(?::(\w+))?(\?)?$/;

function readFields(line: string): Field[] {
  if (!line) return [];
  return line.split(' ').map((word) => {
    const [, name, own, kind = 'number', mark] = WORD.exec(word) ?? [];
    if (!name) throw new Error(`"${word}" in "${line}" is no field`);
    const isOptional = !!mark || !!own || kind === 'any' || kind === 'filled';
    return { name, kind: kind as keyof Kinds, isOptional, ...(own && { own: own as keyof OwnValues }) };
  });
}

// ---------------------------------------------------------------- replies

/** Special states of replies. `transport/replyStates.ts` handles those that concern the whole client. */
export const ReplyState = {
  /** The task was completed earlier. */
  DONE_BEFORE: 6,
  OLD_CLIENT: 98,
  /** The reply contains a message for the player, independent of the request. */
  WORDS: 99,
  /** The log-in has ended or is refused. The player has to sign in again. */
  SIGNED_OUT: 100,
  ACCOUNT_REFUSED: 101,
  /** The account has several players on a merged server, and one must be chosen. */
  SEVERAL_PLAYERS: 201,
} as const;

export const hasEnded = (state: number | undefined): boolean =>
  state === ReplyState.SIGNED_OUT || state === ReplyState.ACCOUNT_REFUSED;

/** States of refusals, where `data` is the reason as a text. */
type RefusedState = 1 | 2 | 3 | 4 | 5 | 6 | 98 | 99 | 100 | 101 | 201;
type State = { state: number; data: unknown };

/**
 * A reply. With state 0 it has `data` of type `Data`, and the members of `Beside` next to it. `Other` are further
 * states whose data are more than a text.
 */
export type Answer<Data, Beside = unknown, Other extends State = never> =
  ({ state: 0; data: Data } & Beside) | Other | { state: Exclude<RefusedState, Other['state']>; data: string };

/**
 * How the caller gets the reply. `bus`: over the message bus, through `requst`. `own`: by a function in `HttpManager`.
 */
export type Form = 'promise' | 'callback' | 'data' | 'bus' | 'own';

/** The service that answers: the game server with or without the token, the account service, or the age check. */
export type Receiver = 'player' | 'game' | 'account' | 'ages';

export interface Call {
  route: string;
  to: Receiver;
  /** Fields in the order in which they are sent. */
  fields: readonly Field[];
  /** Names of the fields in the caller's order, if that differs. */
  order: readonly string[];
  form: Form;
  /** True for changes that the player makes on a page. */
  isAct: boolean;
}

/** A line with its types. `types` exists only for the compiler. */
export interface TypedCall<Route extends string, Fields extends string, Order extends string, F extends Form, Reply>
  extends Call {
  route: Route;
  form: F;
  types: { body: Body<Fields>; args: Args<Fields, Order>; reply: Reply };
}

class Line<Route extends string, Fields extends string, Order extends string> {
  constructor(
    private readonly to: Receiver,
    private readonly isAct: boolean,
    private readonly route: Route,
    private readonly fields: Fields,
    private readonly order: Order,
  ) {}

  promise = <Data = unknown, Beside = unknown, Other extends State = never>() =>
    this.as<'promise', Answer<Data, Beside, Other>>('promise');
  callback = <Data = unknown, Beside = unknown, Other extends State = never>() =>
    this.as<'callback', Answer<Data, Beside, Other>>('callback');
  data = <Data = unknown>() => this.as<'data', Answer<Data>>('data');
  bus = <Data = unknown, Beside = unknown, Other extends State = never>() =>
    this.as<'bus', Answer<Data, Beside, Other>>('bus');
  own = <Data = unknown, Beside = unknown>() => this.as<'own', Answer<Data, Beside>>('own');
  /** Like `callback`, but for replies in another format. */
  callbackWith = <Reply>() => this.as<'callback', Reply>('callback');
  ownWith = <Reply>() => this.as<'own', Reply>('own');

  private as<F extends Form, Reply>(form: F) {
    const { to, isAct, route } = this;
    const order = this.order ? this.order.split(' ') : [];
    return { route, to, isAct, fields: readFields(this.fields), order, form } as unknown as TypedCall<
      Route,
      Fields,
      Order,
      F,
      Reply
    >;
  }
}

const lineTo =
  (to: Receiver, isAct = false) =>
  <Route extends string, Fields extends string = '', Order extends string = ''>(
    route: Route,
    fields = '' as Fields,
    order = '' as Order,
  ) =>
    new Line(to, isAct, route, fields, order);

/** A route that requires the player to be logged in. */
export const ask = lineTo('player');
/**
 * The same for changes that the player makes on a page. While the reply to one is missing, the client sends no other.
 */
export const act = lineTo('player', true);
/** A route of the game server that requires no log-in. */
export const askOpenly = lineTo('game');
export const askAccount = lineTo('account');
export const askAges = lineTo('ages');
