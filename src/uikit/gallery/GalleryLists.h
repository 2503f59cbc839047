#pragma once

#include "uikit/list/RecycleBtnToTop.h"
#include "uikit/list/RecycleView.h"

namespace UiKit {

// A list of ten thousand cards, and pages that go round without an end.
class GalleryLists : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<GalleryLists>& type);

 private:
  Engine::Ref<RecycleView> _list;
  Engine::Ref<RecycleView> _pages;
  Engine::Ref<RecycleBtnToTop> _toTop;
};

}  // namespace UiKit
