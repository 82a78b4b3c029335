/** Removes secrets from log texts: passwords, tokens, payment data, and personal data. */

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

/** Members that are secret only on some routes: the token in the reply to a log-in, the receipt of a purchase. */
const ON_ROUTES: readonly [route: RegExp, ...names: string[]][] = [
  [/login\/loginaccount/i, 'data', 'userID'],
  [/order\/checkorderiosappstore/i, 'orderId'],
];

/** Pattern for members with these names and their values. */
const membersNamed = (names: readonly string[]) =>
  new RegExp(String.raw`("(?:${names.join('|')})"\s*:\s*)("[^"\\]*(?:\\.[^"\\]*)*"|-?[\d.]+)`, 'g');

const everywhere = membersNamed(SECRETS);
const onRoutes = ON_ROUTES.map(([route, ...names]) => ({ route, members: membersNamed([...SECRETS, ...names]) }));

/** Replaces secrets in a JSON text. */
export function withoutSecrets(text: string, address = ''): string {
  const members = onRoutes.find(({ route }) => route.test(address))?.members ?? everywhere;
  return text.replace(members, '$1"***"');
}
