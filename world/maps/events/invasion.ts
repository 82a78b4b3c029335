/**
 * The revolt of the south: three caves in a row, for a team that can't be changed. Wounds stay from one cave to the
 * next, and after each victory the player chooses one of two kinds of help.
 */
import { caveTroops } from '../../tables/battle/troops';
import type { Spot } from '../land/Land';
import {
  add,
  asks,
  atLeast,
  completes,
  equals,
  fightsTroop,
  holds,
  type Story,
  says,
  script,
  set,
  story,
  when,
} from './commands';
import { actor, type EventPlan, folk, guest, hero, joined } from './events';
import { inTactics } from './modes';
import { variables } from './variables';

/** Game variable with the number of caves taken. */
const FALLEN = variables.fallenCaves;
const REVOLT = '南蛮';

/** Code for the line-up: above 0 with somebody in it, 0 if it is empty, and no number before the revolt has begun. */
const LINE_UP = `PlotGuide.getFormationNumber('${REVOLT}')`;
const isMarching = holds(`${LINE_UP} >= 0`);
const isLinedUp = holds(`${LINE_UP} > 0`);

const envoy = folk('courier', '南中信使');
const king = hero('孟获');

/** Begins the march, or takes it up again: the game forgets it when the page is closed. */
const marches = script(`PlotGuide.setIsManZuRuQin('${REVOLT}')`);
const picks = script('manZuRuQinActorSelectController.showLayer()');
const linesUp = script('gameManager.showFormationView()');
const goesHome = script('manZuRuQinActorSelectController.ResetManZuRuQinActors()', "PlotGuide.setIsManZuRuQin('')");

const rests = asks(says(envoy, '洞外扎营，只够备一样东西。'), {
  '敷药：众将回复三成生命': script(`PlotGuide.ManZuRuQinStateChange('${REVOLT}', 1, 0.3, 0.3, false)`),
  '壮行酒：众将物攻提高一成': script(`PlotGuide.ManZuRuQinAttrChange('${REVOLT}', 1, 0, 0.1)`),
});

const CAVES: readonly (readonly [call: string, won: Story])[] = [
  ['头一洞，藤甲兵守着寨门。', story(add(FALLEN), says(envoy, '头一洞破了！伤了的弟兄，也得接着走。'), rests)],
  [
    '第二洞里瘴气重，藤甲兵也多了两个。',
    story(add(FALLEN), says(envoy, '第二洞也破了！再往里，便是孟获的大帐。'), rests),
  ],
  [
    '最后一洞，孟获亲自坐镇。',
    story(
      joined(1, says(king, '这回是山路太窄，不算！……罢了，南人不复反矣。')),
      completes('southernRevolt'),
      set(FALLEN, 0),
      goesHome,
    ),
  ],
];

const lost = story(says(envoy, '先退回来罢！山还在，人也还在，歇口气再去。'), set(FALLEN, 0), goesHome);

/** The fight for the next cave, if anybody stands in the line-up. */
const fight = when(
  isLinedUp,
  CAVES.reduceRight<Story>(
    (later, [call, won], cave) =>
      when(
        equals(FALLEN, cave),
        story(says(envoy, call), fightsTroop(caveTroops[cave]!, { won: story(marches, won), lost })),
        later,
      ),
    [],
  ),
  says(envoy, '阵上还空着！先点将，再布阵。'),
);
const withdraws = story(says(envoy, '也好。丞相说了，攻心为上，不急在今日。'), set(FALLEN, 0), goesHome);

/** The choices between two caves. After the first one, the player can't change his team any more. */
const camp = when(
  atLeast(FALLEN, 1),
  asks(says(envoy, '众将带伤列队，只等你一句话。'), { 攻下一洞: fight, 重新布阵: linesUp, 收兵回营: withdraws }),
  asks(says(envoy, '点将之后记得布阵。进了洞，队伍便不能再换人。'), {
    点将: picks,
    布阵: linesUp,
    攻头一洞: fight,
    收兵回营: withdraws,
  }),
);

const calls = asks(says(envoy, '南中急报！孟获连结三洞，犯我边郡。\n丞相要十人以内的精兵连破三洞，每日赏一回。'), {
  领兵南征: story(set(FALLEN, 0), marches, picks),
  改日再议: [],
});

/** The envoy. When the last cave has fallen, the king is brought in beside him. */
export const southernRevolt = ([x, y]: Spot): EventPlan[] => [
  actor(
    envoy,
    [x, y],
    { habit: 'waits' },
    when(
      inTactics,
      says(envoy, '南中急报，要当面呈给丞相。借过，借过！'),
      story(when(atLeast(FALLEN, 1), marches), when(isMarching, camp, calls)),
    ),
  ),
  guest(king, [x + 2, y], 4),
];
