#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"
#include "player/attributes/IapBuyRecord.h"

namespace Player {

// The purchases.
class IapAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<bool> newbie_iap_purchased{this, "newbie_iap_purchased", 1};  // kept for the file's sake
  Framework::Leaf<float> iap_ltv{this, "iap_ltv", 2};                           // prices of all purchases together
  Framework::Leaf<Engine::OrderedMap<std::string, int32_t>> products_count{this, "products_count", 3};
  // IAPHelper's key to the moments of purchase, as texts.
  Framework::Leaf<Engine::OrderedMap<std::string, std::vector<std::string>>> products_buy_times{
      this, "products_buy_times", 4};
  // Purchases from before there were records have got theirs.
  Framework::Leaf<bool> has_convert_to_record{this, "has_convert_to_record", 5};
  Framework::Leaf<bool> remove_ad_iap_purchased{this, "remove_ad_iap_purchased", 10};
  Framework::Leaf<std::vector<IapBuyRecord>> iap_buy_records{this, "iap_buy_records", 11};  // the oldest first
  Framework::Leaf<std::vector<std::string>> granted{this, "granted", 12};  // the store's last transactions
};

}  // namespace Player
