#pragma once

#include "events/pass/TilePassCellView.h"
#include "events/pass/TilePassPopupData.h"
#include "framework/list/IAPScrollView.h"

namespace Events {

// The ladder of the pass, with the current stage in the middle.
class TilePassScrollView : public Framework::IAPScrollView {
 public:
  void Show(const TilePassPopupData& picture);
  void UpdateCells(const TilePassPopupData& picture);  // with equally many stages
  Engine::Routine GoOn(int from, int to);              // from stage to stage, by their indexes

  static void Describe(Engine::TypeBuilder<TilePassScrollView>& type) { type.Base<IAPScrollView>(); }

 private:
  TilePassCellView& StageAt(int index) const;
  Engine::Vec2 OffsetOf(int index) const { return {0, -StageAt(index).Owner()->LocalPosition().Y}; }
};

}  // namespace Events
