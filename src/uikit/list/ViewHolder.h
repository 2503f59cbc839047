#pragma once

#include "engine/base/Value.h"
#include "uikit/screen/RectBehaviour.h"

namespace UiKit {

// The view of one item of a recycled list. It shows one item after another.
class ViewHolder : public RectBehaviour {
 public:
  int Position = 0;   // of the item that it shows
  int ViewType = -1;  // what the adapter calls this kind of view

  // Its length along the list for an item with this data, whichever item it shows now.
  virtual float GetSize(const Engine::Value& meta) = 0;

  virtual void OnRent();        // from the pool, to be shown
  virtual void DeActivate() {}  // back into the pool
  virtual void OnCacheIn() {}   // scrolled away, and kept ready at its place
  virtual void OnCacheOut() {}
  // Whether it goes into the pool, switched off, as soon as it is scrolled away.
  virtual bool ShouldDisable() { return false; }

  // Puts the beginning of its box at that place of the list's content.
  void BindIndex(float place, bool isHorizontal, int index);
};

}  // namespace UiKit
