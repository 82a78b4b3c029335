/** The barbarians' invasion: its heroes keep their losses from battle to battle, on the server's roster. */
import { services } from '../../services';
import { Functions } from '../Functions';
import { GameDataManager } from '../GameDataManager';
import { ObjectManager } from '../ObjectManager';
import type { InvasionRoster } from '../rows';

const spareHeroes = () => ObjectManager.getGame_Party().spareMembers();
const isRunning = (type: unknown) => !!type && type === GameDataManager.isManZuRuQin;

/** Puts the heroes of the rosters who can fight into the formation, and takes all others out of it. */
function lineUp(rosters: readonly InvasionRoster[]): void {
  GameDataManager.manZuRuQinActorsHPMP = rosters.at(-1) ?? GameDataManager.manZuRuQinActorsHPMP;
  const fighters = spareHeroes().flatMap((hero) =>
    rosters.flatMap(({ actors }) => actors.filter(({ actorID }) => actorID === hero.actorId()).map(() => hero)),
  );
  GameDataManager.setManZuRuQinActors(fighters);
  Functions.setFormationActors(fighters);
}

/** Takes a roster that has changed. A late answer must not empty the formation for the invasion that has come since. */
function takeChange(reply: { state: number; data: unknown }): void {
  const roster = reply.data as InvasionRoster;
  if (reply.state !== 0 || !isRunning(roster.typeName)) return;
  console.log(JSON.stringify(roster), spareHeroes().length);
  lineUp([roster]);
}

export function setManZuRuQinValue(type: string): void {
  const asked = GameDataManager.isManZuRuQin;
  if (!type) return;
  services.HttpManager.getManZuRuQinActors(asked, (reply) => {
    // Without rosters no hero has been chosen yet, and the formation stays as it is.
    if (reply.state !== 0 || !reply.data.actors || !isRunning(asked)) return;
    lineUp(reply.data.actors.filter(({ typeName }) => typeName === asked));
  });
}

/** Sends a change of the invasion. Only the map's scripts and the server know the meaning of the numbers. */
export function manZuRuQinStateChange(
  flag: string,
  AddType: unknown,
  HPNum: unknown,
  MpNum: unknown,
  canDeath: unknown,
): void {
  if (isRunning(flag)) {
    services.HttpManager.manZuRuQinStateChange(flag, AddType, HPNum, MpNum, canDeath, takeChange);
  }
}

export function ManZuRuQinAttrChange(flag: string, AddType: unknown, AttrType: unknown, ChangeNum: unknown): void {
  if (isRunning(flag)) services.HttpManager.manZuRuQinAttrChange(flag, AddType, AttrType, ChangeNum, takeChange);
}
