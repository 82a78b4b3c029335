/** Keeps what lets somebody in, pays, or tells who a person is out of the log. */

const SECRETS = [
  'verify',
  'smsCode',
  'sessionID',
  'player_sign',
  'googleToken',
  'input_token',
  'kelmoOpenID',
  'openId',
  'clientId',
  'clientid',
  'token',
  'PurchaseData',
  'PurchaseSignature',
  'identityCardName',
  'identityCardID',
];

/** Names that are secret on one route only: the game token of a log-in, the receipt of a purchase. */
const ON_ROUTES: readonly [route: RegExp, name: string][] = [
  [/login\/loginaccount/i, 'data'],
  [/order\/checkorderiosappstore/i, 'orderId'],
];

const secretIn = (name: string) => new RegExp(`("${name}"\\s*:\\s*)("(?:[^"\\\\]|\\\\.)*"|-?[\\d.]+)`, 'g');
const everywhere = SECRETS.map(secretIn);

/** A JSON text as it may be logged. */
export function withoutSecrets(text: string, address = ''): string {
  const here = ON_ROUTES.filter(([route]) => route.test(address)).map(([, name]) => secretIn(name));
  return [...everywhere, ...here].reduce((masked, secret) => masked.replace(secret, '$1"***"'), text);
}
