#pragma once

#include <set>

#include "engine/motion/TweenComponent.h"
#include "framework/page/UiPageView.h"
#include "home/store/banner/IAPBannerMeta.h"

namespace Home {

// A strip of offers inside another popup. It turns its pages by itself; a purchase hides it and tells the popup.
class IAPBannerView : public Engine::Component {
 public:
  // Null when there is nothing to offer on the occasion.
  static IAPBannerView* Show(std::string_view chance, Engine::Node& parent, Engine::Action bought);

  void PlayShowAnim();  // the popup has opened
  void Release();

  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<IAPBannerView>& type);

 private:
  void UpdateUi(std::string_view chance, const IAPBannerMeta::List& metas, Engine::Action bought);
  void UpdateCells(const IAPBannerMeta::List& metas, bool isOpening);
  void RefreshCells();
  void FitPages();
  void KeepOnScreen();
  void OnPageShown(int index);
  void OnCellClicked();
  void OnCellFail();
  void OnCellSucceed();

  Engine::Ref<Framework::UiPageView> _pageView;
  Engine::Ref<Engine::TweenComponent> _showAnim;

  std::string _chance;
  IAPBannerMeta::List _metas;
  Engine::Action _bought;
  bool _playedShowAnim = false;
  std::set<int> _reportedPages;
  float _screenWidth = 0;  // that its pages are laid out for
};

}  // namespace Home
