/** Common events: stories that belong to no map, and are the same wherever they are told. */
import { Code } from '../../../src/state/commandCodes';
import type { CommonEventRow, Table } from '../../../src/state/rows';
import { numbered } from '../../tables/build';
import { shopIds } from '../../tables/features/shops';
import { command, fadeIn, fadeOut, holds, pause, type Story, script, story, tells, turnOn, when } from './commands';
import { newsEvents } from './news';
import { eventList, savesAfterAnswer, savesWhenTold } from './saving';
import { throwEvents } from './throws';
import { switches } from './variables';

/** Number of the common event for a night at an inn. */
export const REST = 2;
const heals = command(Code.HEAL, 0, 0);

const called = (name: string, does: Story): Omit<CommonEventRow, 'id'> => ({
  name,
  trigger: 0,
  switchId: 0,
  list: eventList(does),
});

/** The first one stays empty: battles copy it for the actions that they queue. */
export const commonEvents: Table<CommonEventRow> = numbered([
  called('预约行动', []),
  called('客栈歇息', story(fadeOut, heals, pause(60), fadeIn, tells('一夜好眠，众将精神焕发。'))),
  called('掷出一物', [turnOn(switches.hasThrown)]),
  {
    // The menu loses the peddler's button with every log-in, so this event keeps putting it back.
    ...called(
      '随行货郎',
      story(
        when(
          holds('!GameSwitch.getInstance().checkExchangeShop()'),
          script(`PlotGuide.setExchangeShopVisible(true, ${shopIds.general})`),
        ),
        pause(60),
      ),
    ),
    trigger: 2,
    switchId: switches.followedByPeddler,
  },
  ...newsEvents.map(({ name, does }) => called(name, does)),
  { ...called('存下进展', savesAfterAnswer), trigger: 2, switchId: switches.stepEnded },
  { ...called('记下见闻', savesWhenTold), trigger: 2, switchId: switches.changed },
  ...throwEvents.map(({ name, does }) => called(name, does)),
]);
