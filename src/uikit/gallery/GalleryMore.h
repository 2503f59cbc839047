#pragma once

#include <vector>

#include "engine/text/TextView.h"
#include "framework/popup/PopupFullScreenCover.h"
#include "uikit/events/ShareVariable.h"
#include "uikit/image/ChristmasLoadingIcon.h"

namespace UiKit {

// Pages, a counter that tells of itself, cards that come to the front, haptics, and a bar beside the edge of the
// screen.
class GalleryMore : public Engine::Component {
 public:
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<GalleryMore>& type);

 private:
  void ShowPages();
  void OnCountClicked() { _counter.SetValue(_counter.Value() + 1); }
  void OnLoadClicked();
  void OnDimClicked();
  void OnNotchClicked();
  void ShowBar();

  Engine::Ref<Engine::Node> _pages;
  std::vector<Engine::Ref<Engine::Node>> _cards;
  Engine::Ref<ChristmasLoadingIcon> _loading;
  Engine::Ref<Engine::SpriteView> _plate;
  Engine::Ref<Framework::PopupFullScreenCoverImage> _dimmer;
  Engine::Ref<Engine::TextView> _count;
  Engine::Ref<Engine::TextView> _pulses;
  Engine::Ref<Engine::Node> _bar;  // to copy: bars find their place once
  Engine::Ref<Engine::Node> _shownBar;
  ShareVariable<int> _counter;
  bool _isLoading = false;
};

}  // namespace UiKit
