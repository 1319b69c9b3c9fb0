import type { Page } from '@playwright/test';

import type { Measurement } from './app';
import { measureLongList } from './longList';

type AnswerPage = { data: object[]; current_page: number; last_page: number };

export type PagedList = {
  name: string;
  /** Opens the list from the app's start. */
  open: (page: Page) => Promise<void>;
  /** A text that only this row has. */
  textOf: (index: number) => string;
  recordOf: (index: number, size: number) => object;
  /** Path of the request for a page. */
  pathOf: (page: number) => string;
  /** The body of the answer, if it isn't just the page. */
  answerOf?: (page: AnswerPage, size: number) => object;
};

/** Larger than in use, so that the app is measured and not the server. */
const perPage = 250;

/** Measures a list whose pages come from the back end. */
export const measurePagedList = (list: PagedList): Promise<Measurement[]> => {
  const { name, open, textOf, recordOf, pathOf, answerOf = page => page } = list;
  return measureLongList({
    name,
    fill({ control }, size) {
      control.clear();
      const records = Array.from({ length: size }, (_, index) => recordOf(index, size));
      const last_page = Math.ceil(size / perPage);
      for (let current_page = 1; current_page <= last_page; current_page++) {
        const data = records.slice((current_page - 1) * perPage, current_page * perPage);
        control.addRule({
          match: { path: pathOf(current_page) },
          times: 'always',
          answer: answerOf({ data, current_page, last_page }, size),
        });
      }
    },
    async open(page, size) {
      await open(page);
      const row = (index: number) => page.getByText(textOf(index), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
};
