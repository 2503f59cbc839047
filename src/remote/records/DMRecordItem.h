#pragma once

#include <string>

#include "engine/base/Describe.h"

namespace Remote {

// An event as it is stored in a kit's ring file.
struct DMRecordItem {
  std::string Content;  // the event's JSON text

  static void Describe(Engine::TypeBuilder<DMRecordItem>& type) { type.Member("content", &DMRecordItem::Content); }
};

}  // namespace Remote
