#pragma once

#include "home/store/cells/IAPCell.h"
#include "home/store/cells/IAPCellTagView.h"

namespace Home {

// A bundle in the shop, also for the cell types 11 and 12. It shows those assets for which its template has a text.
class IAPCell10 : public IAPCell {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell10>& type);

 protected:
  void ShowProduct() override;

 private:
  void ShowAsset(const Player::Asset2& asset);

  Engine::Ref<IAPCellTagView> tagView;
  Engine::Ref<Engine::TextView> title;
  Engine::Ref<Engine::TextView> coin;
  Engine::Ref<Engine::TextView> undo;
  Engine::Ref<Engine::TextView> propeller;
  Engine::Ref<Engine::TextView> spring;
  Engine::Ref<Engine::TextView> magneto;
  Engine::Ref<Engine::TextView> heart;
};

}  // namespace Home
