/** Keeps secrets out of the log: passwords, tokens, payments, and data that tell who a person is. */

const SECRETS = [
  'verify',
  'smsCode',
  'sms',
  'sessionID',
  'player_sign',
  'googleToken',
  'input_token',
  'kelmoOpenID',
  'openId',
  'clientId',
  'clientid',
  'token',
  'kelmoGameToken',
  'steamid',
  'orderData',
  'PurchaseData',
  'PurchaseSignature',
  'identityCardName',
  'identityCardID',
];

/** Members that are secret on some routes only: the game token of a log-in, the receipt of a purchase. */
const ON_ROUTES: readonly [route: RegExp, ...names: string[]][] = [
  [/login\/loginaccount/i, 'data', 'userID'],
  [/order\/checkorderiosappstore/i, 'orderId'],
];

/** Finds the members of these names, with their texts or numbers. */
const membersNamed = (names: readonly string[]) =>
  new RegExp(String.raw`("(?:${names.join('|')})"\s*:\s*)("[^"\\]*(?:\\.[^"\\]*)*"|-?[\d.]+)`, 'g');

const everywhere = membersNamed(SECRETS);
const onRoutes = ON_ROUTES.map(([route, ...names]) => ({ route, members: membersNamed([...SECRETS, ...names]) }));

/** A JSON text as it may be logged. */
export function withoutSecrets(text: string, address = ''): string {
  const members = onRoutes.find(({ route }) => route.test(address))?.members ?? everywhere;
  return text.replace(members, '$1"***"');
}
