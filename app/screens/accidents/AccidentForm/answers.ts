import { createContext, useContext } from 'react';
import type { View } from 'react-native';

import type { BegunAccident } from '@/store/slices/unfinishedSlice';

/** The answers as texts, by the back end's names. */
export type Answers = Record<string, string>;

/**
 * Lets the fields of a form write their answers. Each field keeps what it shows, so that typing draws nothing else again.
 */
export type AnswerSheet = {
  /** The answers with which the form opened. */
  opening: Answers;
  /** Days and times that were picked before. */
  openingMoments: BegunAccident['moments'];
  /** When a form that is opened again was begun: what nobody has picked since is reported with that day and time. */
  begunAt?: number;
  setFieldValue: (key: string, value: string) => void;
  /** Notes that a day or time was picked, which the answers don't tell. */
  setMoment: (key: string, moment: Date) => void;
  /** Removes all answers whose name begins with this text. */
  dropFields: (start: string) => void;
  /** Notes where a field stands, so that the form can scroll to it. */
  setPlace: (key: string, place: View | null) => void;
};

const AnswerContext = createContext<AnswerSheet | undefined>(undefined);

export const AnswerSheetProvider = AnswerContext;

export const useAnswers = () => useContext(AnswerContext)!;
