/** The ground of battlefields, each in a file of its own that is loaded before the battle starts. */
import { loader } from '../../engine/loader/loader';
import type { TerrainMap } from '../../state/rows';
import { SRPGApp } from '../SRPGApp';

/** Address of a ground's file. Files count from 1. */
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
  /** The ground, if it has been loaded. Copy it before you change it. */
  static getMapInfo(index: number): TerrainMap | null {
    return SRPGApp.getGameRes<TerrainMap>(fileOf(index));
  }
}
