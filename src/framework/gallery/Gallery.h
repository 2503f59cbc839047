#pragma once

#include "framework/component/CircleProgress.h"
#include "framework/component/ParticleViews.h"
#include "framework/list/IAPScrollView.h"
#include "framework/page/UiPageView.h"
#include "framework/popup/PopupFullScreenCover.h"

namespace Engine {
class TextView;
}

namespace Framework {

// The scene that shows every widget, for whoever works on them: velmora --gallery.
class Gallery : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<Gallery>& type);

 private:
  void OnCanvasClicked();  // the second screen, which belongs to a higher layer
  void OnPopupClicked();
  void OnToastClicked();
  void OnDimClicked();
  void OnRingClicked();
  void OnBurstClicked();
  void OnSoundClicked();
  void ShowSound();

  Engine::Ref<IAPScrollView> _list;
  Engine::Ref<UiPageView> _pages;
  Engine::Ref<CircleProgress> _ring;
  Engine::Ref<ParticleView> _burst;
  Engine::Ref<PopupFullScreenCover> _dimmer;
  Engine::Ref<Engine::TextView> _switch;
  float _progress = 0;
};

void RegisterGallery();

}  // namespace Framework
