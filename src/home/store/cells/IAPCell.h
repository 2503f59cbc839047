#pragma once

#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "framework/list/CellButton.h"
#include "home/store/shop/IAPCellMeta.h"

namespace Home {

// A product in the shop's list: its price, how long it is still sold, and the tap that buys it.
class IAPCell : public Framework::BaseScrollCell {
 public:
  void InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) override;
  void Release() override;
  void OnCellShow() override;

  static void Describe(Engine::TypeBuilder<IAPCell>& type);

 protected:
  virtual void ShowProduct() {}                       // what else there is to see
  virtual void HandleClick(Engine::Action finished);  // buys it

  const IAPCellMeta& Meta() const { return *_iapMeta; }
  std::string Title() const;

 private:
  void OnClicked();
  void TakeClicks() { _isClick = false; }
  void ShowCountdown();
  void Tick(Foundation::DateTime now);

  Engine::Ref<Framework::CellButton> _button;
  Engine::Ref<Engine::TextView> _price;
  Engine::Ref<Engine::Node> _countdown;  // may be missing, with its text
  Engine::Ref<Engine::TextView> _countdownText;

  IAPCellMeta::Ptr _iapMeta;
  bool _isClick = false;  // a tap is being handled
  bool _alreadyReportIapShow = false;
};

}  // namespace Home
