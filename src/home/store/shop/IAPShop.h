#pragma once

#include "framework/list/IAPScrollView.h"
#include "framework/popup/PopupBaseV2.h"
#include "kit/popups/PopupAdBannerManager.h"

namespace Home {

// The shop: a few recommended products first, all of them after a tap. The list follows what can be bought.
class IAPShop : public Framework::PopupBaseV2<Framework::PopupNoneParam>, public App::IHideAdBannerInPopup {
 public:
  static void Open(std::string source);  // source: the place it is opened from, for the reports

  bool CanBeAutoDeactive() const override { return false; }  // stays behind the popups of a purchase
  bool ShouldHideAdBanner() override { return true; }

  static void Describe(Engine::TypeBuilder<IAPShop>& type);

 protected:
  void OnInit() override;
  void OnFinish() override;

 private:
  void OnClickCloseBtn();
  void OnClickMoreBtn();
  void SetRecommended(bool isRecommended);
  void RefreshList();
  static void IgnoreTapsForAMoment();

  Engine::Ref<Framework::IAPScrollView> _listView;
  bool _isShowRecommendList = true;
};

}  // namespace Home
