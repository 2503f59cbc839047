#pragma once

#include "framework/list/IAPScrollView.h"

namespace Home {

// The records of the shop's list: what can be bought now, in the order of the shop's table.
class IAPShopMetasCreator {
 public:
  static Framework::IAPScrollView::Metas GetCellMetas(bool isRecommended);
};

}  // namespace Home
