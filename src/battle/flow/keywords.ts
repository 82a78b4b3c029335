/** Keywords with which the steps of an action name battlers. */
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Unit } from '../../party/units/Game_Unit';
import { DataController } from '../../state/DataController';
import { ObjectManager } from '../../state/ObjectManager';
import { state } from '../BattleState';

type Battlers = (Game_Battler | undefined)[];

const heroes = (): Game_Unit => ObjectManager.$gameParty;
const enemies = (): Game_Unit => ObjectManager.$gameTroop;
const friends = () => state._action!.friendsUnit();
const opponents = () => state._action!.opponentsUnit();
const ofBothSides = (pick: (side: Game_Unit) => Battlers) => [...pick(friends()), ...pick(opponents())];

const living = (side: Game_Unit) => side.aliveMembers();
const all = (side: Game_Unit) => side.members();
const fallen = (side: Game_Unit) => side.deadMembers();
const appeared = (battlers: Battlers) => battlers.filter((battler) => battler?.isAppeared());
const others = (battlers: Battlers) => appeared(battlers).filter((battler) => battler !== state._subject);

type Choice = () => Battlers;
type Entry = readonly [words: string, choose: Choice];

const BY_WORD: ReadonlyMap<string, Choice> = new Map(
  (
    [
      ['SUBJECT,USER', () => [state._subject ?? undefined]],
      ['TARGET,TARGETS', () => appeared(state._targets)],
      ['ACTORS,EXISTING ACTORS,ALIVE ACTORS', () => appeared(living(heroes()))],
      ['ACTORS ALL,ALL ACTORS,PARTY', () => appeared(all(heroes()))],
      ['DEAD ACTORS,DEAD ACTOR', () => fallen(heroes())],
      ['ACTORS NOT USER,ACTORS NOT SUBJECT', () => others(living(heroes()))],
      ['ENEMIES,EXISTING ENEMIES,ALIVE ENEMIES,TROOP,TROOPS', () => appeared(living(enemies()))],
      ['ENEMIES ALL,ALL ENEMIES', () => appeared(all(enemies()))],
      ['DEAD ENEMIES,DEAD ENEMY', () => fallen(enemies())],
      ['ENEMIES NOT USER,ENEMIES NOT SUBJECT,TROOP NOT USER,TROOP NOT SUBJECT', () => others(living(enemies()))],
      ['FRIEND,FRIENDS,ALLIES', () => appeared(living(friends()))],
      ['ALL FRIENDS,ALL ALLIES', () => appeared(all(friends()))],
      ['DEAD FRIEND,DEAD FRIENDS,DEAD ALLIES', () => appeared(fallen(friends()))],
      ['OPPONENT,OPPONENTS,RIVALS,FOES', () => appeared(living(opponents()))],
      ['ALL OPPONENTS,ALL RIVALS,ALL FOES', () => appeared(all(opponents()))],
      ['DEAD OPPONENT,DEAD OPPONENTS,DEAD RIVALS,DEAD FOES', () => fallen(opponents())],
      ['FRIENDS NOT USER,ALLIES NOT USER', () => others(living(friends()))],
      ['ALL ALIVE', () => appeared(ofBothSides(living))],
      ['ALL MEMBERS', () => appeared(ofBothSides(all))],
      ['ALL DEAD', () => ofBothSides(fallen)],
      ['ALL NOT USER', () => others(ofBothSides(living))],
      ['FOCUS,PARTICIPANTS', () => [...new Set([...appeared(state._targets), state._subject ?? undefined])]],
      [
        'NOT FOCUS,NONPARTICIPANTS',
        () => others(ofBothSides(all)).filter((battler) => !state._targets.includes(battler!)),
      ],
      ['FIRST', () => state._targets.slice(0, 1)],
    ] satisfies Entry[]
  ).flatMap(([words, choose]: Entry) => words.split(',').map((word) => [word, choose] as const)),
);

/** Keywords with an index, starting at 0, or with the id of a hero. */
const BY_NUMBER: readonly (readonly [form: RegExp, find: (number: number) => Game_Battler | undefined])[] = [
  [/\bACTOR (\d+)/, (index) => heroes().members()[index]],
  [/\bENEMY (\d+)/, (index) => enemies().members()[index]],
  [/(?:FRIEND|ALLY) (\d+)/, (index) => friends().members()[index]],
  [/(?:OPPONENT|FOE|RIVAL) (\d+)/, (index) => opponents().members()[index]],
  [/(?:CHAR|CHARA|CHARACTER) (\d+)/, (id) => inBattle(DataController.getActor(id))],
];
const inBattle = (hero: Game_Battler | null) => (hero && heroes().members().includes(hero) ? hero : undefined);

export function makeActionTargets(keyword: string): Game_Battler[] {
  const word = keyword.toUpperCase();
  const numbered = () =>
    BY_NUMBER.map(([pattern, find]) => {
      const number = pattern.exec(word)?.[1];
      return number === undefined ? undefined : find(Number(number));
    }).find((battler) => battler?.isAppeared());
  return (BY_WORD.get(word)?.() ?? [numbered()]).filter((battler): battler is Game_Battler => !!battler);
}
