import { type Signal, type Type, computed, inject } from '@angular/core';
import type { UserKind } from '../../services/sign-in';
import { PageLifecycle } from './page-lifecycle';
import { RedirectHome } from './redirect-home';

/** The view of each kind of user. One that needs a parameter of the page's address is left out without it. */
type Views = Partial<Record<UserKind, Type<unknown> | '' | false>>;

/**
 * The view that a page shows to its user, for `ngComponentOutlet`. Whoever has no view there is led to where he can go on.
 * The kind of user may come from the page's address, so it can be any text.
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
