/*
 * Keeps the current live events; null restores the default object, so Current always has one to
 * return.
 */
#include "player/events/ILiveEvents.h"

namespace Player {

namespace {
ILiveEvents NoEvents;
ILiveEvents* CurrentEvents = &NoEvents;
}  // namespace

ILiveEvents& ILiveEvents::Current() { return *CurrentEvents; }
void ILiveEvents::SetCurrent(ILiveEvents* events) { CurrentEvents = events ? events : &NoEvents; }

}  // namespace Player
