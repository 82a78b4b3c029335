/** Fights on the maps: with marauders, with the generals of the cities, and with the spirits of heroes. */
import type { MapRecord, Page } from '../../../src/state/rows';
import { variableIds } from '../../../src/state/variableIds';
import type { FieldName } from '../../art/places/battlefields/plans';
import { type HandoutName, handouts } from '../../offers/stories/handouts';
import { BEHIND, MOST_ABOVE_LEAST } from '../../offers/stories/levels';
import { spiritsOf } from '../../offers/stories/steles';
import {
  type Challenger,
  challengerTroopId,
  dangerousPlaces,
  troopId,
  troops,
  warTroopId,
} from '../../tables/battle/troops';
import { places } from '../../tables/places';
import type { Spot } from '../land/Land';
import { mendsArmour } from './apprentice';
import {
  asks,
  comment,
  completes,
  equals,
  fightsTroop,
  holds,
  inTurn,
  owns,
  pause,
  remember,
  remembers,
  type Story,
  says,
  script,
  set,
  sounds,
  story,
  sunRises,
  tells,
  turnOff,
  turnOn,
  vanishes,
  when,
} from './commands';
import {
  appears,
  type EventPlan,
  event,
  gone,
  hero,
  type Manner,
  type Person,
  page,
  remembered,
  thing,
  type When,
} from './events';
import { countsForNoStep, during, isAtStep, since } from './mainStory';
import { inTactics, onlyInWars } from './modes';
import { RESTS } from './saving';
import { switches, variables } from './variables';

type Role = Parameters<typeof troopId>[1];
type Outcomes = Parameters<typeof fightsTroop>[1];

/**
 * A war in the tactics mode. The player picks his heroes first; if he leaves that page, no fight begins. His best are
 * proposed, so that nobody who only presses the large button goes to war alone.
 */
const war = (troop: number, outcomes: Outcomes): Story =>
  story(script(`Command.BattleConfig(${troop}, true)`), fightsTroop(troop, outcomes));

/** Texts for fights in the tactics mode that have no battlefield, told in turn. */
const BRAWLS = [
  '刀光剑影，不过片刻，敌众已溃散而去。',
  '你数到三。数到二的时候，地上已经没有站着的了。',
  '周仓往前一站，对面的刀先掉了一地。',
  '一阵乱响。等灰尘落定，只剩下几只跑丢的鞋。',
  '廖化追出去半里地，扛回来一面旗，说能做两条裤子。',
  '他们人多，可是没吃饱。胜负，一碗粥的工夫。',
];
const anyBrawl = inTurn(variables.brawls, ...BRAWLS.map((words) => tells(words)));

const told = ({ won = [] }: Outcomes, words: Story): Story => story(sounds('slash'), words, won);

/** Whether this kind of fight has a battlefield of its own at this place, for the tactics mode. */
const hasField = (place: number, role: Role) => !!troops[troopId(place, role)]?.warid;

const asStrongAs = (least: number) =>
  script(
    `BattleManager.setTempLevel(Math.max(${least}, Math.min($gameMap.getLeaderLevel() - ${BEHIND}, ${least + MOST_ABOVE_LEAST})))`,
  );

/**
 * A fight with one of the place's troops. In the tactics mode, fights with a battlefield
 * become wars, and all others are only told. Some players come to a fight of the story days
 * later than others: from its `least` level on it grows with the player.
 */
export function fights(place: number, role: Role, outcomes: Outcomes, least?: number): Story {
  const troop = troopId(place, role);
  if (!troop) throw new Error(`Place ${place} has no ${role}`);
  const fight = story(least ? asStrongAs(least) : [], fightsTroop(troop, outcomes));
  return when(inTactics, hasField(place, role) ? war(troop, outcomes) : told(outcomes, anyBrawl), fight);
}

/**
 * A great fight. The opponent may have darkened the sky; it is clear again however the fight ends. A player
 * who has lost it is told what helps, and gives the orders himself next time.
 */
function greatFight(name: Challenger, { won = [], escaped = [], lost = [] }: Outcomes): Story {
  const after = (steps: Story) => story(sunRises, steps);
  return fightsTroop(challengerTroopId(name), {
    won: after(story(turnOff(switches.knowsAnswer), won)),
    escaped: after(escaped),
    lost: after(story(turnOn(switches.knowsAnswer), lost)),
  });
}

/** A fight with somebody whom only the story brings to this place. The tactics mode tells it in the words `retold`. */
export const fightsChallenger = (name: Challenger, least: number, outcomes: Outcomes, retold?: string): Story =>
  when(
    inTactics,
    told(outcomes, retold ? tells(retold) : anyBrawl),
    story(asStrongAs(least), greatFight(name, outcomes)),
  );

/**
 * Gives the player something for the great fight that is near. A player who
 * still has it hears `then` instead, as does everybody in the tactics mode.
 */
export const handsOut = (name: HandoutName, gives: Story, then: Story): Story =>
  when(
    inTactics,
    then,
    story(turnOn(switches.knowsAnswer), when(owns(handouts[name].refills), then, story(gives, completes(name)))),
  );

/** Begins a great battle on a battlefield, in both kinds of realm. */
export const goesToWar = (name: FieldName, outcomes: Outcomes): Story => war(warTroopId(name), outcomes);

/**
 * A step of the story that one great battle decides in the tactics
 * mode, and the story `elsewhere` in the other kind of realm.
 */
export const wages = (name: FieldName, outcomes: Outcomes, elsewhere: Story): Story =>
  when(inTactics, goesToWar(name, outcomes), elsewhere);

/** Tells this only to players who have not fought the great battle itself, as those of the tactics mode have. */
export const unlessSeen = (...steps: Parameters<typeof story>): Story => when(inTactics, [], story(...steps));

/** Chance fights of a map: mostly its soldiers, now and then the spirit of a hero. */
export function roaming(place: number): MapRecord['encounterList'] {
  const shares: readonly (readonly [Role, number])[] = [
    ['wanderers', 8],
    ['patrol', 4],
    ['spirit1', 1],
    ['spirit2', 1],
    ['spirit3', 1],
  ];
  return shares.flatMap(([role, weight]) => {
    const troop = troopId(place, role);
    return troop ? [{ troopId: troop, weight, regionSet: [] }] : [];
  });
}

interface Marauder {
  /** Words that he calls before the fight. */
  cry: string;
  role?: Role;
  manner?: Manner;
  won?: Story;
  /** Builds the story for a step that needs his defeat, around the usual fight. */
  decides?: (fight: Story) => Story;
  /** Moment from which on he is here. */
  comes?: When;
  /** Moment from which on he is gone. */
  flees?: When;
  /** The step of a mission that asks for his defeat, where it is not the step that brings him. */
  awaits?: When;
  /** Moment from which on he attacks nobody, and his offer to whoever speaks to him. */
  calms?: { since: When; offer: string };
}

/** Time for which an enemy stays away after he has won or the player has fled: a quarter of a minute, in frames. */
const REST = 15 * 60;
export const rests: Story = [remember(RESTS)];
const isBack = story(pause(REST), remember(RESTS, true));

/** Levels that a player may lack at a place before an enemy warns him. Until then he usually wins. */
const DARING = 8;
/** Warns a player who is far too weak for this place, once for each place. */
const warns = (who: Person, place: number): Story => {
  if (!dangerousPlaces.includes(place)) return [];
  const { level } = places.find(({ id }) => id === place)!;
  return when(
    inTactics,
    [],
    when(
      holds(`$gameParty.highestLevel() < ${level - DARING}`),
      when(
        equals(variables.warnedAt, place),
        [],
        story(
          says(who, '小兄弟，走错地方了罢？我们这儿，\n一个能打你们五个。现在跑，还来得及。'),
          set(variables.warnedAt, place),
        ),
      ),
    ),
  );
};

/**
 * An enemy who walks about and attacks the player. Where that would begin a war, he waits until
 * the player speaks to him. After the fight he stays away until the player comes to the map
 * again. If a step of a mission needs his defeat and he was not beaten, he is back sooner.
 */
export function marauder(
  who: Person,
  at: Spot,
  place: number,
  { cry, role = 'wanderers', manner, won = [], decides, comes, flees, awaits = comes, calms }: Marauder,
): EventPlan {
  const isWar = hasField(place, role);
  const goes = awaits ? rests : [vanishes];
  const fight = fights(place, role, {
    won: story(vanishes, won),
    lost: story(goes, isWar ? when(inTactics, mendsArmour) : []),
    escaped: goes,
  });
  const does = story(warns(who, place), says(who, cry), decides ? decides(fight) : fight);
  const manners: Manner = { habit: 'prowls', awaits: awaits?.step, ...manner };
  const lurks: Page = { ...appears(who, manners, does, comes), trigger: 2 };
  // He walks slowly enough for the player to catch up with him.
  const waits = appears(who, { ...manners, habit: manner?.habit ?? 'strolls' }, does, { ...comes, ...onlyInWars });
  const offers = (words: string) => asks(says(who, words), { 切磋: fight, 告辞: [] });
  const away = page({ when: remembered(RESTS), starts: 'beside', does: isBack });
  return event(
    who.name,
    at,
    lurks,
    ...(isWar ? [waits] : []),
    ...(calms ? [appears(who, { habit: 'strolls', ...manner }, offers(calms.offer), calms.since)] : []),
    ...(awaits ? [away] : []),
    ...(flees ? [gone(flees)] : []),
  );
}

const { mostWars, warsFought, mostWarsHere, warsFoughtHere } = variableIds;

/** Lets a player who has won this war send others to win it again. */
const sendsOthers: Story = story(
  script('$gameMap.querySweep()'),
  asks(
    tells(
      `此战今日\\V[${warsFoughtHere}]场，限\\V[${mostWarsHere}]场；\n各处共\\V[${warsFought}]场，限\\V[${mostWars}]场。`,
      '遣将代征，每场用一枚扫荡令。派几场？',
    ),
    {
      代征一场: script('$gameMap.sweepCity(1)'),
      代征三场: script('$gameMap.sweepCity(3)'),
      算了: [],
    },
  ),
);

/** Event number and note by which the game knows the map's famous general. */
const FIRST = 1;
const GENERAL = 'auto1';

/** Words of the player to a challenge, and the general's reply. */
type Answer = readonly [says: string, hears?: string];

export interface Challenge {
  greeting: string;
  won: string;
  lost: string;
  faces?: Manner['faces'];
  /**
   * The step of the story that ends when the general is beaten: in
   * a great fight of his own, or in the war for his place.
   */
  decides?: {
    step: readonly [chapter: number, step: number];
    ends: Story;
    /** Level from which on he grows with the player. */
    least?: number;
    /** Story after the player has run away. */
    escaped?: Story;
    /** Words of a witness, after the player has lost. */
    heard?: Story;
    /** Greeting after this step, for the player who has beaten him. */
    greetsLater?: string;
  };
  /** The player's answers: yes, and no. */
  answers?: readonly [Answer, Answer];
  /** Greeting for a player who has lost to him, in place of a question that he has answered by then. */
  greetsAgain?: string;
  /** Moment from which on he is here. */
  comes?: When;
  /** Moment from which on he is gone. */
  falls?: When;
}

const PLAIN_ANSWERS = [['请赐教'], ['改日再来']] as const;

export function general(
  place: number,
  at: Spot,
  { greeting, won, lost, faces, decides, comes, falls, answers = PLAIN_ANSWERS, greetsAgain }: Challenge,
): EventPlan {
  const { generals = [] } = places.find(({ id }) => id === place)!;
  const who = hero(generals[0]!);
  const spars = fights(place, 'general', { won: says(who, won), lost: says(who, lost) });
  const decisive = ({ step, ends, least, escaped, heard = [] }: NonNullable<Challenge['decides']>) => {
    const victory = story(says(who, won), ends);
    const asWar = fights(place, 'general', { won: victory, lost: story(says(who, lost), mendsArmour) });
    const defeat = story(says(who, lost), greetsAgain ? remember('B') : [], heard, mendsArmour);
    const asFight = greatFight(who.name as Challenger, { won: victory, lost: defeat, escaped });
    return when(isAtStep(...step), when(inTactics, asWar, story(least ? asStrongAs(least) : [], asFight)), spars);
  };
  const hears = (words?: string): Story => (words ? says(who, words) : []);
  const begins = decides ? decisive(decides) : spars;
  const [[yes, toYes], [no, toNo]] = answers;
  const meets = (words: string, fight: Story, more: Readonly<Record<string, Story>> = {}): Story =>
    asks(says(who, words), { [yes]: story(hears(toYes), fight), ...more, [no]: hears(toNo) });
  const first = meets(greeting, begins);
  const [[accepts], [declines]] = PLAIN_ANSWERS;
  const usual = greetsAgain
    ? when(remembers('B'), asks(says(who, greetsAgain), { [accepts]: begins, [declines]: [] }), first)
    : first;
  const isWar = hasField(place, 'general');
  // The battle that the story waits for can't be left to others.
  const again = (words: string, fight: Story) => meets(words, fight, { 遣将代征: sendsOthers });
  const inWars = decides ? when(isAtStep(...decides.step), usual, again(greeting, begins)) : again(greeting, begins);
  const does = isWar ? when(inTactics, inWars, usual) : usual;
  const awaits = decides && during(...decides.step).step;
  const meetsLater = (words: string) =>
    isWar ? when(inTactics, again(words, spars), meets(words, spars)) : meets(words, spars);
  const pages = [
    appears(who, { faces, awaits }, does, comes),
    ...(decides?.greetsLater ? [appears(who, { faces }, meetsLater(decides.greetsLater), since(...decides.step))] : []),
    ...(falls ? [gone(falls)] : []),
  ];
  return { ...event(who.name, at, ...(comes ? [gone()] : []), ...pages), id: FIRST, note: GENERAL };
}

/** A stone with the names of heroes. The player calls a name, and that hero's spirit fights him. */
export function stele(place: number, at: Spot): EventPlan {
  const calls = spiritsOf(place).map(({ role, task, spirits }): [string, Story] => [
    spirits.map(({ name }) => name.replace('(灵)', '')).join('、'),
    fights(place, role, { won: story(countsForNoStep, when(inTactics, [completes(task)])) }),
  ]);
  const reads = (gift: string) =>
    asks(tells(`英灵碑。碑上名姓，夜里会微微发亮。\n唤其名者，可与英灵一战，${gift}。`), {
      ...Object.fromEntries(calls),
      默默走开: [],
    });
  return thing(
    at,
    [comment('<EventNameText:英灵碑>')],
    when(inTactics, reads('各有将魂可得，每日一回'), reads('有望得其将魂')),
  );
}
