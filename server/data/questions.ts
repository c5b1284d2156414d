/*
 * Fills in sample answers for a post's questions and cuts a record down to its answers.
 * `noAnswers` does two jobs: its keys list the members that `answersOf` picks, and its empty
 * values stand in for questions that aren't asked.
 */
import type { Answers, Questions } from '../../api/posts';
import { questionsOf } from '../../app/rules/event-terms';
import { pick } from './pick';

export const noQuestions: Questions = { qust1: '', qust2: '', qust3: '', qust4: '', qust5: '' };
export const noAnswers: Answers = { ansr1: '', ansr2: '', ansr3: '', ansr4: '', ansr5: '' };

/** The answers of a record, without its other members. */
export function answersOf(record: Answers): Answers {
  return pick(record, Object.keys(noAnswers) as (keyof Answers)[]);
}

const known: Record<string, string> = {
  'How did you hear of us?': 'From a friend',
  'Your T-shirt size?': 'M',
  'When did you last donate?': 'Last year',
};

/** Sample answers to all questions of a post. */
export function answersTo(post: Questions): Answers {
  const answers = questionsOf(post).map(({ answer, text }) => [answer, answerTo(text)]);
  return { ...noAnswers, ...Object.fromEntries(answers) };
}

function answerTo(question: string): string {
  const isYesOrNo = /^(are|can|did|do|does|has|have|is|will|would) /i.test(question);
  // A known question goes before the pattern. "Do you need parking?" isn't known but starts with
  // "do ", so it gets "No".
  return known[question] ?? (isYesOrNo ? 'No' : 'I will tell you there');
}
