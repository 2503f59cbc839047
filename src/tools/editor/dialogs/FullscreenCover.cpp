/*
 * Counts how often the cover is wanted and shows it while the count is above 0.
 */
#include "tools/editor/dialogs/FullscreenCover.h"

#include <algorithm>

#include "engine/scene/Node.h"

namespace Tools {

bool FullscreenCover::IsUp() { return _instance && _instance->_count > 0; }

void FullscreenCover::BecomeInstance() {
  _instance = this;
  Change(0);
}

void FullscreenCover::Change(int difference) {
  if (!_instance) return;
  // A surplus decrease is dropped, so the next increase still gives 1.
  _instance->_count = std::max(_instance->_count + difference, 0);
  _instance->Owner()->SetActive(IsUp());
}

}  // namespace Tools
