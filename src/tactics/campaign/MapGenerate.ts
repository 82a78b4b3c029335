/** The ground of battlefields. Each has its own file, which is loaded before the battle starts. */
import { loader } from '../../engine/loader/loader';
import type { TerrainMap } from '../../state/rows';
import { SRPGApp } from '../SRPGApp';

/** Address of a file. The numbers of files start at 1. */
const fileOf = (index: number) => `terrainJson/terrainMap_${index + 1}.json`;

export class MapGenerate {
  static loadMapInfo(index: number, callback?: () => void): void {
    loader.load(
      SRPGApp.getGameAssetsPath(fileOf(index)),
      () => {
        console.log(`Map ${index} Loaded`);
        callback?.();
      },
      'json',
    );
  }
  /** Returns the ground if it has been loaded. It must be copied before it is changed. */
  static getMapInfo(index: number): TerrainMap | null {
    return SRPGApp.getGameRes<TerrainMap>(fileOf(index));
  }
}
