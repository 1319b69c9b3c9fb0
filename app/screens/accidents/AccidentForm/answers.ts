import { createContext, useContext } from 'react';
import type { View } from 'react-native';

import type { BegunAccident } from '@/store/slices/unfinishedSlice';

/** What is entered, by the names that the back end has for it. Texts all, as a form sends them. */
export type Answers = Record<string, string>;

/** How the fields of a form write what is entered. They keep what they show: typing draws nothing else anew. */
export type AnswerSheet = {
  /** As it was when the form opened. */
  opening: Answers;
  /** The days and times that had been picked: they alone show. */
  openingMoments: BegunAccident['moments'];
  setFieldValue: (key: string, value: string) => void;
  /** Remembers what the answers don't tell: that it was picked. */
  setMoment: (key: string, moment: Date) => void;
  /** Drops all answers whose name begins so. */
  dropFields: (start: string) => void;
  /** Tells where a field stands, for the form to scroll to it. */
  setPlace: (key: string, place: View | null) => void;
};

const AnswerContext = createContext<AnswerSheet | undefined>(undefined);

export const AnswerSheetProvider = AnswerContext;

export const useAnswers = () => useContext(AnswerContext)!;
