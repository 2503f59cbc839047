#pragma once

#include "home/reward/CommonRewardItemView.h"
#include "home/store/cells/IAPCell.h"
#include "home/store/cells/IAPCellTagView.h"
#include "player/reward/CommonRewardData.h"

namespace Home {

// A bundle in the shop with everything that it gives, also for the cell types 11 and 12.
class IAPCell10 : public IAPCell {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell10>& type);

 protected:
  void ShowProduct() override;
  virtual std::string CoinText(const Player::Reward2& reward) const;

 private:
  void ShowItems(const Player::CommonRewardData::Items& given);

  Engine::Ref<IAPCellTagView> _tagView;  // may be missing
  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<Engine::TextView> _coin;
  Engine::Ref<Engine::Node> _itemRow;
  std::vector<Engine::Ref<CommonRewardItemView>> _items;  // in the row, at equal distances
};

}  // namespace Home
