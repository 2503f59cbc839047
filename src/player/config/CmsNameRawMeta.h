#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "cms_name": the name of a simulated competitor.
struct CmsNameRawMeta : KeyedRow<CmsNameRawMeta> {
  int NameId = 0;
  std::string En;

  static void Describe(Engine::TypeBuilder<CmsNameRawMeta>& row) {
    row.Member("NameId", &CmsNameRawMeta::NameId).Key();
    row.Member("En", &CmsNameRawMeta::En);
  }
};

}  // namespace Player
