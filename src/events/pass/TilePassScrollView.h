#pragma once

#include "events/pass/TilePassCellView.h"
#include "events/pass/TilePassPopupData.h"
#include "framework/list/IAPScrollView.h"

namespace Events {

// The ladder of the pass, with the current stage in the middle.
class TilePassScrollView : public Engine::Component {
 public:
  void Show(const TilePassPopupData& picture);
  void Release() { _list->Release(); }
  void UpdateCells(const TilePassPopupData& picture);  // with equally many stages
  Engine::Routine GoOn(int from, int to);              // from stage to stage, by their indexes
  void MoveTo(int index, int stages = 1);              // as quickly as over so many stages

  // Leaves so much room for what lies above it on the screen.
  void SetTop(float covered);

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<TilePassScrollView>& type) { type.Members<&TilePassScrollView::_list>(); }

 private:
  TilePassCellView& StageAt(int index) const;
  Engine::Vec2 OffsetOf(int index) const { return {0, -StageAt(index).Owner()->LocalPosition().Y}; }

  Engine::Ref<Framework::IAPScrollView> _list;
};

}  // namespace Events
