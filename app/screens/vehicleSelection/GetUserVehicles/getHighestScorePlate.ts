import type { PlateAnswer } from '@/services/plateRecognition';

/** The most likely plate of an answer. None if the service has found none. */
export const getHighestScorePlate = ({ results = [] }: PlateAnswer): string | undefined =>
  results.reduce((best, result) => (result.score > best.score ? result : best), { plate: '', score: 0 })
    .plate || undefined;
