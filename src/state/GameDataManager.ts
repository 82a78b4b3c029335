/** The client's copy of what the server owns, for all parts of the game. */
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
