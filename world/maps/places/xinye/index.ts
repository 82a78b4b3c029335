/** 新野: the small town that takes in everybody, and where 诸葛亮 plans his first fire. */
import { placeIds } from '../../../tables/places';
import { entrance } from '../../events/interiors';
import { passages } from '../../events/passages';
import type { MapPlan } from '../../MapPlan';
import { land, scenery } from './ground';
import { happenings } from './story';
import { townsfolk } from './townsfolk';

const place = placeIds.xinye;

export const xinye: MapPlan = {
  name: '新野',
  land,
  music: 'village',
  battlefield: 'Reeds',
  events: [
    ...passages(place),
    ...entrance(place, 'tavern', 19, 7),
    ...entrance(place, 'inn', 18, 19),
    ...scenery,
    ...townsfolk,
    ...happenings,
  ],
};
