/** The one store of the client's copies of what the server owns; every part of the game reads it. */
import { GameData } from './store/GameData';
import * as loginValues from './store/loginValues';
import * as lookups from './store/lookups';
import * as noteTags from './store/noteTags';
import * as specialEffects from './store/specialEffects';
import * as tableLoading from './store/tableLoading';
import * as values from './store/values';

export const GameDataManager = Object.assign(GameData, {
  ...lookups,
  ...values,
  ...loginValues,
  ...tableLoading,
  ...noteTags,
  ...specialEffects,
});
