/** Resets that scripts can request: of the variables, and of the army with all its goods. */
import { SRPGHistory } from '../../campaign/SRPGHistory';
import { SRPGApp } from '../../SRPGApp';

/** Flags from this number on are kept with certain rules. */
const LASTING_FLAGS = 8999;
const LASTING = [5020, 5024, 5030];
const isKeptVariable = (index: number) => LASTING.includes(index) || (index >= 5300 && index < 7000);

export function clearVariables(): void {
  const { history, modConst } = SRPGApp;
  history.var1.fill(0, 0, modConst.VAR_DONT_CLEAN === 1 ? LASTING_FLAGS : undefined);
  history.var2 = history.var2.map((value, index) => (isKeptVariable(index) ? value : 0));
}

export function dismissArmy(): void {
  const { history, trData } = SRPGApp;
  Object.assign(history, {
    RedeActor: [],
    RedeActorNum: 0,
    battleOwn: [],
    battleFriend: [],
    battleEnemy: [],
    base_level: 0,
    extend_value: 0,
    ownArmy: new Array(SRPGHistory.MAX_OWN_ARMY_NUM).fill(-1),
    ownArmyNum: 0,
    goods: [],
    Good_seid: {},
  } satisfies Partial<SRPGHistory>);
  for (const index of trData.actors.keys()) history.actors[index]?.init(index);
  history.SetMoney(0);
  history.consume_goods.fill(0);
}
