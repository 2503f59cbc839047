#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/BuyPropPopupParam.h"
#include "game/view/widgets/bottom/PropParts.h"

namespace GameView {

// Sells a pack of one prop or booster for coins.
class BuyPropPopup : public Framework::PopupBaseV2<BuyPropPopupParam> {
 public:
  static void Describe(Engine::TypeBuilder<BuyPropPopup>& type);

 protected:
  void WillAppear() override;
  void DidAppear() override;

 private:
  // What is sold for an asset, and the ids of its texts.
  struct Offer {
    const char* ProductId;
    int Name;
    int Description;
  };
  static const Offer* FindOffer(Player::AssetEnum asset);  // null for what is not sold

  void ReadProduct();
  void SetTexts();
  void ContinueButtonPressed();
  void CloseButtonPressed() { Close(false); }
  void Close(bool isBought);

  Engine::Ref<PropIconView> _iconView;
  Engine::Ref<Engine::TextView> _buyText;
  Engine::Ref<Engine::TextView> _propNameText;
  Engine::Ref<Engine::TextView> _propDescText;
  Engine::Ref<Engine::TextView> _propCountText;
  Engine::Ref<Engine::TextView> _propPriceText;

  std::string _productId;
  bool _isForSale = false;  // the product is in the catalogue
  int _propCount = 0;       // in the pack
  int _propPrice = 0;
};

}  // namespace GameView
