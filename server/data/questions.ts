import type { Answers, Questions } from '../../api/posts';
import { questionsOf } from '../../app/rules/event-terms';
import { pick } from './pick';

export const noQuestions: Questions = { qust1: '', qust2: '', qust3: '', qust4: '', qust5: '' };
export const noAnswers: Answers = { ansr1: '', ansr2: '', ansr3: '', ansr4: '', ansr5: '' };

/** The answers of a record, apart from everything else in it. */
export function answersOf(record: Answers): Answers {
  return pick(record, Object.keys(noAnswers) as (keyof Answers)[]);
}

/** One answer to all that a post asks. */
export function answersTo(post: Questions, text = 'A sample answer'): Answers {
  return { ...noAnswers, ...Object.fromEntries(questionsOf(post).map(({ answer }) => [answer, text])) };
}
