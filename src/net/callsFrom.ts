/** Creates the client's functions from the route tables. */
import { Common } from '../app/util/Common';
import { host } from '../engine/host/host';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { settings } from './deployment';
import type { AnyCall } from './routes';
import type { Call, Form, Kinds, OwnValues, Receiver } from './routes/call';
import { HttpHelper, type Reply } from './transport/HttpHelper';
import { encrypto } from './transport/scrambler';

type Callback<Answer> = ((reply: Answer) => void) | null;

/** Type of the function for a line of a table. */
type Caller<Line extends AnyCall> = Line['types'] extends { args: infer Args extends unknown[]; reply: infer Answer }
  ? {
      callback: (...args: [...Args, callback?: Callback<Answer>]) => Promise<Answer>;
      promise: (...args: Args) => Promise<Answer>;
      data: (...args: Args) => Promise<Extract<Answer, { state: 0 }> extends { data: infer Data } ? Data : never>;
      bus: never;
      own: never;
    }[Line['form']]
  : never;

export type Callers<Table extends Record<string, AnyCall>> = {
  [Name in keyof Table as Table[Name]['form'] extends 'bus' | 'own' ? never : Name]: Caller<Table[Name]>;
};

const onChannel = () => services.WebviewBind.webChannelVersion() !== 0;

const OWN: { [Name in keyof OwnValues]: () => OwnValues[Name] } = {
  platform: () => Common.platformNum(),
  platformName: () => Common.platformType(),
  clientVersion: () => settings.$clientVersionValue,
  channelName: () => services.WebviewBind.channelName(),
  package: () => GameDataManager.getPackageName(),
  ownPackage: () => settings.GAMEPACKAGE_NAME,
  accountPackage: () => GameDataManager.getPackageNameVQ(),
  hostPackage: () => Common.getPackageName(),
  onChannel,
  guestOrChannel: () => host.isIOS || onChannel(),
  channelOffIOS: () => !host.isIOS && onChannel(),
  appId: () => settings.KelmoAppID,
  verify: () => settings.KelmoVerify,
  invasion: () => GameDataManager.isManZuRuQin,
  true: () => true,
};

const CHANGED: { [Kind in keyof Kinds]?: (value: unknown) => unknown } = {
  phone: (text) => encrypto(text),
  filled: (text) => text || undefined,
  level: (level) => level ?? -1,
};

/** Fields of a request in the order in which they are sent. */
function bodyOf({ fields, order }: Call, args: readonly unknown[]): Record<string, unknown> {
  const argumentNames = fields.filter(({ own }) => !own).map(({ name }) => name);
  const argumentOrder = order.length ? order : argumentNames;
  const entries = fields.map(({ name, kind, own }) => {
    if (own) return [name, OWN[own]()];
    const value = args[argumentOrder.indexOf(name)];
    const change = CHANGED[kind];
    return [name, change ? change(value) : value];
  });
  return Object.fromEntries(entries);
}

/** Address of a route on the chosen game server. */
export const onGameServer = (route: string) => GameDataManager.gameServerAddress() + route;

const SEND: { [To in Receiver]: (route: string, body: object) => Promise<Reply> } = {
  player: (route, body) => HttpHelper.postWithWaiting(onGameServer(route), body),
  game: (route, body) => HttpHelper.post(onGameServer(route), body),
  account: (route, body) => HttpHelper.post(settings.KelmoAddress + route, body, false, false, true),
  ages: (route, body) => HttpHelper.post(settings.AntiAddictionAddress + route, body, false, false, true),
};

/** Sends the request of a line. The arguments are in the caller's order. */
export function send<Line extends AnyCall>(
  line: Line,
  ...args: Line['types']['args']
): Promise<Line['types']['reply']> {
  Common.log(`ask ${line.route}`);
  return SEND[line.to](line.route, bodyOf(line, args));
}

const DELIVER: { [F in Form]?: (line: AnyCall, args: unknown[]) => unknown } = {
  promise: (line, args) => send(line, ...args),
  callback: async (line, args) => {
    const reply = await send(line, ...args);
    (args[countOf(line)] as Callback<unknown> | undefined)?.(reply);
    return reply;
  },
  data: async (line, args) => {
    const { state, data } = (await send(line, ...args)) as Reply;
    if (state !== 0) throw data;
    return data;
  },
};

const countOf = ({ fields }: Call) => fields.filter(({ own }) => !own).length;

export function callsFrom<Table extends Record<string, AnyCall>>(table: Table): Callers<Table> {
  const callers: Record<string, unknown> = {};
  for (const [name, line] of Object.entries(table)) {
    const deliver = DELIVER[line.form];
    if (deliver) callers[name] = (...args: unknown[]) => deliver(line, args);
  }
  return callers as Callers<Table>;
}
