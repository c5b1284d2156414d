import type { Check } from '../../rules/checks';
import { type Fault, type Rule, keeps } from '../../rules/typed';
import type { Choice } from './choice-field';
import type { DatePart } from './date-field';

/** A question of a form, the rule for its answer, and the texts for an answer that breaks it. */
export interface Question {
  label: string;
  /** The placeholder. */
  hint?: string;
  /** A picture of assets/img in front of the field. */
  picture?: string;
  /** The error text below a field that was left empty. Without it, the answer is optional. */
  needed?: string;
  /** The toast when the answer can't be sent. */
  refusal?: string;

  // For an answer that is typed
  type?: 'text' | 'email' | 'tel' | 'url';
  capitals?: boolean;
  /** How many characters can be typed. */
  limit?: number;
  rule?: Rule;
  /** The error text below the field for each fault. */
  lines?: Partial<Record<Fault, string>>;
}

/** One field of a form. An answer is typed, unless there are `choices` or `wheels` for it. */
export interface FormField<Answers> extends Question {
  /** The member that holds the answer. When a check fails, the user is led to the field with this name. */
  name: keyof Answers & string;
  /** True if the question is asked, given the other answers. */
  when?: (answers: Answers) => boolean;

  choices?: readonly Choice[];
  /** The heading of the opened list, where it isn't the label. */
  heading?: string;
  multiple?: boolean;

  wheels?: { precision?: DatePart; start?: string; last?: string };
}

type Answer = string | readonly string[] | null | undefined;

/** The check that an answer can be sent. */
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
