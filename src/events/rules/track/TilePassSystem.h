#pragma once

#include "events/rules/track/PveSystem.h"
#include "events/rules/track/TilePassConfigInterceptor.h"
#include "player/events/ILevelGainSystems.h"

namespace Events {

// The pass. Its items are keys, a few for each won level; a purchase opens the second reward of every stage and gives
// more lives until the window ends.
class TilePassSystem : public PveSystem,
                       public Player::ITilePassSystem,
                       public IBuyProductUpdate,
                       public IActivityProduct {
 public:
  explicit TilePassSystem(ActivityMeta meta);

  int GetPassLevelKeyCount(int levelType) const override;
  std::string GetProductId() const override { return _productId; }
  bool TilePassCanPurchase() const override;
  bool TilePassPurchased() const override;
  bool ActivityStateValidAndTilePassPurchased() const override;
  void AddPurchaseChangeCallback(Engine::Action callback) override;
  void RemovePurchaseChangeCallback(const Engine::Action& callback) override;

  bool ListPopupHasAutoShowed() const;
  void ListPopupRecordAutoShow() override;

  bool CanClaimIapReward() const override { return TilePassPurchased(); }
  void Init() override;
  void OnInfoUpdated() override;
  Engine::Value::Object GetUniqueFields() const override { return {{"rank", 1}}; }

  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;
  void UpdateByBuyProduct(const Player::FerruleProduct& product) override;
  bool IsThisActivityProduct(const std::string& productId) const override { return productId == _productId; }
  bool CanBuyActivityProduct(const std::string&) const override { return TilePassCanPurchase(); }
  bool CanTakePayment(const std::string& productId) const override;

 private:
  // Whoever has neither behind nor before them what the pass is bought for is not offered it.
  bool HasReachedChest() const;
  bool CanGoFurther() const;  // there are levels left, and more than the last fifth of the window
  void TakePayment();
  void NotifyPurchaseStateChange();

  DefaultInfo _info;
  std::string _productId;
  Engine::Event<> _purchaseChanged;
  std::optional<TilePassConfigInterceptor> _interceptor;
};

}  // namespace Events
