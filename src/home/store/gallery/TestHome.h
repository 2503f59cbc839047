#pragma once

#include "framework/page/UiPageView.h"

namespace Home {

// A page of the widgets' gallery: the strip of offers with one page of each look.
class TestHome : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<TestHome>& type);

 private:
  void Show(const Framework::UiPageView::Metas& metas);
  void OnClickBtn() { Show({_metas.front()}); }

  Engine::Ref<Framework::UiPageView> _pageView;
  Framework::UiPageView::Metas _metas;
};

}  // namespace Home
