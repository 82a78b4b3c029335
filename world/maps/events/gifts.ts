/**
 * An envoy who hands out gifts: a bag for each tenth level of the player's leader, and the pay for bosses brought down.
 */
import { variableIds } from '../../../src/state/variableIds';
import type { Spot } from '../land/Land';
import { asks, completes, equals, type Story, says, story, when, word } from './commands';
import { actor, type EventPlan, folk } from './events';

const envoy = folk('official', '活动大使');

const bossPay: Record<string, Story> = { 讨伐封赏: [completes('worldBoss')] };

export const handsOutGifts = (at: Spot): EventPlan =>
  actor(
    envoy,
    at,
    {},
    story(
      word('getCurrentActivityInfo'),
      when(
        equals(variableIds.giftIsThere, 1),
        asks(
          says(
            envoy,
            `\\V[${variableIds.giftReason}]！四方的贺礼都送到了我这儿：\n一份\\V[${variableIds.giftTitle}]，请收下。`,
          ),
          {
            收下: [word('getCurrentActivityAward')],
            ...bossPay,
            改日再来: [],
          },
        ),
        asks(says(envoy, '少侠升到十级、二十级、三十级，我都备着一份行囊。\n讨伐战魂有功，封赏也在我这儿领。'), {
          ...bossPay,
          告辞: [],
        }),
      ),
    ),
  );
