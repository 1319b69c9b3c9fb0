import type { ComponentProps } from 'react';

import { SearchableSelectWidget } from '@/components/inputs/SearchableSelectWidget';
import type { CheckQuestion } from '@/records/checks';
import { containsText } from '@/utils/containsText';

type Props = Omit<
  ComponentProps<typeof SearchableSelectWidget<CheckQuestion>>,
  'labelText' | 'filterBy' | 'selected' | 'isSearch'
> & { selected?: CheckQuestion };

/** The name of a question, which isn't in the same field of every record. */
export const nameOfQuestion = ({ question_text, complete_question_text, label }: CheckQuestion): string =>
  question_text || complete_question_text?.split('<br/>')[0] || label || '';

/** The name with its second line, which explains it or translates it. */
function textOfQuestion(question: CheckQuestion): string {
  const { question_text, secondary_question_text, complete_question_text } = question;
  const second = question_text ? secondary_question_text : complete_question_text?.split('<br/>')[1];
  return [nameOfQuestion(question), second].filter(Boolean).join('\n');
}

const filterBy = (typed: string, { question_text, secondary_question_text }: CheckQuestion) =>
  !typed || containsText(question_text, typed) || containsText(secondary_question_text, typed);

/** Picks a question of any check form. */
export const QuestionSelectDropdown = ({ selected, ...select }: Props) => (
  <SearchableSelectWidget
    isSearch
    {...select}
    labelText={textOfQuestion}
    filterBy={filterBy}
    selected={selected && textOfQuestion(selected)}
  />
);
