import type { Check } from '../../rules/checks';
import { type Fault, type Rule, keeps } from '../../rules/typed';
import type { Choice } from './choice-field';
import type { DatePart } from './date-field';

/** What is asked for, what the answer must be, and what is said of any other. */
export interface Question {
  label: string;
  /** Stands in the empty field. */
  hint?: string;
  /** A picture of assets/img in front of the field. */
  picture?: string;
  /** Said below a field that was left empty. Without it an answer isn't needed. */
  needed?: string;
  /** Said when the answer can't be sent. */
  refusal?: string;

  // For an answer that is typed
  type?: 'text' | 'email' | 'tel' | 'url';
  capitals?: boolean;
  /** How many characters can be typed. */
  limit?: number;
  rule?: Rule;
  /** Said below the field of each fault. */
  lines?: Partial<Record<Fault, string>>;
}

/** One field of a form. An answer is typed, unless there are `choices` or `wheels` for it. */
export interface FormField<Answers> extends Question {
  /** Where the answer stands; a refused form finds the field by it. */
  name: keyof Answers & string;
  /** Whether the other answers make it a question at all. */
  when?: (answers: Answers) => boolean;

  choices?: readonly Choice[];
  /** Of the opened choices, where it isn't the label. */
  heading?: string;
  multiple?: boolean;

  wheels?: { precision?: DatePart; start?: string; last?: string };
}

type Answer = string | readonly string[] | null | undefined;

/** Whether an answer can be sent, and what is said otherwise. */
export function answerCheck(question: Question, answer: Answer, name?: string): Check {
  const fits = typeof answer !== 'string' || keeps(answer, question.rule ?? {});
  return [fits && (!question.needed || !!answer?.length), question.refusal ?? '', name];
}

/** The checks of a form, in the order of its fields. */
export function fieldChecks<Answers>(fields: readonly FormField<Answers>[], answers: Answers): Check[] {
  return fields
    .filter(({ when }) => !when || when(answers))
    .map((field) => answerCheck(field, answers[field.name] as Answer, field.name));
}
