#pragma once

#include "engine/base/Tracked.h"
#include "foundation/data/DateTime.h"

namespace Framework {

class AttrChangeManager;
class AttrLeaf;
class RootAttr;

// Puts the leaves that are reset every so many days back to their start values: at start-up and at the first tick of
// each later day. Its changes reach the file with the next save.
class AttrResetManager : public Engine::Tracked {
 public:
  AttrResetManager(RootAttr& root, AttrChangeManager& changes) : _root(root), _changes(changes) {}
  ~AttrResetManager() override;

  // The file keeps the list of reset leaves; it is made anew when the tree's format has changed.
  void GenerateResetCacheIfNeeded();

  // Resets what is due and looks again tomorrow.
  void ResetIfNeeded();

 private:
  void ResetDueLeaves();
  void TimerCallback(Foundation::DateTime time);

  RootAttr& _root;
  AttrChangeManager& _changes;
  Foundation::DateTime _resetPreviousLimit;  // the start of the day of the last pass
  Foundation::DateTime _resetNextLimit;      // and of the day after it
};

}  // namespace Framework
