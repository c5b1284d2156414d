/**
 * Keeps event listeners for arbitrary objects in one weak map, so that they do not keep their
 * targets alive. Adding, removing and clearing replace a target's array instead of changing it,
 * and trigger calls the matching handlers in the order they were added.
 */
type Handler = (...details: unknown[]) => void;

interface Listener extends google.maps.MapsEventListener {
  name: string;
  handler: Handler;
}

const listeners = new WeakMap<object, Listener[]>();

function listenersOf(target: object): Listener[] {
  return listeners.get(target) ?? [];
}

export const event = {
  addListener(target: object, name: string, handler: Handler): google.maps.MapsEventListener {
    const listener: Listener = {
      name,
      handler,
      // Compares the listener itself, not its handler, so a handler added twice loses one entry at
      // a time. Removing again does no harm.
      remove: () =>
        listeners.set(
          target,
          listenersOf(target).filter((other) => other !== listener),
        ),
    };
    listeners.set(target, [...listenersOf(target), listener]);
    return listener;
  },

  addListenerOnce(target: object, name: string, handler: Handler): google.maps.MapsEventListener {
    const listener = event.addListener(target, name, (...details) => {
      // Removed before the handler runs, so a handler that triggers the same event does not call
      // itself again.
      listener.remove();
      handler(...details);
    });
    return listener;
  },

  removeListener(listener: google.maps.MapsEventListener): void {
    listener.remove();
  },

  clearListeners(target: object, name: string): void {
    listeners.set(
      target,
      listenersOf(target).filter((listener) => listener.name !== name),
    );
  },

  trigger(target: object, name: string, ...details: unknown[]): void {
    // The loop keeps the array it started with: listeners added or removed by a handler take
    // effect at the next trigger.
    for (const listener of listenersOf(target)) {
      if (listener.name === name) listener.handler.apply(target, details);
    }
  },
};

export class Listened {
  addListener(name: string, handler: Handler): google.maps.MapsEventListener {
    return event.addListener(this, name, handler);
  }
}

/** What a click on the map, or on anything that lies on it, tells. */
export function clickAt(latLng: google.maps.LatLng, domEvent: MouseEvent): google.maps.MapMouseEvent {
  return { latLng, domEvent, stop: () => domEvent.stopPropagation() };
}
