/** Small functions that many features use: platform, logging, short numbers, attribute lists, sort orders. */
import { roundToHundredths } from '../../engine/base/num';
import { host } from '../../engine/host/host';
import type { Text } from '../../engine/text/Text';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { CLAIMED, READY } from '../../state/rewardStates';
import type { EquipRow } from '../../state/rows';
import { STATISTICS } from '../../state/statistics';
import { valueName } from '../../state/valueNames';
import { StringUtil } from './StringUtil';

export interface AttributeEntry {
  name: string;
  value: number;
}

const TEXT_GROUP = 56;

/** Experience of the highest levels. Below these, it doubles from level to level. */
const HIGH_VIP_VALUES = [48888, 65888, 99999, 155555, 255555];
const FIRST_HIGH_VIP = 16;
/** The highest VIP level that a player can reach. */
export const HIGHEST_VIP = 17;

const SERVER_IMAGES = ['wei.png', 'xin.png', 'bao.png', 'qi.png'];

const PLATFORMS = { android: 4, ios: 5, pc: 1 } as const;

/** State of a reward: 0 not reached, 1 can be claimed, 2 claimed. */
interface WithState {
  state: number;
}

export class Common {
  /** True: character sheets with "$" in their name are looked up among the pictures of units. */
  static readonly _changeCharacterNameStr = true;

  static platformType(): keyof typeof PLATFORMS {
    const type = host.isAndroid ? 'android' : host.isIOS ? 'ios' : 'pc';
    Common.log(type);
    return type;
  }

  static platformNum(): number {
    return PLATFORMS[Common.platformType()];
  }

  static getPackageName(): string {
    return services.WebviewBind.webQuickPackage();
  }

  /** Package name for the analytics, or "" when the host returned an error text. */
  static getPackageNameTA(): string {
    const name = Common.getPackageName();
    return name.includes('java.lang') ? '' : name;
  }

  static isPoneAvailable(text: string): boolean {
    return /^1[345789]\d{9}$/.test(text);
  }

  static isNumber(text: string): boolean {
    return /^\d*$/.test(text);
  }

  static isNumberOrLetter(text: string): boolean {
    return /^[0-9a-zA-Z]*$/.test(text);
  }

  static getNumberFourByWan = StringUtil.getNumberFourByWan;

  static buttonNormalColor(): number[] {
    return [255, 255, 255, 255];
  }

  static buttonSelectedColor(): number[] {
    return [102, 51, 11, 255];
  }

  static log(message: unknown, ...values: unknown[]): void {
    console.log(message, values);
  }

  /** Chooses the font size with which a text fits into one line. */
  static TextSelfAdaption(field: Text, text: string, width: number): void {
    field.width = width;
    if (text.length * field.fontSize + 3 > width) field.fontSize = Math.floor((width - 3) / text.length);
  }

  static getAttributeData(equip: Partial<EquipRow>): AttributeEntry[] {
    return attributes(equip, '', 'piece');
  }

  static getAttributeUpData(equip: Partial<EquipRow>): AttributeEntry[] {
    return attributes(equip, 'up', 'pieceGrowth');
  }

  /** Sorts rewards: those that can be claimed first, claimed ones last. */
  static compareState(): (a: WithState, b: WithState) => number {
    const rank = ({ state }: WithState) => (state === READY ? -99 : state === CLAIMED ? 102 : state);
    return (a, b) => rank(a) - rank(b);
  }

  static compareStateExchangeActivity(): (
    a: WithState & { data: { id: number } },
    b: WithState & { data: { id: number } },
  ) => number {
    const rank = ({ state }: WithState) => (state === CLAIMED ? 102 : state);
    return (a, b) => (a.state === b.state ? a.data.id - b.data.id : rank(a) - rank(b));
  }

  static compare<K extends string>(field: K): (a: Record<K, number>, b: Record<K, number>) => number {
    return (a, b) => a[field] - b[field];
  }

  static getVipImage(level: number): string {
    return `image/UI_Public2_PList.Dir/V${level}.png`;
  }

  static getVipValue(level: number): number {
    if (level < FIRST_HIGH_VIP) return 2 ** Math.max(level + 1, 0);
    return HIGH_VIP_VALUES[Math.min(level - FIRST_HIGH_VIP, HIGH_VIP_VALUES.length - 1)]!;
  }
  /**
   * Experience needed for the next level. `getVipValue` gives the end of low levels, but the beginning of high ones.
   */
  static getNextVipValue(level: number): number {
    return Common.getVipValue(level < FIRST_HIGH_VIP - 1 ? level : level + 1);
  }

  /** A period of days, such as 3月5日-3月12日. */
  static getActivityTimeStr(begin: number, end: number): string {
    const [from, to] = [new Date(begin), new Date(end)];
    const word = (index: number, text: string) => Functions.getMultilingualString(TEXT_GROUP, index, text);
    const first = from.getMonth() + 1 + word(17, '月') + from.getDate() + word(18, '日-');
    return first + (to.getMonth() + 1) + word(19, '月') + to.getDate() + word(20, '日');
  }

  static getServerStateImage(status: number): string {
    return `image/NewUI_ServerList_GQ_PList.Dir/${SERVER_IMAGES[status] ?? 'bao.png'}`;
  }

  static getFormationActorIDs(formation?: readonly (readonly number[])[] | null): number[] {
    return (formation ?? []).flat().filter((id) => id !== 0);
  }

  /** Copies a value through JSON. */
  static makeDeepCopy<T>(value: T): T {
    return JSON.parse(JSON.stringify(value));
  }
}

function attributes(equip: Partial<EquipRow>, suffix: '' | 'up', page: 'piece' | 'pieceGrowth'): AttributeEntry[] {
  return STATISTICS.flatMap((field) => {
    const value = equip[`${field}${suffix}`];
    return value ? [{ name: valueName(page, field), value: roundToHundredths(value) }] : [];
  });
}

declare module '../../services' {
  interface Services {
    Common: typeof Common;
  }
}
services.Common = Common;
