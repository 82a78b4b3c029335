/** The live map, as the game's stories know it: the ground, everybody on it, and all its services. */
import { services } from '../../services';
import { MapDownloads } from '../services/MapDownloads';

export class Game_Map extends MapDownloads {}

declare module '../../services' {
  interface Services {
    Game_Map: typeof Game_Map;
  }
}
services.Game_Map = Game_Map;
