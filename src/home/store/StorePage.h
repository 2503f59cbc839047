#pragma once

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"
#include "home/store/PurchaseProduct.h"
#include "home/store/cells/CoinPileView.h"

namespace Home {

// The page with which the desktop's store asks before it sells, in place of a phone's: the product, its price and a way
// out. The game stands still meanwhile. Without a window the product is paid for after a moment.
class StorePage : public Engine::Component {
 public:
  using Answer = Engine::Delegate<void(bool)>;  // whether the player pays

  static void Ask(const std::string& productId, Answer answer);

  void OnUpdate() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<StorePage>& type);

 private:
  void ShowPicture(const PurchaseProduct& product);
  void Close(bool isPaid);
  void OnBuyClicked() { Close(true); }
  void OnCloseClicked() { Close(false); }

  Engine::Ref<Engine::TextView> _name;
  Engine::Ref<Engine::TextView> _price;
  Engine::Ref<Engine::Node> _ownPictures;  // of single things, each named after its product's group
  Engine::Ref<CoinPileView> _coins;
  Engine::Ref<Engine::Node> _bundle;
  Answer _answer;
  double _openedAt = 0;  // real seconds
};

}  // namespace Home
