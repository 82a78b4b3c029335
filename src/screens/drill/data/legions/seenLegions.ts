/** Other players' legions, as this player sees them: hero and soldiers. Own legions come as ids instead. */
import type { DefenceRecord, LadderEntry } from '../../../../net/routes/drill';

export type SeenLegion = NonNullable<DefenceRecord['attackData']['legionList'][number]>;

const isSeen = (legion: LadderEntry['defenseLegion'][number] | undefined): legion is SeenLegion =>
  !!legion && 'soliderData' in legion;

/** The legion at a place, or null. Empty places are not skipped. */
export const seenAt = (legions: LadderEntry['defenseLegion'], index: number): SeenLegion | null => {
  const legion = legions[index];
  return isSeen(legion) ? legion : null;
};

export const seenLegions = (legions: LadderEntry['defenseLegion'] = []): SeenLegion[] => legions.filter(isSeen);
