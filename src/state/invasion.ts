/** The barbarian invasion. Its heroes keep their losses between battles, as recorded on the server's rosters. */
import { services } from '../services';
import { Functions } from './Functions';
import { GameDataManager } from './GameDataManager';
import { ObjectManager } from './ObjectManager';
import type { InvasionRoster } from './rows';

const spareHeroes = () => ObjectManager.$gameParty.spareMembers();
const isRunning = (type: unknown) => !!type && type === GameDataManager.isManZuRuQin;

/** Puts those heroes of the rosters who can fight into the formation and removes all others. */
function setFighters(rosters: readonly InvasionRoster[]): void {
  GameDataManager.manZuRuQinActorsHPMP = rosters.at(-1) ?? GameDataManager.manZuRuQinActorsHPMP;
  const fighters = spareHeroes().flatMap((hero) =>
    rosters.flatMap(({ actors }) => actors.filter(({ actorID }) => actorID === hero.actorId()).map(() => hero)),
  );
  GameDataManager.setManZuRuQinActors(fighters);
  Functions.setFormationActors(fighters);
}

/**
 * Applies a changed roster. A late reply for an earlier invasion is ignored, since it would empty the current
 * formation.
 */
function applyRoster(reply: { state: number; data: unknown }): void {
  const roster = reply.data as InvasionRoster;
  if (reply.state !== 0 || !isRunning(roster.typeName)) return;
  console.log(JSON.stringify(roster), spareHeroes().length);
  setFighters([roster]);
}

export function setManZuRuQinValue(type: string): void {
  const invasion = GameDataManager.isManZuRuQin;
  if (!type) return;
  services.HttpManager.getManZuRuQinActors(invasion, (reply) => {
    // Without rosters no hero has been chosen yet, so the formation stays.
    if (reply.state !== 0 || !reply.data.actors || !isRunning(invasion)) return;
    setFighters(reply.data.actors.filter(({ typeName }) => typeName === invasion));
  });
}

/** Sends a change of the invasion. The meaning of the numbers is known only to stories and server. */
export function manZuRuQinStateChange(
  flag: string,
  AddType: unknown,
  HPNum: unknown,
  MpNum: unknown,
  canDeath: unknown,
): void {
  if (isRunning(flag)) {
    services.HttpManager.manZuRuQinStateChange(flag, AddType, HPNum, MpNum, canDeath, applyRoster);
  }
}

export function ManZuRuQinAttrChange(flag: string, AddType: unknown, AttrType: unknown, ChangeNum: unknown): void {
  if (isRunning(flag)) services.HttpManager.manZuRuQinAttrChange(flag, AddType, AttrType, ChangeNum, applyRoster);
}
