/** Stores values that any reply can contain, before the caller gets the reply. */
import { guarded } from '../engine/host/report';
import { type Services, type SingletonName, singletonOf } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { type Money, PURSES } from '../state/ids';
import { valuesPerLogin } from '../state/login';
import { ObjectManager } from '../state/ObjectManager';
import { type UserData, UserDataManager } from '../state/play/UserDataManager';
import { setMoney } from './bookPurse';
import type { Reply } from './transport/replyStates';

interface Sink {
  member: string;
  /** Stores the value. A returned value replaces the one in the reply. */
  store: (value: unknown, serial: number) => unknown;
  /** True: a value of 0 is stored, too. */
  zeroCounts?: boolean;
  /** True for the player's remaining money. 0 is stored if the replies are numbered. */
  isTotal?: boolean;
  /** Only replies to routes of this module are used, since others have different values under the same name. */
  module?: string;
}

type OperationOf<Owner extends SingletonName> = keyof ReturnType<Services[Owner]['getInstance']>;

/** Passes a value to the data manager of a feature, if that is loaded. */
const to =
  <Owner extends SingletonName>(owner: Owner, operation: OperationOf<Owner>) =>
  (value: unknown) => {
    const manager = singletonOf(owner) as Record<PropertyKey, (value: unknown) => void> | undefined;
    manager?.[operation]?.(value);
  };
const drill = (operation: OperationOf<'ManoeuvreDataManage'>) => to('ManoeuvreDataManage', operation);
const branch = (operation: OperationOf<'ManoeuvreDataBranchManage'>) => to('ManoeuvreDataBranchManage', operation);

/**
 * For each type of money, the number of the reply with the latest amount. Replies without a number are always stored.
 */
const newestReplies = valuesPerLogin((): Record<Money, number> => ({ gold: 0, food: 0, yuanbao: 0 }));
/** The same for items by id, and for the values in `STATES`. */
const newestRepliesOfItems = valuesPerLogin((): Record<number | string, number> => ({}));

/**
 * Values that describe a complete state, such as all camps. After a lost reply, an older state may arrive after a newer
 * one.
 */
const STATES = [
  'attrAdd',
  'campData',
  'canLevelUPSolider',
  'flagState',
  'grailData',
  'medicalPositionData',
  'medicalSoliderData',
  'missionData',
  'soliderFlag',
  'soliderLegionData',
  'soliderTraningData',
  'taskPositionData',
  'techData',
  'warlordData',
];

/**
 * Returns a function that stores an amount of money and returns the current one. If a newer reply has arrived before,
 * its amount stays and replaces the one in this reply.
 */
const total = (field: Money) => (value: unknown, serial: number) => {
  const player = GameDataManager.$playerInfo;
  if (!player) return value;
  if (serial && serial < newestReplies[field]) return player[field];
  newestReplies[field] = serial || newestReplies[field];
  if (field !== 'yuanbao') UserDataManager.getInstance().userData[field] = value as number;
  setMoney({ [field]: value as number });
  return value;
};

const IN_DATA: readonly Sink[] = [
  { member: 'campData', store: drill('setCampData') },
  { member: 'playinfo', store: (value) => UserDataManager.getInstance().initData(value as UserData) },
  { member: 'food', store: total('food'), isTotal: true },
  { member: 'gold', store: total('gold'), isTotal: true },
  {
    member: 'smeltNum',
    store: (value) => UserDataManager.getInstance().setSmeltNum(value as number),
    zeroCounts: true,
  },
  {
    member: 'redUpNum',
    store: (value) => UserDataManager.getInstance().setRedUpNum(value as number),
    zeroCounts: true,
  },
  { member: 'attrAdd', store: drill('formatAttrAddData') },
  { member: 'techData', store: drill('formatTechData') },
  { member: 'unlockSolider', store: drill('formatUnlockSoliderData') },
  { member: 'canLevelUPSolider', store: drill('formatCanLevelUPSoliderData') },
  { member: 'grailData', store: to('GrailDataManage', 'setGrailData') },
  { member: 'yuanbao', store: total('yuanbao'), isTotal: true },
  { member: 'rankData', store: branch('formatRankData'), module: 'soliderFight' },
  { member: 'rankMe', store: branch('formatRankMeData') },
  { member: 'newRankData', store: branch('formatRankMeData') },
  { member: 'legionChangeData', store: branch('changeFormatLegionData') },
  { member: 'legionChangeDataNew', store: branch('changeFormatLegionData') },
  { member: 'soliderChangeData', store: drill('refreshSoldierTraningSingleData') },
  { member: 'attackChangeFlag', store: branch('refreshFlagData') },
  { member: 'attackDeleteFlag', store: branch('deleteFlagData') },
  { member: 'medicalPositionData', store: branch('formatMedicalPositionData') },
  { member: 'medicalSoliderData', store: branch('formatMedicalSoliderData') },
  { member: 'recordData', store: branch('formatRecordData') },
  { member: 'warlordData', store: to('WarlordDataManage', 'formatWarlordData') },
  { member: 'carnivalData', store: to('CarnivalDataManage', 'formatCarnivalDataData') },
  { member: 'carnivalDataServer', store: to('CarnivalDataManage', 'formatCarnivalDataServer') },
];

const BESIDE_DATA: readonly Sink[] = [
  { member: 'soliderStateData', store: drill('formatSoliderStateData') },
  { member: 'soliderTraningData', store: drill('formatSoliderTraningData') },
  { member: 'soliderTraningDataAll', store: drill('formatSoliderTraningData') },
  { member: 'taskPositionData', store: drill('formatTaskPositionData') },
  { member: 'unlockPos', store: drill('formatUnlockPos') },
  { member: 'positionDataNew', store: drill('refreshTaskPositionSingleData') },
  { member: 'soliderDataNew', store: drill('refreshSoldierTraningSingleData') },
  { member: 'missionData', store: drill('formatTaskMissionData') },
  { member: 'grailData', store: to('GrailDataManage', 'setGrailData') },
  { member: 'food', store: total('food'), isTotal: true },
  { member: 'gold', store: total('gold'), isTotal: true },
  { member: 'yuanbao', store: total('yuanbao'), isTotal: true },
  { member: 'soliderFlagState', store: branch('formatFlagStateData') },
  { member: 'flagState', store: branch('formatFlagStateData') },
  { member: 'soliderFlag', store: branch('formatFlagData') },
  { member: 'newFlagArr', store: branch('addFlagData') },
  { member: 'soliderLegionData', store: branch('formatLegionData') },
];

/**
 * Stores what a reply contains. `route` is the requested address or route. Without it, restrictions to a module are
 * ignored.
 */
export function formatReceive(reply: Reply | null | undefined, route = ''): void {
  if (!reply) return;
  const serial = Number(reply['serial'] ?? 0);
  correctTotals(reply, serial);
  if (reply.data && typeof reply.data === 'object') {
    correctTotals(reply.data as Record<string, unknown>, serial);
    apply(IN_DATA, reply.data as Record<string, unknown>, route, serial);
  }
  apply(BESIDE_DATA, reply, route, serial);
}

/** Names of lists with the new totals of changed items. Money is included under the id of its item. */
const TOTALS = ['items', 'playerItems', 'changeItems', 'itemData'];

interface Total {
  itemID?: number;
  count?: number;
  /** Heroes and equipment have ids of their own. */
  type?: string;
}

/**
 * Replaces outdated totals in a reply. After a lost reply the first answer is sent again, and its totals would undo
 * everything that was bought since.
 */
function correctTotals(members: Record<string, unknown>, serial: number): void {
  const player = GameDataManager.$playerInfo;
  if (!serial || !player) return;
  if (members['playerGold'] !== undefined && serial < newestReplies.gold) members['playerGold'] = player.gold;
  for (const entry of TOTALS.flatMap((name) => members[name] ?? []) as (Total | null)[]) {
    const { itemID = 0, count, type = 'item' } = entry ?? {};
    const field = PURSES[itemID];
    if (!entry || !itemID || count === undefined) continue;
    if (field) {
      if (serial < newestReplies[field]) entry.count = player[field];
    } else if (type !== 'item') continue;
    else if (serial < (newestRepliesOfItems[itemID] ?? 0))
      entry.count = ObjectManager.$gameParty.GetItemNumberById(itemID);
    else newestRepliesOfItems[itemID] = serial;
  }
}

function apply(sinks: readonly Sink[], members: Record<string, unknown>, route: string, serial: number): void {
  for (const { member, store, zeroCounts, isTotal, module } of sinks) {
    const value = members[member];
    if (module && route && !route.includes(`${module}/`)) continue;
    if (value && serial && STATES.includes(member)) {
      if (serial < (newestRepliesOfItems[member] ?? 0)) continue;
      newestRepliesOfItems[member] = serial;
    }
    // An error in one feature must affect neither the others nor the caller.
    if (value || (value === 0 && (zeroCounts || (isTotal && serial))))
      guarded(() => {
        members[member] = store(value, serial) ?? value;
      });
  }
}
