#pragma once

#include <vector>

#include "engine/scene/Node.h"

namespace Home {

// A pile of coins, the larger the more there are.
class CoinPileView : public Engine::Component {
 public:
  void Show(int coins);
  static void Describe(Engine::TypeBuilder<CoinPileView>& type);

 private:
  std::vector<Engine::Ref<Engine::Node>> _piles;  // the smallest first
  std::vector<int> _pilesFrom;                    // from how many coins on each is shown
};

}  // namespace Home
