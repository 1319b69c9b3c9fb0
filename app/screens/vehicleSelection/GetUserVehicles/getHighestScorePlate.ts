import type { PlateAnswer } from '@/services/plateRecognition';

/** The likeliest plate of an answer, the first of equals. None where the service is sure of nothing. */
export const getHighestScorePlate = ({ results = [] }: PlateAnswer): string | undefined =>
  results.reduce((best, result) => (result.score > best.score ? result : best), { plate: '', score: 0 })
    .plate || undefined;
