/** Legions as others see them: the hero who leads, and the soldiers. Own ones are known by their numbers instead. */
import type { DefenceRecord, LadderEntry } from '../../../../net/routes/drill';

export type SeenLegion = NonNullable<DefenceRecord['attackData']['legionList'][number]>;

const isSeen = (legion: LadderEntry['defenseLegion'][number] | undefined): legion is SeenLegion =>
  !!legion && 'soliderData' in legion;

/** Empty places stay where they are. */
export const seenAt = (legions: LadderEntry['defenseLegion'], place: number): SeenLegion | null => {
  const legion = legions[place];
  return isSeen(legion) ? legion : null;
};

export const seenLegions = (legions: LadderEntry['defenseLegion'] = []): SeenLegion[] => legions.filter(isSeen);
