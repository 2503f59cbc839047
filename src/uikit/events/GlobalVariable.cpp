/*
 * Counts the users of named objects, and only while the name still leads to the very object passed
 * in.
 */
#include "uikit/events/GlobalVariable.h"

namespace UiKit {

std::map<std::string, GlobalVariable::RefObject> GlobalVariable::_buffer;

void GlobalVariable::Internal_RefIncrease(const ShareEvent<>& object) {
  const auto entry = _buffer.find(object.Name());
  if (entry != _buffer.end() && entry->second.Value.get() == &object) ++entry->second.RefCount;
}

void GlobalVariable::Internal_RefDecrease(const ShareEvent<>& object) {
  const auto entry = _buffer.find(object.Name());
  // The pointer is compared before the count drops, so a late release leaves a newer object alone.
  if (entry != _buffer.end() && entry->second.Value.get() == &object && --entry->second.RefCount <= 0) {
    _buffer.erase(entry);
  }
}

}  // namespace UiKit
