/** The grammar of a line in the route tables, and the types that follow from it. */
import type { SaveContents } from '../../state/rows';
import type { FittingOrder, HeroResult, SlotClaim, StageAsked } from './records';

/** Kinds of fields, with their types. A field that names no kind is a number. */
export interface Kinds {
  number: number;
  text: string;
  /** A phone number, which travels scrambled. */
  phone: string;
  /** A text that is left out while it is empty. */
  filled: string;
  /** A level; -1 where the caller gives none. */
  level: number | undefined;
  bool: boolean;
  ids: number[];
  texts: string[];
  /** Three rows of three hero ids, 0 for an empty place. */
  grid: number[][];
  /** Any value, sent as the caller gives it. */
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

/** Values that the client fills in by itself. */
export interface OwnValues {
  platform: number;
  platformName: string;
  clientVersion: string;
  channelName: string;
  /** The package's name: for the game server, as it is set, for the account platform, and as the host tells it. */
  package: string;
  ownPackage: string;
  accountPackage: string;
  hostPackage: string;
  /** True where a sales channel's kit runs the log-in. On iOS the plain log-in counts as a guest's. */
  onChannel: boolean;
  guestOrChannel: boolean;
  channelOffIOS: boolean;
  appId: string;
  verify: string;
  invasion: string;
  true: boolean;
}

// ---------------------------------------------------------------- from the texts of a line to types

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

/** The arguments: the fields that the caller gives, in their order or in the order of `Names`. */
type Args<Fields extends string, Names extends string> = Names extends ''
  ? InOrder<Words<Fields>>
  : Named<Words<Names>, Body<Fields>>;

/** A word of a line at run time. */
export interface Field {
  name: string;
  kind: keyof Kinds;
  isOptional: boolean;
  /** The value that the client fills in by itself. */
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

/**
 * States of replies that mean more than a refusal. `transport/replyStates.ts` reacts to those that concern every page.
 */
export const ReplyState = {
  /** The task was completed before. */
  DONE_BEFORE: 6,
  OLD_CLIENT: 98,
  /** The reply brings words for the player, whatever was asked. */
  WORDS: 99,
  /** The log-in has ended, or the account can't play here. The player signs in again. */
  SIGNED_OUT: 100,
  ACCOUNT_REFUSED: 101,
  /** The account has several players on a merged realm, and has to choose one. */
  SEVERAL_PLAYERS: 201,
} as const;

export const hasEnded = (state: number | undefined): boolean =>
  state === ReplyState.SIGNED_OUT || state === ReplyState.ACCOUNT_REFUSED;

/** States of a refusal: `data` tells the player why. */
type RefusedState = 1 | 2 | 3 | 4 | 5 | 6 | 98 | 99 | 100 | 101 | 201;
type State = { state: number; data: unknown };

/** A reply: `Data` on state 0, with `Beside` next to it. `Other` are further states that carry more than a text. */
export type Answer<Data, Beside = unknown, Other extends State = never> =
  ({ state: 0; data: Data } & Beside) | Other | { state: Exclude<RefusedState, Other['state']>; data: string };

/** The way in which the caller gets the reply. `bus`: only through `requst`. `own`: the call has code of its own. */
export type Form = 'promise' | 'callback' | 'data' | 'bus' | 'own';

/**
 * The service that answers: the game server with or without the token, the account service, the one that checks ages.
 */
export type Receiver = 'player' | 'game' | 'account' | 'ages';

export interface Call {
  route: string;
  to: Receiver;
  /** The fields in the order in which they are sent. */
  fields: readonly Field[];
  /** The names in the caller's order, where that is another one. */
  order: readonly string[];
  form: Form;
  /** True for what the player changes on a page. */
  isAct: boolean;
}

/** A line with its types; `types` exists only for the compiler. */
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
  /** Like `callback`, for a reply of another form. */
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

/** A route for which the player must be logged in. */
export const ask = lineTo('player');
/** The same for what the player changes on a page. While the answer to one act is lost, the client sends no other. */
export const act = lineTo('player', true);
/** A route of the game server that needs no token. */
export const askOpenly = lineTo('game');
export const askAccount = lineTo('account');
export const askAges = lineTo('ages');
