import { type Signal, type Type, computed, inject } from '@angular/core';
import type { UserKind } from '../../services/sign-in';
import { PageLifecycle } from './page-lifecycle';
import { RedirectHome } from './redirect-home';

/** The view for each kind of user; empty or false if the page's address lacks a parameter that the view needs. */
type Views = Partial<Record<UserKind, Type<unknown> | '' | false>>;

/**
 * Picks the view for the user's kind, for `ngComponentOutlet`; `RedirectHome` if there is none. The kind may come from
 * the page's address, so it can be any text.
 */
export function viewOf(
  views: Views,
  kind: () => UserKind | undefined = inject(PageLifecycle).kind,
): Signal<Type<unknown>> {
  return computed(() => {
    const shown = kind();
    return (shown && Object.hasOwn(views, shown) && views[shown]) || RedirectHome;
  });
}
