/** 庄园: twelve fields that the player opens one after another, and people who help with everything around them. */
import { mapIds } from '../../../../../src/state/ids';
import { placeIds } from '../../../../tables/places';
import { asks, comment, completes, goesTo, holds, says, script, story, when } from '../../../events/commands';
import { actor, type EventPlan, folk, hero, person, ways } from '../../../events/events';
import { plotPage } from '../../../events/holdings';
import { outside } from '../../../events/passages';
import { asksOrRegains, ferry, keeper, onArrival } from '../../../events/services';
import type { Spot } from '../../../land/Land';
import type { MapPlan } from '../../../MapPlan';
import { fields, land, mineMouth, scenery } from './ground';

/** Shows a field's name only from nearby: twelve names at once would hide the plants. */
const namedNear = comment('<EventNameRange:2>');
const SCREEN = "ScreenManager.getScreen('ManorFormationLayer')";

/** Directions in the sheet of a wild field. Each one is another picture, so that neighbours differ. */
const looks = [2, 4, 6, 8] as const;
const lookOf = ([x, y]: Spot) => looks[(Math.floor(x / 3) + y / 2) % looks.length]!;

/** A field. It is wild until the player opens it; then the game shows the plants on it. */
const field = (at: Spot, index: number): EventPlan => ({
  name: '田地',
  note: '',
  x: at[0],
  y: at[1],
  id: index + 1,
  pages: [plotPage('wild', story(namedNear, script(`${SCREEN}.dispalyScreen()`)), { faces: lookOf(at) })],
});

const steward = folk('elder', '老管家');
const planter = folk('farmer', '庄头');
const teacher = folk('monk', '静室道人');
const buyer = folk('peddler', '苗贩');
const guest = hero('华佗');

export const manor: MapPlan = {
  name: '庄园',
  land,
  music: 'village',
  battlefield: 'Grassland',
  events: [
    ...fields.map(field),
    // Nothing here may wait for an answer: that would end a trip that leads through the manor.
    onArrival(story(script('manorController.showFarmEvent()'), script(`${SCREEN}.refreshFieldImage()`))),
    ...scenery,
    ...ways(mineMouth, mapIds.mineMountain, [2, 9], 6),
    ...ways([[0, 11]], mapIds.houses, [27, 11], 4),
    ...outside(
      [
        [17, 26],
        [18, 26],
      ],
      placeIds.zhuoxian,
    ),
    actor(
      steward,
      [17, 10],
      {},
      asksOrRegains(
        says(steward, '东家回来啦！屋顶我补了，账我记了，\n鸡……鸡又少了一只。'),
        { 扩建庄园: script('manorController.showManorUI()') },
        { 辛苦了: says(steward, '不辛苦。就是黄鼠狼太勤快。') },
      ),
    ),
    actor(
      planter,
      [19, 13],
      {},
      asks(says(planter, '一块一块种，腰要断。您把阵型排好，\n我一声吆喝，全都下地！'), {
        一键种植: script('fastPlantController.showOneKey()'),
        我自己来: says(
          planter,
          '那我给您递锄头。北头挨着路的两块，开荒不要钱。\n树苗嘛，东头的农具匠有卖。',
          '地里得有武将守着，才有收成。多一人，多一成。\n守地的人不上阵，回来了，您记得再排上。',
        ),
      }),
    ),
    actor(
      teacher,
      [13, 10],
      {},
      asks(says(teacher, '静室已扫净。东家讲学，阵上的武将来听。\n等级追上您的，便只是来喝茶。'), {
        传道: script('traincontroller.showLayer()'),
        进静室修炼: [goesTo(mapIds.quietRoom, [13, 8], 6)],
        改日: [],
      }),
    ),
    actor(
      buyer,
      [30, 10],
      {},
      asks(says(buyer, '收苗！多出来的树苗，半价收！\n别看我，我也要吃饭。'), {
        回收树苗: script("$gameMap.sellItem('item')"),
        不卖: [],
      }),
    ),
    keeper(folk('farmhand', '农具匠'), [23, 10], 8, '锄头我自己使，不卖！肥料、好种子，管够！'),
    actor(
      guest,
      [20, 10],
      { faces: 4 },
      story(
        // The game has last asked at the log-in, perhaps yesterday.
        script('manorController.hasManorVisit()'),
        when(
          holds('Command.hasVisitManor()'),
          story(
            says(guest, '老夫云游路过，见你家药圃长得好，歇歇脚。\n这包东西，算作茶钱。'),
            completes('manorVisit'),
            script('Command.manorVisitFinish()'),
          ),
          says(guest, '茶很好。……每日一杯就够了，多了睡不着。'),
        ),
      ),
    ),
    person(folk('girl', '放鸭小女'), [16, 18], { habit: 'strolls' }, '一共七只鸭！……六只？\n哦，还有一只在我怀里。'),
    ferry(folk('courier', '车夫'), [16, 23], '车套好了。地里的事，您放心。'),
  ],
};
